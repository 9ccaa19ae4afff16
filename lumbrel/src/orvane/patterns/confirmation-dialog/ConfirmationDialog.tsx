import { type ComponentType, type Ref, useImperativeHandle } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { platformVariant } from "~/platform/device";
import { movingTime } from "~/platform/motion";
import { Overlay } from "../../../overlay/Overlay";
import { useOverlay } from "../../../overlay/useOverlay";
import type { IconProps } from "../../foundation/icon/Drawing";
import { createOrvaneThemedStyles } from "../../theme/orvaneTheme";
import { Scrim } from "../critical-message/Scrim";
import { AndroidConfirmationDialog } from "./AndroidConfirmationDialog";
import { IOSConfirmationDialog } from "./IOSConfirmationDialog";

export type ConfirmationDialogHandle = {
  /** Resolves when the sheet has slid into its place. */
  show(): Promise<void>;
  /** Resolves when the sheet has gone. */
  hide(): Promise<unknown>;
};

export type ConfirmationDialogProps = {
  title?: string;
  confirmButtonLabel: string;
  /** Icons are shown on Android alone. */
  confirmIcon: ComponentType<IconProps>;
  onConfirm(): void;
  additionalButtonLabel?: string;
  /** Without it Android leaves the additional button out. */
  additionalIcon?: ComponentType<IconProps>;
  onAdditionalButtonPress?(): void;
  cancelButtonLabel?: string;
  cancelIcon?: ComponentType<IconProps>;
  onCancel?(): void;
};

/** How a body ends the dialog: what the button is for begins when the sheet has gone. */
export type Answer = (report?: () => void) => void;

const slidingTime = 200;

/** A sheet that asks, from the bottom of the screen, before something is done that has consequences. */
export function ConfirmationDialog({
  ref,
  ...props
}: ConfirmationDialogProps & { ref?: Ref<ConfirmationDialogHandle> }) {
  const { phase, show, hide } = useOverlay(slidingTime);
  const { bottom } = useSafeAreaInsets();
  const styles = useStyles();
  useImperativeHandle(ref, () => ({ show, hide: () => hide() }));
  const isIOS = platformVariant() === "ios";
  const Body = isIOS ? IOSConfirmationDialog : AndroidConfirmationDialog;
  const slide = [
    phase === "open" ? styles.slidingIn : styles.slidingOut,
    { animationDuration: `${movingTime(slidingTime)}ms` },
  ];
  return (
    <Overlay
      phase={phase}
      duration={slidingTime}
      role="alertdialog"
      accessibilityLabel={props.title || props.confirmButtonLabel}
      onCancel={() => void hide()}
      onBack={() => void hide(props.onCancel)}
    >
      <Scrim testID="cd-overlay" />
      <View testID="cd-animated-view" style={[styles.sheet, slide]}>
        <View testID="cd-container" style={[!isIOS && styles.paper, { paddingBottom: bottom }]}>
          <Body {...props} answer={(report) => void hide(report)} />
        </View>
      </View>
    </Overlay>
  );
}

const useStyles = createOrvaneThemedStyles(({ colors }) => ({
  sheet: { position: "absolute", bottom: 0, left: 0, right: 0 },
  slidingIn: { animationKeyframes: { from: { transform: "translateY(100%)" } } },
  slidingOut: { transform: "translateY(100%)", animationKeyframes: { from: { transform: "translateY(0)" } } },
  paper: { borderTopLeftRadius: 28, borderTopRightRadius: 28, backgroundColor: colors.surfaceBasePaper },
}));
