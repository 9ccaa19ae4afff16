/*
 * Fetches budgets page by page, 25 at a time by default, and offers them as rows to choose one
 * from. usersListOnly decides between the user's own budgets and the company's, and the query, the
 * path and the connection all have to follow it. The search text goes to the server as a variable,
 * while isOffered sifts the loaded budgets on the client. PagedBudgets groups what remains, and
 * BudgetSelectorCell draws each row.
 */
import { useCallback } from "react";
import type { GetUserBudgetsListQuery } from "~/generated/api";
import { gql } from "../graphql/gql";
import { PAGE_INFO_FRAGMENT } from "../graphql/pageInfo";
import { useQuery } from "../graphql/useQuery";
import { BUDGET_SELECTOR_CELL_FRAGMENT, BudgetSelectorCell } from "./BudgetSelectorCell";
import type { BudgetChoice } from "./budgetChoice";
import { PagedBudgets, useBudgetSearch } from "./PagedBudgets";
import { ZeroStateBudget, ZeroStateBudgetAdmin } from "./ZeroStateBudgets";

export const BUDGETS_TO_CHOOSE_FRAGMENT = gql<"BudgetsToChooseFragment">`
  fragment BudgetsToChooseFragment on BudgetConnection {
    edges {
      node {
        id
        lineage {
          id
          name
        }
        ...BudgetSelectorCellFragment
      }
    }
    pageInfo {
      ...PageInfoFragment
    }
  }
  ${BUDGET_SELECTOR_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

export const GET_USER_BUDGETS_LIST_QUERY = gql<"GetUserBudgetsListQuery">`
  query GetUserBudgetsListQuery($cursor: String, $first: Int = 25, $searchText: String, $usersListOnly: Boolean!) {
    currentUser {
      id
      budgets(first: $first, after: $cursor, search: $searchText) @include(if: $usersListOnly) {
        ...BudgetsToChooseFragment
      }
      company {
        id
        budgets(first: $first, after: $cursor, search: $searchText, isBudgetGroup: false) @skip(if: $usersListOnly) {
          ...BudgetsToChooseFragment
        }
      }
    }
  }
  ${BUDGETS_TO_CHOOSE_FRAGMENT}
`;

type CurrentUser = NonNullable<GetUserBudgetsListQuery["currentUser"]>;
/**
 * Taken from the user's connection but used for the company's as well, which works because both
 * spread the same fragment.
 */
export type BudgetToChoose = NonNullable<NonNullable<CurrentUser["budgets"]>["edges"][number]["node"]>;

export type BudgetsListProps = BudgetChoice & {
  /** Those that somebody is in, else all of the company. */
  usersListOnly?: boolean;
  /** Leaves out what somebody only spends from. */
  ownerBudgetsOnly?: boolean;
  /**
   * Should keep its identity between renders: isOffered depends on it, and a new function makes
   * PagedBudgets build its sections again.
   */
  budgetFilter?(budget: BudgetToChoose): boolean;
  selectedBudgetId?: string | null;
  /** The row is busy until the promise settles. */
  onBudgetSelected(budget: BudgetToChoose): Promise<unknown> | undefined;
};

/** A list of budgets to choose one from. */
export function BudgetsList({
  usersListOnly = true,
  ownerBudgetsOnly = false,
  budgetFilter,
  selectedBudgetId,
  onBudgetSelected,
  showBudgetFunds,
  requestFunds,
  forReimbursements,
  disabledOnNoFunds,
}: BudgetsListProps) {
  const search = useBudgetSearch();
  // All but `data` goes on to PagedBudgets, which needs it for paging and for what stands in until
  // the connection is there.
  const { data, ...query } = useQuery(GET_USER_BUDGETS_LIST_QUERY, {
    variables: { searchText: search.searchText, usersListOnly },
  });
  const { currentUser } = data ?? {};
  const isOffered = useCallback(
    (budget: BudgetToChoose) => {
      // Missing permissions count as not being an owner. requestFunds leaves out owners and
      // ownerBudgetsOnly leaves out everybody else, so both together offer nothing. budgetFilter
      // is asked last, about budgets that passed the rest.
      const isOwner = !!budget.permittedActions?.budgetManager;
      return (isOwner || !ownerBudgetsOnly) && !(isOwner && requestFunds) && (budgetFilter?.(budget) ?? true);
    },
    [ownerBudgetsOnly, requestFunds, budgetFilter],
  );
  // The options are listed one by one as dependencies, since an object made of them would be new
  // at each render.
  const renderItem = useCallback(
    ({ item }: { item: BudgetToChoose }) => (
      <BudgetSelectorCell
        budget={item}
        isSelected={item.id === selectedBudgetId}
        onSelect={onBudgetSelected}
        {...{ showBudgetFunds, requestFunds, forReimbursements, disabledOnNoFunds }}
      />
    ),
    [selectedBudgetId, onBudgetSelected, showBudgetFunds, requestFunds, forReimbursements, disabledOnNoFunds],
  );
  return (
    <PagedBudgets
      query={query}
      path={usersListOnly ? "currentUser.budgets" : "currentUser.company.budgets"}
      connection={usersListOnly ? currentUser?.budgets : currentUser?.company?.budgets}
      search={search}
      isOffered={isOffered}
      renderItem={renderItem}
      nothingYet={usersListOnly || ownerBudgetsOnly ? <ZeroStateBudget /> : <ZeroStateBudgetAdmin />}
      testID="all user budgets"
    />
  );
}
