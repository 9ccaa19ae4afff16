/*
 * Shows the sheets that take back an approval, take back a denial or cancel a bank payment. The
 * three exported sheets each bring one mutation and their own wording, and hand both to a shared
 * sheet. That one holds the typed comment and passes it to the given `send`, along with what is
 * needed to compare the request with what the reader saw. Only when the promise of `send` resolves
 * does the success text come out.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet } from "react-native";
import { DecisionButton, DecisionSheet } from "~/app/core/approvals";
import { answerOf, useMutation } from "~/app/core/graphql";
import type { ReimbursementCellFragment } from "~/generated/api";
import { FooterButtonType, NavigationButton, StyledText, TextInputField } from "~/lumbrel/src";
import { CANCEL_REIMBURSEMENTS_ACH, UNDO_REIMBURSEMENT_APPROVAL, UNDO_REIMBURSEMENT_DENIAL } from "./decisionMutations";
import { useSeenReimbursements } from "./useSeenReimbursements";

type SheetParams = {
  /** As somebody has looked at it. */
  reimbursement: ReimbursementCellFragment;
};

type UndoSheetProps = SheetParams & {
  question: ReactNode;
  answer: string;
  done: string;
  failure: { title: string; message: string };
  /**
   * Has to reject when the server didn't do what was asked: the success text follows any promise
   * that resolves, whatever it resolves to.
   */
  send(note: string): Promise<unknown>;
  testID: string;
};

/** Asks before a decision is taken back, and why. */
function UndoSheet({ reimbursement, question, answer, done, failure, send, testID }: UndoSheetProps) {
  // Nothing here demands a comment: an untouched field sends an empty string.
  const [note, setNote] = useState("");
  const seen = useSeenReimbursements([reimbursement]);
  return (
    <DecisionSheet
      Back={NavigationButton.Cancel}
      button={
        <DecisionButton
          type={FooterButtonType.DANGER}
          label={answer}
          testID={testID}
          seen={seen}
          send={() => send(note).then(() => done)}
          failure={() => failure}
        />
      }
    >
      <StyledText.BodyMedium style={styles.question}>{question}</StyledText.BodyMedium>
      <TextInputField.Standard
        label="Comment"
        placeholder="Add comment here..."
        value={note}
        onChangeText={setNote}
        hideSeparator
      />
    </DecisionSheet>
  );
}

const undo =
  "Are you sure you want to undo? This request will need to be reviewed again in order for it to be processed.";
/**
 * Serves both undo sheets. Cancelling a payment brings its own wording.
 */
const undoFailure = {
  title: "Error updating reimbursement",
  message: "Could not update reimbursement. Please try again later.",
};

export function UndoApprovalConfirmationBottomSheet({ reimbursement }: SheetParams) {
  const [undoApproval] = useMutation(UNDO_REIMBURSEMENT_APPROVAL);
  return (
    <UndoSheet
      reimbursement={reimbursement}
      question={undo}
      answer="Undo Approval"
      done="Approval successfully undone."
      failure={undoFailure}
      send={(note) => answerOf(undoApproval, { id: reimbursement.id, note })}
      testID="undo reimbursement approve"
    />
  );
}

export function UndoDenialConfirmationBottomSheet({ reimbursement }: SheetParams) {
  const [undoDenial] = useMutation(UNDO_REIMBURSEMENT_DENIAL);
  return (
    <UndoSheet
      reimbursement={reimbursement}
      question={undo}
      answer="Undo Denial"
      done="Denial successfully undone."
      failure={undoFailure}
      send={(note) => answerOf(undoDenial, { id: reimbursement.id, note })}
      testID="undo reimbursement deny"
    />
  );
}

export function CancelReimbursementConfirmationBottomSheet({ reimbursement }: SheetParams) {
  const [cancelPayment] = useMutation(CANCEL_REIMBURSEMENTS_ACH);
  return (
    <UndoSheet
      reimbursement={reimbursement}
      question={
        <>
          {"Are you sure you want to cancel? Once canceled, the request will need to be paid "}
          <StyledText.BodyMediumEmphasis>manually</StyledText.BodyMediumEmphasis>
          {" if you still want to process the reimbursement."}
        </>
      }
      answer="Cancel Payment"
      done="Payment successfully canceled."
      failure={{ title: "Error updating request", message: "Could not update request. Please try again." }}
      send={async (note) => {
        // This mutation calls its variable `reimbursementId`, where the two undo mutations take
        // `id`.
        const data = await answerOf(cancelPayment, { reimbursementId: reimbursement.id, note });
        // A reply can come without an error and still say that nothing was stopped, so `success`
        // is read as well. Missing data, a null payload and `success: false` all throw, which
        // keeps "Payment successfully canceled." from being told. The reader doesn't see this
        // error's own text, as the shared sheet answers each failure with the fixed title and
        // message above.
        if (!data?.cancelReimbursementsAch?.success) throw new Error("The payment can't be stopped");
      }}
      testID="cancel reimbursement"
    />
  );
}

const styles = StyleSheet.create({ question: { paddingHorizontal: 24, paddingVertical: 16 } });
