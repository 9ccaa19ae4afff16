import { type ReactNode, useRef, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { useMutation } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { useOneAtATime } from "~/app/core/screenHooks";
import {
  BottomSheet,
  FooterButton,
  FooterButtonType,
  NavigationButton,
  type OverlayHandle,
  StyledText,
  TextInputField,
} from "~/lumbrel/src";
import { CANCEL_REIMBURSEMENTS_ACH, UNDO_REIMBURSEMENT_APPROVAL, UNDO_REIMBURSEMENT_DENIAL } from "./decisionMutations";

type Callbacks = { onSuccess(): void; onFailure(): void };

type UndoSheetProps = {
  question: ReactNode;
  answer: string;
  done: string;
  failure: { title: string; message: string };
  send(note: string, callbacks: Callbacks): void;
  testID: string;
};

/** Asks before a decision is taken back, and why. It stays open after a failure. */
function UndoSheet({ question, answer, done, failure, send, testID }: UndoSheetProps) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const sheet = useRef<OverlayHandle>(null);
  const [note, setNote] = useState("");
  const { isRunning, begin, end } = useOneAtATime();
  const close = () => void sheet.current?.dismiss();
  const confirm = () =>
    begin() &&
    send(note, {
      onSuccess() {
        showToast({ text: done });
        close();
      },
      onFailure() {
        end();
        showCriticalAlert(failure);
      },
    });
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader ignoreNotchPadding title="Confirm" LeftComponent={<NavigationButton.Cancel onPress={close} />} />
      <ScrollView>
        <StyledText.BodyMedium style={styles.question}>{question}</StyledText.BodyMedium>
        <TextInputField.Standard
          label="Comment"
          placeholder="Add comment here..."
          value={note}
          onChangeText={setNote}
          hideSeparator
        />
      </ScrollView>
      <FooterButton
        label={answer}
        type={FooterButtonType.DANGER}
        disabled={isRunning}
        onPress={confirm}
        testID={testID}
      />
    </BottomSheet>
  );
}

const undo =
  "Are you sure you want to undo? This request will need to be reviewed again in order for it to be processed.";
const undoFailure = {
  title: "Error updating reimbursement",
  message: "Could not update reimbursement. Please try again later.",
};

type SheetParams = { reimbursementId: string };

export function UndoApprovalConfirmationBottomSheet({ reimbursementId: id }: SheetParams) {
  const [undoApproval] = useMutation(UNDO_REIMBURSEMENT_APPROVAL);
  return (
    <UndoSheet
      question={undo}
      answer="Undo Approval"
      done="Approval successfully undone."
      failure={undoFailure}
      send={(note, callbacks) => undoApproval({ id, note }, callbacks)}
      testID="undo reimbursement approve"
    />
  );
}

export function UndoDenialConfirmationBottomSheet({ reimbursementId: id }: SheetParams) {
  const [undoDenial] = useMutation(UNDO_REIMBURSEMENT_DENIAL);
  return (
    <UndoSheet
      question={undo}
      answer="Undo Denial"
      done="Denial successfully undone."
      failure={undoFailure}
      send={(note, callbacks) => undoDenial({ id, note }, callbacks)}
      testID="undo reimbursement deny"
    />
  );
}

export function CancelReimbursementConfirmationBottomSheet({ reimbursementId }: SheetParams) {
  const [cancelPayment] = useMutation(CANCEL_REIMBURSEMENTS_ACH);
  return (
    <UndoSheet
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
      send={(note, { onSuccess, onFailure }) =>
        cancelPayment(
          { reimbursementId, note },
          { onSuccess: ({ data }) => (data?.cancelReimbursementsAch?.success ? onSuccess() : onFailure()), onFailure },
        )
      }
      testID="cancel reimbursement"
    />
  );
}

const styles = StyleSheet.create({ question: { paddingHorizontal: 24, paddingVertical: 16 } });
