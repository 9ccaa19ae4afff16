/*
 * Lists the transactions cleared within a statement's days, page by page, narrowed to one company
 * program. The query fixes kind and order, usePagedList adds the further pages, and each row opens
 * the details of its transaction.
 */
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { ZeroState } from "~/lumbrel/src";
import { isOf, StatementLines, type StatementLinesParameters } from "./StatementLines";
import { rangeOf } from "./statementDays";

/**
 * Rows are drawn in the order they arrive, so the ascending direction asked for here is what puts
 * the oldest first; nothing sorts them afterwards.
 */
export const STATEMENT_TRANSACTIONS_QUERY = gql<"StatementTransactionsQuery">`
  query StatementTransactionsQuery($beginDate: UnixTime, $endDate: UnixTime, $first: Int = 100, $cursor: String) {
    currentUser {
      id
      company {
        id
        transactions(
          first: $first
          after: $cursor
          dateStart: $beginDate
          dateEnd: $endDate
          types: CLEAR
          search: ""
          sortDirection: "asc"
        ) {
          pageInfo {
            ...PageInfoFragment
          }
          edges {
            node {
              id
              cleanedMerchantName
              merchantName
              amount
              clearedAt
              isReconciled
              occurredAt
              companyProgram {
                id
                uuid
              }
            }
          }
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
`;

/** What was bought in a statement's time, the oldest first. */
export function StatementTransactionsScreen({ companyProgramUuid, ...days }: StatementLinesParameters) {
  const { data, instead, ...result } = useQuery(STATEMENT_TRANSACTIONS_QUERY, {
    variables: rangeOf(days),
  });
  const transactions = data?.currentUser?.company?.transactions;
  // The path names the connection inside the answer and has to change together with the query's
  // nesting.
  const paging = usePagedList("currentUser.company.transactions", transactions?.pageInfo, result);
  // A reconciled transaction shows the day it cleared, any other the day it occurred: with
  // clearedAt on the 5th and occurredAt on the 3rd, the row shows the 5th only if isReconciled is
  // true. An empty cleaned name falls back to the merchant's raw name.
  return (
    <StatementLines
      title="Transactions"
      instead={data ? undefined : instead}
      {...{ days, ...paging }}
      zeroState={<ZeroState.StatementTransactions />}
      lines={(transactions?.edges ?? [])
        .flatMap(({ node }) => node ?? [])
        .filter(isOf(companyProgramUuid))
        .map(({ id, amount, cleanedMerchantName, merchantName, isReconciled, clearedAt, occurredAt }) => ({
          id,
          amount,
          at: isReconciled ? clearedAt : occurredAt,
          title: cleanedMerchantName || merchantName,
          // Only these rows can be pressed; the other lists of a statement pass no onPress.
          onPress: () => openScreen("transactionDetails", { transactionId: id }),
        }))}
    />
  );
}
