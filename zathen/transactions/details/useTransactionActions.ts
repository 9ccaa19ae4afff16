/*
 * Builds the list of actions for one transaction out of its state, the user's permissions and the
 * company's review setting. Two helper hooks, for disputing and for reminding, return a handler or
 * nothing, and without a handler the action is left out. Locking, reviewing and unsplitting go
 * straight to a mutation and speak up on failure alone, while the others open a screen. A dispute
 * runs through several screens, tied together by callbacks.
 */
import { useShowAlerts } from "~/app/core/alerts";
import { OldDisputeType } from "~/app/core/appEnums";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { gql } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import { DisputeType, TransactionType } from "~/app/core/schemaEnums";
import {
  type DisputeData,
  TRANSACTION_CELL_FRAGMENT,
  TransactionCellFragmentToModel,
  useDisputeForm,
} from "~/app/core/transactions";
import type { TransactionDetailNavHeaderTransactionFragment } from "~/generated/api";
import { useSplitTransaction } from "../split/useSplitTransaction";
import { useSetIsLockedForTransactions, useSetIsReviewedForTransactions } from "./markMutations";

export const TRANSACTION_DETAIL_NAV_HEADER_TRANSACTION_FRAGMENT = gql<"TransactionDetailNavHeaderTransactionFragment">`
  fragment TransactionDetailNavHeaderTransactionFragment on Transaction {
    id
    amount
    type
    isLocked
    isParent
    disputeInfo {
      isDisputable
    }
    chargeback {
      chargebackState
    }
    reviews {
      id
      reviewer {
        id
      }
    }
    user {
      id
      company {
        id
        activeTransactionReviewSettingType
      }
    }
    permittedActions {
      lock
      review
      update
    }
    ...TransactionCellFragment
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

type Transaction = TransactionDetailNavHeaderTransactionFragment;
type Action = { label: string; onPress(): void };

/** What somebody can do with a purchase beside filling it in. */
export function useTransactionActions(transaction: Transaction, currentUserId: string): Action[] {
  const { id, amount, type, isLocked, isParent, permittedActions, user } = transaction;
  const { showCriticalAlert } = useShowAlerts();
  const [setIsLocked] = useSetIsLockedForTransactions();
  const [setIsReviewed] = useSetIsReviewedForTransactions();
  const [split] = useSplitTransaction();
  const dispute = useDispute(transaction);
  const remind = useReminder(transaction);

  // A colleague's review doesn't count: the mark belongs to the current user.
  const isReviewed = transaction.reviews?.some(({ reviewer }) => reviewer?.id === currentUserId);
  // A company with an active review setting gets no mark to toggle. A missing user or company
  // counts as having no such setting.
  const isReviewedByMark = !user?.company?.activeTransactionReviewSettingType;
  // An explicit false alone refuses permission, so a missing value passes. An amount of 1 or -1 is
  // held to be indivisible, while null counts as 0 and passes.
  const isDivisible = !isLocked && permittedActions?.update !== false && Math.abs(amount ?? 0) !== 1;

  const orSay = (title: string) => ({ onSuccess() {}, onFailure: () => showCriticalAlert({ title }) });
  // The order here is the order of the result. A condition that fails leaves its own falsy value
  // in the place of the action.
  const actions: (Action | false | null | undefined)[] = [
    type === TransactionType.CLEAR &&
      permittedActions?.lock && {
        label: isLocked ? "Unlock Fields" : "Lock Fields",
        // Label, new value and failure text all turn on the same isLocked: for a locked
        // transaction they are "Unlock Fields", false and "unlock".
        onPress: () =>
          setIsLocked(
            { transactionIds: [id], isLocked: !isLocked },
            orSay(`Failed to ${isLocked ? "unlock" : "lock"} the fields`),
          ),
      },
    isReviewedByMark &&
      permittedActions?.review && {
        label: isReviewed ? "Mark as not reviewed" : "Mark as reviewed",
        onPress: () =>
          setIsReviewed(
            { transactionIds: [id], isReviewed: !isReviewed },
            orSay(
              isReviewed
                ? "Failed to remove the transaction reviewed status"
                : "Failed to mark the transaction as reviewed",
            ),
          ),
      },
    isDivisible &&
      type &&
      type !== TransactionType.AUTHORIZATION &&
      type !== TransactionType.DECLINE && {
        label: isParent ? "Edit Split Transaction" : "Split Transaction",
        onPress: () => openScreen("transactionSplitEdit", { transactionId: id }),
      },
    isDivisible &&
      isParent && {
        label: "Unsplit Transaction",
        onPress: () => split({ id, transactions: [] }, orSay("Failed to remove splits")),
      },
    dispute && { label: "Dispute Transaction", onPress: dispute },
    remind && { label: "Send Reminder", onPress: remind },
    { label: "Transaction Defaults", onPress: () => openScreen("transactionDefaults") },
  ];
  return actions.filter((action) => !!action);
}

function useDispute({ id, amount, chargeback, disputeInfo }: Transaction) {
  const { permittedActions } = usePermittedActions();
  const openForm = useDisputeForm();
  // A missing amount counts as 0 and passes. A negative one, or a chargeback already there, rules
  // the dispute out.
  const isPossible = disputeInfo?.isDisputable && (amount ?? 0) >= 0 && !chargeback;
  // Both hooks above have run by now, as React needs the same hooks in the same order on each
  // render.
  if (!isPossible || !permittedActions?.transactionCanDispute) return;

  function goOn(disputeType: string, disputeData: DisputeData) {
    const openDiscrepancies = () => openScreen("discrepancyList", { disputeData });
    // Takes a number and gives back a handler, so that the card dialog can hold it until it
    // succeeds. The number ends up in the error text and tells which way led there: 1 after the
    // card dialog, 2 without it.
    const openFraudForm = (road: number) => () =>
      openForm(
        OldDisputeType.FRAUD,
        disputeData,
        `Unable to open Dispute Type form URL - ${road} (TransactionDetailNavBar)`,
      );
    // These come with the dispute data and hide the outer chargeback, so the branches below rest
    // on what the type dialog passed on.
    const { card, chargeback } = disputeData.transaction ?? {};
    if (disputeType !== DisputeType.FRAUD && disputeType !== OldDisputeType.FRAUD) openDiscrepancies();
    else if (card?.deleted || chargeback) void openFraudForm(2)();
    else {
      // Fraud on a card that isn't deleted, with no chargeback, goes through the card dialog
      // before the form.
      openScreen("disputeCancelCardDialog", {
        disputeData,
        disputeOnPress: openDiscrepancies,
        onSuccess: openFraudForm(1),
      });
    }
  }
  return () => openScreen("disputeTypeSelectDialog", { transactionId: id, onTypeSelected: goOn });
}

const notNudgeable = {
  limit: {
    title: "Message limit reached",
    message: "Individuals can only receive two message per day. This individual has already reached their limit.",
  },
  status: {
    title: "Message can't be sent",
    message:
      "Individual cannot receive a message because the transaction is either pending, locked, synced, completed, or approved.",
  },
};

function useReminder(transaction: Transaction) {
  const { permittedActions } = usePermittedActions();
  const { flags } = useFeatureFlags({ reminderMessages: false });
  const { showCriticalAlert } = useShowAlerts();
  const mayOnlyLook = transaction.permittedActions?.update === false;
  if (!flags.reminderMessages || !permittedActions?.bulkTransactionNudge || mayOnlyLook) return;
  return () => {
    // Without nudge details isNudgeable is undefined and the tap ends in an alert. Any reason but
    // "limit", a missing one too, gets the status text.
    const { isNudgeable, notNudgeableReason } = transaction.nudgeDetails ?? {};
    if (isNudgeable) {
      const transactions = [TransactionCellFragmentToModel(transaction)];
      openScreen("transactionReminder", { screen: "reminderMessage", params: { transactions } });
    } else showCriticalAlert(notNudgeable[notNudgeableReason === "limit" ? "limit" : "status"]);
  };
}
