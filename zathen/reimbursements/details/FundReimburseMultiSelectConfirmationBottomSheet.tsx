/*
 * Restates a decision on several reimbursements in a bottom sheet and carries it out when the
 * button sends it. A small query tells whether ACH is active, and that answer, the selection and
 * the kind of decision together give the wording and totals. The kind also picks one of four bulk
 * mutations, which all take the same list of ids. What the mutation reports as done is then set
 * against the selection to word the outcome, so a partial success can be told from a full one.
 */
import { StyleSheet } from "react-native";
import { ReimbursementConfirmationType } from "~/app/core/appEnums";
import { DecisionButton, DecisionNote, DecisionSheet } from "~/app/core/approvals";
import { answerOf, gql, useMutation, useQuery } from "~/app/core/graphql";
import type { ReimbursementCellFragment } from "~/generated/api";
import { CurrencyInputField, FieldSeparator, FooterButtonType, ListItem, StyledText } from "~/lumbrel/src";
import {
  BULK_APPROVE_REIMBURSEMENTS,
  BULK_DENY_REIMBURSEMENTS,
  BULK_PAY_MANUALLY_REIMBURSEMENTS,
  BULK_RESUBMIT_REIMBURSEMENTS_ACH,
} from "../bulkMutations";
import { countOf } from "../reimbursement";
import { bulkOutcome, bulkTerms } from "./bulkTexts";
import { useSeenReimbursements } from "./useSeenReimbursements";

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
  /**
   * Picks the mutation, the wording and the button's colour, so one sheet serves all four bulk
   * decisions.
   */
  confirmationType: ReimbursementConfirmationType;
  /** The comment for all of them. */
  reply?: string;
  /** It is decided, and the sheet has gone. */
  onConfirm?(): void;
};

/** Says once more what is about to become of several reimbursements. */
export function FundReimburseMultiSelectConfirmationBottomSheet({
  selectedReimbursements: selected,
  confirmationType,
  reply = "",
  onConfirm,
}: BulkConfirmationProps) {
  const { data, instead } = useQuery(FUND_REIMBURSEMENT_MULTI_SELECT_CONFIRMATION_QUERY, { mustBeCurrent: true });
  const seen = useSeenReimbursements(selected);
  // The ids come from the same selection that the texts and totals are made from, so what is sent
  // matches what is shown.
  const ids = selected.map(({ id }) => id);
  // All four senders are made on each render and one is picked by its key. This has to stay above
  // the early return below, because React needs the hooks to run in the same order every time.
  const send = useSend(ids, reply)[confirmationType];
  if (!data) return <DecisionSheet>{instead}</DecisionSheet>;
  // A missing user, company or info object counts as ACH being off.
  const terms = bulkTerms(selected, confirmationType, !!data.currentUser?.company?.reimbursementsInfo?.achIsActive);
  return (
    <DecisionSheet
      button={
        <DecisionButton
          type={confirmationType === DENY ? FooterButtonType.DANGER : FooterButtonType.SUCCESS}
          label={terms.label}
          amount={confirmationType === PAY_MANUALLY ? undefined : terms.total}
          testID="fund reimbursement multi select confirm"
          seen={seen}
          send={async () => {
            // The server may do only some of them. With five selected and three returned, the
            // outcome is worded from both lists. An empty list or a missing answer throws instead,
            // so that nothing done is never told as a success.
            const done = await send();
            if (!done?.length) throw new Error("None of them could be decided");
            return bulkOutcome(selected, confirmationType, done);
          }}
          failure={() => ({
            title: "Error submitting reimbursement",
            message: "Could not submit your reimbursement. Please try again later.",
          })}
          onDecided={onConfirm}
        />
      }
    >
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
      {confirmationType === PAY_MANUALLY && <Note>Allow 5-7 days for your bank account to receive a credit back.</Note>}
      <DecisionNote note={reply} caption="Comment will be applied to all reimbursements." />
    </DecisionSheet>
  );
}

const Note = ({ children }: { children: string }) => (
  <StyledText.BodySmall style={styles.note}>{children}</StyledText.BodySmall>
);

/** Each promises those with which it was done. */
function useSend(ids: string[], note: string) {
  // Every mutation hook is called whichever decision was asked for, since hooks may not depend on
  // a condition. Nothing is sent until one of the functions below is called.
  const [approve] = useMutation(BULK_APPROVE_REIMBURSEMENTS);
  const [deny] = useMutation(BULK_DENY_REIMBURSEMENTS);
  const [payAgain] = useMutation(BULK_RESUBMIT_REIMBURSEMENTS_ACH);
  const [payManually] = useMutation(BULK_PAY_MANUALLY_REIMBURSEMENTS);
  return {
    // The optional steps turn an answer without this part into undefined, which the caller treats
    // just like an empty list.
    [APPROVE]: async () => (await answerOf(approve, { ids, note }))?.bulkApproveReimbursements?.successReimbursements,
    [DENY]: async () => (await answerOf(deny, { ids, note }))?.bulkDenyReimbursements?.successReimbursements,
    // This mutation takes the ids under the name reimbursementIds and carries no note; only
    // approving and denying send one.
    [TRY_AGAIN]: async () =>
      (await answerOf(payAgain, { reimbursementIds: ids }))?.bulkResubmitReimbursementsAch?.successReimbursements,
    [PAY_MANUALLY]: async () => (await answerOf(payManually, { ids }))?.bulkPayManually?.successReimbursements,
  };
}

const styles = StyleSheet.create({ note: { paddingHorizontal: 24, paddingBottom: 16 } });
