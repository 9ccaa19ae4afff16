/*
 * Lists a member's transactions under one allocation, page by page. The query starts from the
 * user, its page info goes to the paging hook, and that hook's props drive the infinite list. When
 * the list is empty, a loaded user means that there are no transactions, while a missing one shows
 * what the record hook offers instead.
 */
import { View } from "react-native";
import { isDefined } from "~/app/core/formatting";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { TRANSACTION_CELL_FRAGMENT, TransactionCell, TransactionCellFragmentToModel } from "~/app/core/transactions";
import { Divider, InfiniteFlatList } from "~/lumbrel/src";
import { NoMemberTransactions } from "./BudgetMemberTransactions";

/**
 * The first request leaves $cursor out and so starts at the beginning, with 25 rows unless $first
 * says otherwise. The page info has to stay in the selection, as the paging hook is given it to go
 * on from.
 */
export const BUDGET_MEMBER_TRANSACTIONS_SCREEN_QUERY = gql<"BudgetMemberTransactionsScreenQuery">`
  query BudgetMemberTransactionsScreenQuery($allocationId: ID!, $userId: ID!, $first: Int = 25, $cursor: String) {
    user: node(id: $userId) {
      id
      ... on User {
        transactions(first: $first, after: $cursor, userAllocationId: $allocationId) {
          edges {
            node {
              id
              ...TransactionCellFragment
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

const openDetails = (transactionId: string) => openScreen("transactionDetails", { transactionId });

/** All that a member has bought in a budget's period. */
export function BudgetMemberTransactionsScreen({ allocationId, userId }: { allocationId: string; userId: string }) {
  const { goBack } = useCoreNavigation();
  const {
    record: user,
    instead,
    ...result
  } = useRecord(BUDGET_MEMBER_TRANSACTIONS_SCREEN_QUERY, "User", { variables: { allocationId, userId } });
  // Both defaults cover the time without a user: the list then gets an empty array and the paging
  // hook an undefined pageInfo.
  const { edges = [], pageInfo } = user?.transactions ?? {};
  // The path names the alias and the field of the query above, so renaming either there means
  // changing this string too. The hook also takes what is left of the record hook's result.
  const paging = usePagedList("user.transactions", pageInfo, result);
  return (
    <View style={{ flex: 1 }}>
      <SubPageHeader title="Transactions" navigationDismiss={goBack} />
      <InfiniteFlatList
        {...paging}
        data={edges.map(({ node }) => TransactionCellFragmentToModel(node)).filter(isDefined)}
        renderItem={({ item }) => (
          <>
            <TransactionCell transaction={item} currentUserId={userId} navToTransactionDetails={openDetails} />
            <Divider />
          </>
        )}
        ListEmptyComponent={user ? <NoMemberTransactions /> : instead}
      />
    </View>
  );
}
