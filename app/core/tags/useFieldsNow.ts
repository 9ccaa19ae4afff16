import { gql } from "../graphql/gql";
import { useClient } from "../graphql/useClient";

export const TRANSACTION_FIELD_VALUES_QUERY = gql<"TransactionFieldValuesQuery">`
  query TransactionFieldValuesQuery($transactionId: ID!) {
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        tags {
          id
          note
          selectedTagValues(first: 100) {
            edges {
              node {
                id
                value
              }
            }
          }
          tagType {
            id
            kind
          }
        }
      }
    }
  }
`;

/** Looks up what a purchase's fields hold, which a colleague may have filled in since they were shown. */
export function useFieldsNow() {
  const client = useClient();
  return async (transactionId: string) => {
    const { data } = await client.query({
      query: TRANSACTION_FIELD_VALUES_QUERY,
      variables: { transactionId },
      fetchPolicy: "no-cache", // the cache shows already what is about to be written
    });
    return (data?.transaction?.__typename === "Transaction" && data.transaction.tags) || [];
  };
}
