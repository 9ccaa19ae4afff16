/*
 * Lets the user choose budgets, or groups of budgets, to filter by. One query serves both, and the
 * selector's type decides how its answer is laid out: groups stay a flat list with a subtitle,
 * while budgets are put into sections. Searching, paging and the choice until "Done" are left to
 * `EntriesFilterSelector`.
 */
import type { BudgetFilterSelectorQuery } from "~/generated/api";
import type { Section } from "~/lumbrel/src/lists/PagedSectionList";
import { BudgetFilterSelectorType } from "../appEnums";
import { BudgetGroupHeader } from "../budgets/BudgetGroupHeader";
import { formatBudgetSelectorSections, groupPath } from "../budgets/budgetSections";
import { gql, PAGE_INFO_FRAGMENT } from "../graphql";
import { EntriesFilterSelector, type FoundEntries } from "./EntriesFilterSelector";
import type { BudgetFilterNode } from "./filterOptions";

/**
 * The way down to `budgets` is repeated in `groupsIn` and in the `path` given to the selector, so
 * the three must change together.
 */
export const BUDGET_FILTER_SELECTOR_QUERY = gql<"BudgetFilterSelectorQuery">`
  query BudgetFilterSelectorQuery($cursor: String, $first: Int = 10, $searchText: String, $includeGroups: Boolean!) {
    currentUser {
      id
      company {
        id
        budgets(after: $cursor, first: $first, search: $searchText, isBudgetGroup: $includeGroups) {
          edges {
            node {
              id
              name
              isBudgetGroup
              lineage {
                id
                name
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

type Found = FoundEntries<BudgetFilterNode>;

/**
 * An edge without a node turns into an empty array, which `flatMap` drops: A, null, B gives A, B.
 * Before there is an answer the list is empty.
 */
const groupsIn = (data: BudgetFilterSelectorQuery | undefined): Found => {
  const { edges = [], pageInfo } = data?.currentUser?.company?.budgets ?? {};
  return { items: edges.flatMap(({ node }) => node ?? []), pageInfo };
};
const budgetsIn = (data: BudgetFilterSelectorQuery | undefined): Found => {
  const { items = [], pageInfo } = groupsIn(data);
  return { sections: formatBudgetSelectorSections(items), pageInfo };
};

/**
 * These functions stand outside the component because the selector memoizes by them; made anew in
 * each render, they would have its rows rebuilt each time.
 */
const nameOf = ({ name }: BudgetFilterNode) => name ?? "";
const groupsAround = (group: BudgetFilterNode) => groupPath(group);
/**
 * A section without a key gets no heading.
 */
const heading = ({ section: { key } }: { section: Section<BudgetFilterNode> }) =>
  key && <BudgetGroupHeader title={key} />;

type BudgetOrGroupFilterSelectorParams = {
  currentBudgets: readonly BudgetFilterNode[];
  setCurrentBudgets(budgets: BudgetFilterNode[]): void;
  budgetFilterSelectorType: BudgetFilterSelectorType;
};

/** Filters by budgets or by groups of them. */
export function BudgetOrGroupFilterSelector(props: BudgetOrGroupFilterSelectorParams) {
  // Goes to the backend as `isBudgetGroup` and also picks the reader of the answer, so the two
  // can't disagree.
  const includeGroups = props.budgetFilterSelectorType === BudgetFilterSelectorType.GROUP;
  return (
    <EntriesFilterSelector
      title={includeGroups ? "Groups" : "Budgets"}
      noun="budgets"
      query={BUDGET_FILTER_SELECTOR_QUERY}
      variables={{ includeGroups }}
      path="currentUser.company.budgets"
      entriesIn={includeGroups ? groupsIn : budgetsIn}
      textOf={nameOf}
      subtitleOf={includeGroups ? groupsAround : undefined}
      renderSectionHeader={heading}
      current={props.currentBudgets}
      onDone={props.setCurrentBudgets}
      rowTestID="budget"
    />
  );
}
