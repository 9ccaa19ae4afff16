import { StyleSheet, View } from "react-native";
import { movingTime } from "../motion";
import { ChartFrame, type ChartFrameProps, type ChartPoint } from "./ChartFrame";

type BarChartProps<Point extends ChartPoint> = ChartFrameProps<Point> & {
  barColor: string;
  /** How much of its place a bar fills. */
  barRatio?: number;
};

/** Amounts side by side. A negative one has no bar, and can be selected all the same. */
export function BarChart<Point extends ChartPoint>({ barColor, barRatio = 0.8, ...frame }: BarChartProps<Point>) {
  const transitionDuration = `${movingTime(400)}ms`;
  return (
    <ChartFrame {...frame}>
      {({ slot, floor, middleOf, heightOf }) =>
        frame.points.map(({ x, y }, index) => {
          const width = slot * barRatio;
          const height = heightOf(y);
          const bar = { left: middleOf(index) - width / 2, top: floor - height, width, height };
          return <View key={x} style={[styles.bar, bar, { backgroundColor: barColor, transitionDuration }]} />;
        })
      }
    </ChartFrame>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    borderTopLeftRadius: 2,
    borderTopRightRadius: 2,
    transitionProperty: "top, height",
  },
});
