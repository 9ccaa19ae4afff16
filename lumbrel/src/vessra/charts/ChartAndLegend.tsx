/*
 * Stacks an optional heading, one bar and a column of legend rows. The amounts, the scale, the
 * width and the collapse flag go on to Meter as they are, so order and rounding are decided there.
 * The rows are the caller's own elements: nothing here ties a row to a colour in the bar, so both
 * have to be kept in step by the caller.
 */
import { Children, type ReactNode } from "react";
import { View } from "react-native";
import { Text } from "../text/Text";
import { createVessraThemedStyles } from "../theme/vessraTheme";
import { Meter, type MeterValue } from "./Meter";

type ChartAndLegendProps = {
  title?: string;
  meterValues: readonly MeterValue[];
  /**
   * Giving any also turns round which of the main amounts lies on top: the last one instead of the
   * first.
   */
  meterValuesWarning?: readonly MeterValue[];
  /** The amount that fills the bar. */
  greatestVal: number;
  /**
   * Rows may come without keys: `Children.toArray` gives them one by position and drops null and
   * false.
   */
  legendRows: readonly ReactNode[];
  meterWidth?: number;
  collapse?: boolean;
};

/** A bar between its title and what its colours mean. */
export function ChartAndLegend({ title, legendRows, ...props }: ChartAndLegendProps) {
  const styles = useStyles();
  return (
    <View style={styles.chart}>
      {title ? (
        <View style={styles.header}>
          <Text.SubPageHeaderMain accessibilityRole="header">{title}</Text.SubPageHeaderMain>
        </View>
      ) : null}
      <Meter
        mainValues={props.meterValues}
        warningValues={props.meterValuesWarning}
        greatestVal={props.greatestVal}
        totalViewWidth={props.meterWidth}
        collapse={props.collapse}
      />
      <View style={styles.legend}>{Children.toArray(legendRows)}</View>
    </View>
  );
}

const useStyles = createVessraThemedStyles(({ spacing }) => ({
  chart: { paddingVertical: spacing.smallMargin },
  header: { paddingBottom: 12, paddingHorizontal: spacing.largeMargin },
  legend: { paddingTop: spacing.smallMargin },
}));
