import { memo, type ReactElement, useLayoutEffect, useRef } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { takeSecondTap } from "./secondTap";
import { Sight } from "./sight";

type Props = {
  /** Somebody uses the screen in front, and sees the one behind it through a dialog or a sheet. */
  place: "in front" | "behind" | "out of sight";
  style?: StyleProp<ViewStyle>;
  children: ReactElement;
};

/** Whether the browser can leave content as it is, where neither eyes nor keys nor screen readers find it. */
const skipsContent = CSS.supports("content-visibility", "hidden");

/**
 * A navigator's screen, which stays as somebody left it until they come back. Out of sight it costs the browser neither
 * layout nor painting, and takes part in nothing that its neighbours do: a long way through the app doesn't slow it.
 */
export const KeptScreen = memo(({ place, style, children }: Props) => {
  const isInFront = place === "in front";
  useLayoutEffect(() => {
    if (isInFront) takeSecondTap();
  }, [isInFront]);
  const isOutOfSight = place === "out of sight";
  const isInert = useRef(false);
  // Skipped content takes over no change from the screen around it, but the browser would try to in every frame.
  if (!isOutOfSight || !skipsContent) isInert.current = !isInFront;
  return (
    <View inert={isInert.current} style={[StyleSheet.absoluteFill, style, isOutOfSight && outOfSight]}>
      <Sight isOpen={!isOutOfSight}>{children}</Sight>
    </View>
  );
});

const styles = StyleSheet.create({
  skipped: { contentVisibility: "hidden", clipPath: "inset(100%)" },
  hidden: { visibility: "hidden" },
});

const outOfSight = skipsContent ? styles.skipped : styles.hidden;
