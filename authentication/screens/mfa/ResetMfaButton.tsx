import { useShowAlerts } from "~/app/core/alerts";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";

/** For somebody who no longer has the phone or the app that makes their codes. */
export function ResetMfaButton() {
  const { showCriticalAlert } = useShowAlerts();
  const explain = () =>
    showCriticalAlert({ title: "MFA recovery", message: "Please contact your admin to reset your MFA." });
  return <SentenceButton.Neutral onPress={explain}>Need to reset MFA?</SentenceButton.Neutral>;
}
