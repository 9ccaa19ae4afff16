/*
 * Asks for two reports in one query, the sum and the spend over time, and draws the sum above the
 * graph. Both get the same filters and dates, so the figure and the bars count the same purchases.
 * Nothing of either is drawn until both have come; until then the query hook's own substitute
 * fills the place.
 */
import { StyleSheet, View } from "react-native";
import { gql, useQuery } from "~/app/core/graphql";
import { barsOf, type SpendInsightsTimePeriod } from "../periods";
import type { ReportFilters } from "../reportFilters";
import { SpendInsightsAggregates } from "./SpendInsightsAggregates";
import { SpendInsightsGraph } from "./SpendInsightsGraph";

export const SPEND_INSIGHTS_QUERY = gql<"SpendInsightsQuery">`
  query SpendInsightsQuery(
    $budgetIds: [ID]
    $cardIds: [ID]
    $companyId: ID!
    $dateStart: UnixTime!
    $dateEnd: UnixTime!
    $merchants: [String]
    $tagTypeIds: [ID]
    $tagValueIds: [ID]
    $timePeriod: TimeAggregatedSpendReportPeriod
    $timeZone: String!
    $userIds: [ID]
  ) {
    timeAggregatedSpendReport(
      budgetIds: $budgetIds
      cardIds: $cardIds
      companyId: $companyId
      dateStart: $dateStart
      dateEnd: $dateEnd
      merchants: $merchants
      spendTypes: [TRANSACTION]
      tagTypeIds: $tagTypeIds
      tagValueIds: $tagValueIds
      timePeriod: $timePeriod
      timeZone: $timeZone
      userIds: $userIds
    ) {
      date
      dailySpend
    }
    spendSummaryReport(
      budgetIds: $budgetIds
      cardIds: $cardIds
      companyId: $companyId
      dateStart: $dateStart
      dateEnd: $dateEnd
      merchants: $merchants
      spendTypes: [TRANSACTION]
      tagTypeIds: $tagTypeIds
      tagValueIds: $tagValueIds
      userIds: $userIds
    ) {
      totalSpend
    }
  }
`;

/** What a report is asked for: the days, and which purchases count. */
export type AskedReport = ReportFilters & { companyId: string; dateStart: number; dateEnd: number };

type ReportProps = { asked: AskedReport; selectedTimePeriod: SpendInsightsTimePeriod };

/** How much was spent, in all and over time. */
export function SpendReport({ asked, selectedTimePeriod }: ReportProps) {
  // The query requires a time zone, which asked doesn't hold, so barsOf has to bring it. It is
  // spread last, so its keys would win over equal ones in asked.
  const { data, instead } = useQuery(SPEND_INSIGHTS_QUERY, {
    variables: { ...asked, ...barsOf(selectedTimePeriod) },
    errorPolicy: "all", // either report may be missing, which must not look like no spend
    needs: ["totalSpend", "dailySpend"],
  });
  const total = data?.spendSummaryReport?.[0];
  const spans = data?.timeAggregatedSpendReport;
  // An empty summary list ends up here too, since its first entry is undefined. An empty list of
  // spans doesn't: it passes on and gives a graph without bars.
  if (!total || !spans) return <View style={styles.place}>{instead}</View>;
  // A span without a date has no place on the axis and is dropped, while one without an amount
  // stays as a zero. So [{ date: 100, dailySpend: null }, null] becomes [{ x: 100, y: 0 }].
  const bars = spans.flatMap((span) => (span?.date ? { x: span.date, y: span.dailySpend ?? 0 } : []));
  return (
    <View>
      <View style={styles.total}>
        <SpendInsightsAggregates totalSpend={total.totalSpend} />
      </View>
      <SpendInsightsGraph bars={bars} selectedTimePeriod={selectedTimePeriod} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { minHeight: 350 },
  // It lies over the free band of the graph, which large letters push down.
  total: { marginTop: -8, marginLeft: 8, marginBottom: -123 },
});
