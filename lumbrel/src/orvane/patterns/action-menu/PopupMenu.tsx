/*
 * Shows a card that unfolds out of its trigger, over a backdrop that covers the rest. The phase
 * drives the overlay, and "open" also tells the card which way to move. The card is laid out
 * first, then measured, placed by placeCard within the space left by the safe area, and moved
 * there by keyframes. Content that is higher than the card scrolls inside it.
 */
import { type ReactNode, useLayoutEffect, useRef } from "react";
import { Pressable, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { moveThrough, sizeOf } from "~/platform/motion";
import { type Frame, layerSize } from "~/platform/portal";
import { Overlay } from "../../../overlay/Overlay";
import type { OverlayPhase } from "../../../overlay/useOverlay";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { placeCard } from "./placeCard";

/**
 * In milliseconds. ActionMenu derives its overlay's time from it, so the two change together.
 */
export const foldingTime = 150;

type PopupMenuProps = {
  phase: OverlayPhase;
  /** Where the menu unfolds. */
  trigger?: Frame;
  onCancel(): void;
  /** A higher menu scrolls, as does one that the screen has no room for. */
  maxHeight?: number;
  testID: string;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A card beside its trigger, above everything else. A press beside it cancels. */
export const PopupMenu = ({ phase, trigger, onCancel, ...card }: PopupMenuProps) => (
  <Overlay phase={phase} duration={foldingTime} accessibilityLabel="Menu" onCancel={onCancel}>
    <Pressable accessibilityRole="button" accessibilityLabel="Close menu" style={styles.backdrop} onPress={onCancel} />
    {trigger && <Card {...card} trigger={trigger} isOpen={phase === "open"} />}
  </Overlay>
);

/** The card widens out of the trigger first, and drops open from a tenth of the way on. */
function unfolding({ left, top, from }: ReturnType<typeof placeCard>): Keyframe[] {
  // The point that lies the given share of the way from start to end.
  const between = (start: number, end: number, progress: number) => start + (end - start) * progress;
  // A frame at each bend of the two movements. At 0.1 the card is a sixth of its width and has no
  // height yet; at 0.6 it has its full width and about 0.56 of its height.
  return [0, 0.1, 0.6, 1].map((offset) => {
    const across = Math.min(1, offset / 0.6);
    const down = Math.max(0, (offset - 0.1) / 0.9);
    // The position follows the same progress as the scale, so the card slides from the trigger to
    // its place as it grows. Translating before scaling keeps the distance in whole pixels of the
    // screen.
    const x = between(from.left, left, across);
    const y = between(from.top, top, down);
    return { offset, transform: `translate(${x}px, ${y}px) scale(${across}, ${down})` };
  });
}

/** The part of the screen that a menu may cover. */
function useSpace(): Frame {
  // On a layer of 390 by 844 without insets, this is 374 by 828, starting at 8, 8. Insets count
  // only at the top and bottom.
  const { spacing } = useOrvaneTheme();
  const insets = useSafeAreaInsets();
  const { width, height } = layerSize();
  const margin = spacing.spacing1x;
  return {
    x: margin,
    y: insets.top + margin,
    width: width - 2 * margin,
    height: height - insets.top - insets.bottom - 2 * margin,
  };
}

/**
 * The trigger is required here, because PopupMenu draws no card until it has a frame.
 */
type CardProps = Omit<PopupMenuProps, "phase" | "onCancel"> & { trigger: Frame; isOpen: boolean };

/**
 * Without a maximum of its own, the card is limited only by the space on the screen.
 */
function Card({ trigger, isOpen, maxHeight = Number.POSITIVE_INFINITY, style, children, ...props }: CardProps) {
  const themed = useStyles();
  const space = useSpace();
  const card = useRef<View>(null);
  // Runs after layout but before painting, so the card can be measured and is never seen out of
  // place. It runs again when the menu opens or closes, or when the trigger's frame changes.
  useLayoutEffect(() => {
    const place = placeCard(trigger, space, sizeOf(card.current));
    // Opening and closing share the same keyframes and differ only in the last argument.
    moveThrough(card.current, unfolding(place), foldingTime, !isOpen);
  }, [trigger, isOpen]);
  return (
    <View {...props} ref={card} style={[themed.card, style, { maxHeight: Math.min(maxHeight, space.height) }]}>
      <ScrollView>{children}</ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ backdrop: { ...StyleSheet.absoluteFill, cursor: "auto" } });

/**
 * The shadow adds 80 to the colour as its alpha, about half opaque, so that colour must be a hex
 * value of six digits.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  card: {
    position: "absolute",
    overflow: "hidden",
    boxShadow: `0 ${spacing.spacing1nHalf}px ${spacing.spacing2x}px ${colors.fillPrimaryInverse}80`,
  },
}));
