/*
 * Lists the budgets of the person with the given userId, with that person's own funds and role.
 * The search text and the id go into the query, useRecord gives the person, and PagedBudgets draws
 * the pages through renderItem. A row takes its figures from the one allocation that the query
 * asks for per budget, while a press goes through useBudgetOpener.
 */
import { useCallback } from "react";
import { StyleSheet, View } from "react-native";
import {
  BudgetTitle,
  PagedBudgets,
  RoleTag,
  useBudgetOpener,
  useBudgetSearch,
  useNesting,
  ZeroStateBudget,
} from "~/app/core/budgets";
import { leftToSpend } from "~/app/core/budgets/whatIsLeft";
import { gql, PAGE_INFO_FRAGMENT, useRecord } from "~/app/core/graphql";
import type { GetPersonBudgetsQuery } from "~/generated/api";
import { ListItem, NavArrowMode } from "~/lumbrel/src";
import { MemberFunds } from "../manager/MemberFunds";

/**
 * userId is used twice: to find the person and to pick their allocation in each budget, so the
 * figures are those of that person and not of whoever looks. With first: 1 there is one at most.
 */
export const GET_PERSON_BUDGETS_QUERY = gql<"GetPersonBudgetsQuery">`
  query GetPersonBudgetsQuery($userId: ID!, $searchText: String, $first: Int = 25, $cursor: String) {
    person: node(id: $userId) {
      id
      ... on User {
        budgets(first: $first, after: $cursor, search: $searchText, includeGroups: true) {
          edges {
            node {
              id
              name
              isBudgetGroup
              isDefault
              parentBudgetId
              limitless
              lineage {
                id
                name
              }
              permittedActions {
                budgetManager
                updateAllocations
                viewAllocations
              }
              userAllocations(userId: $userId, active: true, first: 1) {
                edges {
                  node {
                    id
                    isOwner
                    shareBudgetFunds
                    availableFunds
                    totalSpendForPeriod
                  }
                }
              }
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

/**
 * The node may be of several types; Extract keeps the one for User, and the next type unwraps its
 * budgets from null.
 */
type Person = Extract<GetPersonBudgetsQuery["person"], { __typename: "User" }>;
type Budget = NonNullable<NonNullable<Person["budgets"]>["edges"][number]["node"]>;

/** The budgets that a colleague is in, with their own money and role there. */
export function PersonBudgets({ userId }: { userId: string }) {
  const search = useBudgetSearch();
  const { record: person, ...query } = useRecord(GET_PERSON_BUDGETS_QUERY, "User", {
    variables: { userId, searchText: search.searchText },
  });
  const openBudget = useBudgetOpener();
  // Stays the same function until openBudget changes, so a new search text alone doesn't give the
  // list a new renderItem.
  const renderItem = useCallback(
    ({ item }: { item: Budget }) => (
      // Nobody has anything of their own to be led to here.
      <PersonBudgetCell budget={item} onPress={openBudget({ ...item, myUserAllocations: null })} />
    ),
    [openBudget],
  );
  return (
    <PagedBudgets
      query={query}
      path="person.budgets"
      connection={person?.budgets}
      search={search}
      renderItem={renderItem}
      nothingYet={<ZeroStateBudget />}
      testID="your budgets"
    />
  );
}

function PersonBudgetCell({ budget, onPress }: { budget: Budget; onPress?(): void }) {
  // Undefined when the person has no active allocation there; the row then shows the title without
  // a subtitle.
  const allocation = budget.userAllocations?.edges[0]?.node;
  // useNesting is a hook, so it has to run on each draw of the row and must not move behind a
  // condition. The arrow is shown only where there is an onPress.
  return (
    <ListItem.Normal
      title={<BudgetTitle budget={budget} />}
      customTitleStyles={useNesting(budget)}
      subtitle={
        allocation && (
          <View style={styles.line}>
            <MemberFunds
              available={leftToSpend(allocation, budget)}
              spent={allocation.totalSpendForPeriod}
              shareBudgetFunds={allocation.shareBudgetFunds}
              isLimitless={budget.limitless}
            />
            <RoleTag isOwner={allocation.isOwner} />
          </View>
        )
      }
      navArrowMode={onPress ? NavArrowMode.Visible : NavArrowMode.Invisible}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
});
