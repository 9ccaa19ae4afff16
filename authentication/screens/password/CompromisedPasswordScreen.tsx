/*
 * Warns that a password was found compromised and offers a reset through the link it is given. The
 * required flag decides how firm the warning is: it removes the way to close the screen and
 * changes the emphasized sentence. Resetting follows resetUrl and sends the machine nothing, while
 * closing tells it that the reset was skipped.
 */
import { Image, StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { FormScreen } from "~/app/core/components/FormScreen";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useThemeImages } from "~/lumbrel/src/theme/theme";
import { FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { followLink } from "~/platform/address";
import { Auth } from "../../Auth";
import { HelpButton } from "../HelpButton";

/**
 * Both values come from whoever opens the screen; nothing here asks the machine for them.
 */
type CompromisedPasswordScreenProps = {
  /**
   * Followed as it is when Reset Password is pressed.
   */
  resetUrl: string;
  /** Nobody gets in with this password any more. */
  required: boolean;
};

/** Tells that others know the password, and leads to a new one. */
export function CompromisedPasswordScreen({ resetUrl, required }: CompromisedPasswordScreenProps) {
  const { goBack } = useCoreNavigation();
  // A theme may come without login images, and then the text stands without a picture.
  const picture = useThemeImages().login?.compromisedPassword;

  // Reached only through the Close button, which exists only when the reset isn't required. It
  // leaves the screen first and then sends SKIP_PASSWORD_RESET, so the machine can act on a screen
  // that has already been told to go.
  function goOnWithoutReset() {
    goBack();
    Auth.stateMachineService.send({ type: "SKIP_PASSWORD_RESET" });
  }

  return (
    <FormScreen
      header={
        <SubPageHeader
          title="Password compromised"
          LeftComponent={!required && <NavigationButton.Custom label="Close" onPress={goOnWithoutReset} />}
        />
      }
      footer={<FooterButton label="Reset Password" type="action" onPress={() => followLink(resetUrl)} />}
    >
      {picture && <Image source={picture} style={styles.picture} />}
      <StyledText.BodyMedium style={styles.text}>
        For your security, we use a password verification system, which has reported that your password was compromised
        on another site or app. Please reset your password at this time.{" "}
        <StyledText.BodyMediumEmphasis>
          {required
            ? `To continue using ${customText.appName}, you'll need to reset your password at this time.`
            : "You will be unable to login with this password again."}
        </StyledText.BodyMediumEmphasis>
      </StyledText.BodyMedium>
      <View style={styles.bottom}>
        <HelpButton article="COMPROMISED_PASSWORD_ARTICLE_LINK">Learn more</HelpButton>
      </View>
    </FormScreen>
  );
}

/**
 * The bottom part grows into the free height and aligns its content to the end, which pushes
 * "Learn more" down to the lower edge.
 */
const styles = StyleSheet.create({
  picture: { alignSelf: "center", width: 160, height: 160, marginTop: 24 },
  text: { textAlign: "center", padding: 24 },
  bottom: { flexGrow: 1, justifyContent: "flex-end" },
});
