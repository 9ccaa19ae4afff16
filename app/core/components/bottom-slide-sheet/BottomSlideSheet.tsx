import { NavigationContext } from "@react-navigation/native";
import { type Ref, use, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useHardwareBackPress } from "~/lumbrel/src/interaction/useHardwareBackPress";
import { useCoveredHeight } from "~/lumbrel/src/interaction/useKeyboard";
import { Scrim } from "~/lumbrel/src/orvane/patterns/critical-message/Scrim";
import { Overlay } from "~/lumbrel/src/overlay/Overlay";
import { useOverlay } from "~/lumbrel/src/overlay/useOverlay";
import { SheetPanel, type SheetPanelProps, slidingTime } from "./SheetPanel";

export interface BottomSlideSheetHandle {
  /** A sheet that is always open goes to its full height only for "top". */
  open(position?: "top"): void;
  /** Resolves when the sheet has gone. One that is always open can also go down to the height that stays. */
  close(destination?: "alwaysOpen"): Promise<void>;
}

export type BottomSlideSheetProps<Item> = Omit<SheetPanelProps<Item>, "phase" | "isRaised" | "onDragged"> & {
  /** Dims the screen behind the sheet, which can't be used until the sheet has gone. */
  withOverlay?: boolean;
  closeOnOverlayTap?: boolean;
  /** How far a finger has to drag the sheet to close, lower or raise it. */
  threshold?: number;
  /** Called when the sheet has opened. */
  onOpen?(): void;
  /** Called when the sheet has gone, in whichever way. */
  onClose?(): void;
  /** For a sheet that is always open: "initial" is the height that stays, "top" the full one. */
  onPositionChange?(position: "initial" | "top"): void;
  ref?: Ref<BottomSlideSheetHandle>;
};

/**
 * A sheet that a screen slides up over itself. It lies above all screens, so it goes when its own one is left. One that
 * is always open lies inside its screen instead, whose whole height the place of the component must have.
 */
export function BottomSlideSheet<Item>({
  withOverlay = true,
  closeOnOverlayTap = true,
  threshold = 60,
  onOpen,
  onClose,
  onPositionChange,
  ref,
  ...panel
}: BottomSlideSheetProps<Item>) {
  const { phase, isOpen, show, hide } = useOverlay(slidingTime);
  const [isRaised, setRaised] = useState(false);
  const layer = { paddingTop: useSafeAreaInsets().top + 16, paddingBottom: useCoveredHeight() };
  const isAlwaysOpen = panel.alwaysOpen !== undefined;

  const raise = (next: boolean) => {
    if (next === isRaised) return;
    setRaised(next);
    onPositionChange?.(next ? "top" : "initial");
  };
  const open = () => void show().then(() => latest.current.onOpen?.());
  const close = async () => {
    await hide(() => {
      if (isOpen()) return; // somebody has opened it again while it went
      setRaised(false);
      latest.current.onClose?.();
    });
  };
  const latest = useRef({ raise, onOpen, onClose });
  latest.current = { raise, onOpen, onClose };
  const lower = () => (isAlwaysOpen ? raise(false) : void close());

  useImperativeHandle(
    ref,
    () => ({
      open(position) {
        if (!isOpen()) open();
        if (isAlwaysOpen) latest.current.raise(position === "top");
      },
      close: async (destination) => (destination ? latest.current.raise(false) : close()),
    }),
    [isAlwaysOpen],
  );
  useLayoutEffect(() => {
    if (isAlwaysOpen) open();
  }, [isAlwaysOpen]);
  const navigation = use(NavigationContext);
  useEffect(() => (isAlwaysOpen ? undefined : navigation?.addListener("blur", () => void close())));
  useHardwareBackPress(() => {
    if (isRaised) lower();
    return isRaised;
  });

  const content = (
    <>
      {withOverlay && (isRaised || !isAlwaysOpen) && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Close sheet"
          tabIndex={-1}
          disabled={!closeOnOverlayTap}
          onPress={lower}
          style={styles.backdrop}
        >
          <Scrim testID="bottom-slide-sheet-overlay" />
        </Pressable>
      )}
      <SheetPanel
        {...panel}
        phase={phase}
        isRaised={isRaised}
        onDragged={(distance) => {
          if (distance > threshold) lower();
          if (distance < -threshold && isAlwaysOpen) raise(true);
        }}
      />
    </>
  );
  if (isAlwaysOpen) {
    return phase === "closed" ? null : (
      <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.layer, layer]}>
        {content}
      </View>
    );
  }
  return (
    <Overlay
      phase={phase}
      duration={slidingTime}
      leavesScreenUsable={!withOverlay}
      accessibilityLabel="Sheet"
      onCancel={() => void close()}
    >
      <View pointerEvents="box-none" style={[styles.filling, styles.layer, layer]}>
        {content}
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  layer: { justifyContent: "flex-end", overflow: "hidden" },
  backdrop: { ...StyleSheet.absoluteFill, cursor: "auto" },
});
