/*
 * Tells the customer that the payment is recognized and that the order still has to be completed
 * at the shop. It opens after an accepted verdict, from the question sheet or from the payment's
 * page. Nothing is sent from here: its one action closes the dialog.
 */
import { useRef } from "react";
import { StyleSheet } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation";
import { ActionList, Divider, InterruptDialog, StyledText } from "~/lumbrel/src";
import type { InterruptDialogHandle } from "~/lumbrel/src/vessra/modals/InterruptDialog";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";

type ThreeDsTransactionRecognizedDialogProps = {
  /**
   * Both openers pass the cleaned name, or the billed one if there is no cleaned name.
   */
  merchantName: string;
  /** It had been recognized before, whatever was said now. */
  alreadyReviewed: boolean;
};

/** Sends whoever has confirmed a payment back to the shop. */
export function ThreeDsTransactionRecognizedDialog(props: ThreeDsTransactionRecognizedDialogProps) {
  const { goBack } = useCoreNavigation();
  // The button closes the dialog through this handle and leaves `goBack` to `navigationDismiss`,
  // so the route isn't removed under a dialog that is still showing.
  const dialog = useRef<InterruptDialogHandle>(null);
  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      title="Payment Recognized"
      image={<Picture name="3ds_web" width={160} height={160} />}
      text={
        <StyledText.BodyMedium style={styles.text}>
          {props.alreadyReviewed && "You already indicated that you recognized this payment.\n\n"}
          Return to <StyledText.BodyMediumEmphasis>{props.merchantName}</StyledText.BodyMediumEmphasis> and complete
          your order.
        </StyledText.BodyMedium>
      }
      actions={
        <>
          <Divider />
          <ActionList actions={[{ label: "Dismiss", onPress: () => void dialog.current?.dismiss() }]} />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ text: { textAlign: "center", paddingHorizontal: 24 } });
