/*
 * Reads again what the selected members and vendor cards have, so that the form doesn't rely on
 * figures from an earlier screen. The query goes by owner, partsIn flattens the nested answer into
 * allocations, and membersIn matches these to the selection by allocation id. The hook also
 * returns membersIn and refetch, so that a caller can read a later answer the same way.
 */
import { uniq } from "es-toolkit";
import { gql, useQuery } from "~/app/core/graphql";
import type { MembersNowQuery } from "~/generated/api";
import { fundsOf, MEMBER_FUNDS_FRAGMENT, type SelectedMember } from "../manager/memberRow";
import type { AssignedPeriod } from "./bulkAssignment";

/**
 * The following period's allocation has its own id, so it's fetched too: a selected one may belong
 * to either period.
 */
const FUNDS_AROUND_FRAGMENT = gql<"FundsAroundFragment">`
  fragment FundsAroundFragment on UserAllocation {
    id
    ...MemberFundsFragment
    subsequentBudgetPeriodAllocations(first: 1) {
      edges {
        node {
          id
          ...MemberFundsFragment
        }
      }
    }
  }
  ${MEMBER_FUNDS_FRAGMENT}
`;

/**
 * Filters by owner and takes as many users as there are owner ids, so a page size can't cut any
 * off. Up to 100 vendor cards are read per owner.
 */
export const MEMBERS_NOW_QUERY = gql<"MembersNowQuery">`
  query MembersNowQuery($budgetId: ID!, $ownerIds: [ID], $ownerCount: Int) {
    currentUser {
      id
      company {
        id
        users(userIds: $ownerIds, first: $ownerCount) {
          edges {
            node {
              id
              allocations(budgetId: $budgetId, first: 1) {
                edges {
                  node {
                    id
                    ...FundsAroundFragment
                  }
                }
              }
              allCards(budgets: [$budgetId], types: [VIRTUAL_VENDOR], first: 100) {
                edges {
                  node {
                    id
                    userAllocation {
                      id
                      ...FundsAroundFragment
                    }
                  }
                }
              }
            }
          }
        }
      }
    }
  }
  ${FUNDS_AROUND_FRAGMENT}
`;

/** What the owners of the chosen amounts have of the budget: in this period and the next one, and with their vendor cards. */
const partsIn = ({ currentUser }: MembersNowQuery) =>
  (currentUser?.company?.users?.edges ?? [])
    .flatMap(({ node: owner }) => [
      ...(owner?.allocations?.edges ?? []).map(({ node }) => node),
      ...(owner?.allCards?.edges ?? []).map(({ node }) => node?.userAllocation),
    ])
    .flatMap((part) => [part, ...(part?.subsequentBudgetPeriodAllocations?.edges ?? []).map(({ node }) => node)])
    .flatMap((part) => part ?? []);

/** Those who were selected, with what they have now. Whom a colleague has taken out of the budget meanwhile is missing. */
export function useMembersNow(selected: readonly SelectedMember[], { budget }: AssignedPeriod) {
  // Entries with the same owner, such as a member and their card, count once, which keeps
  // ownerCount in step with the ids.
  const ownerIds = uniq(selected.map(({ ownerId }) => ownerId));
  const { data, loading, refetch } = useQuery(MEMBERS_NOW_QUERY, {
    variables: { budgetId: budget?.id ?? "", ownerIds, ownerCount: ownerIds.length },
    mustBeCurrent: true,
    needs: ["users", "allocations", "allCards", "userAllocation"],
  });
  function membersIn(now: MembersNowQuery) {
    const funds = new Map(partsIn(now).map((part) => [part.id, fundsOf(part, budget)]));
    // Keeps the order of the selection. Fresh funds are spread last so that they override the old
    // ones, and an entry without a match is dropped.
    return selected.flatMap((one) => (funds.has(one.allocationId) ? { ...one, ...funds.get(one.allocationId) } : []));
  }
  // Before the first answer the selection stands in with the funds it came with, and isWaiting
  // tells the form not to save yet. Loading again while data is there doesn't count as waiting.
  return { members: data ? membersIn(data) : selected, membersIn, refetch, isWaiting: loading && !data };
}
