import { gql, useQuery } from "~/app/core/graphql";
import { TagTypeKind } from "~/app/core/schemaEnums";

export const GET_ALL_POSSIBLE_TAG_TYPES_FOR_BUDGET_QUERY = gql<"GetAllPossibleTagsForBudgetQuery">`
  query GetAllPossibleTagsForBudgetQuery($budgetId: ID!) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        assignedTagTypes(first: 1000) {
          edges {
            node {
              id
              isRequired
              tagType {
                id
                name
                kind
              }
            }
          }
        }
      }
    }
  }
`;

export const GET_ALL_BUDGETS_TAG_TYPES_QUERY = gql<"GetAllBudgetsTagTypesQuery">`
  query GetAllBudgetsTagTypesQuery($companyId: ID!) {
    company: node(id: $companyId) {
      id
      ... on Company {
        tagTypes(first: 1000, deleted: false) {
          edges {
            node {
              id
              name
              kind
              isGlobal
              isRequired
            }
          }
        }
      }
    }
  }
`;

export type RuleField = { id: string; name: string; isRequired: boolean };

type Type = { id: string; name: string | null; kind: TagTypeKind | null };

/** Rules choose among a field's values; notes and people are nobody's to prefill. */
const fieldOf = (type: Type | null | undefined, isRequired: boolean | null): RuleField[] =>
  type?.kind === TagTypeKind.CUSTOM_SELECTOR ? [{ id: type.id, name: type.name ?? "", isRequired: !!isRequired }] : [];

/** The fields that a budget's purchases have; without a budget, those that all have. */
export function useRuleFields(companyId: string, budgetId: string | undefined) {
  const ofBudget = useQuery(GET_ALL_POSSIBLE_TAG_TYPES_FOR_BUDGET_QUERY, {
    variables: { budgetId: budgetId ?? "" },
    skip: !budgetId,
  });
  const ofAll = useQuery(GET_ALL_BUDGETS_TAG_TYPES_QUERY, { variables: { companyId }, skip: !!budgetId });
  const budget = ofBudget.data?.budget;
  const company = ofAll.data?.company;
  const { loading, ErrorComponent } = budgetId ? ofBudget : ofAll;
  const fields = budgetId
    ? budget && "assignedTagTypes" in budget
      ? budget.assignedTagTypes?.edges.flatMap(({ node }) => fieldOf(node?.tagType, node?.isRequired ?? null))
      : undefined
    : company && "tagTypes" in company
      ? company.tagTypes?.edges.flatMap(({ node }) => (node?.isGlobal ? fieldOf(node, node.isRequired) : []))
      : undefined;
  return { fields, loading, ErrorComponent };
}
