/*
 * Lists the budgets of one user and reports the chosen one to the caller. The search text goes
 * into the variables of the query, the result goes to the paged list, and each row shows what that
 * user has left in the budget. Choosing one leaves the screen first and then calls `onPress` with
 * its id and name. Nothing is saved here.
 */
import { useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { PagedBudgets, useBudgetSearch } from "~/app/core/budgets";
import { gql, PAGE_INFO_FRAGMENT, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { ReimbursementEditBudgetCellFragment } from "~/generated/api";
import { formatUsCurrency, ListItem, NavigationButton, useTheme, ZeroState } from "~/lumbrel/src";

/**
 * `$id` is not declared here: it comes from the query that includes the fragment, and has to be
 * the id of the user, as the allocations are filtered by it. Because of `first: 1`, a row knows of
 * one active allocation at most.
 */
export const REIMBURSEMENT_EDIT_BUDGET_CELL_FRAGMENT = gql<"ReimbursementEditBudgetCellFragment">`
  fragment ReimbursementEditBudgetCellFragment on Budget {
    id
    name
    lineage {
      id
      name
    }
    userAllocations(userId: $id, active: true, first: 1) {
      edges {
        node {
          id
          availableFunds
          reimbursementsPendingTotal
          name: displayName
        }
      }
    }
  }
`;

/**
 * Brings 25 budgets at a time unless `$first` says otherwise. The screen below names the list by
 * its path "user.budgets", which has to match the alias and the field here.
 */
export const REIMBURSEMENT_EDIT_USER_BUDGETS_SELECTOR_QUERY = gql<"ReimbursementEditUserBudgetsSelectorQuery">`
  query ReimbursementEditUserBudgetsSelectorQuery($cursor: String, $first: Int = 25, $id: ID!, $searchText: String) {
    user: node(id: $id) {
      id
      ... on User {
        budgets(first: $first, after: $cursor, search: $searchText) {
          pageInfo {
            ...PageInfoFragment
          }
          edges {
            node {
              id
              ...ReimbursementEditBudgetCellFragment
            }
          }
        }
      }
    }
  }
  ${REIMBURSEMENT_EDIT_BUDGET_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

type ReimbursementEditBudgetSelectorProps = {
  /** Whoever gets the money. */
  userId: string;
  onPress(budgetId: string, name: string): void;
};

/** Somebody's budgets, one of which is to pay for what they have asked. */
export function ReimbursementEditBudgetSelectorScreen({ userId, onPress }: ReimbursementEditBudgetSelectorProps) {
  const { goBack } = useCoreNavigation();
  const search = useBudgetSearch();
  // Each new search text changes the variables, so another list is asked for. What the hook
  // returns besides the record goes to the list as a whole.
  const { record: user, ...query } = useRecord(REIMBURSEMENT_EDIT_USER_BUDGETS_SELECTOR_QUERY, "User", {
    variables: { id: userId, searchText: search.searchText },
    mustBeCurrent: true,
  });
  const choose = useCallback(({ id, name }: ReimbursementEditBudgetCellFragment) => {
    goBack();
    onPress(id, name ?? "");
  }, []);
  // Stays the same function between renders, as `choose` does, so that typing in the search
  // doesn't hand the list a new one with each letter.
  const renderItem = useCallback(
    ({ item }: { item: ReimbursementEditBudgetCellFragment }) => (
      <ReimbursementEditBudgetCell budget={item} onBudgetSelected={choose} />
    ),
    [choose],
  );
  return (
    <View style={styles.fill}>
      <SubPageHeader title="Select budget" LeftComponent={<NavigationButton.Close onPress={goBack} />} />
      <PagedBudgets
        query={query}
        path="user.budgets"
        connection={user?.budgets}
        search={search}
        renderItem={renderItem}
        nothingYet={<ZeroState.Alerts />}
        testID="simple user budget selector"
      />
    </View>
  );
}

type CellProps = {
  budget: ReimbursementEditBudgetCellFragment;
  onBudgetSelected(budget: ReimbursementEditBudgetCellFragment): void;
};

function ReimbursementEditBudgetCell({ budget, onBudgetSelected }: CellProps) {
  // Without an active allocation this falls back to an empty object. Both sums are then 0, and the
  // row can't be pressed because 0 is below 1.
  const { availableFunds, reimbursementsPendingTotal } = budget.userAllocations?.edges[0]?.node ?? {};
  const available = availableFunds ?? 0;
  const pending = reimbursementsPendingTotal ?? 0;
  // Only a positive sum is mentioned. With 10000 in the allocation and 2500 pending, the row gives
  // 7500 as available, formatted as currency, and adds the 2500 behind it.
  const asked = pending > 0 ? `| ${formatUsCurrency(pending)} pending approval` : "";
  return (
    <ListItem.Normal
      title={budget.name ?? ""}
      subtitle={`${formatUsCurrency(available - pending)} available to you ${asked}`}
      disabled={available < 1}
      onPress={() => onBudgetSelected(budget)}
      onPressColor={useTheme().colors.inactive}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
