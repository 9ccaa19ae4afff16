import { View } from "react-native";
import { useWindowSize } from "~/platform/windowSize";
import { createVessraThemedStyles, useVessraTheme } from "../theme/vessraTheme";
import { SubMeter } from "./SubMeter";

export type MeterValue = {
  /** An amount in the unit of the scale. */
  value: number;
  /** A colour, or "hashed" for money that is reserved or unused. Without one nothing is drawn. */
  color?: string;
  /** Grows or shrinks from `startingValue` when it is first shown. */
  animate?: boolean;
  startingValue?: number;
};

export const METER_HEIGHT = 40;
export const COLLAPSE_METER_HEIGHT = 16;

type MeterProps = {
  /** Amounts from the left end of the bar. The first one lies on top, so that they add up to the last. */
  mainValues: readonly MeterValue[];
  /** Amounts from the right end, behind the others. With them the last one lies on top. */
  warningValues?: readonly MeterValue[];
  /** The amount that fills the bar. */
  greatestVal: number;
  totalViewWidth?: number;
  collapse?: boolean;
};

/** However small an amount is, it can be seen. */
export function scaled(amount: number, greatest: number, width: number): number {
  return amount === 0 ? 0 : Math.max(Math.floor((amount / greatest) * width), width * 0.01);
}

/** Several amounts in one bar. */
export function Meter({ mainValues, warningValues = [], greatestVal, totalViewWidth, collapse = false }: MeterProps) {
  const { colors } = useVessraTheme();
  const styles = useStyles();
  const window = useWindowSize();
  const width = totalViewWidth ?? window.width - 40;
  const height = collapse ? COLLAPSE_METER_HEIGHT : METER_HEIGHT;
  const radius = height / (collapse ? 2 : 6);
  const hasWarning = warningValues.length > 0;
  const hashedWhite = mainValues.some(({ color }) => color === colors.action);
  if (mainValues.length === 0) return null;

  const segments = (values: readonly MeterValue[], isMain: boolean) => {
    if (greatestVal === 0) return <SubMeter width={width} color={colors.neutralSoft} isMain={isMain} />;
    // A full bar leaves the end of the warning in sight.
    const widthOf = (value: number) =>
      isMain && hasWarning && value === greatestVal
        ? Math.floor(width) - width * 0.02
        : scaled(value, greatestVal, width);
    return (hasWarning ? values : values.toReversed()).map(({ value, color, animate, startingValue = 0 }, index) => (
      <SubMeter
        // biome-ignore lint/suspicious/noArrayIndexKey: a segment is known by its place
        key={index}
        width={widthOf(value)}
        startingValue={scaled(startingValue, greatestVal, width)}
        {...{ color, animate, isMain, hashedWhite }}
      />
    ));
  };
  return (
    <View style={[styles.meter, !collapse && styles.roomy]}>
      <View style={{ width, height }}>
        {hasWarning && (
          <View style={[styles.bar, { borderTopRightRadius: radius, borderBottomRightRadius: radius }]}>
            {segments(warningValues, false)}
          </View>
        )}
        <View style={[styles.bar, { borderRadius: radius }]}>{segments(mainValues, true)}</View>
      </View>
    </View>
  );
}

const useStyles = createVessraThemedStyles(({ spacing }) => ({
  meter: { flexGrow: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: spacing.largeMargin },
  roomy: { paddingVertical: spacing.defaultMargin },
  bar: { position: "absolute", top: 0, right: 0, bottom: 0, left: 0, overflow: "hidden" },
}));
