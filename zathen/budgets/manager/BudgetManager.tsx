/*
 * Puts the screen of one budget together from its data, a chosen period and a selection of
 * members. The period drives the header, the chart and the lists alike, so that they show the same
 * stretch of time. The selection lives here because the header, the lists and the action sheet all
 * use it. The sheet also reports its height, from which the lists learn how much of them is
 * covered.
 */
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { StyledText, useTheme } from "~/lumbrel/src";
import { MembersActionSheet } from "../actions/MembersActionSheet";
import { useBudgetActionsData } from "../actions/useBudgetActionsData";
import { useBudgetMenu } from "../actions/useBudgetMenu";
import { BudgetHeaderChart, type BudgetHeaderChartHandle } from "../periods/BudgetHeaderChart";
import { belowChart } from "../periods/belowChart";
import { chartedBudgetPeriod } from "../periods/chartedPeriods";
import { periodTitle } from "../periods/periodNames";
import { usePeriodBackgroundColor } from "../periods/usePeriodBackgroundColor";
import { BudgetManagerHeader } from "./BudgetManagerHeader";
import { BudgetTabs } from "./BudgetTabs";
import { GroupBudgets } from "./GroupBudgets";
import { PeriodActions } from "./PeriodActions";
import { useBudgetManagerData } from "./useBudgetManagerData";
import { useMemberSelection } from "./useMemberSelection";

type BudgetManagerProps = { budgetId: string; isModal?: boolean };

/** One budget or group: its money period by period, and below it the people, cards and purchases that belong to it. */
export function BudgetManager({ budgetId, isModal = false }: BudgetManagerProps) {
  const data = useBudgetManagerData(budgetId);
  const { budget, instead, isGone, periods } = data;

  const { showCriticalAlert } = useShowAlerts();
  // An effect keyed on `isGone` raises the alert when that turns true, not again with each render.
  useEffect(() => {
    if (isGone) showCriticalAlert({ title: "Error", message: "This budget is no longer available." });
  }, [isGone, showCriticalAlert]);

  // Held by its id: an edited interval can take a period out of the list.
  const [chosenId, choosePeriod] = useState<string>();
  const current = periods.find(({ activationState }) => activationState === "budget_activation_current");
  // The chosen period wins, then the current one, then the first. If an edit removes the chosen
  // period, its id matches nothing and the screen falls back to the current one. Without periods
  // this is undefined.
  const period = periods.find(({ id }) => id === chosenId) ?? current ?? periods[0];
  const isRetired = !!budget?.retired;
  // A retired budget counts as over in every period, whichever is chosen.
  const isOver = isRetired || period?.activationState === "budget_activation_past";
  const backgroundColor = usePeriodBackgroundColor(isOver);

  const selection = useMemberSelection();
  // Set by the action sheet and handed to the tabs while somebody is selected, so that the last
  // rows can be scrolled out from under it.
  const [sheetHeight, setSheetHeight] = useState(0);
  const toActOn = useBudgetActionsData(budgetId);
  // `budget` comes after the spread and replaces the one in `data`: the menu acts on the same
  // record as the members' sheet.
  const openMenu = useBudgetMenu({ ...data, budget: toActOn, periodId: period?.id });
  // A past period of a running budget offers no menu. A retired budget keeps its menu although it
  // is over, since unretiring is found there.
  const hasMenu = budget?.permittedActions?.viewActions && (isRetired || !isOver);
  // Gives the touch handler below a way to close the chart without holding its open state here.
  const chart = useRef<BudgetHeaderChartHandle>(null);
  // The chart needs a current period, even when another one is shown; without it the plain name
  // takes its place. Only the current period is drawn as retired, so earlier ones keep their own
  // look. Until there is a budget, `instead` fills the content, and a group also waits for a
  // period before its budgets appear.
  return (
    <View style={styles.fill}>
      <BudgetManagerHeader
        {...data}
        {...{ period, selection, backgroundColor, isModal }}
        onMore={hasMenu ? openMenu : undefined}
      />
      <View style={belowChart.page}>
        {current && period && budget ? (
          <BudgetHeaderChart
            ref={chart}
            title={data.isDefault ? undefined : periodTitle(period)}
            periods={periods.map((shown) => chartedBudgetPeriod(shown, isRetired && shown === current))}
            shownId={period.id}
            onShow={choosePeriod}
            backgroundColor={backgroundColor}
            isRetired={isRetired}
            isSelecting={selection.isSelecting}
            actions={!isOver && <PeriodActions budget={budget} period={period} user={data.currentUser} />}
          />
        ) : (
          <PlainName name={budget?.name} backgroundColor={backgroundColor} />
        )}
        {/* Whoever scrolls what is below has seen enough of the chart. At a mere touch it would pull the row away. */}
        <View style={[belowChart.list, styles.content]} onTouchMove={() => chart.current?.collapse()}>
          {!budget && instead}
          {budget?.isBudgetGroup
            ? period && <GroupBudgets budgetId={budgetId} period={period} />
            : budget && (
                <BudgetTabs
                  {...data}
                  {...{ budget, period, isOver, selection }}
                  coveredHeight={selection.isSelecting ? sheetHeight : 0}
                />
              )}
        </View>
      </View>
      <MembersActionSheet
        budget={toActOn}
        periodId={period?.id}
        selection={selection}
        caller={data.currentUser}
        setLayoutHeight={setSheetHeight}
      />
    </View>
  );
}

/** For a budget of which no period runs. */
function PlainName({ name, backgroundColor }: { name?: string | null; backgroundColor: string }) {
  // Also stands here while the budget loads, when `name` is still undefined.
  const { spacing } = useTheme();
  return (
    <View style={{ backgroundColor, padding: spacing.spacing3x, paddingTop: spacing.spacing2x }}>
      <StyledText.TitleMediumEmphasis>{name}</StyledText.TitleMediumEmphasis>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { paddingTop: 14 } });
