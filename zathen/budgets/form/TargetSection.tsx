/*
 * Lets the user say whether a budget has a target, how much it is now and in later periods, and
 * what happens beyond it. The component holds no state: it reads the edited settings, compares
 * them with the saved ones to find amounts that were raised, and reports each change as a small
 * set of edits through onChange. The owner of the form merges these and passes the new settings
 * down again.
 */
import { StyleSheet, View } from "react-native";
import type { PeriodInterval } from "~/generated/api";
import {
  ContextualBanner,
  CurrencyTextInput,
  Divider,
  FancyCheckListItem,
  FieldSection,
  SegmentedControl,
  StyledText,
  Text,
  useTheme,
} from "~/lumbrel/src";
import { picture } from "~/lumbrel/src/vessra/resources/images/pictures";
import { raisedIn } from "./allowance";
import {
  type EditedBudget,
  type Edits,
  isTargetInvalid,
  type Settings,
  type TargetOptionTypes,
} from "./budgetSettings";
import { TargetField } from "./TargetField";

type TargetSectionProps = {
  settings: Settings;
  /**
   * The settings before any edit, used to tell which amounts were raised.
   */
  saved: Settings;
  budget: EditedBudget;
  /** The budget must have a target: the group around it has one, or nobody here may go beyond it. */
  isCapped: boolean;
  /** Something here was changed. Until then no amount is called wrong. */
  isChanged: boolean;
  onChange(changes: Edits): void;
};

/**
 * The order counts: the control works by position, and index 0 is read as "there is a target".
 */
const segments = [
  { id: "setTargetYes", label: "Yes", value: "TARGET_YES" },
  { id: "setTargetNo", label: "No", value: "TARGET_NO" },
];

/**
 * There is no entry for NONE, as a budget that doesn't reset has no later periods and the field
 * isn't shown for it.
 */
const futureLabels: { [interval in PeriodInterval]?: string } = {
  DAILY: "Target amount for all future days",
  WEEKLY: "Target amount for all future weeks",
  MONTHLY: "Target amount for all future months",
  QUARTERLY: "Target amount for all future quarters",
  YEARLY: "Target amount for all future years",
};

type Option = { option: TargetOptionTypes; title: string; subtitle: string; image: Parameters<typeof picture>[0] };

/**
 * The order counts here too: a capped budget is offered the first two, so the option without a
 * limit has to stay last.
 */
const options: readonly Option[] = [
  {
    option: "TARGET_OPTION_DECLINE",
    title: "Decline charges",
    subtitle:
      "Anything that goes over your target will be declined. You also won't be able to assign funds over your target.",
    image: "decline_hand_card",
  },
  {
    option: "TARGET_OPTION_ALLOW_OVERSPEND_TO_AN_EXTENT",
    title: "Allow overspend, to an extent",
    subtitle:
      "Choose an amount of overspend you’d like to allow before declining charges. We’ll alert you for anything over your budget’s target amount.",
    image: "warning_hand_card",
  },
  {
    option: "TARGET_OPTION_ALLOW_OVERSPEND",
    title: "Allow overspend",
    subtitle: "Charges won't decline, but we'll send you an alert for anything over your target so you know about it.",
    image: "allow_hand_card",
  },
];

const notToBeRaised = "Only administrators can raise this. Ask them with “Request limit increase”.";

/**
 * Tells the lowest amount that will do. With 40_000 cents spent and assigned, a budget that
 * declines charges gets "Target amount must be greater than or equal to Spent + Assigned:
 * $400.00". If overspend is allowed without limit, the amount just has to be above zero, and with
 * a buffer the sentence speaks of target and buffer together.
 */
function leastOf({ option }: Settings, { assignedAndSpent }: EditedBudget): string {
  const what = option === "TARGET_OPTION_ALLOW_OVERSPEND_TO_AN_EXTENT" ? "Target and buffer" : "Target";
  const least =
    option === "TARGET_OPTION_ALLOW_OVERSPEND"
      ? "zero"
      : `or equal to Spent + Assigned: $${(assignedAndSpent / 100).toFixed(2)}`;
  return `* ${what} amount must be greater than ${least}`;
}

