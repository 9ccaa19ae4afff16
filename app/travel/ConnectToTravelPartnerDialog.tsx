/*
 * Warns that the way leads out of the app, and then opens the link. The ref gives both buttons the
 * same hold on the dialog: Cancel merely dismisses it, while Continue logs the visit, dismisses
 * the dialog and goes on to the link. `goBack` is handed to the dialog as its way out of the
 * navigation.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { InterruptDialog, type InterruptDialogHandle } from "~/lumbrel/src/vessra/modals/InterruptDialog";
import { platformVariant } from "~/platform/device";
import { open } from "~/platform/links";
import { CustomerSupport, customText, Strings } from "../configuration/registries";
import { useFeatureAPM } from "../core/APMProvider";
import { useShowAlerts } from "../core/alerts";
import { useCoreNavigation } from "../core/navigation/useCoreNavigation";

/**
 * Asked when the button is pressed. Whatever isn't "ios" gets the Play Store link.
 */
const storePage = () =>
  platformVariant() === "ios" ? Strings.CORVENA_TRAVEL_APP_STORE_LINK : Strings.CORVENA_TRAVEL_PLAY_STORE_LINK;

/** Tells that travel is booked elsewhere, and leads there: to the partner's app, or to their web page. */
export function ConnectToTravelPartnerDialog({ linkToWeb = false }: { linkToWeb?: boolean }) {
  const { goBack } = useCoreNavigation();
  const { showCriticalAlert } = useShowAlerts();
  const { APM } = useFeatureAPM();
  const dialog = useRef<InterruptDialogHandle>(null);

  async function leave() {
    void CustomerSupport.logEvent("Visited travel");
    // Awaited, so that the link isn't opened while the dialog is still being dismissed.
    await dialog.current?.dismiss();
    // The failure is caught here because the dialog has been dismissed by now and the button's
    // handler has nobody to pass it to: an alert tells the person, and the log keeps the cause.
    await open(linkToWeb ? Strings.TRAVEL_PERK : storePage()).catch((error: unknown) => {
      showCriticalAlert({
        title: "Error navigating to TravelPerk",
        message: "Unable to navigate to TravelPerk at this time. Please try again later.",
      });
      void APM.log.error("Error opening TRAVEL_PERK URL", { error });
    });
  }

  const { appName } = customText;
  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      title="Connect to TravelPerk"
      text={
        <View style={styles.text}>
          <StyledText.BodyMedium style={styles.paragraph}>
            By continuing, you are leaving {appName} and going to a third-party site.
          </StyledText.BodyMedium>
          <StyledText.BodyMedium style={styles.paragraph}>
            {appName} is not responsible for the content on the third-party site.
          </StyledText.BodyMedium>
        </View>
      }
      actions={
        <>
          <Divider />
          <SentenceButton.Action onPress={leave}>Continue</SentenceButton.Action>
          <Divider />
          <SentenceButton.Neutral onPress={() => void dialog.current?.dismiss()}>Cancel</SentenceButton.Neutral>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ text: { gap: 16, padding: 24 }, paragraph: { textAlign: "center" } });
