import { View } from "react-native";
import { isDefined } from "~/app/core/formatting";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { TRANSACTION_CELL_FRAGMENT, TransactionCell, TransactionCellFragmentToModel } from "~/app/core/transactions";
import { Divider, InfiniteFlatList, LoadingIndicator } from "~/lumbrel/src";
import { NoMemberTransactions } from "./BudgetMemberTransactions";

export const BUDGET_MEMBER_TRANSACTIONS_SCREEN_QUERY = gql<"BudgetMemberTransactionsScreenQuery">`
  query BudgetMemberTransactionsScreenQuery($allocationId: ID!, $userId: ID!, $first: Int = 25, $cursor: String) {
    user: node(id: $userId) {
      __typename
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
  const { data, loading, ErrorComponent, ...result } = useQuery(BUDGET_MEMBER_TRANSACTIONS_SCREEN_QUERY, {
    fetchPolicy: "cache-and-network",
    variables: { allocationId, userId },
  });
  const { edges = [], pageInfo } = (data?.user?.__typename === "User" && data.user.transactions) || {};
  const paging = usePagedList("user.transactions", pageInfo, result);
  const nothing = ErrorComponent ?? <NoMemberTransactions />;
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
        ListEmptyComponent={loading ? <LoadingIndicator size="large" /> : nothing}
      />
    </View>
  );
}
