import { useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { ReimbursementConfirmationType } from "~/app/core/appEnums";
import { gql, useMutation, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { ReimbursementCellFragment } from "~/generated/api";
import {
  BottomSheet,
  CurrencyInputField,
  FieldSeparator,
  FooterButton,
  FooterButtonType,
  ListItem,
  NavigationButton,
  type OverlayHandle,
  StyledText,
} from "~/lumbrel/src";
import {
  BULK_APPROVE_REIMBURSEMENTS,
  BULK_DENY_REIMBURSEMENTS,
  BULK_PAY_MANUALLY_REIMBURSEMENTS,
  BULK_RESUBMIT_REIMBURSEMENTS_ACH,
} from "../bulkMutations";
import { countOf } from "../reimbursement";
import { bulkOutcome, bulkTerms } from "./bulkTexts";
import { ReplyNote } from "./ReplyNote";
import { useSeenCheck } from "./useSeenCheck";

const { APPROVE, DENY, TRY_AGAIN, PAY_MANUALLY } = ReimbursementConfirmationType;

export const FUND_REIMBURSEMENT_MULTI_SELECT_CONFIRMATION_QUERY = gql<"FundReimbursementMultiSelectConfirmationQuery">`
  query FundReimbursementMultiSelectConfirmationQuery {
    currentUser {
      id
      company {
        id
        reimbursementsInfo {
          id
          achIsActive
        }
      }
    }
  }
`;

type BulkConfirmationProps = {
  /** As their approver has looked at them. */
  selectedReimbursements: readonly ReimbursementCellFragment[];
  confirmationType: ReimbursementConfirmationType;
  /** The comment for all of them. */
  reply?: string;
  /** It is decided, and the sheet has gone. */
  onConfirm?(): void;
};

/** Says once more what is about to become of several reimbursements. */
export function FundReimburseMultiSelectConfirmationBottomSheet(props: BulkConfirmationProps) {
  const { selectedReimbursements: selected, confirmationType, reply = "" } = props;
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const close = async () => sheet.current?.dismiss();
  const { data, instead } = useQuery(FUND_REIMBURSEMENT_MULTI_SELECT_CONFIRMATION_QUERY, { mustBeCurrent: true });
  const isAchOn = data?.currentUser?.company?.reimbursementsInfo?.achIsActive;
  const send = useBulkDecision({ ...props, close });
  const terms = data && bulkTerms(selected, confirmationType, !!isAchOn);
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title="Confirm"
        LeftComponent={<NavigationButton.Back onPress={() => void close()} />}
      />
      {!terms ? (
        instead
      ) : (
        <>
          <ScrollView>
            {terms.funds && (
              <ListItem.Small
                title={terms.funds.title}
                value={`${terms.funds.requesters} member${terms.funds.requesters > 1 ? "s" : ""}`}
              />
            )}
            <ListItem.Small title={terms.row} value={countOf(selected.length)} />
            <FieldSeparator />
            <CurrencyInputField.Detailed
              title={terms.shownTitle}
              value={terms.shownTotal}
              subtitle={terms.subtitle}
              rightSubTitle
              locked
              hideSeparator
            />
            {terms.paysByBank && <Note>Allow 5-7 business days for employees to receive payment.</Note>}
            {confirmationType === PAY_MANUALLY && (
              <Note>Allow 5-7 days for your bank account to receive a credit back.</Note>
            )}
            <ReplyNote reply={reply} caption="Comment will be applied to all reimbursements." />
          </ScrollView>
          <FooterButton
            label={terms.label}
            amount={confirmationType === PAY_MANUALLY ? undefined : terms.total}
            type={confirmationType === DENY ? FooterButtonType.DANGER : FooterButtonType.SUCCESS}
            onPress={send}
            testID="fund reimbursement multi select confirm"
          />
        </>
      )}
    </BottomSheet>
  );
}

const Note = ({ children }: { children: string }) => (
  <StyledText.BodySmall style={styles.note}>{children}</StyledText.BodySmall>
);

/** Sends the decision, unless something has changed since its approver saw it. */
function useBulkDecision({
  selectedReimbursements: selected,
  confirmationType,
  reply = "",
  close,
  onConfirm,
}: BulkConfirmationProps & { close(): Promise<unknown> }) {
  const { showToast, showCriticalAlert } = useShowAlerts();
  const isUnchanged = useSeenCheck();
  const [approve] = useMutation(BULK_APPROVE_REIMBURSEMENTS);
  const [deny] = useMutation(BULK_DENY_REIMBURSEMENTS);
  const [payAgain] = useMutation(BULK_RESUBMIT_REIMBURSEMENTS_ACH);
  const [payManually] = useMutation(BULK_PAY_MANUALLY_REIMBURSEMENTS);

  function onFailure() {
    showCriticalAlert({
      title: "Error submitting reimbursement",
      message: "Could not submit your reimbursement. Please try again later.",
    });
  }

  type Done = Parameters<typeof bulkOutcome>[2] | null | undefined;
  /** The backend names those with which it was done. */
  function tell(done: Done) {
    if (!done?.length) return onFailure();
    showToast({ text: bulkOutcome(selected, confirmationType, done) });
    void close().then(onConfirm);
  }

  async function send() {
    const ids = selected.map(({ id }) => id);
    if (confirmationType !== DENY && !(await isUnchanged(selected, close))) return;
    const senders = {
      [APPROVE]: () =>
        approve(
          { ids, note: reply },
          { onSuccess: ({ data }) => tell(data?.bulkApproveReimbursements?.successReimbursements), onFailure },
        ),
      [DENY]: () =>
        deny(
          { ids, note: reply },
          { onSuccess: ({ data }) => tell(data?.bulkDenyReimbursements?.successReimbursements), onFailure },
        ),
      [TRY_AGAIN]: () =>
        payAgain(
          { reimbursementIds: ids },
          { onSuccess: ({ data }) => tell(data?.bulkResubmitReimbursementsAch?.successReimbursements), onFailure },
        ),
      [PAY_MANUALLY]: () =>
        payManually(
          { ids },
          { onSuccess: ({ data }) => tell(data?.bulkPayManually?.successReimbursements), onFailure },
        ),
    };
    senders[confirmationType]();
  }
  return send;
}

const styles = StyleSheet.create({ note: { paddingHorizontal: 24, paddingBottom: 16 } });
