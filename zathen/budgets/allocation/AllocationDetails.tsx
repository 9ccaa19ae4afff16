/*
 * Shows what a member has spent and has left and, for whoever may edit, the fields for a limit,
 * its repetition and the future amount. It keeps no state: the fields read from form, each change
 * leaves through onEdit, and the parent comes back with a new form. The amounts at the top come
 * from the allocation itself, so they stay put while somebody types.
 */
import { StyleSheet, View } from "react-native";
import { leftToSpend } from "~/app/core/budgets/whatIsLeft";
import { AutoRetireField } from "~/app/core/components";
import { entryFor } from "~/app/core/schemaEnums";
import { CurrencyInputField, Meter, PickerInputField, ToggleInputField, useTheme } from "~/lumbrel/src";
import { type AllocationEdits, type allocationForm, switchLimit, switchRepeating } from "./allocationForm";
import { LimitField } from "./LimitField";
import { limitTexts } from "./limitTexts";
import { type MemberAllocation, stateOf } from "./memberDetails";

/**
 * Without canEdit the limit, repeat and future fields are gone, while the auto-retire field stays
 * and is locked.
 */
type AllocationDetailsProps = {
  allocation: MemberAllocation;
  form: ReturnType<typeof allocationForm>;
  /**
   * Gets just the fields that changed, to be merged over earlier edits. The two switches may
   * change several at once, which is why they go through switchLimit and switchRepeating.
   */
  onEdit(edits: AllocationEdits): void;
  /** Otherwise the amounts are only shown. */
  canEdit: boolean;
};

/** What a member has spent and has left, and what they may spend from now on. */
export function AllocationDetails({ allocation, form, onEdit, canEdit }: AllocationDetailsProps) {
  const { colors } = useTheme();
  const { budget, shareBudgetFunds, limit, totalSpendForPeriod } = allocation;
  // The wording depends on the budget's period interval. The future texts may be missing, so that
  // field needs them as well as form.showsFuture.
  const texts = entryFor(limitTexts, budget?.periodInterval, "NONE");
  const spent = totalSpendForPeriod ?? 0;
  // Infinity means there is no bound to draw against. The meter and the Available row are then
  // left out, and Spent remains.
  const available = leftToSpend(allocation, budget);
  // The full length of the meter, never shorter than what is spent. With shared funds, 5_000 spent
  // and 15_000 available make 20_000. With a limit of 20_000 and 23_000 spent, it is 23_000, so
  // the spent part can't run past the end.
  const whole = Math.max(shareBudgetFunds ? spent + available : (limit ?? 0), spent);
  // Both amount rows are read-only for everybody, canEdit or not; amounts are entered in the limit
  // fields further down.
  const locked = { locked: true, emphasized: true } as const;
  return (
    <View style={styles.form}>
      {available !== Infinity && stateOf(allocation) !== "budget_activation_past" && (
        <>
          <Meter
            greatestVal={whole}
            mainValues={[
              { value: spent, color: colors.basic },
              { value: whole, color: colors.dataVizSuccess },
            ]}
          />
          <CurrencyInputField.InlineChart
            {...locked}
            title="Available"
            value={available}
            circleColor={colors.dataVizSuccess}
          />
        </>
      )}
      <CurrencyInputField.InlineChart {...locked} title="Spent" value={spent} circleColor={colors.basic} />
      {canEdit && form.canSwitch && (
        <ToggleInputField
          label="Assign specific limit"
          value={form.hasLimit}
          onToggle={(hasLimit) => onEdit(switchLimit(hasLimit, allocation))}
          helpMessage={
            form.hasLimit ? undefined : "This member has full funds access and can spend any available budget funds."
          }
        />
      )}
      {canEdit && form.hasLimit && (
        <LimitField
          {...texts.current}
          value={form.current.amount}
          onLimitChanged={(current) => onEdit({ current })}
          limitAmount={form.current.remaining}
          limitColor={colors.textSuccess}
          isInvalid={form.current.remaining < 0}
          isTooMuch={form.current.isTooMuch}
          fromBuffer={form.current.fromBuffer}
        />
      )}
      {canEdit && form.showsRepeating && (
        <ToggleInputField
          label={texts.repeat}
          value={form.repeats}
          onToggle={(repeats) => onEdit(switchRepeating(repeats, form.current.amount))}
        />
      )}
      {canEdit && form.showsFuture && texts.future && (
        <LimitField
          {...texts.future}
          value={form.future.amount}
          onLimitChanged={(future) => onEdit({ future })}
          limitAmount={form.future.remaining}
          limitColor={colors.action}
          isInvalid={form.future.remaining < 0}
          isTooMuch={form.future.isTooMuch}
        />
      )}
      {budget?.limitless && (
        <PickerInputField label="Fund limit" value="Available credit line funds" hideNavArrow isDisabled />
      )}
      <AutoRetireField
        expiresAt={form.expiresAt}
        locked={!canEdit}
        onAutoRetireChange={(expiresAt) => onEdit({ expiresAt })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { paddingBottom: 24 } });
