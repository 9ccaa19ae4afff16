/*
 * Shows one of two messages on a locked screen, depending on the status that came with the route:
 * the identity couldn't be verified, or it is still being looked at. The one button sends an event
 * to the state machine, a logout in the first case and a request to lock the app in the second.
 * The header has no back button.
 */
import { customText } from "~/app/configuration/registries";
import { FormScreen } from "~/app/core/components/FormScreen";
import { LockedScreen } from "~/app/core/navigation/LockedScreen";
import { FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { Auth } from "../Auth";
import { SecurityMessage } from "./SecurityMessage";

/** Tells how the identity check stands. */
export function OfacStatusInfo({ ofacStatus }: { ofacStatus: string }) {
  // Only "POSITIVE" counts as failed. Other values, such as "REVIEWING" after a submission or one
  // this code doesn't know, show the message that the check is under way.
  const hasFailed = ofacStatus === "POSITIVE";
  return (
    <LockedScreen>
      <FormScreen
        header={<SubPageHeader title="Security check" />}
        footer={
          <FooterButton
            label={hasFailed ? "Log Out" : "Okay"}
            type="action"
            onPress={() => Auth.stateMachineService.send({ type: hasFailed ? "LOG_OUT" : "LOCK_REQUESTED" })}
          />
        }
      >
        {hasFailed ? (
          <SecurityMessage
            title="Unable to verify identity"
            paragraphs={[`We couldn’t verify your identity and are unable to allow access to ${customText.appName}.`]}
          />
        ) : (
          <SecurityMessage
            picture={<Picture name="security_shield_01" width={138} height={138} />}
            title="Verifying your identity"
            paragraphs={[
              "We're currently verifying your identity. We'll send you an email when your identity has been verified and your account is ready.",
            ]}
          />
        )}
      </FormScreen>
    </LockedScreen>
  );
}
