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
  /** Where the scale begins, behind its amounts. */
  start: number;
};

export type ChartFrameProps<Point extends ChartPoint> = {
  points: readonly Point[];
  /** The amount at the top of the scale. */
  ceiling: number;
  height: number;
  /** Around what is plotted, with room for the labels. Large letters take more at the left and below. */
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

/** Between an amount and the scale, and between two labels. */
const gap = 5;
/** Between the scale and the labels below. */
const labelGap = 6;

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
  const [labelSize, setLabelSize] = useState({ width: 0, height: 0 });
  const [amountSize, setAmountSize] = useState({ width: 0, height: 0 });

  const start = Math.max(padding.left, amountSize.width + gap);
  const slot = Math.max(0, width - start - padding.right - 2 * margin) / Math.max(1, points.length);
  const floor = height - padding.bottom;
  const plot: Plot = {
    slot,
    floor,
    start,
    middleOf: (index) => start + margin + (index + 0.5) * slot,
    heightOf: (amount) => (Math.max(0, amount) / ceiling) * (floor - padding.top),
  };
  const labels = points.map(({ x }) => formatX(x));
  const amounts = ticksUpTo(ceiling).map((amount) => ({ amount, text: formatY(amount) }));
  const labelled = Math.max(1, Math.ceil((labelSize.width + gap) / slot));

  const select = (index: number) => setSelected(Math.max(0, Math.min(points.length - 1, index)));
  function follow({ currentTarget, clientX, buttons }: PointerEvent<HTMLElement>) {
    if (!buttons || points.length === 0) return;
    const left = clientX - currentTarget.getBoundingClientRect().left;
    select(Math.floor((left - start - margin) / slot));
  }
  function step(event: KeyboardEvent) {
    const way = { ArrowLeft: -1, ArrowRight: 1 }[event.key];
    if (!way || points.length === 0) return;
    event.preventDefault();
    select(selected === undefined ? points.length - 1 : selected + way);
  }
  const leave = () => setSelected(undefined);

  const point = selected === undefined ? undefined : points[selected];
  const told = point ?? points.at(-1);
  return (
    <div
      role="slider"
      aria-label={accessibilityLabel}
      aria-valuemin={1}
      aria-valuemax={points.length}
      aria-valuenow={(selected ?? points.length - 1) + 1}
      aria-valuetext={told && describe(told)}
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
      <View
        style={{ height: floor + Math.max(padding.bottom, labelSize.height + labelGap) }}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        <Longest of={labels} style={labelStyle} onSize={setLabelSize} />
        <Longest of={amounts.map(({ text }) => text)} style={labelStyle} onSize={setAmountSize} />
        {amounts.map(({ amount, text }) => {
          const top = floor - plot.heightOf(amount);
          const line = {
            top,
            left: start,
            right: padding.right,
            backgroundColor: amount ? gridColor : axisColor,
          };
          return (
            <View key={amount} style={[styles.over, { pointerEvents: "none" }]}>
              <View style={[styles.line, line]} />
              <Text style={[styles.amount, { top: top - amountSize.height / 2, width: start - gap }, labelStyle]}>
                {text}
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
                { top: floor + labelGap, left: plot.middleOf(index) - labelSize.width / 2, width: labelSize.width },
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

type LongestProps = {
  of: readonly string[];
  style: StyleProp<TextStyle>;
  onSize(size: { width: number; height: number }): void;
};

/** How much room labels take, which only the browser can tell: people choose the size of its letters. */
const Longest = ({ of: texts, style, onSize }: LongestProps) => (
  <Text style={[styles.label, styles.unseen, style]} onLayout={({ nativeEvent }) => onSize(nativeEvent.layout)}>
    {texts.reduce((longest, text) => (text.length > longest.length ? text : longest), "")}
  </Text>
);

const styles = StyleSheet.create({
  over: StyleSheet.absoluteFill,
  line: { position: "absolute", height: 1 },
  amount: { position: "absolute", textAlign: "right", fontSize: 12, lineHeight: 16, whiteSpace: "nowrap" } as object,
  label: { position: "absolute", textAlign: "center", fontSize: 12, lineHeight: 16, whiteSpace: "nowrap" } as object,
  unseen: { visibility: "hidden" } as object,
});
