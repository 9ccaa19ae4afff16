import { useEffect, useState } from "react";
import { Image, StyleSheet } from "react-native";
import { customText } from "~/app/configuration/registries";
import { useShowToast } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components/FormScreen";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useThemeImages } from "~/lumbrel/src/theme/theme";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { useAuthStateBackNav } from "../../navigation/useAuthStateBackNav";
import { useSignInMachine } from "../../useSignInMachine";
import { HelpButton } from "../HelpButton";
import { describeDevice } from "./describeDevice";

/** Waits until somebody opens the e-mailed link that makes this phone known to the service. */
export function Awaiting3faConfirmationScreen() {
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  const { value: state, context } = useSignInMachine();
  const picture = useThemeImages().login?.awaiting3FAConfirmation;
  const [device, setDevice] = useState("");
  useAuthStateBackNav();
  useEffect(() => {
    describeDevice().then(setDevice);
  }, []);
  // A link that opened the app may have been answered before this screen was there to hear of it.
  const isVerified = context.idToken !== "";
  useEffect(() => {
    if (isVerified) showToast({ text: "Your device has been verified.", duration: 5000 });
  }, [isVerified]);

  return (
    <FormScreen
      isBusy={state === "threeFactorConfirmationInProgress"}
      header={<SubPageHeader LeftComponent={<NavigationButton.Cancel onPress={goBack} />} />}
    >
      {picture && <Image source={picture} style={styles.picture} />}
      <StyledText.TitleMediumEmphasis accessibilityRole="header" style={styles.text}>
        Verify this device via email
      </StyledText.TitleMediumEmphasis>
      <StyledText.BodyMedium style={styles.text}>
        Check your email{" "}
        <StyledText.BodyMediumEmphasis>using this mobile device {device}</StyledText.BodyMediumEmphasis>
        for a verification message from {customText.appNameVerbose}. Follow the instructions in the email to complete
        the verification process.
        {"\n\n"}
        This must be done through this mobile device.
      </StyledText.BodyMedium>
      <HelpButton article="DEVICE_VERIFICATION_ARTICLE_LINK">Need more help?</HelpButton>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: "center", width: 200, height: 200 },
  text: { textAlign: "center", paddingHorizontal: 24, paddingTop: 24 },
});
