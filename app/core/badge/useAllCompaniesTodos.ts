/*
 * Loads the open to-dos of up to 1000 companies and sums them per company, over all, and for the
 * current one. The sums are derived anew from the query's data at each render; until data arrives
 * the map is empty and the counts are 0. Unlike `getAlertsCount`, it includes every company in the
 * answer.
 */
import { sumBy } from "es-toolkit";
import { gql } from "../graphql/gql";
import { useQuery } from "../graphql/useQuery";
import { countedTypes } from "./badgeQuery";

export const ALL_COMPANIES_TODOS_QUERY = gql<"AllCompaniesTodosQuery">`
  query AllCompaniesTodosQuery($types: [CorvenaInternalToDoType]) {
    currentUser {
      id
      company {
        id
      }
      authenticatedUser {
        id
        companies(first: 1000) {
          edges {
            node {
              id
              actingUser {
                id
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
    }
  }
`;

/** How much waits for somebody in each of their companies. The current one is that of the app, unless it is named. */
export function useAllCompaniesTodos(companyId?: string) {
  const { data } = useQuery(ALL_COMPANIES_TODOS_QUERY, { variables: { types: countedTypes } });
  const { company, authenticatedUser } = data?.currentUser ?? {};
  // An empty array in place of a missing node makes `flatMap` drop it.
  const companies = (authenticatedUser?.companies?.edges ?? []).flatMap(({ node }) => node ?? []);
  const companyTotals = new Map(
    companies.map(({ id, actingUser }) => [id, sumBy(actingUser?.toDo ?? [], (toDo) => toDo?.count ?? 0)]),
  );
  const allCompaniesTodoCount = sumBy([...companyTotals.values()], (count) => count);
  // `||` also passes over an empty `companyId`. An id that isn't in the map gives 0, and the whole
  // sum then goes to the others: totals of 3 and 4 yield 0 and 7.
  const currentCompanyTodoCount = companyTotals.get(companyId || company?.id || "") ?? 0;
  return {
    companyTotals,
    allCompaniesTodoCount,
    currentCompanyTodoCount,
    otherCompaniesTodoCount: allCompaniesTodoCount - currentCompanyTodoCount,
  };
}
