/*
 * Moves a panel between its open place and one below the screen, inside an overlay that gets the
 * phase, the duration and the cancel handler. A keyframe animation brings the panel in, and a CSS
 * transition covers later changes of its transform, such as closing or being let go after a drag.
 */
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { movingTime } from "~/platform/motion";
import { Overlay } from "../../../overlay/Overlay";
import type { OverlayPhase } from "../../../overlay/useOverlay";
import { useOrvaneTheme } from "../../theme/orvaneTheme";
import { Scrim } from "../critical-message/Scrim";

/**
 * In milliseconds. The overlay gets this number as it stands, the panel's CSS what movingTime
 * makes of it.
 */
export const slidingTime = 200;

export type SheetProps = PropsWithChildren<{
  phase: OverlayPhase;
  title: string;
  /** Confirms a choice of several; a single one needs no button. */
  onDone?(): void;
  onCancel(): void;
}>;

type SlidingPanelProps = Omit<SheetProps, "onDone"> & {
  cornerRadius: number;
  /** How far a finger has dragged the panel down, while it holds the panel. */
  draggedBy?: number;
};

/** Slides up over the dimmed screen, of which it leaves a strip at the top. */
export function SlidingPanel({ phase, title, onCancel, cornerRadius, draggedBy, children }: SlidingPanelProps) {
  const { colors, spacing } = useOrvaneTheme();
  const { top } = useSafeAreaInsets();
  const duration = `${movingTime(slidingTime)}ms`;
  const isOpen = phase === "open";
  // Open and dragged by 30, the panel stands 30px down and follows the finger at once, as the
  // transition takes 0ms; a negative drag counts as 0. When draggedBy is undefined again the
  // transition is back, so the panel glides to 0px. In a phase other than open it stands its own
  // height down, whatever the drag.
  const place = {
    top: top + spacing.spacing2x,
    transform: `translateY(${isOpen ? `${Math.max(0, draggedBy ?? 0)}px` : "100%"})`,
    animationDuration: duration,
    transitionDuration: draggedBy === undefined ? duration : "0ms",
  };
  const sheet = {
    borderTopLeftRadius: cornerRadius,
    borderTopRightRadius: cornerRadius,
    backgroundColor: colors.fillPrimary,
  };
  return (
    <Overlay phase={phase} duration={slidingTime} accessibilityLabel={title} onCancel={onCancel} testID="modal">
      <Scrim testID="modal-overlay" />
      <View testID="modal-animated-view" style={[styles.panel, isOpen && styles.slidingIn, place]}>
        <View testID="modal-container" style={[styles.sheet, sheet]}>
          {children}
        </View>
      </View>
    </Overlay>
  );
}

/**
 * The keyframes name only their start, so they end at whatever transform the panel has at the
 * time.
 */
const styles = StyleSheet.create({
  panel: { position: "absolute", left: 0, right: 0, bottom: 0, transitionProperty: "transform" },
  slidingIn: { animationKeyframes: { from: { transform: "translateY(100%)" } } },
  sheet: { flex: 1, overflow: "hidden" },
});
