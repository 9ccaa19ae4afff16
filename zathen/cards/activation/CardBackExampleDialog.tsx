/*
 * Shows a picture of a card's back in a dialog, so that somebody can find the last four digits.
 * isVisa chooses between two pictures and the style that fits each; without it the Visa one is
 * shown.
 */
import { useRef } from "react";
import { Image, StyleSheet } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation";
import { Divider, InterruptDialog, SentenceButton } from "~/lumbrel/src";
import type { InterruptDialogHandle } from "~/lumbrel/src/vessra/modals/InterruptDialog";
import { picture } from "~/lumbrel/src/vessra/resources/images/pictures";

/** Shows where the digits stand that an activation asks for. */
export function CardBackExampleDialog({ isVisa = true }: { isVisa?: boolean }) {
  const { goBack } = useCoreNavigation();
  // The Close button dismisses through this handle, which is null until the dialog is mounted.
  const dialog = useRef<InterruptDialogHandle>(null);
  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      title="Card example"
      actions={
        <>
          <Divider />
          <SentenceButton.Neutral onPress={() => void dialog.current?.dismiss()}>Close</SentenceButton.Neutral>
        </>
      }
    >
      <Image
        accessibilityLabel="The last 4 digits stand on the back of the card"
        source={picture(isVisa ? "visa_back" : "mc_back")}
        resizeMode="contain"
        style={isVisa ? styles.upright : styles.lying}
      />
    </InterruptDialog>
  );
}

/**
 * The ratio is width to height: in a space 300 wide, the upright picture is 270 by 351 and the
 * lying one 300 by 187.5.
 */
const styles = StyleSheet.create({
  upright: { width: "90%", aspectRatio: 0.9 / 1.17, alignSelf: "center" },
  lying: { width: "100%", aspectRatio: 1.6 },
});
