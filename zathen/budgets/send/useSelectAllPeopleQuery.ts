/*
 * Loads the people for a budget as two paged lists, those in the budget and those outside it, and
 * joins them into one scroll. The hook runs both queries with the same search text, turns their
 * nodes into items with memberItem and newcomerItem, and hands out one paging object for the two.
 * Newcomers are held back until the member list has no further page, so rows already on screen
 * don't move down when more members arrive.
 */
import { useMemo } from "react";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useRecord } from "~/app/core/graphql";
import { MEMBER_ROW_FRAGMENT } from "../manager/memberRow";
import { memberItem, newcomerItem } from "./budgetSelectionItem";

export const SELECT_ALL_PEOPLE_QUERY = gql<"SelectAllPeopleQuery">`
  query SelectAllPeopleQuery(
    $budgetId: ID!
    $budgetPeriodId: ID
    $spendLimitType: SpendLimitType
    $search: String
    $first: Int = 50
    $cursor: String
  ) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        shareFunds
        limitless
        company {
          id
          defaultBudget {
            id
          }
        }
        budgetPeoplePicker {
          id
          inBudgetUserCount
          notInBudgetUserCount
        }
        spendLimitsList(
          budgetPeriodId: $budgetPeriodId
          search: $search
          spendLimitType: $spendLimitType
          sortColumn: DISPLAY_NAME
          sortDirection: ASC
        ) {
          id
          allocations(first: $first, after: $cursor) {
            edges {
              node {
                id
                ...MemberRowFragment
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
  ${MEMBER_ROW_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

export const PEOPLE_OUTSIDE_BUDGET_QUERY = gql<"PeopleOutsideBudgetQuery">`
  query PeopleOutsideBudgetQuery($budgetId: ID!, $search: String, $first: Int = 50, $cursor: String) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        unassignedUsers(search: $search, first: $first, after: $cursor) {
          edges {
            node {
              id
              displayName
              avatarUrl
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
`;

type Asked = {
  budgetId: string;
  /** The active one, if none is given. */
  budgetPeriodId?: string;
  searchText: string;
  /** Also the budget's vendor cards. */
  includeCards: boolean;
  /** Leaves out who isn't in the budget. */
  membersOnly: boolean;
};

/** A budget's people, and then all others of the company. */
export function useSelectAllPeopleQuery({ budgetId, budgetPeriodId, searchText, ...asked }: Asked) {
  const { includeCards, membersOnly } = asked;
  const options = { mustBeCurrent: true };
  // Without cards the query is narrowed to PERSON. With them the variable is left out altogether,
  // so no type is asked for.
  const { record: budget, ...members } = useRecord(SELECT_ALL_PEOPLE_QUERY, "Budget", {
    ...options,
    variables: {
      budgetId,
      budgetPeriodId,
      search: searchText,
      ...(!includeCards && { spendLimitType: "PERSON" as const }),
    },
  });
  // With membersOnly this query is skipped, so nothing below may wait for its result or refresh
  // it.
  const { record: picker, ...others } = useRecord(PEOPLE_OUTSIDE_BUDGET_QUERY, "Budget", {
    ...options,
    variables: { budgetId, search: searchText },
    skip: membersOnly,
  });
  const { allocations } = budget?.spendLimitsList ?? {};
  const outside = picker?.unassignedUsers;
  // Both paths start at the alias budget and follow the fields of the queries, so a field renamed
  // there has to be renamed here too.
  const memberPages = usePagedList("budget.spendLimitsList.allocations", allocations?.pageInfo, members);
  const otherPages = usePagedList("budget.unassignedUsers", outside?.pageInfo, others);
  // Nobody stands below a list that goes on.
  const hasAllMembers = !!allocations && !allocations.pageInfo.hasNextPage;
  // Retired nodes are dropped only after a page has arrived, so a page of 50 may give fewer than
  // 50 rows.
  const inBudget = useMemo(
    () =>
      (allocations?.edges ?? []).flatMap(({ node }) =>
        node && !node.retired ? memberItem(node, { limitless: !!budget?.limitless }) : [],
      ),
    [allocations, budget?.limitless],
  );
  // Empty while members go on: with 120 of them and pages of 50, newcomers appear once the third
  // page is there.
  const notInBudget = useMemo(
    () => (hasAllMembers ? (outside?.edges ?? []).flatMap(({ node }) => (node ? newcomerItem(node) : [])) : []),
    [outside, hasAllMembers],
  );
  // Scrolling to the end pages through the members first and turns to the others only when
  // hasAllMembers holds.
  return {
    budget,
    inBudget,
    notInBudget,
    /** Stands below those who are known, as long as there may be others. */
    insteadOfOthers: !budget ? members.instead : !outside && hasAllMembers && !membersOnly ? others.instead : undefined,
    paging: {
      fetchingNextPage: memberPages.fetchingNextPage || otherPages.fetchingNextPage,
      onEndReached: hasAllMembers ? otherPages.onEndReached : memberPages.onEndReached,
      refreshing: memberPages.refreshing,
      onRefresh: () => {
        // A list that was left out by membersOnly is left out of the refresh as well.
        memberPages.onRefresh();
        if (!membersOnly) otherPages.onRefresh();
      },
    },
  };
}
