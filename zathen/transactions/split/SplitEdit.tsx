/*
 * Loads a purchase, lets the user divide it over rows and sends the parts once they add up to it.
 * SplitEdit shows a header with whatever stands in for the data until the purchase is there, and
 * then mounts SplitForm, which keeps the parts in local state. Changes to a row go through change
 * and edit, and changes to the number of rows through resize, typeCount or divideBy; each puts a
 * new list in place of the old one. Balance, warnings and the Save button are worked out from that
 * list on every render. Before it sends anything, save asks whether the purchase still has the
 * parts that the form opened with.
 */
import { isEqual } from "es-toolkit";
import { useState } from "react";
import { View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components";
import { useStillSo } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import {
  CurrencyInputField,
  DashedLine,
  Divider,
  ListItem,
  LoadingIndicator,
  NavigationButton,
  SegmentedControl,
  SentenceButton,
  Switch,
  Text,
  TextInputField,
  useVessraTheme,
} from "~/lumbrel/src";
import { SplitAmountRow, type SplitBy } from "./SplitAmountRow";
import { balanceOf, isOver, newSplit, type Split, splitEvenly, withAmounts } from "./splits";
import { partsIn, useGetSplitEditData } from "./useGetSplitEditData";
import { useSplitTransaction } from "./useSplitTransaction";

type SplitEditProps = {
  transactionId: string;
  /** Hears into how many parts the purchase is divided now. */
  onSaved?(count: number): void;
};

/** Divides a purchase into parts that add up to it. */
export function SplitEdit({ transactionId, onSaved }: SplitEditProps) {
  const { goBack } = useCoreNavigation();
  const { transaction, instead, refetch } = useGetSplitEditData(transactionId);
  // The form is mounted only with a purchase at hand, since its state takes its first values from
  // it and doesn't follow later ones.
  if (transaction) return <SplitForm transaction={transaction} refetch={refetch} onSaved={onSaved} />;
  return (
    <>
      <SubPageHeader title="Split transaction" LeftComponent={<NavigationButton.Cancel onPress={goBack} />} />
      {instead}
    </>
  );
}

type SplitEditData = ReturnType<typeof useGetSplitEditData>;
type Divisible = NonNullable<SplitEditData["transaction"]>;

const segments: { id: SplitBy; value: SplitBy; label: string }[] = [
  { id: "amount", value: "amount", label: "$" },
  { id: "percentage", value: "percentage", label: "%" },
];

/**
 * The lower limit holds for the first rows, for removing, for even counts and for saving. The
 * upper one holds for even division only; by hand, more rows can be added.
 */
const fewest = 2;
const mostEven = 20;

/**
 * A purchase with no parts, or with just one, starts with two empty rows instead.
 */
const firstSplits = ({ childTransactions }: Divisible): Split[] =>
  childTransactions.length >= fewest ? childTransactions : [newSplit(), newSplit()];

type SplitFormProps = Pick<SplitEditProps, "onSaved"> & Pick<SplitEditData, "refetch"> & { transaction: Divisible };

function SplitForm({ transaction, refetch, onSaved }: SplitFormProps) {
  const { colors, spacing } = useVessraTheme();
  const { goBack } = useCoreNavigation();
  const { showCriticalAlert } = useShowAlerts();
  const [splitTransaction, { loading: isSaving }] = useSplitTransaction();
  const isStillSo = useStillSo();
  // Keeps the parts of the first render, even if a refetch brings others. Both isChanged and the
  // check in save compare with these.
  const [saved] = useState(transaction.childTransactions);
  const [splits, setSplits] = useState(() => firstSplits(transaction));
  const [splitBy, setSplitBy] = useState<SplitBy>("amount");
  const [isEven, setIsEven] = useState(false);
  // Kept as text, so that the field can be empty while a number is being typed.
  const [typedCount, setTypedCount] = useState(String(splits.length));

  const total = transaction.amount;
  const balance = balanceOf(total, splits);
  const isTooMuch = isOver(total, balance);
  // Rows without an amount aren't sent, and neither are ids or shares: 400, 600 and 0 become two
  // parts with just their amounts.
  const parts = splits.filter(({ amount }) => amount !== 0).map(({ amount }) => ({ amount }));
  // Compares ids as well as amounts, so a part that was removed and added again with the same
  // amount counts as a change. Fields such as share are left out, because saved parts don't have
  // them.
  const isChanged = !isEqual(
    splits.map(({ id, amount }) => ({ id, amount })),
    saved,
  );
  // Four shares of 25% of 2 cents are rounded to 1 each, and the last one takes the -2 that is
  // over and ends at -1. The sum is right, but a part with the wrong sign keeps Save disabled.
  const isEachPartOfIt = parts.every(({ amount }) => amount > 0 === total > 0); // not so when few cents are rounded up
  const canSave = balance === 0 && parts.length >= fewest && isEachPartOfIt && isChanged;

  /** By hand, which ends an even division. */
  function edit(next: Split[]) {
    setIsEven(false);
    // Every part with a share is sized again, because a change to one part can decide whether the
    // shares use up the total and which part takes the remainder.
    setSplits(withAmounts(total, next));
  }
  // Builds the part from its id and the new value alone, so an earlier share, even division or
  // remainder mark is dropped. The id has to stay, as it is the key of the row. The part is found
  // by identity, so it must come from the current list.
  const change = (changed: Split, value: Pick<Split, "amount" | "share">) =>
    edit(splits.map((split) => (split === changed ? { id: split.id, ...value } : split)));

  // Replaces all parts with new ones that have new ids, so amounts typed before are lost.
  function divideBy(count: number) {
    setTypedCount(String(count));
    setSplits(splitEvenly(total, count));
  }
  function typeCount(text: string) {
    const count = Number(text);
    // Refused text changes no state, so the field keeps its last value. Empty text passes and
    // counts as 0.
    if (!/^\d*$/.test(text) || count > mostEven) return;
    setTypedCount(text);
    // Someone who types 12 passes through 1, and clearing the field gives 0. Both show two empty
    // rows, so nothing is divided by zero.
    setSplits(count < fewest ? [newSplit(), newSplit()] : splitEvenly(total, count));
  }

  function resize(next: Split[]) {
    // During an even division, adding or removing a row divides the total anew over the new
    // number. At 20 rows, adding one does nothing.
    if (isEven) return next.length <= mostEven && divideBy(next.length);
    setTypedCount(String(next.length));
    edit(next);
  }

  /** New parts take the place of those that a colleague may have made meanwhile, with all that was filled in there. */
  async function save() {
    const isSo = (now: Parameters<typeof partsIn>[0]) => isEqual(partsIn(now), saved);
    // The server is asked first and nothing is sent unless the answer matches. Ids, amounts and
    // order all count, so a new division into the same amounts is noticed too.
    if (!(await isStillSo({ ask: refetch, isSo, title: "This transaction has changed", leave: goBack }))) return;
    splitTransaction(
      { id: transaction.id, transactions: parts },
      {
        onSuccess() {
          // The count passed on is that of the parts sent, without the empty rows.
          goBack();
          onSaved?.(parts.length);
        },
        // The parts in state aren't touched, so the user can try again with what was typed.
        onFailure: () =>
          showCriticalAlert({
            title: "Error splitting transaction",
            message: "Failed to split transaction at this time. Please try again later.",
          }),
      },
    );
  }

  const header = (
    <SubPageHeader
      title="Split transaction"
      subtitle={transaction.subtitle}
      LeftComponent={<NavigationButton.Cancel onPress={goBack} />}
      RightComponent={
        isSaving ? (
          <LoadingIndicator size="small" />
        ) : (
          <NavigationButton.Save disabled={!canSave} onPress={() => void save()} />
        )
      }
    />
  );
  return (
    <FormScreen header={header}>
      <Divider />
      <CurrencyInputField.SplitBalance
        title="Amount to split"
        value={total}
        balance={balance}
        positiveValueIsInvalid={total < 0}
        locked
        hideSeparator
        testID="transaction balance"
      />
      <View style={{ padding: spacing.smallMargin }}>
        <SegmentedControl
          label="Split by"
          segments={segments}
          selectedSegment={segments.findIndex(({ value }) => value === splitBy)}
          onSegmentChange={({ value }) => setSplitBy(value)}
          testID="change split option"
        />
      </View>
      <ListItem.Small
        title="Split evenly"
        value={
          <Switch
            accessibilityLabel="Split evenly"
            value={isEven}
            onValueChange={(next) => {
              setIsEven(next);
              // Switching on divides at once, into as many parts as there are rows but within the
              // limits: 3 rows stay 3, and 25 become 20. Switching off leaves the amounts as they
              // are.
              if (next) divideBy(Math.max(fewest, Math.min(splits.length, mostEven)));
            }}
          />
        }
      />
      {isEven && (
        <TextInputField.Standard
          label="How many times"
          inline
          hideSeparator
          keyboardType="number-pad"
          value={typedCount}
          onChangeText={typeCount}
          onBlur={() => Number(typedCount) < fewest && divideBy(fewest)}
          helpMessage={`Limited to ${mostEven} splits`}
        />
      )}
      <DashedLine />
      {splits.map((split, index) => (
        <SplitAmountRow
          key={split.id}
          total={total}
          splits={splits}
          index={index}
          splitBy={splitBy}
          balance={balance}
          onChangeAmount={(amount) => change(split, { amount })}
          onChangePercentage={(percentage) => change(split, { amount: 0, share: Math.round(percentage * 100) })}
          onRemove={splits.length > fewest ? () => resize(splits.filter((other) => other !== split)) : undefined}
        />
      ))}
      <View style={{ alignItems: "flex-end", paddingBottom: spacing.largeMargin }}>
        {splitBy === "amount" && isTooMuch && (
          <Text.Caption color={colors.danger} style={{ alignSelf: "center", paddingTop: spacing.defaultMargin }}>
            *Total split exceeds transaction balance
          </Text.Caption>
        )}
        <SentenceButton.Action onPress={() => resize([...splits, newSplit()])} testID="add split">
          + Add split
        </SentenceButton.Action>
      </View>
    </FormScreen>
  );
}
