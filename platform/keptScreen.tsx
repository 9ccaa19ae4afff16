import { memo, type ReactElement, useLayoutEffect, useRef } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { takeFocus } from "./focus";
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
  const screen = useRef<View>(null);
  useLayoutEffect(() => {
    if (!isInFront) return;
    takeSecondTap();
    return takeFocus(screen.current as unknown as HTMLElement);
  }, [isInFront]);
  const isOutOfSight = place === "out of sight";
  const isInert = useRef(false);
  // Skipped content takes over no change from the screen around it, but the browser would try to in every frame.
  if (!isOutOfSight || !skipsContent) isInert.current = !isInFront;
  return (
    <View
      ref={screen}
      inert={isInert.current}
      tabIndex={-1}
      style={[StyleSheet.absoluteFill, styles.screen, style, isOutOfSight && outOfSight]}
    >
      <Sight isOpen={!isOutOfSight}>{children}</Sight>
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { outlineStyle: "none" } as object, // the browser draws its own ring in any width
  skipped: { contentVisibility: "hidden", clipPath: "inset(100%)" },
  hidden: { visibility: "hidden" },
});

const outOfSight = skipsContent ? styles.skipped : styles.hidden;
