import { type KeyboardEvent, type PointerEvent, type ReactNode, useState } from "react";
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from "react-native";
import { ticksUpTo } from "./ticks";

/** An amount, and where on the axis it belongs: points stand side by side in the order given. */
export type ChartPoint = { x: string; y: number };

/** Turns points into places, counted from the chart's upper left corner. */
export type Plot = {
  /** How much of the width each point has. */
  slot: number;
  middleOf(index: number): number;
  heightOf(amount: number): number;
  /** Where amounts of 0 lie. */
  floor: number;
};

export type ChartFrameProps<Point extends ChartPoint> = {
  points: readonly Point[];
  /** The amount at the top of the scale. */
  ceiling: number;
  height: number;
  /** Around what is plotted, with room for the labels. */
  padding: { top: number; right: number; bottom: number; left: number };
  formatX(x: string): string;
  formatY(amount: number): string;
  labelStyle?: StyleProp<TextStyle>;
  axisColor: string;
  gridColor: string;
  /** Drawn above the chart for the point under the finger; `top` is where its amount lies. */
  renderSelected?(selected: { point: Point; left: number; top: number }): ReactNode;
  accessibilityLabel: string;
  /** A point as a screen reader tells it. */
  describe(point: Point): string;
};

/** The first and the last point keep so far away from the scale. */
const margin = 10;

const letterWidth = 7;

/** The axes of a chart, and the finger on it. What is plotted comes from `children`. */
export function ChartFrame<Point extends ChartPoint>({
  points,
  ceiling,
  height,
  padding,
  formatX,
  formatY,
  labelStyle,
  axisColor,
  gridColor,
  renderSelected,
  accessibilityLabel,
  describe,
  children,
}: ChartFrameProps<Point> & { children(plot: Plot): ReactNode }) {
  const [width, setWidth] = useState(0);
  const [selected, setSelected] = useState<number>();

  const slot = Math.max(0, width - padding.left - padding.right - 2 * margin) / Math.max(1, points.length);
  const floor = height - padding.bottom;
  const plot: Plot = {
    slot,
    floor,
    middleOf: (index) => padding.left + margin + (index + 0.5) * slot,
    heightOf: (amount) => (Math.max(0, amount) / ceiling) * (floor - padding.top),
  };
  const labels = points.map(({ x }) => formatX(x));
  const labelWidth = letterWidth * (Math.max(0, ...labels.map(({ length }) => length)) + 1);
  const labelled = Math.max(1, Math.ceil(labelWidth / slot));

  const select = (index: number) => setSelected(Math.max(0, Math.min(points.length - 1, index)));
  function follow({ currentTarget, clientX, buttons }: PointerEvent<HTMLElement>) {
    if (!buttons || points.length === 0) return;
    const left = clientX - currentTarget.getBoundingClientRect().left;
    select(Math.floor((left - padding.left - margin) / slot));
  }
  function step(event: KeyboardEvent) {
    const way = { ArrowLeft: -1, ArrowRight: 1 }[event.key];
    if (!way || points.length === 0) return;
    event.preventDefault();
    select(selected === undefined ? points.length - 1 : selected + way);
  }
  const leave = () => setSelected(undefined);

  const point = selected === undefined ? undefined : points[selected];
  return (
    <div
      role="slider"
      aria-label={accessibilityLabel}
      aria-valuemin={1}
      aria-valuemax={points.length}
      aria-valuenow={(selected ?? points.length - 1) + 1}
      aria-valuetext={point && describe(point)}
      tabIndex={0}
      onPointerDown={follow}
      onPointerMove={follow}
      onPointerUp={leave}
      onPointerCancel={leave}
      onPointerLeave={leave}
      onKeyDown={step}
      onBlur={leave}
      style={{ touchAction: "pan-y", userSelect: "none", WebkitUserSelect: "none" }}
    >
      <View style={{ height }} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {ticksUpTo(ceiling).map((amount) => {
          const top = floor - plot.heightOf(amount);
          const line = {
            top,
            left: padding.left,
            right: padding.right,
            backgroundColor: amount ? gridColor : axisColor,
          };
          return (
            <View key={amount} style={[styles.over, { pointerEvents: "none" }]}>
              <View style={[styles.line, line]} />
              <Text style={[styles.amount, { top: top - 8, width: padding.left - 5 }, labelStyle]}>
                {formatY(amount)}
              </Text>
            </View>
          );
        })}
        {width > 0 && children(plot)}
        {labels.map((label, index) =>
          index % labelled === 0 ? (
            <Text
              key={points[index]!.x}
              style={[
                styles.label,
                { top: floor + 6, left: plot.middleOf(index) - labelWidth / 2, width: labelWidth },
                labelStyle,
              ]}
            >
              {label}
            </Text>
          ) : null,
        )}
        {point && renderSelected && (
          <View style={[styles.over, { pointerEvents: "none" }]}>
            {renderSelected({ point, left: plot.middleOf(selected!), top: floor - plot.heightOf(point.y) })}
          </View>
        )}
      </View>
    </div>
  );
}

const styles = StyleSheet.create({
  over: StyleSheet.absoluteFill,
  line: { position: "absolute", height: 1 },
  amount: { position: "absolute", textAlign: "right", fontSize: 12, lineHeight: 16 },
  label: { position: "absolute", textAlign: "center", fontSize: 12, lineHeight: 16 },
});
