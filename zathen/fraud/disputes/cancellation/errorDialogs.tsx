/*
 * Two sheets for a card that couldn't be canceled: the first repeats the cancellation through
 * useCancelCard, the second leaves only support. A failed retry leads from the first to the
 * second, and a successful one ends in the caller's onSuccess. Each keeps a handle to its own
 * sheet and dismisses it before going on to another screen, the caller or support.
 */
import { useRef } from "react";
import { Image, StyleSheet } from "react-native";
import { CustomerSupport, customText } from "~/app/configuration/registries";
import { openScreen } from "~/app/core/navigation";
import type { DisputeData } from "~/app/core/transactions";
import { type OverlayHandle, StyledText, useTheme, useThemeImages } from "~/lumbrel/src";
import { CancellationSheet, supportMessage } from "./CancellationSheet";
import { useCancelCard } from "./useCancelCard";

type DisputeCancelErrorDialogProps = { disputeData: DisputeData; onSuccess(): void };

/** Offers another try to whoever couldn't cancel a card. */
export function DisputeCancelErrorDialog({ disputeData, onSuccess }: DisputeCancelErrorDialogProps) {
  const { colors } = useTheme();
  const sheet = useRef<OverlayHandle>(null);
  // Undefined where the theme has no fraud images. The sheet then shows its text alone.
  const image = useThemeImages().fraud?.disputeCancelErrorDialog;
  const { cancelCard } = useCancelCard(disputeData);
  // Makes a press handler that runs goOn only after dismiss() has resolved, so that nothing opens
  // over a sheet that is still closing. If there is no sheet, `?.` gives undefined and goOn still
  // runs.
  const closeAnd = (goOn: () => void) => async () => {
    await sheet.current?.dismiss();
    goOn();
  };
  // The sheet stays up while the request runs. If its answer is lost, cancelCard calls neither
  // outcome, so the sheet remains and the button can be pressed again.
  const tryAgain = () =>
    cancelCard({
      onCanceled: closeAnd(onSuccess),
      onFailure: closeAnd(() => openScreen("disputeUnableToCancelDialog", { disputeData })),
    });
  const askSupport = closeAnd(
    () => void CustomerSupport.contactSupport(supportMessage(disputeData, `${customText.appName} card`)),
  );
  return (
    <CancellationSheet
      ref={sheet}
      title="There was an error cancelling your card"
      actions={[
        { label: "Try Again", isDestructive: true, onPress: tryAgain },
        { label: "Cancel", onPress: closeAnd(() => {}) },
      ]}
    >
      <StyledText.BodyMedium>
        {"We apologize, but an error occurred while trying to cancel your card. Please try again or "}
        <StyledText.BodyMedium
          accessibilityRole="link"
          color={CustomerSupport.supportChatEnabled ? colors.action : undefined}
          onPress={askSupport}
        >
          contact customer service
        </StyledText.BodyMedium>
        .
      </StyledText.BodyMedium>
      {image && <Image source={image} resizeMode="contain" style={styles.image} />}
    </CancellationSheet>
  );
}

/** The last word when a card can't be canceled: only support can help. */
export function DisputeUnableToCancelDialog({ disputeData }: { disputeData: DisputeData }) {
  const { colors } = useTheme();
  const sheet = useRef<OverlayHandle>(null);
  // Being async, this returns a promise even when there is no sheet, which the `.then` below
  // relies on.
  const close = async () => sheet.current?.dismiss();
  const askSupport = () => void close().then(() => CustomerSupport.contactSupport(supportMessage(disputeData)));
  return (
    <CancellationSheet
      ref={sheet}
      title="We cannot cancel your card at this time"
      actions={[
        ...(CustomerSupport.supportChatEnabled
          ? [{ label: "Contact customer service", isDestructive: true, onPress: askSupport }]
          : []),
        { label: "Cancel", onPress: () => void close() },
      ]}
    >
      <StyledText.BodyMedium>
        {"We apologize, but another error occurred. Please "}
        <StyledText.BodyMedium accessibilityRole="link" color={colors.action} onPress={askSupport}>
          contact customer service
        </StyledText.BodyMedium>
        {" to help with your dispute."}
      </StyledText.BodyMedium>
    </CancellationSheet>
  );
}

const styles = StyleSheet.create({ image: { width: 213, height: 213, alignSelf: "center" } });
