/*
 * Shows the undecided requests for funds that one member has made to one budget. The query filters
 * by both ids and RequestListItem draws the nodes, which also decides where a press leads.
 */
import { gql, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { RequestListItemFragment } from "~/generated/api";
import { InfiniteFlatList, ZeroState } from "~/lumbrel/src";
import { RequestListItem } from "./RequestListItem";
import { REQUEST_LIST_ITEM_FRAGMENT } from "./requestListItem";

export const BUDGET_MEMBER_FUNDS_REQUEST_QUERY = gql<"BudgetMemberFundsRequestQuery">`
  query BudgetMemberFundsRequestQuery($userId: ID!, $budgetId: ID!) {
    currentUser {
      id
      company {
        id
        userAllocationRequests(first: 25, budgetIds: [$budgetId], requesterIds: [$userId], resolution: [PENDING]) {
          edges {
            node {
              id
              ...RequestListItemFragment
            }
          }
        }
      }
    }
  }
  ${REQUEST_LIST_ITEM_FRAGMENT}
`;

/** What a member of a budget waits for. */
export function BudgetMemberFundsRequests({ budgetId, userId }: { budgetId: string; userId: string }) {
  const { goBack } = useCoreNavigation();
  const { data, instead } = useQuery(BUDGET_MEMBER_FUNDS_REQUEST_QUERY, { variables: { budgetId, userId } });
  // A null anywhere on the path ends in no edges, so the list is empty and can show `instead`
  // until there is data.
  const { edges = [] } = data?.currentUser?.company?.userAllocationRequests ?? {};
  // Rows get the id of the signed-in reader, not the member's `userId`: RequestListItem compares
  // it with the requester to tell whether a request is the reader's own.
  return (
    <>
      <SubPageHeader title="Funds Requests" navigationDismiss={goBack} />
      <InfiniteFlatList<RequestListItemFragment>
        data={edges.flatMap(({ node }) => node ?? [])}
        renderItem={({ item }) => <RequestListItem request={item} userId={data?.currentUser?.id ?? ""} />}
        ListEmptyComponent={data ? ZeroState.RequestReceived : instead}
      />
    </>
  );
}
