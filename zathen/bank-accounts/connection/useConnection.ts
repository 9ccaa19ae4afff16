/*
 * Loads one bank connection and accepts a missing guid, for which nothing is asked. The rest of
 * the query's result is returned beside the connection, so callers take loading or instead from
 * the same object.
 */
import { gql, useQuery } from "~/app/core/graphql";
import type { GetBankConnectionQuery } from "~/generated/api";
import { COMPANY_BANK_ACCOUNT_FRAGMENT } from "../bankAccountFragment";

/**
 * The fragment's definition is appended because a spread needs it in the same document.
 */
export const GET_BANK_CONNECTION_QUERY = gql<"GetBankConnectionQuery">`
  query GetBankConnectionQuery($connectionGuid: String!) {
    currentUser {
      id
      company {
        id
        bankConnections(connectionGuid: $connectionGuid) {
          connectionId
          institutionName
          bankAccounts {
            ...CompanyBankAccountFragment
          }
        }
      }
    }
  }
  ${COMPANY_BANK_ACCOUNT_FRAGMENT}
`;

type Company = NonNullable<NonNullable<GetBankConnectionQuery["currentUser"]>["company"]>;
export type Connection = NonNullable<Company["bankConnections"]>[number];

/** One of the company's banks, with all its accounts. */
export function useConnection(connectionGuid: string | undefined) {
  const result = useQuery(GET_BANK_CONNECTION_QUERY, {
    variables: { connectionGuid: connectionGuid ?? "" },
    skip: !connectionGuid,
  });
  // The field is a list even for one guid; an empty one gives undefined.
  return { ...result, connection: result.data?.currentUser?.company?.bankConnections?.[0] };
}
