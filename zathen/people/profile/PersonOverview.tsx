/*
 * Shows a colleague's personal fields as the header of the list of their transactions. Two queries
 * feed it, one after the other: usePersonOverview brings the person, and the transactions are
 * asked for once that person is there.
 */
import { StyleSheet, View } from "react-native";
import { gql, PAGE_INFO_FRAGMENT } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import { TRANSACTION_CELL_FRAGMENT, TransactionsList, useGetTransactionsListData } from "~/app/core/transactions";
import { JaggedSeparator, Text, useTheme, ZeroState } from "~/lumbrel/src";
import { PersonalFields } from "./PersonalFields";
import { usePersonOverview } from "./usePersonOverview";

/**
 * `node` can stand for different types, so the transactions are reached through the inline
 * fragment on User. The result is aliased to `user`, the name that the component passes as
 * `transactionsParentPath`; the two have to change together.
 */
export const PERSON_TRANSACTIONS_QUERY = gql<"PersonTransactionsQuery">`
  query PersonTransactionsQuery($userId: ID!, $cursor: String, $first: Int = 50, $searchText: String) {
    user: node(id: $userId) {
      id
      ... on User {
        transactions(first: $first, after: $cursor, search: $searchText) {
          pageInfo {
            ...PageInfoFragment
          }
          edges {
            node {
              id
              ...TransactionCellFragment
            }
          }
        }
      }
    }
    currentUser {
      id
    }
  }
  ${PAGE_INFO_FRAGMENT}
  ${TRANSACTION_CELL_FRAGMENT}
`;

/**
 * Defined outside the component, so the list gets the same function on each render.
 */
const openDetails = (transactionId: string) => openScreen("transactionDetails", { transactionId });

/** What the company knows of a colleague, and what they have bought. */
export function PersonOverview({ userId }: { userId: string }) {
  const { colors } = useTheme();
  const { permittedActions } = usePermittedActions();
  const { person, instead } = usePersonOverview(userId);
  // Stands above the early return because React needs the same hooks in the same order on every
  // render; `skip` holds the query back instead.
  const transactions = useGetTransactionsListData({
    query: PERSON_TRANSACTIONS_QUERY,
    transactionsParentPath: "user",
    variables: { userId },
    skip: !person,
  });
  // Covers loading and failure alike: unlike OwnOverview, nothing of the screen is drawn without a
  // person.
  if (!person) return instead;
  // The shorter text also serves while `permittedActions` is undefined.
  const subtitle = permittedActions?.viewBudgets
    ? "Review, lock, and manage purchases across your budgets in real-time."
    : "Review, lock, and manage purchases.";
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <TransactionsList
        transactionsListData={transactions}
        scrollSearch
        headerComponent={
          <>
            <PersonalFields person={person} isOwn={false} />
            <View style={styles.gap} />
            <JaggedSeparator />
            <Text.SubPageHeader accessibilityRole="header" style={styles.title}>
              Transactions
            </Text.SubPageHeader>
          </>
        }
        ListEmptyComponent={<ZeroState.Transactions titleText="Keep an eye on what’s happening" subtitle={subtitle} />}
        navToTransactionDetails={openDetails}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  gap: { height: 48 },
  title: { textAlign: "center", paddingBottom: 8 },
});
