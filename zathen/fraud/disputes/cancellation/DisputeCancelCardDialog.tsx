/*
 * Stands between the choice of fraud and the dispute itself, so that a card which still pays is
 * dealt with first. What somebody may do with the card decides the text and the first action:
 * cancel it and go on, or just go on after being told to ask its holder or an administrator. If
 * cancelling fails, a dialog about the error opens and receives the same next step. From here one
 * can also turn to a discrepancy or give up the dispute.
 */
import { useRef } from "react";
import { Image, StyleSheet, View } from "react-native";
import { CustomerSupport, customText } from "~/app/configuration/registries";
import { formatAddress } from "~/app/core/addresses";
import { openScreen } from "~/app/core/navigation";
import type { DisputeData } from "~/app/core/transactions";
import { Divider, HistoryBlock, type OverlayHandle, StyledText, Text, useTheme, useThemeImages } from "~/lumbrel/src";
import { cardRights } from "../cardRights";
import { CancellationSheet } from "./CancellationSheet";
import { useCancelCard } from "./useCancelCard";

type DisputeCancelCardDialogProps = {
  /**
   * Supplies the card's last four digits and its rights, and goes along to the error dialog.
   */
  disputeData: DisputeData;
  /** It isn't a fraud: something else went wrong. */
  disputeOnPress(): void;
  /** Goes on with the dispute. */
  onSuccess(): void;
};

/** Cancels a card before its fraud is disputed. Whoever may not do that hears that it still pays, and goes on. */
export function DisputeCancelCardDialog({ disputeData, disputeOnPress, onSuccess }: DisputeCancelCardDialogProps) {
  const { colors } = useTheme();
  const sheet = useRef<OverlayHandle>(null);
  const image = useThemeImages().fraud?.disputeCancelCardDialog;
  const { cancelCard, address } = useCancelCard(disputeData);
  const { isPhysical, hasNext, canCancel } = cardRights(disputeData);
  // Read only for a physical card that can be cancelled; for others the text leaves it out.
  const newCard = hasNext
    ? "A new card is on its way already."
    : "You will automatically receive a new card within 7-14 business days.";
  const lastFour = disputeData.transaction.card?.lastFour ?? "";

  // Closes the sheet before the next step, so that a following screen doesn't open behind or above
  // it. With an empty step it simply closes.
  const closeAnd = (goOn: () => void) => async () => {
    await sheet.current?.dismiss();
    goOn();
  };
  // The sheet stays open while the card is being cancelled, and closes on either outcome. The
  // dispute goes on directly only after a success.
  const cancel = () =>
    cancelCard({
      onCanceled: closeAnd(onSuccess),
      onFailure: closeAnd(() => openScreen("disputeCancelErrorDialog", { disputeData, onSuccess })),
    });
  // Label, colour and effect of the first action all hang on the same right and have to change
  // together. For a physical card ending in 1234 that can be cancelled and has no successor, the
  // text names •••1234 and the 7-14 days, and the shipping address follows. If a new card is on
  // its way, the address is left out.
  return (
    <CancellationSheet
      ref={sheet}
      title="We’re so sorry you’ve experienced fraud"
      actions={[
        {
          label: canCancel ? "Cancel card and continue dispute" : "Continue dispute",
          isDestructive: canCancel,

          onPress: canCancel ? cancel : closeAnd(onSuccess),
        },
        { label: "Cancel dispute", onPress: closeAnd(() => {}) },
      ]}
    >
      <StyledText.BodyMedium>
        {canCancel
          ? `In order to start the dispute, we need to cancel card •••${lastFour} to stop further fraudulent charges. ${isPhysical ? newCard : ""}`
          : `Card •••${lastFour} still pays until its holder or an administrator cancels it. Ask them to do so now.`}
      </StyledText.BodyMedium>
      {canCancel && isPhysical && !hasNext && (
        <Shipping address={address ? formatAddress(address, 1) : ""} lastFour={lastFour} />
      )}
      {canCancel && (
        <StyledText.BodyMedium>
          Avoid any lapse in your ability to spend by creating a new virtual card at the end of the dispute process.
        </StyledText.BodyMedium>
      )}
      <View style={styles.row}>
        {image && <Image source={image} resizeMode="contain" style={styles.image} />}
        <StyledText.BodySmall style={styles.text}>
          {"Not fraud, but an issue on the merchant’s end? "}
          <StyledText.BodySmall accessibilityRole="link" color={colors.action} onPress={closeAnd(disputeOnPress)}>
            Start a discrepancy dispute instead.
          </StyledText.BodySmall>
        </StyledText.BodySmall>
      </View>
    </CancellationSheet>
  );
}

/**
 * Shows where the replacement will go, before the card is cancelled. With no address known, the
 * body is empty.
 */
function Shipping({ address, lastFour }: { address: string; lastFour: string }) {
  const { colors } = useTheme();
  // Nothing has failed yet, so unlike the message in the cancellation sheet's file this one
  // mentions no error. It ends with a colon, after which the other address can be written.
  const askSupport = () =>
    void CustomerSupport.contactSupport(
      `I experienced fraud on my physical ${customText.cardProgramName}, ending in ${lastFour} and need to cancel and order a new one. Please help me cancel the card and then send a new card to the following address:`,
    );
  return (
    <View>
      <Divider />
      <HistoryBlock label="Card will be shipped to:" body={address} />
      <Divider />
      <Text.Caption>
        {"If you would like the card to be shipped to a different address, please reach out to a "}
        <Text.Caption
          accessibilityRole="link"
          color={CustomerSupport.supportChatEnabled ? colors.action : undefined}
          onPress={askSupport}
        >
          support rep.
        </Text.Caption>
      </Text.Caption>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  image: { width: 40, height: 40 },
  text: { flex: 1 },
});
