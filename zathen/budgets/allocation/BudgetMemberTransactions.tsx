/*
 * Shows a short list of a member's purchases for one allocation, with a button that opens the full
 * list. One query feeds the component; its edges become cell models, and the view picks between a
 * placeholder row, whatever the record hook offers instead, the rows, or the empty state. The
 * empty state needs a loaded allocation, so waiting or failing isn't mistaken for having no
 * transactions. NoMemberTransactions is exported because the full screen shows the same empty
 * state.
 */
import { View } from "react-native";
import { ShimmerPlaceHolder } from "~/app/core/components";
import { isDefined } from "~/app/core/formatting";
import { gql, useRecord } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { TRANSACTION_CELL_FRAGMENT, TransactionCell, TransactionCellFragmentToModel } from "~/app/core/transactions";
import { CommonButton, Divider, ListItem, Text, useTheme, ValueAlignment, ZeroState } from "~/lumbrel/src";

/**
 * $allocationId is used twice: it finds the node, and it narrows the transactions of that node's
 * user to this allocation. Without the second use, purchases from the user's other allocations in
 * the budget could take up the three places.
 */
export const BUDGET_MEMBER_TRANSACTIONS_QUERY = gql<"BudgetMemberTransactionsQuery">`
  query BudgetMemberTransactionsQuery($allocationId: ID!, $budgetId: ID!) {
    allocation: node(id: $allocationId) {
      id
      ... on UserAllocation {
        user {
          id
          transactions(first: 3, userAllocationId: $allocationId, budgetId: $budgetId) {
            edges {
              node {
                id
                ...TransactionCellFragment
              }
            }
          }
        }
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

type BudgetMemberTransactionsProps = { allocationId: string; budgetId: string; userId: string };

const openDetails = (transactionId: string) => openScreen("transactionDetails", { transactionId });

export const NoMemberTransactions = () => (
  <ZeroState.Transactions
    alternateBackgroundColor
    titleText="No Transactions"
    subtitle="No transactions for this budget period"
  />
);

/** The latest that a member has bought in a budget's period, with the way to the rest. */
export function BudgetMemberTransactions({ allocationId, budgetId, userId }: BudgetMemberTransactionsProps) {
  const { spacing } = useTheme();
  const {
    record: allocation,
    instead,
    loading,
  } = useRecord(BUDGET_MEMBER_TRANSACTIONS_QUERY, "UserAllocation", {
    variables: { allocationId, budgetId },
    needs: ["transactions"],
  });
  // Falls back to an empty list while there is no record, so the code below needs no null checks.
  // Edges without a node are dropped before the conversion, which expects a fragment.
  const transactions = (allocation?.user?.transactions?.edges ?? [])
    .map(({ node }) => node)
    .filter(isDefined)
    .map((node) => TransactionCellFragmentToModel(node));
  // The full screen looks the member up by user and narrows by allocation, so it needs both ids
  // but not the budget's.
  const openAll = () => openScreen("budgetMemberTransactionsScreen", { userId, allocationId });
  return (
    <View>
      <Text.SectionHeader accessibilityRole="header" style={{ padding: spacing.spacing3x }}>
        Recent Transactions
      </Text.SectionHeader>
      {!allocation && (loading ? <Awaited /> : instead)}
      {transactions.map((transaction) => (
        <View key={transaction.id}>
          <TransactionCell transaction={transaction} currentUserId={userId} navToTransactionDetails={openDetails} />
          <Divider />
        </View>
      ))}
      {transactions.length > 0 && <CommonButton.Action onPress={openAll}>View all transactions</CommonButton.Action>}
      {allocation && transactions.length === 0 && <NoMemberTransactions />}
    </View>
  );
}

const Awaited = () => (
  <ListItem.Small
    title={<ShimmerPlaceHolder />}
    subtitle={<ShimmerPlaceHolder width="100%" />}
    value={<ShimmerPlaceHolder width={35} />}
    valueAlignment={ValueAlignment.Top}
  />
);
