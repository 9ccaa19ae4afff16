/*
 * Draws a bar whose fill has the full width and is shifted left by the share still to do, with the
 * hidden overflow cutting off the rest. A keyframe animation brings in the first value, and a
 * transition carries the fill to later ones.
 */
import { clamp } from "es-toolkit";
import { StyleSheet, View } from "react-native";
import { movingTime } from "~/platform/motion";
import { useVessraTheme } from "../theme/vessraTheme";

type Props = {
  completedStep: number;
  totalSteps: number;
  height?: number;
  testID?: string;
};

/** Fills from the left, and moves on with each step. */
export function ProgressBar({ completedStep, totalSteps, height = 6, testID = "progress bar" }: Props) {
  const { colors } = useVessraTheme();
  // A total of 0 counts as 1, which avoids dividing by zero. 2 of 5 steps gives 40, so a shift of
  // -60%; 7 of 5 gives 140, cut to 100.
  const percentage = clamp((100 * completedStep) / Math.max(totalSteps, 1), 0, 100);
  const duration = `${movingTime(500)}ms`;
  return (
    <View
      testID={testID}
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={totalSteps}
      aria-valuenow={completedStep}
      style={[styles.bar, { height, backgroundColor: colors.strokeSecondary }]}
    >
      <View
        testID={`${testID}-fill`}
        style={[
          styles.fill,
          {
            backgroundColor: colors.fillInfoInverse,
            transform: `translateX(${percentage - 100}%)`,
            animationDuration: duration,
            transitionDuration: duration,
          },
        ]}
      />
    </View>
  );
}

/**
 * The keyframes name no end, so the animation runs to the fill's own transform, whatever the
 * percentage is.
 */
const styles = StyleSheet.create({
  bar: { overflow: "hidden", borderRadius: 25 },
  fill: {
    height: "100%",
    borderRadius: 25,
    animationKeyframes: { from: { transform: "translateX(-100%)" } },
    animationTimingFunction: "ease-in-out",
    transitionProperty: "transform",
    transitionTimingFunction: "ease-in-out",
  },
});
