/*
 * Shows the setup key found in the sign-in machine's context and lets somebody copy it into an
 * authenticator app. The key may come after the screen does, so a loading indicator stands in its
 * place until there is a key or an error event. Next only tells the machine that the code can be
 * asked for, and stays disabled without a key.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Strings } from "~/app/configuration/registries";
import { useShowToast } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components/FormScreen";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { useOpenLink } from "~/app/core/screenHooks/useOpenLink";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { copySecret } from "~/platform/clipboard";
import { platformVariant } from "~/platform/device";
import { Auth } from "../../Auth";
import { useAuthStateBackNav } from "../../navigation/useAuthStateBackNav";
import { useSignInEvents, useSignInMachine } from "../../useSignInMachine";
import { HelpButton } from "../HelpButton";

/** Hands over the key from which an authenticator app makes its codes. */
export function TotpSetupScreen() {
  const { goBack } = useCoreNavigation();
  const { totpKey } = useSignInMachine().context;
  // Ends the waiting when no key will come. It is never set back, but a key that arrives later
  // still shows, because totpKey is looked at first.
  const [hasFailed, setFailed] = useState(false);
  useAuthStateBackNav();
  // Any ERROR event counts here, whatever error it carries.
  useSignInEvents(({ event }) => {
    if (event.type === "ERROR") setFailed(true);
  });

  return (
    <FormScreen
      header={<SubPageHeader title="MFA registration" LeftComponent={<NavigationButton.Back onPress={goBack} />} />}
      footer={
        <FooterButton
          label="Next"
          type="action"
          disabled={!totpKey}
          onPress={() => Auth.stateMachineService.send({ type: "MFA_CONFIRMATION_REQUESTED" })}
        />
      }
    >
      <Instructions />
      <View style={styles.key}>{totpKey || hasFailed ? <Key text={totpKey} /> : <LoadingIndicator />}</View>
      <HelpButton article="TOTP_MFA_INSTRUCTIONS_LINK" screen="TotpSetup">
        Need more detailed instructions?
      </HelpButton>
    </FormScreen>
  );
}

/**
 * The three steps, with a link to the app in the store that fits the phone.
 */
function Instructions() {
  const { colors } = useTheme();
  const openLink = useOpenLink();
  // Gives GOOGLE_AUTHENTICATOR_APP_STORE_LINK on iOS and GOOGLE_AUTHENTICATOR_PLAY_STORE_LINK
  // otherwise. With "as const" the type keeps these two names instead of widening to string, so
  // Strings can be indexed with it.
  const store = `GOOGLE_AUTHENTICATOR_${platformVariant() === "ios" ? "APP" : "PLAY"}_STORE_LINK` as const;
  return (
    <View style={styles.steps}>
      <StyledText.BodyMedium>
        1. Make sure you have an authenticator app. We recommend{" "}
        <StyledText.BodyMedium
          color={colors.action}
          onPress={() => openLink(Strings[store], "Unable to open GOOGLE_AUTHENTICATOR_XXX_STORE_LINK ")}
        >
          Google Authenticator
        </StyledText.BodyMedium>
        .
      </StyledText.BodyMedium>
      <StyledText.BodyMedium>2. Open your authenticator app and add an account.</StyledText.BodyMedium>
      <StyledText.BodyMedium>3. Copy and paste the key below into your authenticator app.</StyledText.BodyMedium>
    </View>
  );
}

/**
 * Without a key, after a failure, text falls back to an empty string: "Unavailable" shows and the
 * copy button is disabled.
 */
function Key({ text = "" }: { text?: string }) {
  const showToast = useShowToast();
  // Rounding up gives an odd length its extra character in the first half: 7 characters split into
  // 4 and 3.
  const middle = Math.ceil(text.length / 2);
  // A long key may break in its middle, where nothing is seen or copied.
  const halves = `${text.slice(0, middle)}\u200b${text.slice(middle)}`;
  // Passes on text and not halves, so the button copies the key without the break character. The
  // toast appears only once copying has succeeded.
  const copy = () =>
    copySecret(text).then(
      () => showToast({ text: "Key copied to clipboard." }),
      () => {}, // the key can be selected by hand
    );
  return (
    <>
      <StyledText.BodyMediumEmphasis selectable style={styles.keyText}>
        {text ? halves : "Unavailable"}
      </StyledText.BodyMediumEmphasis>
      <SentenceButton.Action isSmall disabled={!text} onPress={copy}>
        Copy key
      </SentenceButton.Action>
    </>
  );
}

/**
 * The minimum height of the key's box keeps the lines below from moving much when the key replaces
 * the loading indicator.
 */
const styles = StyleSheet.create({
  steps: { padding: 24, gap: 24 },
  key: { minHeight: 112, alignItems: "center", justifyContent: "center", paddingHorizontal: 24 },
  keyText: { textAlign: "center" },
});
