import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { movingTime, sizeOf } from "~/platform/motion";
import { UnUsedBalanceIcon } from "../resources/icons/UnUsedBalanceIcon";

type SubMeterProps = {
  width: number;
  /** "hashed" draws a hatching. */
  color?: string;
  /** Starts at the bar's left end, else at the right one. */
  isMain?: boolean;
  /** The hatching is white. */
  hashedWhite?: boolean;
  animate?: boolean;
  /** The width from which it then grows or shrinks. */
  startingValue?: number;
};

/** One amount in a bar. */
export function SubMeter({
  width,
  color,
  isMain = true,
  hashedWhite,
  animate = false,
  startingValue = 0,
}: SubMeterProps) {
  const segment = useRef<View>(null);
  const [isWaiting, setWaiting] = useState(animate);
  useEffect(() => {
    sizeOf(segment.current); // lets the browser lay out the first width, from which it then moves
    setWaiting(false);
  }, []);
  if (!color) return null;

  const isHashed = color === "hashed";
  const box = {
    width: isWaiting ? startingValue : width,
    backgroundColor: isHashed ? undefined : color,
    transitionDuration: `${animate ? movingTime(1500) : 0}ms`,
  };
  return (
    <View
      ref={segment}
      testID={`bar_${width}+${isHashed ? "hashedSvg" : color}`}
      style={[styles.segment, isMain ? styles.fromLeft : styles.fromRight, box]}
    >
      {isHashed && <UnUsedBalanceIcon width={width} maskColor={hashedWhite ? "white" : undefined} />}
    </View>
  );
}

const styles = StyleSheet.create({
  segment: { position: "absolute", top: 0, bottom: 0, overflow: "hidden", transitionProperty: "width" },
  fromLeft: { left: 0 },
  fromRight: { right: 0 },
});
