/*
 * Offers two ways to protect the account once somebody has denied a purchase, and leaves the work
 * to useProtectCard. The confidence level picks the first button: "lowest" leads to dispute, any
 * other level to cancelCard. The second button is freezeCard in both cases. A press closes nothing
 * by itself: the hook is given a function that closes the sheet, and decides when to call it.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, FancyButton, type OverlayHandle, Text, useThemeImages } from "~/lumbrel/src";
import type { VerificationSource } from "./TransactionVerify";
import { useProtectCard } from "./useProtectCard";
import type { VerifiedTransaction } from "./useVerifiedTransaction";

export type NotRecognizedProps = VerificationSource & {
  disputeData: VerifiedTransaction;
  /**
   * Compared with "lowest" here; the hook also hands it on to the screen of the card.
   */
  fraudConfidenceLevel: string;
  /** Closes the screen that has asked. */
  onDismiss(): void;
};

/** Asks somebody who doesn't know a purchase what is to become of their card. It stays until that is done. */
export function TransactionNotRecognizedBottomSheet(props: NotRecognizedProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const images = useThemeImages().fraud;
  // The ref is read when the hook calls this, not during rendering, when it is still null. If the
  // sheet is gone already, ?. gives undefined, and the wait for it ends at once.
  const { cancelCard, freezeCard, dispute } = useProtectCard(props, async () => sheet.current?.dismiss());
  // Title, subtitle and handler of the first button all read this flag, so that the words match
  // what a press does.
  const isDisputed = props.fraudConfidenceLevel === "lowest";
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text.SectionHeader style={styles.centred}>CONFIRM</Text.SectionHeader>
        <Text.BodyStandard style={styles.centred}>
          {"Make a selection below so we can best \n protect your account against fraud."}
        </Text.BodyStandard>
        <FancyButton.Title
          imageSrc={images?.notRecognizedFraud}
          title={isDisputed ? "Dispute transaction" : "Cancel my card"}
          subtitle={
            isDisputed
              ? "I didn't make this charge. Cancel my card and report this as fraud."
              : "I don't recognize this transaction and it looks like it could be fraud."
          }
          onPress={isDisputed ? dispute : cancelCard}
        />
        <FancyButton.Title
          imageSrc={images?.notRecognizedFreezeCard}
          title={props.disputeData.transaction.card?.frozen ? "Keep my card frozen" : "Freeze my card"}
          subtitle="I'm not sure it's fraud yet. Let me review my transactions."
          onPress={freezeCard}
        />
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 24 },
  centred: { textAlign: "center" },
});
