/*
 * Shows progress as a bar that slides in from the left beneath a row of dots, one for each step.
 * The first render is empty, and an effect then switches to the real state, so that CSS
 * transitions have a start and an end to run between. Later changes of `step` move from the state
 * shown before.
 */
import { range } from "es-toolkit";
import { useEffect, useState } from "react";
import { View } from "react-native";
import { movingTime } from "~/platform/motion";
import { createVessraThemedStyles, useVessraTheme, type VessraTheme } from "../theme/vessraTheme";

type TrackerStepperProps = {
  /** The current step, counted from 1; 0 before the first. */
  step?: number;
  steps: number;
  testID?: string;
};

/**
 * Milliseconds for each step.
 */
const stepTime = 300;

/**
 * With a step of 3, the dot at index 2 is white, 0 and 1 have the success colour, and those from 3
 * on are soft. With a step of 0 neither condition holds for any dot, so all are soft.
 */
function dotColor(index: number, step: number, { colors, mode }: VessraTheme) {
  const isDark = mode === "dark";
  if (index === step - 1) return colors.textWhite;
  if (index < step) return isDark ? colors.invertedSuccess : colors.success;
  return isDark ? colors.basicSoft : colors.invertedBasicSoft;
}

/** A bar that fills up to the current step, past a dot for each. */
export function TrackerStepper({ step = 0, steps, testID = "tracker stepper" }: TrackerStepperProps) {
  const theme = useVessraTheme();
  const styles = useStyles();
  // Drawn empty first, so that the bar has something to fill.
  const [isStarted, setStarted] = useState(false);
  // Runs once after the first render, which makes the second one start the transitions.
  useEffect(() => setStarted(true), []);

  // The check on `steps` avoids dividing by zero. The fill is as wide as the bar and is shifted
  // left by the missing share: step 1 of 4 gives -75%, and 0 gives -100%, where the bar's hidden
  // overflow cuts it off.
  const share = isStarted && steps > 0 ? step / steps : 0;
  const fill = {
    transform: [{ translateX: `${100 * (share - 1)}%` as const }],
    transitionDuration: `${movingTime(steps * stepTime)}ms`,
  };
  // All dots share one delay and then change almost at once. For step 2 of 4 movingTime is given
  // 600 for the dots and 1200 for the bar.
  const transitionDelay = `${movingTime(step * stepTime)}ms`;
  return (
    <View
      testID={testID}
      accessibilityRole="progressbar"
      accessibilityValue={{ min: 0, max: steps, now: step }}
      style={styles.bar}
    >
      <View style={[styles.fill, fill]} />
      <View style={styles.dots}>
        {range(steps).map((index) => {
          const backgroundColor = isStarted ? dotColor(index, step, theme) : theme.colors.invertedBasicSoft;
          return <View key={index} style={[styles.dot, { backgroundColor, transitionDelay }]} />;
        })}
      </View>
    </View>
  );
}

const useStyles = createVessraThemedStyles(({ colors }) => ({
  bar: { height: 20, borderRadius: 16, overflow: "hidden", backgroundColor: colors.neutralSoft },
  fill: {
    position: "absolute",
    width: "100%",
    height: 20,
    borderRadius: 16,
    backgroundColor: colors.invertedSuccess,
    transitionProperty: "transform",
    transitionTimingFunction: "ease-in-out",
  },
  dots: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    height: 20,
    paddingHorizontal: 12,
  },
  dot: { width: 10, height: 10, borderRadius: 5, transitionProperty: "background-color", transitionDuration: "1ms" },
}));
