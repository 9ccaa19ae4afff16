import { type Ref, useImperativeHandle } from "react";
import { StyleSheet, View } from "react-native";
import { platformVariant } from "~/platform/device";
import { Overlay } from "../../../overlay/Overlay";
import { useOverlay } from "../../../overlay/useOverlay";
import { AndroidMessageBase } from "./AndroidMessageBase";
import { IOSMessageBase } from "./IOSMessageBase";
import { Scrim } from "./Scrim";

export type CriticalMessageHandle = { show(): void; hide(): void };

export type CriticalMessageProps = {
  title: string;
  message?: string;
  confirmButtonLabel?: string;
  /** Without it and `onDismiss` there is nothing to choose: the message has one button. */
  dismissButtonLabel?: string;
  onConfirm?(): void;
  onDismiss?(): void;
  ref?: Ref<CriticalMessageHandle>;
};

const fadingTime = 250;

/** A message in the middle of the dimmed screen, which stays until the user has answered it. */
export function CriticalMessageBase({
  title,
  message,
  confirmButtonLabel = "Ok",
  dismissButtonLabel,
  onConfirm,
  onDismiss,
  ref,
}: CriticalMessageProps) {
  const { phase, show, hide } = useOverlay(fadingTime);
  const isIOS = platformVariant() === "ios";
  // iPhones tell of the answer when the message has gone, and take any other end for a dismissal.
  const answer = (report?: () => void) => {
    void hide(isIOS ? report : undefined);
    if (!isIOS) report?.();
  };
  useImperativeHandle(ref, () => ({
    show: () => void show(),
    hide: () => void hide(isIOS ? onDismiss : undefined),
  }));
  const hasDismissButton = Boolean(onDismiss || dismissButtonLabel);
  const Body = isIOS ? IOSMessageBase : AndroidMessageBase;
  return (
    <Overlay
      phase={phase}
      duration={fadingTime}
      role="alertdialog"
      accessibilityLabel={title}
      accessibilityHint={message}
      onCancel={() => void hide()}
      onBack={() => hasDismissButton && answer(onDismiss)}
      testID="cm-modal"
    >
      <View testID="cm-container" style={styles.container}>
        <Scrim testID="cm-overlay" />
        <Body
          title={title}
          message={message}
          confirmButtonLabel={confirmButtonLabel}
          dismissButtonLabel={dismissButtonLabel || "Cancel"}
          hasDismissButton={hasDismissButton}
          onConfirmPress={() => answer(onConfirm)}
          onDismissPress={() => answer(onDismiss)}
        />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({ container: { flex: 1, alignItems: "center", justifyContent: "center" } });
