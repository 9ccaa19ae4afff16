/*
 * Shows the progress of a PIN as a line of filled and hollow dots, and shakes the line when a PIN
 * is refused. The caller sets the failure flag, the effect plays the movement, and the completion
 * callback tells the caller to clear the flag. Another shake needs the flag to have turned false
 * in between.
 */
import { range } from "es-toolkit";
import { useEffect, useRef } from "react";
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { movingTime } from "~/platform/motion";
import { useVessraTheme } from "../theme/vessraTheme";

type DotProps = { size?: number; active?: boolean; style?: StyleProp<ViewStyle> };

export function Dot({ size = 14, active, style }: DotProps) {
  const { colors } = useVessraTheme();
  // Both looks take the same room, so the line doesn't shift as digits are typed: 14 + 2 × 12 and
  // 13 + 2 × 12.5 both make 38.
  const look = active
    ? { width: size, height: size, margin: 12, backgroundColor: colors.basic }
    : { width: size - 1, height: size - 1, margin: 12.5, borderWidth: 1, borderColor: colors.neutralStrong };
  return <View style={[{ borderRadius: size }, look, style]} />;
}

type DotLineProps = { length?: number; activeDots?: number; style?: StyleProp<ViewStyle> };

export function DotLine({ length = 4, activeDots = 0, style }: DotLineProps) {
  return (
    <View style={[styles.line, style]}>
      {range(length).map((index) => (
        <Dot key={index} active={activeDots > index} />
      ))}
    </View>
  );
}

type PinProps = DotLineProps & {
  /** Shakes the dots; to be cleared when the shake has ended. */
  pinConfirmFailed?: boolean;
  onFailureShakeCompletion?(): void;
};

/**
 * Sideways positions reached in turn. The last must be 0, or the dots would come to rest off their
 * place.
 */
const shake = [15, 0, 15, 0];

/** How much of a PIN has been typed. */
export function Pin({ length, activeDots = 0, pinConfirmFailed, onFailureShakeCompletion, style }: PinProps) {
  const offset = useRef(new Animated.Value(0)).current;
  const finish = useRef(onFailureShakeCompletion);
  // Keeps the latest callback without making it a dependency of the effect, so a new function from
  // the caller neither restarts the shake nor leaves an old one to be called.
  finish.current = onFailureShakeCompletion;
  // The flag alone does nothing: without a callback there is no shake.
  const isShaking = !!pinConfirmFailed && !!onFailureShakeCompletion;

  useEffect(() => {
    if (!isShaking) return;
    const duration = movingTime(50);
    const steps = shake.map((toValue) => Animated.timing(offset, { toValue, duration, useNativeDriver: false }));
    const movement = Animated.sequence(steps);
    // Stopping the movement in the cleanup also calls this, with finished false, and must not
    // count as a completed shake.
    movement.start(({ finished }) => finished && finish.current?.());
    return () => movement.stop();
  }, [isShaking, offset]);

  // The spoken label repeats DotLine's default length of 4; the two must change together.
  return (
    <Animated.View
      role="img"
      accessibilityLabel={`${activeDots} of ${length ?? 4} digits`}
      style={[styles.pin, { transform: [{ translateX: offset }] }]}
    >
      <DotLine length={length} activeDots={activeDots} style={style} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pin: { alignItems: "center", justifyContent: "center" },
  line: { flexDirection: "row", alignItems: "center" },
});
