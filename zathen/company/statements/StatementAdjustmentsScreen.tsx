/*
 * Shows the adjustments made within a statement's days as a list that loads page by page. The days
 * become the query's range, the answer's page info goes to usePagedList, and the nodes are
 * narrowed to one company program before StatementLines draws them.
 */
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { ZeroState } from "~/lumbrel/src";
import { isOf, StatementLines, type StatementLinesParameters } from "./StatementLines";
import { rangeOf } from "./statementDays";

export const STATEMENT_ADJUSTMENTS_QUERY = gql<"StatementAdjustmentsQuery">`
  query StatementAdjustmentsQuery($beginDate: UnixTime, $endDate: UnixTime, $first: Int = 100, $cursor: String) {
    currentUser {
      id
      company {
        id
        adjustments(dateStart: $beginDate, dateEnd: $endDate, first: $first, after: $cursor) {
          edges {
            node {
              id
              amount
              insertedAt
              adjustmentType {
                id
                name
              }
              companyProgram {
                id
                uuid
              }
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
`;

/** What was put right in a statement's time. */
export function StatementAdjustmentsScreen({ companyProgramUuid, ...days }: StatementLinesParameters) {
  // What is left of the query result after data and instead goes on to usePagedList, which needs
  // it for loading further pages.
  const { data, instead, ...result } = useQuery(STATEMENT_ADJUSTMENTS_QUERY, {
    variables: rangeOf(days),
  });
  const adjustments = data?.currentUser?.company?.adjustments;
  // The path has to match the nesting in the query above. The filter by program runs on pages
  // already loaded, so a page of 100 adjustments can add fewer than 100 rows.
  const paging = usePagedList("currentUser.company.adjustments", adjustments?.pageInfo, result);
  return (
    <StatementLines
      title="Adjustments"
      instead={data ? undefined : instead}
      {...{ days, ...paging }}
      zeroState={<ZeroState.StatementAdjustments />}
      lines={(adjustments?.edges ?? [])
        .flatMap(({ node }) => node ?? [])
        .filter(isOf(companyProgramUuid))
        .map(({ id, amount, insertedAt, adjustmentType }) => ({
          id,
          amount,
          at: insertedAt,
          title: adjustmentType?.name,
        }))}
    />
  );
}
