/*
 * Adds up what is past due over the company's active programs, up to 100 of them, and returns it
 * along with the query's own result.
 */
import { sumBy } from "es-toolkit";
import { gql } from "../graphql/gql";
import { useQuery } from "../graphql/useQuery";

export const GET_COMPANY_PROGRAMS_QUERY = gql<"GetCompanyProgramsQuery">`
  query GetCompanyProgramsQuery {
    currentUser {
      id
      company {
        id
        companyPrograms(first: 100, hideInactivePrograms: true) {
          edges {
            node {
              id
              uuid
              billingInfo {
                id
                balancePastDue
              }
            }
          }
        }
      }
    }
  }
`;

/** What the company should have paid already, for all its programs, in cents. */
export function useIsPaymentPastDue() {
  const result = useQuery(GET_COMPANY_PROGRAMS_QUERY);
  // Until data arrives this is empty, so the sum is 0 and nothing seems due. Callers tell that
  // from a settled balance by the query's result.
  const programs = result.data?.currentUser?.company?.companyPrograms?.edges ?? [];
  // A program without billing info adds 0: balances of 1500, null and 500 make 2000.
  const pastDueBalance = sumBy(programs, ({ node }) => node?.billingInfo?.balancePastDue ?? 0);
  return { ...result, pastDueBalance, isPaymentPastDue: pastDueBalance > 0 };
}
