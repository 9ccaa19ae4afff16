/*
 * Lists the fees charged within a statement's days, narrowed to one company program. The query
 * returns them as one plain array, so unlike the adjustments there is no paging to pass on.
 */
import { gql, useQuery } from "~/app/core/graphql";
import { ZeroState } from "~/lumbrel/src";
import { isOf, StatementLines, type StatementLinesParameters } from "./StatementLines";
import { rangeOf } from "./statementDays";

export const STATEMENT_FEES_QUERY = gql<"StatementFeesQuery">`
  query StatementFeesQuery($beginDate: UnixTime, $endDate: UnixTime) {
    currentUser {
      id
      company {
        id
        feesInRange(dateStart: $beginDate, dateEnd: $endDate) {
          id
          insertedAt
          reason
          amount
          type {
            id
            name
            description
          }
          companyProgram {
            id
            uuid
          }
        }
      }
    }
  }
`;

/** The fees of a statement's time. */
export function StatementFeesScreen({ companyProgramUuid, ...days }: StatementLinesParameters) {
  const { data, instead } = useQuery(STATEMENT_FEES_QUERY, { variables: rangeOf(days) });
  // Falls back to an empty list so that the filter below can run before data has arrived;
  // StatementLines shows `instead` meanwhile.
  const fees = data?.currentUser?.company?.feesInRange ?? [];
  // The title is the first text that isn't empty: description "" with name "Late fee" gives "Late
  // fee", and the reason is used only if both are missing or empty.
  return (
    <StatementLines
      title="Fees"
      instead={data ? undefined : instead}
      days={days}
      zeroState={<ZeroState.StatementFees />}
      lines={fees.filter(isOf(companyProgramUuid)).map(({ id, amount, insertedAt, type, reason }) => ({
        id,
        amount,
        at: insertedAt,
        title: type?.description || type?.name || reason,
      }))}
    />
  );
}
