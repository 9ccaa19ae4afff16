/*
 * Two sheets that confirm turning automatic payments on or off. Each hands ChangeBillingSheet the
 * single field to change, isAutodraft, along with its log texts, and leaves the mutation and the
 * buttons to it. When a sheet unmounts it calls onClose, which is how the automatic payments
 * screen learns to drop its pending question.
 */
import { useEffect } from "react";
import { StyledText } from "~/lumbrel/src";
import { BillingCycleIsAutodraftBlock } from "./BillingCycleIsAutodraftBlock";
import { ChangeBillingSheet } from "./ChangeBillingSheet";
import { logsOf } from "./useSettingsOutcome";

type AutomaticPaymentsSheetProps = {
  companyId: string;
  cycleDescription: string;
  /** The sheet has gone, in whichever way. */
  onClose(): void;
};

export function TurnOnAutomaticPaymentsBottomSheet({
  companyId,
  cycleDescription,
  onClose,
}: AutomaticPaymentsSheetProps) {
  // Returns onClose as the effect's cleanup instead of calling it, so it runs on unmount, after a
  // confirmation and a cancel alike. With an empty dependency list, the onClose of the first
  // render is the one that runs.
  useEffect(() => onClose, []);
  return (
    <ChangeBillingSheet
      title="Turn on automatic payments"
      logs={logsOf("Turn On Automatic Payments")}
      companyId={companyId}
      companyBillingParams={{ isAutodraft: true }}
    >
      <BillingCycleIsAutodraftBlock cycleDescription={cycleDescription} isAutodraft />
      <StyledText.BodyMedium>You can make manual payments anytime through the payment portal.</StyledText.BodyMedium>
    </ChangeBillingSheet>
  );
}

export function TurnOffAutomaticPaymentsBottomSheet({
  companyId,
  cycleDescription,
  onClose,
}: AutomaticPaymentsSheetProps) {
  useEffect(() => onClose, []);
  return (
    <ChangeBillingSheet
      title="Turn off automatic payments"
      logs={logsOf("Turn Off Automatic Payments")}
      companyId={companyId}
      companyBillingParams={{ isAutodraft: false }}
    >
      <StyledText.BodyMedium>
        Turning off automatic payments will require you to make a manual payment every billing cycle.
      </StyledText.BodyMedium>
      <BillingCycleIsAutodraftBlock cycleDescription={cycleDescription} isAutodraft={false} />
      <StyledText.BodyMedium>
        Remember, late payments may result in late fees and could get your account frozen.
      </StyledText.BodyMedium>
    </ChangeBillingSheet>
  );
}
