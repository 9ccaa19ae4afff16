import { gql } from "../graphql/gql";
import { useQuery } from "../graphql/useQuery";

export const GET_USER_FROZEN_STATUS_QUERY = gql<"GetUserFrozenStatusQuery">`
  query GetUserFrozenStatusQuery {
    currentUser {
      id
      frozenReason
    }
  }
`;

/** Brings what is known of a frozen user up to date, when a screen shows and whenever it asks again. */
export function useGetUserFrozenStatus() {
  const { data, loading, refetch } = useQuery(GET_USER_FROZEN_STATUS_QUERY, { fetchPolicy: "network-only" });
  return { ...data, loading, userFrozenStatusRefetch: refetch };
}
