/*
 * Two dialogs that interrupt the filing of a receipt, for a purchase with missing requirements and
 * for a locked one. Both are built on FilingDialog, which offers a return to the transaction and
 * one way onward that the caller describes with a label, a button and an action.
 */
import { useRef } from "react";
import { useCoreNavigation } from "~/app/core/navigation";
import { Divider, InterruptDialog, type OverlayHandle, SentenceButton } from "~/lumbrel/src";

type FilingDialogProps = {
  title: string;
  text: string;
  /** The way that doesn't lead back. It begins when the dialog has gone. */
  onward: { label: string; Button: typeof SentenceButton.Action; onPress(): void };
};

/** Asks whether a receipt really goes onto a purchase. */
function FilingDialog({ title, text, onward }: FilingDialogProps) {
  const { goBack } = useCoreNavigation();
  const dialog = useRef<OverlayHandle & { show(): void }>(null);
  // Waiting for dismiss keeps the onward action from starting while the dialog is still up. A
  // falsy answer, or a ref that is not mounted, means the action isn't run at all.
  async function goOnward() {
    if (await dialog.current?.dismiss()) onward.onPress();
  }
  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      title={title}
      text={text}
      actions={
        <>
          <Divider />
          <SentenceButton.Action onPress={() => void dialog.current?.dismiss()}>
            Return to transaction
          </SentenceButton.Action>
          <Divider />
          <onward.Button onPress={goOnward}>{onward.label}</onward.Button>
        </>
      }
    />
  );
}

/**
 * The count only shapes the title, with a plural above 1: 1 gives "1 missing requirement", 3 gives
 * "3 missing requirements".
 */
type MissingRequirementsDialogProps = { missingRequirementsCount: number; onPressContinue(): void };

/** The purchase lacks more than its receipt. */
export const MissingRequirementsDialog = (props: MissingRequirementsDialogProps) => (
  <FilingDialog
    title={`${props.missingRequirementsCount} missing requirement${props.missingRequirementsCount > 1 ? "s" : ""}`}
    text="You can save now, but the transaction will remain incomplete."
    onward={{ label: "Continue", Button: SentenceButton.Danger, onPress: props.onPressContinue }}
  />
);

/**
 * A lock leaves no way to save, so the way onward leads to another purchase, with the Action
 * button instead of Danger.
 */
type TransactionLockedDialogProps = { onPressMatchToDifferentTransaction(): void };

/** The purchase takes nothing more. */
export const TransactionLockedDialog = ({ onPressMatchToDifferentTransaction }: TransactionLockedDialogProps) => (
  <FilingDialog
    title="Transaction locked"
    text="Unable to add a receipt to a locked transaction."
    onward={{
      label: "Match to a different transaction",
      Button: SentenceButton.Action,
      onPress: onPressMatchToDifferentTransaction,
    }}
  />
);