/** What a budget is meant to cost, now and later, and what happens when it costs more. */
export function TargetSection({ settings, saved, budget, isCapped, isChanged, onChange }: TargetSectionProps) {
  const { hasTarget, option, interval, target, futureTarget } = settings;
  // Worked out just for people who have to ask for a higher limit; for others it is undefined and
  // no amount is marked as raised. Its buffer entry compares target plus buffer, so a raised
  // target often sets it as well. That is why the buffer's message waits until neither target is
  // marked: one cause is then told once.
  const raised = budget.asksForMore ? raisedIn(settings, saved) : undefined;
  // A capped budget shows the amounts even if its settings have no target yet. For the same reason
  // each edit of an amount or an option below also sets hasTarget, so that what is typed counts as
  // a target.
  const showsTarget = hasTarget || isCapped;
  // Under a cap, spending without a limit isn't a choice, so the last option is cut off.
  const offered = isCapped ? options.slice(0, 2) : options;
  // For the target, the message about raising goes before the one about too low an amount, and the
  // latter waits for a change. The later amount is left out when the budget doesn't reset or when
  // charges are never declined.
  return (
    <>
      <FieldSection title={isCapped ? "Spending target for this budget" : "Set a target for this budget?"}>
        {!isCapped && (
          <SegmentedControl
            segments={segments}
            selectedSegment={hasTarget ? 0 : 1}
            onSegmentChange={(_, index) => onChange({ hasTarget: index === 0 })}
            testID="change target option"
          />
        )}
        {showsTarget ? (
          <>
            <TargetField
              label="Target amount"
              value={target}
              onLimitChanged={(cents) => onChange({ target: cents, hasTarget: true })}
              problem={
                raised?.target
                  ? notToBeRaised
                  : isChanged && isTargetInvalid(settings, budget)
                    ? leastOf(settings, budget)
                    : undefined
              }
            />
            {interval !== "NONE" && option !== "TARGET_OPTION_ALLOW_OVERSPEND" && (
              <TargetField
                label={futureLabels[interval] ?? ""}
                value={futureTarget}
                onLimitChanged={(cents) => onChange({ futureTarget: cents, hasTarget: true })}
                problem={raised?.future ? notToBeRaised : undefined}
              />
            )}
          </>
        ) : (
          <ContextualBanner
            title="Assign unlimited funds"
            text="When no target is set, spending is only limited by the total available funds in your credit line rather than a target spending limit. "
          />
        )}
      </FieldSection>
      {showsTarget && (
        <FieldSection title="What should happen when the target is reached?">
          {offered.map((one, index) => (
            <View key={one.option}>
              {index > 0 && <Divider />}
              <FancyCheckListItem
                title={one.title}
                subtitle={one.subtitle}
                imageSrc={picture(one.image)}
                isSelected={option === one.option}
                onPress={() => onChange({ option: one.option, hasTarget: true })}
              />
              {one.option === "TARGET_OPTION_ALLOW_OVERSPEND_TO_AN_EXTENT" && option === one.option && (
                <BufferField
                  value={budget.isGroup ? settings.futureBuffer : settings.buffer}
                  onChange={(buffer) => onChange({ buffer })}
                  problem={raised?.buffer && !raised.target && !raised.future ? notToBeRaised : undefined}
                />
              )}
            </View>
          ))}
        </FieldSection>
      )}
    </>
  );
}

type BufferFieldProps = { value: number; onChange(cents: number): void; problem: string | undefined };

/**
 * Sits inside the list of options, below the one that allows some overspend, and only while that
 * one is selected. A group is shown its buffer for later periods, any other budget the one of this
 * period, but both report an edit as the same buffer. As with the targets, 0 shows as an empty
 * field.
 */
function BufferField({ value, onChange, problem }: BufferFieldProps) {
  const { colors, fonts } = useTheme();
  return (
    <View style={[styles.buffer, { borderColor: colors.neutralSoft }]}>
      <StyledText.LabelSmall>Overspend buffer</StyledText.LabelSmall>
      <CurrencyTextInput
        accessibilityLabel="Overspend buffer"
        value={value || undefined}
        onChangeCurrency={onChange}
        selectTextOnFocus
        returnKeyType="done"
        style={[fonts.amountStandard, styles.input, { color: problem ? colors.danger : colors.basic }]}
      />
      {!!problem && <Text.Caption color={colors.danger}>{problem}</Text.Caption>}
    </View>
  );
}

const styles = StyleSheet.create({
  buffer: { marginHorizontal: 24, marginBottom: 16, padding: 12, gap: 8, borderWidth: 1, borderRadius: 8 },
  input: { outlineStyle: "solid", outlineWidth: 0 }, // the caret shows where the focus is
});
