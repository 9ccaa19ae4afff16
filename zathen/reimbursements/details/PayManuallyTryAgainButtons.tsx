/*
 * Offers a pair of footer buttons, one to give up the failed bank payment and one to try it again.
 * Trying again is left to the caller, while giving up runs here: it takes a lock, checks that the
 * reimbursement is still as seen, cancels the ACH payment and goes back.
 */
import { useShowAlerts } from "~/app/core/alerts";
import { useMutation } from "~/app/core/graphql";
import { useCoreNavigation } from "~/app/core/navigation";
import { useOneAtATime } from "~/app/core/screenHooks";
import type { ReimbursementCellFragment } from "~/generated/api";
import { FooterButtonPair, FooterButtonType } from "~/lumbrel/src";
import { CANCEL_REIMBURSEMENTS_ACH } from "./decisionMutations";
import { useReimbursementsAsSeen } from "./useSeenReimbursements";

type PayManuallyTryAgainProps = { reimbursement: ReimbursementCellFragment; onTryAgain(): void };

/** The two ways on after a bank transfer has failed. */
export function PayManuallyTryAgainButtons({ reimbursement, onTryAgain }: PayManuallyTryAgainProps) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [cancelPayment] = useMutation(CANCEL_REIMBURSEMENTS_ACH);
  const { isRunning, begin, end } = useOneAtATime();
  const isAsSeen = useReimbursementsAsSeen([reimbursement]);

  // Serves both a failed request and an answer without success. Ending the run first makes the
  // buttons usable again.
  function onFailure() {
    end();
    showCriticalAlert({
      title: "Error updating reimbursement",
      message: "Could not update reimbursement. Please try again later.",
    });
  }
  async function payManually() {
    // A second tap during a run stops here, before another cancellation can be sent.
    if (!begin()) return;
    // If the check fails, nothing is sent and the lock is released.
    if (!(await isAsSeen())) return end();
    cancelPayment(
      { reimbursementId: reimbursement.id },
      {
        onSuccess({ data }) {
          if (!data?.cancelReimbursementsAch?.success) return onFailure();
          showToast({ text: "Reimbursement is ready to pay." });
          goBack();
        },
        onFailure,
      },
    );
  }
  return (
    <FooterButtonPair
      isAbsolute={false}
      buttons={[
        { label: "PAY MANUALLY", type: FooterButtonType.NEUTRAL, disabled: isRunning, onPress: payManually },
        { label: "Try Again", disabled: isRunning, onPress: onTryAgain },
      ]}
    />
  );
}
