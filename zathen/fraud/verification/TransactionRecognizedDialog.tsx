/*
 * Closes the matter after somebody has confirmed a purchase. textFor makes the message from the
 * state of the card and the confidence level, while the picture hangs on the level alone. The
 * Dismiss button works through the dialog's ref, and the caller's onDismiss is handed to
 * InterruptDialog.
 */
import { useRef } from "react";
import { Image, StyleSheet } from "react-native";
import { customText } from "~/app/configuration/registries";
import { useCoreNavigation } from "~/app/core/navigation";
import { ActionList, Divider, InterruptDialog, useThemeImages } from "~/lumbrel/src";
import type { InterruptDialogHandle } from "~/lumbrel/src/vessra/modals/InterruptDialog";

type TransactionRecognizedDialogProps = {
  fraudConfidenceLevel?: string;
  /** What is so of the card, now that all is answered. Undefined where it has paid all the time. */
  card?: "unfrozen" | "frozen" | "canceled";
  onDismiss(): void;
};

/**
 * The state of the card goes before the level. With "lowest" and "frozen" the text says that the
 * card is still frozen; with "lowest" and "unfrozen" it is the thanks alone.
 */
function textFor({ fraudConfidenceLevel, card }: TransactionRecognizedDialogProps): string {
  const thanks = `Thank you for helping keep ${customText.appName} secure.`;
  if (card === "canceled") return `${thanks} Your card stays canceled.`;
  if (card === "frozen") return `${thanks} Your card is still frozen.`;
  if (fraudConfidenceLevel === "lowest") return thanks;
  // "canceled" and "frozen" have returned above, so neither of these texts invites somebody to pay
  // with a card that is stopped.
  return card === "unfrozen"
    ? "We unfroze your card. Go ahead and try this purchase again."
    : "Now that we know this was you, go ahead and try this purchase again.";
}

/** Thanks whoever has said that a purchase was theirs, and tells what became of their card. */
export function TransactionRecognizedDialog({ onDismiss, ...props }: TransactionRecognizedDialogProps) {
  const { goBack } = useCoreNavigation();
  const dialog = useRef<InterruptDialogHandle>(null);
  const images = useThemeImages().fraud?.notRecognizedDialog;
  // A level that is absent is treated like any other that isn't "lowest". Without pictures in the
  // theme this is undefined, and the dialog gets no image.
  const image = props.fraudConfidenceLevel === "lowest" ? images?.normalConfidence : images?.lowestConfidence;
  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      onDismiss={onDismiss}
      title="Transaction recognized"
      text={textFor({ onDismiss, ...props })}
      image={image && <Image source={image} resizeMode="contain" style={styles.image} />}
      actions={
        <>
          <Divider />
          <ActionList actions={[{ label: "Dismiss", onPress: () => void dialog.current?.dismiss() }]} />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ image: { width: 160, height: 160, marginBottom: 24 } });
