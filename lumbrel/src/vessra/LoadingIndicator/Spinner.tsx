import { StyleSheet, View } from "react-native";
import { Circle, Svg } from "~/platform/svg";

const radius = 22;
const length = 2 * Math.PI * radius;

const styles = StyleSheet.create({
  turning: {
    animationKeyframes: { from: { transform: "rotate(0deg)" }, to: { transform: "rotate(360deg)" } },
    animationDuration: "900ms",
    animationTimingFunction: "linear",
    animationIterationCount: "infinite",
  },
});

/** An arc on its way round a faint ring. The browser turns it, so that it goes on while the app is busy. */
export const Spinner = ({ size, color }: { size: number; color: string }) => (
  <View style={[styles.turning, { width: size, height: size }]}>
    <Svg width={size} height={size} viewBox="0 0 100 100" fill="none" stroke={color} strokeWidth={5}>
      <Circle cx={50} cy={50} r={radius} strokeOpacity={0.15} />
      <Circle cx={50} cy={50} r={radius} strokeLinecap="round" strokeDasharray={`${length * 0.28} ${length * 0.72}`} />
    </Svg>
  </View>
);
