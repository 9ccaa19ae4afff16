import { type ReactElement, useMemo, useState } from "react";
import type { PageInfoFragment } from "~/generated/api";
import { SearchBar } from "~/lumbrel/src/orvane/patterns/input-fields/search-bar/SearchBar";
import type { InfiniteSectionListProps } from "~/lumbrel/src/vessra/lists/InfiniteSectionList";
import { isDefined } from "../formatting/values";
import { usePagedList } from "../graphql/pagedList";
import { BudgetSectionList } from "./BudgetSectionList";
import { formatBudgetSelectorSections, type GroupedBudget } from "./budgetSections";

/** What is searched for in a list of budgets. The list's query asks for it. */
export function useBudgetSearch() {
  const [searchText, onChangeSearchText] = useState("");
  return { searchText, onChangeSearchText };
}

type PagedBudgetsProps<Budget> = Pick<InfiniteSectionListProps<Budget>, "renderItem"> & {
  query: Parameters<typeof usePagedList>[2] & { instead: ReactElement };
  /** Leads to the connection in the query's result. */
  path: string;
  connection: { edges: readonly { node: Budget | null }[]; pageInfo: PageInfoFragment } | null | undefined;
  search: ReturnType<typeof useBudgetSearch>;
  /** Leaves out all others. Must keep its identity between renders. */
  isOffered?(budget: Budget): boolean;
  /** Shown when nothing was searched for, and there is nothing. */
  nothingYet: ReactElement;
  testID: string;
};

/** The budgets of a query under the names of their groups, page by page, with a search above them. */
export function PagedBudgets<Budget extends GroupedBudget & { id: string }>({
  query,
  path,
  connection,
  search,
  isOffered,
  testID,
  ...list
}: PagedBudgetsProps<Budget>) {
  const paging = usePagedList(path, connection?.pageInfo, query);
  const edges = connection?.edges;
  const sections = useMemo(() => {
    const budgets = (edges ?? []).map(({ node }) => node).filter(isDefined);
    return formatBudgetSelectorSections(isOffered ? budgets.filter(isOffered) : budgets);
  }, [edges, isOffered]);
  return (
    <BudgetSectionList
      {...list}
      {...paging}
      sections={sections}
      instead={connection ? undefined : query.instead}
      searchText={search.searchText}
      ListHeaderComponent={<SearchBar {...search} testID={testID} />}
      testID={`${testID} list`}
    />
  );
}
