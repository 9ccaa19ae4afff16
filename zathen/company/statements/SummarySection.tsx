/*
 * Draws the sums of a statement as rows, from the previous balance down to the statement balance.
 * A fixed table says for each row which field it shows and, where there is one, which screen lists
 * its parts. Pressing such a row opens that screen with the statement's days and program, so the
 * list covers the same time as the sum.
 */
import { Fragment } from "react";
import { View } from "react-native";
import { TrackStatementEvents } from "~/app/core/analytics";
import { openScreen } from "~/app/core/navigation";
import type { StatementFragment } from "~/generated/api";
import {
  Divider,
  DividerVariant,
  FormattedCurrency,
  ListItem,
  NavArrowMode,
  StyledText,
  Text,
  useTheme,
} from "~/lumbrel/src";

/**
 * These are field names of the statement, which lets a row read its amount as statement[sum]. They
 * also serve as React keys, so a sum may appear only once in the table.
 */
type Sum = "previousBalance" | "paymentsSum" | "adjustmentsSum" | "feesSum" | "transactionsSum" | "balance";

type Line = {
  title: string;
  sum: Sum;
  testID?: string;
  /**
   * Called with an empty object just before the list opens; a row with a list but no track opens
   * it all the same.
   */
  track?(event: object): void;
  /** Lists what the sum is made of. */
  list?:
    | "StatementPaymentsScreen"
    | "StatementAdjustmentsScreen"
    | "StatementFeesScreen"
    | "StatementTransactionsScreen";
};

/**
 * The order here is the order on the screen. The first and last rows are balances without a list,
 * so they get neither an arrow nor a press handler.
 */
const lines: Line[] = [
  { title: "Previous balance", sum: "previousBalance" },
  {
    title: "Payments/Credits",
    sum: "paymentsSum",
    testID: "statement payments details",
    track: TrackStatementEvents.ItemPayments,
    list: "StatementPaymentsScreen",
  },
  {
    title: "Adjustments",
    sum: "adjustmentsSum",
    testID: "statement adjustments details",
    track: TrackStatementEvents.ItemAdjustments,
    list: "StatementAdjustmentsScreen",
  },
  {
    title: "Fees",
    sum: "feesSum",
    testID: "statement fees details",
    track: TrackStatementEvents.ItemFees,
    list: "StatementFeesScreen",
  },
  {
    title: "Transactions",
    sum: "transactionsSum",
    testID: "statement transactions details",
    track: TrackStatementEvents.ItemTransactions,
    list: "StatementTransactionsScreen",
  },
  { title: "Statement balance", sum: "balance" },
];

/** How a statement's balance came about. */
export function SummarySection({ statement, timezone }: { statement: StatementFragment; timezone?: string | null }) {
  const { colors } = useTheme();
  const { beginDate, endDate, companyProgram } = statement;
  // The divider is drawn above each row but the first, so six rows have five dividers and none at
  // the edges.
  return (
    <>
      <Text.ListHeader
        accessibilityRole="header"
        color={colors.basicSoft}
        style={{ paddingHorizontal: 24, paddingVertical: 8 }}
      >
        Summary
      </Text.ListHeader>
      <View style={{ backgroundColor: colors.background }}>
        {lines.map(({ title, sum, testID, track, list }, index) => (
          <Fragment key={sum}>
            {index > 0 && <Divider variant={DividerVariant.INSET} />}
            <ListItem.Normal
              title={<StyledText.LabelSmall>{title}</StyledText.LabelSmall>}
              value={
                <Text.AmountMain>
                  <FormattedCurrency value={statement[sum]} />
                </Text.AmountMain>
              }
              navArrowMode={list ? NavArrowMode.VisibleWithValue : NavArrowMode.Invisible}
              onPress={
                list &&
                (() => {
                  track?.({});
                  // A statement without a program passes no uuid, and isOf then keeps all lines
                  // instead of none.
                  openScreen(list, { beginDate, endDate, timezone, companyProgramUuid: companyProgram?.uuid });
                })
              }
              testID={testID}
            />
          </Fragment>
        ))}
      </View>
    </>
  );
}
