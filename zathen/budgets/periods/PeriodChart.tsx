/*
 * Draws a period's segments as a meter and its legend as rows of locked currency fields. The
 * amounts, their order and their colours arrive ready in data; what is decided here is wording,
 * which rows fit and when colour is dropped. The same component serves budgets and single
 * allocations, told apart only by the legend keys and flags.
 */
import { StyleSheet, View } from "react-native";
import type { PeriodInterval } from "~/generated/api";
import { CurrencyInputField, formatUsCurrency, useTheme } from "~/lumbrel/src";
import { MeterChart } from "./MeterChart";
import type { LegendRow, PeriodChartData } from "./periodCharts";

const meterHeight = { collapsed: 16, expanded: 40 };

/**
 * NONE has no word, so a limit without a repeating interval keeps its plain name.
 */
const intervalWords: { [interval in PeriodInterval]?: string } = {
  DAILY: "Daily",
  WEEKLY: "Weekly",
  MONTHLY: "Monthly",
  QUARTERLY: "Quarterly",
  YEARLY: "Yearly",
};

export type PeriodChartProps = {
  data: PeriodChartData;
  interval?: PeriodInterval | null;
  /** Its amounts aren't coloured any more. */
  isOver?: boolean;
  isLimitless?: boolean | null;
  /** What is available belongs to all who share it. */
  isShared?: boolean | null;
  isCollapsed: boolean;
};

/** A period's amounts in a bar, and by name. */
export function PeriodChart({ data, interval, isOver, isLimitless, isShared, isCollapsed }: PeriodChartProps) {
  const { colors } = useTheme();
  // Collapsed, only what is available stays. A legend of one row is taken as it is.
  const rows =
    isCollapsed && data.legend.length > 1 ? data.legend.filter(({ key }) => key === "AVAILABLE") : data.legend;

  const titleOf = ({ key, name }: LegendRow) => {
    // Only the limit's row names the interval: "Limit" with MONTHLY becomes "Monthly limit".
    const word = key === "LIMIT" && interval && intervalWords[interval];
    return word ? `${word} ${name.toLowerCase()}` : name;
  };
  const subtitleOf = ({ key, buffer }: LegendRow) => {
    if (key === "AVAILABLE") return isShared && !isCollapsed && "Shared funds";
    if (key !== "LIMIT") return;
    // Unlimited overspend goes before any buffer, and a buffer of 0 gives no subtitle.
    return isLimitless ? "+ unlimited overspend" : !!buffer && `+ ${formatUsCurrency(buffer)} buffer`;
  };
  const amountColorOf = ({ amountColor }: LegendRow) => {
    // Comes first, so that it also overrides the danger colour of an overspent period.
    if (isOver) return colors.basic;
    return amountColor && colors[amountColor];
  };
  return (
    <View>
      <View style={styles.meter}>
        <MeterChart segments={data.segments} height={isCollapsed ? meterHeight.collapsed : meterHeight.expanded} />
      </View>
      {rows.map((row, index) => (
        <CurrencyInputField.InlineChart
          key={row.key}
          locked
          title={titleOf(row)}
          subtitle={subtitleOf(row)}
          rightSubTitle
          value={row.value}
          emphasized={row.key === "AVAILABLE"}
          includeCircle={!!row.dot && !isCollapsed}
          circleColor={row.dot === "hashed" ? "hashed" : row.dot && colors[row.dot]}
          amountColor={amountColorOf(row)}
          hideSeparator={isCollapsed || index === rows.length - 1}
          dark={index === rows.length - 2}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ meter: { paddingHorizontal: 24, paddingTop: 8 } });
