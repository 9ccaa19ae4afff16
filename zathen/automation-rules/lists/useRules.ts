/*
 * Asks for a company's merchant or budget rules and turns each into a row with an id, a name and a
 * subtitle. Both hooks work alike: useRecord fetches, selectionsIn flattens a budget and its tags
 * into selections, and these are joined into the subtitle. The fragments carry more than the rows
 * need, such as version and ids.
 */
import { upperFirst } from "es-toolkit";
import { inWords } from "~/app/core/formatting";
import { gql, usePullToRefreshApollo, useRecord } from "~/app/core/graphql";
import { rowsOf, selectionsIn } from "../selections";

/**
 * Both kinds of rule name their fields and values through this fragment, so a field added here is
 * asked for in both lists.
 */
export const RULE_TAG_FRAGMENT = gql<"RuleTagFragment">`
  fragment RuleTagFragment on RuleTag {
    tagType {
      id
      name
      deleted
    }
    tagValues {
      id
      value
      deleted
    }
  }
`;

/**
 * A merchant rule has tags for each of several budgets, while a budget rule below has one budget
 * and one set of tags.
 */
export const MERCHANT_RULE_DETAILS_FRAGMENT = gql<"MerchantRuleDetailsFragment">`
  fragment MerchantRuleDetailsFragment on MerchantRule {
    id
    merchantName
    operation
    version
    selections {
      budget {
        id
        name
      }
      tags {
        ...RuleTagFragment
      }
    }
  }
  ${RULE_TAG_FRAGMENT}
`;

export const BUDGET_RULE_DETAILS_FRAGMENT = gql<"BudgetRuleDetailsFragment">`
  fragment BudgetRuleDetailsFragment on BudgetRule {
    id
    version
    budget {
      id
      name
    }
    tags {
      ...RuleTagFragment
    }
  }
  ${RULE_TAG_FRAGMENT}
`;

/**
 * Asks for up to 1000 rules at once and for no pageInfo, so the list has no further pages to load.
 */
export const GET_MERCHANT_RULES_QUERY = gql<"GetMerchantRulesQuery">`
  query GetMerchantRulesQuery($companyId: ID!, $searchText: String) {
    company: node(id: $companyId) {
      id
      ... on Company {
        automatedRules {
          merchantRules(first: 1000, search: $searchText) {
            edges {
              node {
                id
                ...MerchantRuleDetailsFragment
              }
            }
          }
        }
      }
    }
  }
  ${MERCHANT_RULE_DETAILS_FRAGMENT}
`;

export const GET_BUDGET_RULES_QUERY = gql<"GetBudgetRulesQuery">`
  query GetBudgetRulesQuery($companyId: ID!, $searchText: String) {
    company: node(id: $companyId) {
      id
      ... on Company {
        automatedRules {
          budgetRules(first: 1000, search: $searchText) {
            edges {
              node {
                id
                ...BudgetRuleDetailsFragment
              }
            }
          }
        }
      }
    }
  }
  ${BUDGET_RULE_DETAILS_FRAGMENT}
`;

/**
 * A missing name becomes an empty string, so that a row can count on text.
 */
export type RuleItem = { id: string; name: string; subtitle: string };
type Search = { companyId: string; searchText: string };

/**
 * An empty search is left out of the variables, so that the query asks for the rules unfiltered
 * rather than for a match with "".
 */
const searching = ({ companyId, searchText }: Search) => ({
  variables: { companyId, searchText: searchText || undefined },
});

/** What purchases at a merchant are filled in with: by budget, or the values alone. */
export function useMerchantRules({ showBudgets, ...search }: Search & { showBudgets: boolean }) {
  const { record: company, instead, refetch } = useRecord(GET_MERCHANT_RULES_QUERY, "Company", searching(search));
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  // Without a record this stays undefined rather than empty, by which the list tells loading from
  // having no rules.
  const items = company?.automatedRules?.merchantRules?.edges.flatMap(({ node }): RuleItem[] => {
    if (!node) return [];
    const selections = (node.selections ?? []).flatMap(({ budget, tags }) => selectionsIn(budget, tags));
    const budgets = rowsOf(selections).map(({ budgetName }) => budgetName);
    // With budgets, the subtitle is the operation and the budgets' names, such as "Travel, Studio"
    // after the bar. Without them, it has the first value of each selection: ["Meals", "Food"] and
    // ["Studio"] become "Meals, Studio".
    const subtitle = showBudgets
      ? `${upperFirst(inWords(node.operation))} | ${budgets.join(", ")}`
      : selections.map(({ tagValues }) => tagValues[0]).join(", ");
    return [{ id: node.id, name: node.merchantName ?? "", subtitle }];
  });
  return { items, instead, refreshing, onRefresh };
}

/** What a budget's purchases are filled in with. */
export function useBudgetRules(search: Search) {
  const { record: company, instead, refetch } = useRecord(GET_BUDGET_RULES_QUERY, "Company", searching(search));
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const items = company?.automatedRules?.budgetRules?.edges.flatMap(({ node }): RuleItem[] => {
    if (!node) return [];
    // Takes all values, unlike the merchant rules: ["Meals", "Food"] and ["Studio"] become "Meals,
    // Food, Studio".
    const values = selectionsIn(node.budget, node.tags).flatMap(({ tagValues }) => tagValues);
    return [{ id: node.id, name: node.budget?.name ?? "", subtitle: values.join(", ") }];
  });
  return { items, instead, refreshing, onRefresh };
}
