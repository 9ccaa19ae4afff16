/*
 * Defines what the badge asks the backend for, and reduces the answer to two numbers: what is open
 * in the current company, and that plus what is open in one other. `BadgeHandler` sends the query
 * with `countedTypes` and passes each answer to `getAlertsCount`.
 */
import type { BadgeQuery } from "~/generated/api";
import { gql } from "../graphql/gql";
import { CorvenaInternalToDoType } from "../schemaEnums";

/** What waits for somebody in all their companies. */
export const BADGE_QUERY = gql<"BadgeQuery">`
  query BadgeQuery($types: [CorvenaInternalToDoType]) {
    currentUser {
      id
      company {
        id
      }
      unhandledAlertsCount
      toDo(types: $types) {
        count
        type
      }
    }
    authenticatedUser {
      id
      unhandledAlertsCount
      users(first: 10) {
        edges {
          node {
            id
            company {
              id
            }
            toDo(types: $types) {
              companyId
              type
              count
            }
          }
        }
      }
    }
  }
`;

/**
 * Serves both as the query's variable and as the filter in `getAlertsCount`, so a type that isn't
 * listed is neither asked for nor counted.
 */
export const countedTypes: CorvenaInternalToDoType[] = [
  CorvenaInternalToDoType.FUNDS_REQUEST,
  CorvenaInternalToDoType.INCOMPLETE_TRANSACTION,
  CorvenaInternalToDoType.REIMBURSEMENT_REQUEST,
  CorvenaInternalToDoType.POST_TRANSACTION_REVIEW,
  CorvenaInternalToDoType.FIRST_PHYSICAL_CARD,
  CorvenaInternalToDoType.BUDGET_LIMIT_INCREASE_REQUESTS,
];

/** Of the other companies, the first one listed counts and no more. */
export function getAlertsCount(result?: BadgeQuery) {
  const currentCompany = result?.currentUser?.company?.id;
  const records = result?.authenticatedUser?.users?.edges.map(({ node }) => node) ?? [];
  // Sums the to-dos of the first record whose company passes the test. A missing record, list or
  // count adds 0.
  const openToDos = (isCounted: (companyId?: string) => boolean) =>
    records
      .find((record) => isCounted(record?.company?.id))
      ?.toDo?.filter((toDo) => toDo?.type && countedTypes.includes(toDo.type))
      .reduce((sum, toDo) => sum + (toDo?.count ?? 0), 0) ?? 0;

  // With A as the current company and open counts of 3 in A, 4 in B and 5 in C, listed in that
  // order, the results are 3 and 3 + 4 = 7.
  const currentCompanyToDoCount = openToDos((companyId) => companyId === currentCompany);
  const totalTodoCount = currentCompanyToDoCount + openToDos((companyId) => companyId !== currentCompany);
  return { currentCompanyToDoCount, totalTodoCount };
}
