/*
 * Finds the fields that a rule can fill in, as one plain list whichever of two queries it came
 * from. With a budget id it reads the types assigned to that budget, otherwise the company's
 * global types. Both go through fieldOf, which keeps custom selectors and drops the rest.
 */
import { gql, useRecord } from "~/app/core/graphql";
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

/**
 * What both queries tell of a type, so that fieldOf can take either.
 */
type Type = { id: string; name: string | null; kind: TagTypeKind | null };

/** Rules choose among a field's values; notes and people are nobody's to prefill. */
const fieldOf = (type: Type | null | undefined, isRequired: boolean | null): RuleField[] =>
  type?.kind === TagTypeKind.CUSTOM_SELECTOR ? [{ id: type.id, name: type.name ?? "", isRequired: !!isRequired }] : [];

/** The fields that a budget's purchases have; without a budget, those that all have. */
export function useRuleFields(companyId: string, budgetId: string | undefined) {
  // Both hooks run on each render, as React demands, and skip sees to it that just one of them
  // asks the backend.
  const ofBudget = useRecord(GET_ALL_POSSIBLE_TAG_TYPES_FOR_BUDGET_QUERY, "Budget", {
    variables: { budgetId: budgetId ?? "" },
    skip: !budgetId,
  });
  const ofAll = useRecord(GET_ALL_BUDGETS_TAG_TYPES_QUERY, "Company", { variables: { companyId }, skip: !!budgetId });
  // Stays undefined until the record is there, which makes RuleFields show instead; an empty list
  // means that there are no such fields. For a budget, isRequired comes from the assignment, not
  // from the type.
  const fields = budgetId
    ? ofBudget.record?.assignedTagTypes?.edges.flatMap(({ node }) => fieldOf(node?.tagType, node?.isRequired ?? null))
    : ofAll.record?.tagTypes?.edges.flatMap(({ node }) => (node?.isGlobal ? fieldOf(node, node.isRequired) : []));
  return { fields, instead: budgetId ? ofBudget.instead : ofAll.instead };
}
