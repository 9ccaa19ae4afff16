/*
 * Lists for each active program what was spent in the current month and what is still available.
 * The month's bounds go into the query as variables, and pulling down asks again with freshly
 * computed bounds. Program headings appear only when there are several to tell apart.
 */
import { Fragment } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { ProgramIcon } from "~/app/core/company";
import { gql, usePullToRefreshApollo, useQuery } from "~/app/core/graphql";
import { useScrollToTopScrollView } from "~/app/core/screenHooks";
import { CurrencyInputField, Text, useTheme } from "~/lumbrel/src";
import { PullToRefresh } from "~/platform/list/PullToRefresh";
import { thisMonth } from "../days";
import { neededAmounts } from "./creditLine";

/**
 * The bounds are Unix times in seconds, as thisMonth gives them. The alias names the total after
 * the period that the variables select, so other bounds would make the name untrue. Only spending
 * of type CLEAR is counted.
 */
export const SPEND_DETAILS_QUERY = gql<"SpendDetailsQuery">`
  query SpendDetailsQuery($spendDateStart: UnixTime, $spendDateEnd: UnixTime) {
    currentUser {
      id
      company {
        id
        companyPrograms(first: 100, hideInactivePrograms: true) {
          edges {
            node {
              id
              uuid
              networkName
              readableNetworkName
              creditInfo {
                id
                availableBalance
              }
              spendThisMonth: totalSpend(dateStart: $spendDateStart, dateEnd: $spendDateEnd, types: [CLEAR])
            }
          }
        }
      }
    }
  }
`;

/** What a company that pays in advance has spent this month, and what it has left. */
export function SpendDetailsScreen() {
  const { colors } = useTheme();
  const scrollView = useScrollToTopScrollView();
  // Computed on every render, yet equal throughout a month because both values are month
  // boundaries. A moment such as the current time would give new variables each time.
  const { data, refetch, instead } = useQuery(SPEND_DETAILS_QUERY, {
    variables: thisMonth(),
    needs: neededAmounts,
  });
  // The bounds are worked out at the time of the pull. A screen left open from March into April
  // therefore asks for April, not for the month in which it was first shown.
  const [refreshing, onRefresh] = usePullToRefreshApollo(() => refetch(thisMonth()));
  // Only missing data ends here. An answer without a company or programs falls through to an empty
  // list, and the scroll view stays blank.
  if (!data) return instead;

  const programs = (data.currentUser?.company?.companyPrograms?.edges ?? []).flatMap(({ node }) => node ?? []);
  return (
    <PullToRefresh refreshing={refreshing} onRefresh={onRefresh}>
      <ScrollView ref={scrollView}>
        {programs.map(({ uuid, networkName, readableNetworkName, creditInfo, spendThisMonth }) => {
          // A missing amount counts as 0, and 0 already gets the danger colour; only an amount
          // above it is shown as a success.
          const available = creditInfo?.availableBalance ?? 0;
          return (
            <Fragment key={uuid}>
              {programs.length > 1 && (
                <View style={styles.header}>
                  <Text.SectionHeader accessibilityRole="header">{readableNetworkName}</Text.SectionHeader>
                  <ProgramIcon networkName={networkName} />
                </View>
              )}
              <CurrencyInputField.Inline title="Total spent/month" value={spendThisMonth ?? 0} locked />
              <CurrencyInputField.Inline
                title="Amount available"
                value={available}
                textColor={available > 0 ? colors.success : colors.danger}
                emphasized
                locked
                hideSeparator
              />
            </Fragment>
          );
        })}
      </ScrollView>
    </PullToRefresh>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: "row", justifyContent: "space-between", paddingHorizontal: 24, paddingVertical: 16 },
});
