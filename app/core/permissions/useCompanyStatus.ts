import { gql } from "../graphql/gql";
import { useQuery } from "../graphql/useQuery";

export const GET_COMPANY_DETAILS = gql<"GetCompanyDetails">`
  query GetCompanyDetails {
    currentUser {
      id
      primaryRole
      company {
        id
        status
        frozenReason
      }
    }
  }
`;

/** How the company stands, asked anew by each page that tells it. */
export function useCompanyStatus() {
  const { data } = useQuery(GET_COMPANY_DETAILS);
  const { primaryRole, company } = data?.currentUser ?? {};
  return {
    ...data,
    userPrimaryRole: primaryRole,
    companyFrozenReason: company?.frozenReason,
    status: company?.status,
  };
}
