/*
 * Tells somebody in a short dialog that their restricted permissions rule out the action, with
 * dismissing as the one thing to do. It asks the backend nothing, so whoever opens it must already
 * know that the person is restricted.
 */
import { useRef } from "react";
import { StyleSheet } from "react-native";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { InterruptDialog, type InterruptDialogHandle } from "~/lumbrel/src/vessra/modals/InterruptDialog";
import { useCoreNavigation } from "../navigation/useCoreNavigation";

/** Answers what a frozen person has tried and can't do. */
export function UserRestrictedPermissionsDialog() {
  const { goBack } = useCoreNavigation();
  // The button dismisses through this handle instead of calling goBack, which the dialog receives
  // as navigationDismiss.
  const dialog = useRef<InterruptDialogHandle>(null);
  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      text={
        <StyledText.BodyMedium style={styles.text}>
          This action cannot be completed because your permissions are restricted.
        </StyledText.BodyMedium>
      }
      actions={
        <>
          <Divider />
          <SentenceButton.Action onPress={() => void dialog.current?.dismiss()}>Dismiss</SentenceButton.Action>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ text: { padding: 24, textAlign: "center" } });
