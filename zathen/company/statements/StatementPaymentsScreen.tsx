/*
 * Lists the payments and credits within a statement's days, narrowed to one company program. They
 * come as one plain array, without paging.
 */
import { gql, useQuery } from "~/app/core/graphql";
import { ZeroState } from "~/lumbrel/src";
import { isOf, StatementLines, type StatementLinesParameters } from "./StatementLines";
import { rangeOf } from "./statementDays";

/**
 * Both dates are required here, so rangeOf has to deliver both or the request is rejected. The
 * program's uuid has to stay selected: isOf lets a line without a program through, so lines of
 * other programs would show up too.
 */
export const STATEMENT_PAYMENTS_QUERY = gql<"StatementPaymentsQuery">`
  query StatementPaymentsQuery($beginDate: UnixTime!, $endDate: UnixTime!) {
    currentUser {
      id
      company {
        id
        statementPaymentsByRange(startDate: $beginDate, endDate: $endDate) {
          id
          amount
          executedDatetime
          readableType
          type
          companyProgram {
            id
            uuid
          }
        }
      }
    }
  }
`;

/** What was paid or credited in a statement's time. */
export function StatementPaymentsScreen({ companyProgramUuid, ...days }: StatementLinesParameters) {
  const { data, instead } = useQuery(STATEMENT_PAYMENTS_QUERY, { variables: rangeOf(days) });
  const payments = data?.currentUser?.company?.statementPaymentsByRange ?? [];
  // An empty readableType falls back to the raw type, so the row keeps a title.
  return (
    <StatementLines
      title="Payments/credits"
      instead={data ? undefined : instead}
      days={days}
      zeroState={<ZeroState.StatementPayments />}
      lines={payments.filter(isOf(companyProgramUuid)).map(({ id, amount, executedDatetime, readableType, type }) => ({
        id,
        amount,
        at: executedDatetime,
        title: readableType || type,
      }))}
    />
  );
}
