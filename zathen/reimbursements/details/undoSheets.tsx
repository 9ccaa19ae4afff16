import { type ReactNode, useRef, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { useMutation } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { ReimbursementCellFragment } from "~/generated/api";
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
import { useSeenCheck } from "./useSeenCheck";

type Callbacks = { onSuccess(): void; onFailure(): void };

type SheetParams = {
  /** As somebody has looked at it. */
  reimbursement: ReimbursementCellFragment;
};

type UndoSheetProps = SheetParams & {
  question: ReactNode;
  answer: string;
  done: string;
  failure: { title: string; message: string };
  send(note: string, callbacks: Callbacks): void;
  testID: string;
};

/** Asks before a decision is taken back, and why. It stays open after a failure. */
function UndoSheet({ reimbursement, question, answer, done, failure, send, testID }: UndoSheetProps) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const sheet = useRef<OverlayHandle>(null);
  const [note, setNote] = useState("");
  const isUnchanged = useSeenCheck();
  const close = () => void sheet.current?.dismiss();
  async function confirm() {
    if (!(await isUnchanged([reimbursement], close))) return;
    send(note, {
      onSuccess() {
        showToast({ text: done });
        close();
      },
      onFailure: () => showCriticalAlert(failure),
    });
  }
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
      <FooterButton label={answer} type={FooterButtonType.DANGER} onPress={confirm} testID={testID} />
    </BottomSheet>
  );
}

const undo =
  "Are you sure you want to undo? This request will need to be reviewed again in order for it to be processed.";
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
      send={(note, callbacks) => undoApproval({ id: reimbursement.id, note }, callbacks)}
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
      send={(note, callbacks) => undoDenial({ id: reimbursement.id, note }, callbacks)}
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
      send={(note, { onSuccess, onFailure }) =>
        cancelPayment(
          { reimbursementId: reimbursement.id, note },
          { onSuccess: ({ data }) => (data?.cancelReimbursementsAch?.success ? onSuccess() : onFailure()), onFailure },
        )
      }
      testID="cancel reimbursement"
    />
  );
}

const styles = StyleSheet.create({ question: { paddingHorizontal: 24, paddingVertical: 16 } });
