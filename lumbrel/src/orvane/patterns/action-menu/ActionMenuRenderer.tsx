import { type ReactNode, useLayoutEffect, useRef } from "react";
import { View } from "react-native";
import { platformVariant } from "~/platform/device";
import { moveThrough, sizeOf } from "~/platform/motion";
import { type Frame, layerSize } from "~/platform/portal";
import { createOrvaneThemedStyles } from "../../theme/orvaneTheme";
import { placeCard } from "./placeCard";

export const foldingTime = 150;

/** The card widens out of the trigger first, and drops open from a tenth of the way on. */
function unfolding({ left, top, from }: ReturnType<typeof placeCard>): Keyframe[] {
  const between = (start: number, end: number, progress: number) => start + (end - start) * progress;
  return [0, 0.1, 0.6, 1].map((offset) => {
    const across = Math.min(1, offset / 0.6);
    const down = Math.max(0, (offset - 0.1) / 0.9);
    const x = between(from.left, left, across);
    const y = between(from.top, top, down);
    return { offset, transform: `translate(${x}px, ${y}px) scale(${across}, ${down})` };
  });
}

/** The menu's card, beside the trigger. */
export function ActionMenuRenderer(props: { trigger: Frame; isOpen: boolean; children: ReactNode }) {
  const { trigger, isOpen, children } = props;
  const styles = useStyles();
  const card = useRef<View>(null);
  useLayoutEffect(() => {
    const place = placeCard(trigger, layerSize(), sizeOf(card.current), platformVariant());
    moveThrough(card.current, unfolding(place), foldingTime, !isOpen);
  }, [trigger, isOpen]);
  return (
    <View
      ref={card}
      testID="action-menu-renderer"
      style={[styles.card, platformVariant() === "ios" ? styles.iosCorners : styles.androidCorners]}
    >
      {children}
    </View>
  );
}

const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  card: {
    position: "absolute",
    width: 231,
    overflow: "hidden",
    paddingVertical: spacing.spacing1x,
    backgroundColor: colors.surfaceBasePaper,
    boxShadow: `0 ${spacing.spacing1nHalf}px ${spacing.spacing2x}px ${colors.fillPrimaryInverse}80`,
  },
  iosCorners: { borderRadius: spacing.spacing2x },
  androidCorners: { borderRadius: spacing.spacingHalf },
}));
