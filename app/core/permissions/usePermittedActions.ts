import { gql } from "../graphql/gql";
import { useQuery } from "../graphql/useQuery";
import { COMPANY_PERMITTED_ACTIONS_FRAGMENT } from "./companyPermittedActions";

export const GET_COMPANY_PERMITTED_ACTIONS = gql<"GetCompanyPermittedActions">`
  query GetCompanyPermittedActions {
    currentUser {
      id
      company {
        id
        ...CompanyPermittedActionsFragment
      }
    }
  }
  ${COMPANY_PERMITTED_ACTIONS_FRAGMENT}
`;

/** What somebody may do in their company. Nothing is permitted until it is known. */
export function usePermittedActions() {
  const result = useQuery(GET_COMPANY_PERMITTED_ACTIONS, { changesRarely: true });
  return { ...result, permittedActions: result.data?.currentUser?.company?.permittedActions ?? undefined };
}
