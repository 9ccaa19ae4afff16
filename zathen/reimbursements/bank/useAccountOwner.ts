import { gql, useQuery } from "~/app/core/graphql";

export const ACCOUNT_OWNER_QUERY = gql<"AccountOwnerQuery">`
  query AccountOwnerQuery {
    currentUser {
      id
      company {
        id
      }
    }
  }
`;

/** Everybody has an account of their own in each company, and changes nobody else's. */
export function useAccountOwner() {
  const { currentUser } = useQuery(ACCOUNT_OWNER_QUERY, { changesRarely: true }).data ?? {};
  return currentUser && { userId: currentUser.id, companyId: currentUser.company?.id ?? "" };
}
