import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { ExpandCollapseArrowIcon, StyledText, Tag, useTheme } from "~/lumbrel/src";
import { PeriodAmounts, type PeriodAmountsProps } from "./PeriodAmounts";
import { PeriodCarousel } from "./PeriodCarousel";
import { PeriodChart, type PeriodChartProps } from "./PeriodChart";

/** One period of a budget, or what somebody has of it. */
export type ChartedPeriod = {
  id: string;
  /** The amounts of a period that nothing limits. */
  amounts?: PeriodAmountsProps["amounts"];
  chart: Omit<PeriodChartProps, "isCollapsed">;
};

export type BudgetHeaderChartHandle = { collapse(): void };

type BudgetHeaderChartProps = {
  /** Names the period in view, where nothing else does. */
  title?: string;
  periods: readonly ChartedPeriod[];
  shownId: string;
  onShow(id: string): void;
  backgroundColor?: string;
  isRetired?: boolean | null;
  /** While people are being selected it keeps small, and stays in its period. */
  isSelecting?: boolean;
  /** What can be done about the money of the period in view. */
  actions?: ReactNode;
  ref?: Ref<BudgetHeaderChartHandle>;
};

/** The periods of a budget above what belongs to them: a glance at the money at first, all of it when it is opened. */
export function BudgetHeaderChart({
  title,
  periods,
  shownId,
  onShow,
  backgroundColor,
  isRetired,
  isSelecting = false,
  actions,
  ref,
}: BudgetHeaderChartProps) {
  const { spacing } = useTheme();
  const [isCollapsed, setCollapsed] = useState(true);
  useImperativeHandle(ref, () => ({ collapse: () => setCollapsed(true) }), []);
  useEffect(() => {
    if (isSelecting) setCollapsed(true);
  }, [isSelecting]);

  const index = periods.findIndex(({ id }) => id === shownId);
  const wayTo = (neighbour?: ChartedPeriod) => neighbour && (() => onShow(neighbour.id));
  const pages = periods.map(({ id, amounts, chart }) => ({
    id,
    page: amounts ? (
      <PeriodAmounts
        amounts={amounts}
        isCollapsed={isCollapsed}
        onBack={wayTo(periods[index - 1])}
        onForward={wayTo(periods[index + 1])}
      />
    ) : (
      <PeriodChart {...chart} isCollapsed={isCollapsed} />
    ),
  }));
  const { amounts, chart } = periods[index] ?? {};
  const hasMore = !(amounts && chart?.isShared); // whoever shares what nothing limits has seen all of it
  return (
    <View style={{ backgroundColor }}>
      {!!title && <StyledText.BodySmall style={styles.title}>{title}</StyledText.BodySmall>}
      <PeriodCarousel periods={pages} shownId={shownId} onShow={onShow} isLocked={isSelecting} />
      {!isCollapsed && actions && <View style={styles.actions}>{actions}</View>}
      {!isCollapsed && isRetired && (
        <View style={[styles.retired, { paddingVertical: spacing.spacing1x }]}>
          <Tag.Warning text="Retired" />
        </View>
      )}
      {!isSelecting && hasMore && (
        <Pressable
          role="button"
          aria-label={isCollapsed ? "Expand" : "Collapse"}
          accessibilityHint={
            isCollapsed ? "Expand for additional budget details" : "Collapse to hide additional budget details"
          }
          aria-expanded={!isCollapsed}
          hitSlop={{ top: 20, bottom: 20, left: 30, right: 30 }}
          onPress={() => setCollapsed(!isCollapsed)}
          style={styles.toggle}
        >
          <View style={!isCollapsed && styles.turned}>
            <ExpandCollapseArrowIcon />
          </View>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { textAlign: "center", paddingHorizontal: 16 },
  actions: { flexDirection: "row", justifyContent: "flex-end" },
  retired: { alignItems: "center" },
  toggle: { alignSelf: "center", padding: 8 },
  turned: { transform: [{ rotate: "180deg" }] },
});
