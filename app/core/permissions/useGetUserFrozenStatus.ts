import { gql } from "../graphql/gql";
import { useQuery } from "../graphql/useQuery";

export const GET_USER_FROZEN_STATUS_QUERY = gql<"GetUserFrozenStatusQuery">`
  query GetUserFrozenStatusQuery {
    currentUser {
      id
      frozen
      frozenReason
    }
  }
`;

/** Asks anew whether somebody is frozen, when a screen shows and whenever it wants to know again. All screens learn of it. */
export function useGetUserFrozenStatus() {
  const { data, loading, refetch } = useQuery(GET_USER_FROZEN_STATUS_QUERY);
  return { ...data, loading, userFrozenStatusRefetch: refetch };
}
