/*
 * Lists the owners of the budget behind an allocation in a bottom sheet. It starts from the
 * allocation's id and reaches the budget through it, so the caller needn't know the budget. Owners
 * are the people with the role MANAGER, without the implied ones, and they arrive in pages.
 */
import { isDefined } from "~/app/core/formatting";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useRecord } from "~/app/core/graphql";
import { PERSON_FRAGMENT } from "~/app/core/people";
import { PeopleBottomSheet } from "./PeopleBottomSheet";

export const BUDGET_OWNER_LIST_QUERY = gql<"BudgetOwnerListQuery">`
  query BudgetOwnerListQuery($allocationId: ID!, $first: Int = 25, $cursor: String) {
    allocation: node(id: $allocationId) {
      id
      ... on UserAllocation {
        budget {
          id
          owners: users(first: $first, after: $cursor, role: MANAGER, excludeImplied: true) {
            edges {
              node {
                id
                ...PersonFragment
              }
            }
            pageInfo {
              ...PageInfoFragment
            }
          }
        }
      }
    }
  }
  ${PERSON_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/** The owners of the budget in which somebody has this allocation. */
export function BudgetOwnersListBottomSheet({ allocationId }: { allocationId: string }) {
  const {
    record: allocation,
    instead,
    ...result
  } = useRecord(BUDGET_OWNER_LIST_QUERY, "UserAllocation", { variables: { allocationId } });
  // Without an allocation or its budget there are no edges, so the people stay undefined and the
  // sheet shows the replacement.
  const { edges, pageInfo } = allocation?.budget?.owners ?? {};
  // The path follows the aliases of the query, allocation and owners, not the field names node and
  // users.
  const paging = usePagedList("allocation.budget.owners", pageInfo, result);
  const people = edges?.map(({ node }) => node).filter(isDefined);
  return <PeopleBottomSheet title="Budget owners" {...{ people, instead, paging }} />;
}
