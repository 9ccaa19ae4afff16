/*
 * Draws a panel at the bottom of a layer, in front of a pressable backdrop. useRouteOverlay
 * supplies the phase, the dismissal and the styles that move and dim, and this component tells it
 * when the panel's height is known. A tap on the backdrop, the Done button, the hardware back
 * press and the ref all lead to the same dismiss.
 */
import { type PropsWithChildren, type Ref, useImperativeHandle, useState } from "react";
import { type LayoutChangeEvent, Pressable, StyleSheet, View } from "react-native";
import { type Edge, SafeAreaView } from "react-native-safe-area-context";
import { useHardwareBackPress } from "../../interaction/useHardwareBackPress";
import { useCoveredHeight } from "../../interaction/useKeyboard";
import { SentenceButton } from "../buttons/SentenceButton";
import { useVessraTheme } from "../theme/vessraTheme";
import { type OverlayHandle, type RouteOverlayProps, useRouteOverlay } from "./useRouteOverlay";

export type BottomSheetProps = PropsWithChildren<
  RouteOverlayProps & {
    /** Without it the sheet is as high as its content. */
    height?: number;
    /** The edges of the phone's safe area that the content keeps clear of. */
    edges?: readonly Edge[];
    roundTopCorners?: boolean;
    /**
     * Turns off the backdrop only: the back press, the Done button and the ref still dismiss.
     */
    preventDismissingFromTapOutside?: boolean;
    doneButton?: boolean;
    /** For a sheet without a heading. */
    accessibilityLabel?: string;
    ref?: Ref<OverlayHandle>;
  }
>;

/** A panel that slides up from the bottom edge, above the dimmed screen that it belongs to. */
export function BottomSheet({
  height,
  edges,
  roundTopCorners = true,
  preventDismissingFromTapOutside,
  doneButton,
  accessibilityLabel,
  children,
  ref,
  ...overlay
}: BottomSheetProps) {
  const { colors } = useVessraTheme();
  // Pads the bottom of the layer, which lifts the panel: a covered height of 300 puts the panel's
  // lower edge 300 up. The backdrop is positioned absolutely, so it still fills the whole layer.
  const paddingBottom = useCoveredHeight();
  const [isMeasured, setMeasured] = useState(false);
  const { phase, dismiss, moveIn, dim, layerProps } = useRouteOverlay({
    ...overlay,
    openingTime: 250,
    closingTime: 200,
  });
  useImperativeHandle(ref, () => ({ dismiss }), []);
  // The result is false only in the "closed" phase, so a press while the sheet opens or closes
  // still counts as dealt with.
  useHardwareBackPress(() => {
    void dismiss();
    return phase !== "closed";
  });

  // A given height makes the sheet ready at once, otherwise the first layout higher than 0 does.
  // The panel starts 100% of its own height lower, and that distance means little before the
  // content is laid out. A height of 0 counts as none, and without an animation there is nothing
  // to wait for.
  const isReady = Boolean(height || isMeasured || overlay.hideAnimation);
  // Shared by both wrappers, so the content is measured and scrolls alike with or without edges.
  // Switching edges between undefined and a list changes the element type, and React then mounts
  // the children anew.
  const content = {
    style: [styles.content, height ? styles.filling : undefined],
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => nativeEvent.layout.height > 0 && setMeasured(true),
    children,
  };
  return (
    <View {...layerProps} accessibilityLabel={accessibilityLabel} style={[styles.layer, { paddingBottom }]}>
      <Pressable
        accessibilityLabel="Close sheet"
        accessibilityRole="button"
        disabled={preventDismissingFromTapOutside}
        onPress={() => void dismiss()}
        tabIndex={-1}
        testID="BottomSheet Overlay"
        style={[StyleSheet.absoluteFill, dim(isReady)]}
      />
      <View
        testID="BottomSheet Container"
        style={[
          styles.panel,
          { backgroundColor: colors.background, height },
          roundTopCorners && styles.round,
          moveIn({ transform: "translateY(100%)" }, { transform: "translateY(0%)" }, isReady),
        ]}
      >
        <View style={styles.done}>
          {doneButton && <SentenceButton.Action onPress={() => void dismiss()}>Done</SentenceButton.Action>}
        </View>
        {edges ? <SafeAreaView edges={edges} {...content} /> : <View {...content} />}
      </View>
    </View>
  );
}

/**
 * The layer aligns the panel to its lower edge and clips what lies beyond it, which hides the
 * panel in its starting position.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    justifyContent: "flex-end",
    overflow: "hidden",
    outlineWidth: 0,
    outlineStyle: "solid",
  },
  panel: { maxHeight: "95%", overflow: "hidden" },
  round: { borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  done: { flexDirection: "row", justifyContent: "flex-end" },
  // What doesn't scroll by itself, and is higher than the phone with large letters, does so here.
  content: { flexShrink: 1, overflowY: "auto" } as object,
  filling: { flexGrow: 1 },
});
