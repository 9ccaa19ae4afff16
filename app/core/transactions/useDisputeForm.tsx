import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { open } from "~/platform/links";
import { useShowAlerts } from "../alerts";
import type { OldDisputeType } from "../appEnums";
import { useOpenLink } from "../screenHooks/useOpenLink";
import type { DisputeData } from "./disputeData";
import { disputeTypeFormURLBuilder } from "./disputeFormAddress";

/**
 * Opens a dispute form beside the app. A browser lets only a press do so: where the last one is too long ago, because a
 * card was canceled in the meantime, a dialog asks for another.
 */
export function useDisputeForm() {
  const openLink = useOpenLink();
  const { showInterruptDialog, dismissInterruptDialog } = useShowAlerts();
  return async (form: OldDisputeType, disputeData: DisputeData, failure: string) => {
    const address = disputeTypeFormURLBuilder(form, disputeData);
    try {
      await open(address);
    } catch {
      showInterruptDialog({
        title: "Tell us about the purchase",
        text: "Your dispute begins once you have sent the form that opens now.",
        actions: (
          <>
            <Divider />
            <SentenceButton.Action
              onPress={() => {
                openLink(address, failure);
                dismissInterruptDialog();
              }}
            >
              Open form
            </SentenceButton.Action>
          </>
        ),
      });
    }
  };
}
