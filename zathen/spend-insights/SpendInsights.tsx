/*
 * Shows the spend report and the top lists for a chosen period and a set of filters. Period,
 * filters and the reader's permissions are joined into one object, asked, which both parts receive
 * and ask by. Until it is complete there is a loading indicator, or what the permissions hook
 * offers instead if there are no permissions. The slider, the chips and the filter screen only
 * change the state, and the next render makes a new asked from it.
 */
import { isEqual } from "es-toolkit";
import { useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { MainPageProfileHeader } from "~/app/core/headers";
import { openScreen } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import { useScreenReturn, useScrollToTopScrollView } from "~/app/core/screenHooks";
import { FilterButton, FilterChips } from "~/app/core/transactions";
import { LoadingIndicator } from "~/lumbrel/src";
import { getSpendInsightsQueryVariables, LAST_12_MONTHS } from "./periods";
import { SpendInsightsTimePeriodSlider } from "./report/SpendInsightsTimePeriodSlider";
import { SpendReport } from "./report/SpendReport";
import { getFilterChips, reportFilters } from "./reportFilters";
import { TopLists } from "./topLists/TopLists";
import { useInsightsFilters } from "./useInsightsFilters";

/** What was spent, when and on what: by the company, or by whoever may not see all of that. */
export function SpendInsights() {
  const { data, permittedActions: permits, instead } = usePermittedActions();
  const { id: userId, company } = data?.currentUser ?? {};
  const [filters, setFilters] = useInsightsFilters(company?.id);
  const [period, setPeriod] = useState(LAST_12_MONTHS);
  const scrollView = useScrollToTopScrollView();
  // The number itself is never read. Raising it renders the page again, and that works out the
  // period's dates from the current clock.
  const [, setReturns] = useState(0);
  useScreenReturn(() => setReturns((returns) => returns + 1)); // it may be another day, or another month

  // Nothing is asked before it is known whose purchases somebody may read.
  const isKnown = company && userId && permits && filters;
  // Undefined means no restriction to one's own purchases, so this may be used only once permits
  // are known. The check in isKnown sees to that.
  const ownId = permits?.viewAllTransactions ? undefined : userId;
  // This object is built anew by each render. Keeping the earlier one while the contents are equal
  // spares the parts below a change that is none: two renders on the same day give the same dates.
  const asked = useSame(
    isKnown && {
      companyId: company.id,
      ...getSpendInsightsQueryVariables(period),
      ...reportFilters(filters, ownId),
    },
  );
  const chips = filters ? getFilterChips(filters) : [];
  const changeFilters = () =>
    filters &&
    permits &&
    openScreen("SpendInsightsFilters", {
      screen: "InsightsFilters",
      params: { filters, onChange: setFilters, ownId },
    });
  return (
    <View style={styles.fill}>
      <MainPageProfileHeader
        title="Insights"
        RightComponent={<FilterButton label="Settings icon" count={chips.length} onPress={changeFilters} />}
      />
      <SpendInsightsTimePeriodSlider selectedTimePeriod={period} setSelectedTimePeriod={setPeriod} />
      <FilterChips chips={chips} setFilters={setFilters} />
      <ScrollView ref={scrollView}>
        {asked && permits ? (
          <>
            <SpendReport asked={asked} selectedTimePeriod={period} />
            <TopLists asked={asked} selectedTimePeriod={period} permits={permits} />
          </>
        ) : permits ? (
          <LoadingIndicator size="large" />
        ) : (
          instead
        )}
      </ScrollView>
    </View>
  );
}

/** The value as it was, for as long as it says the same. */
function useSame<Value>(value: Value): Value {
  const latest = useRef(value);
  // Compares by content, not by identity. It is set during the render, so a changed value is
  // returned at once and not one render late.
  if (!isEqual(latest.current, value)) latest.current = value;
  return latest.current;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
