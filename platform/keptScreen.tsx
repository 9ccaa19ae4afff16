import { memo, type ReactElement, useLayoutEffect } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { takeSecondTap } from "./secondTap";

type Props = {
  /** Somebody uses the screen in front, and sees the one behind it through a dialog or a sheet. */
  place: "in front" | "behind" | "out of sight";
  style?: StyleProp<ViewStyle>;
  children: ReactElement;
};

/**
 * A navigator's screen, which stays as somebody left it until they come back. Out of sight it costs the browser neither
 * layout nor painting, and takes part in nothing that its neighbours do: a long way through the app doesn't slow it.
 */
export const KeptScreen = memo(({ place, style, children }: Props) => {
  const isInFront = place === "in front";
  useLayoutEffect(() => {
    if (isInFront) takeSecondTap();
  }, [isInFront]);
  return (
    <View inert={!isInFront} style={[StyleSheet.absoluteFill, style, place === "out of sight" && styles.outOfSight]}>
      {children}
    </View>
  );
});

const styles = StyleSheet.create({ outOfSight: { visibility: "hidden", contentVisibility: "hidden" } });
