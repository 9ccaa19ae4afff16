/*
 * Shows where receipts can be forwarded by e-mail and lets somebody copy that address. The address
 * in the text and the button below it run the same copy. Success closes the sheet and says so in a
 * toast; failure only shows a toast, so the address stays in sight to be read or tried again.
 * Closing goes through the sheet's handle, and the sheet has goBack for leaving the screen.
 */
import { useRef } from "react";
import { Image, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { customText, Strings } from "~/app/configuration/registries";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { useCoreNavigation } from "~/app/core/navigation";
import {
  BottomSheet,
  Divider,
  type OverlayHandle,
  SentenceButton,
  StyledText,
  Text,
  useTheme,
  useThemeImages,
} from "~/lumbrel/src";
import { copyToClipboard } from "~/platform/clipboard";

/** Tells the address that takes receipts by e-mail, and copies it. */
export function EmailDiscoverabilityBottomSheet() {
  const { colors, spacing } = useTheme();
  // A theme may have no pictures for transactions; the sheet then starts with its heading.
  const image = useThemeImages().transactions?.emailDiscoverability;
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  const sheet = useRef<OverlayHandle>(null);
  const address = Strings.RECEIPTS_EMAIL_ADDRESS;
  const { appName } = customText;
  // Before the sheet is mounted the handle is null, and this does nothing.
  const close = () => void sheet.current?.dismiss();

  // The failure handler is the second argument of then, not a catch after it, so it answers for
  // the copying alone: an error thrown while closing or telling of success is never reported as a
  // failed copy.
  const copy = () =>
    void copyToClipboard(address).then(
      () => {
        close();
        showToast({ text: "Email copied to clipboard." });
      },
      () => showToast({ text: "The email address could not be copied.", type: ToastType.ERROR }),
    );
  // The address is pressable inside the sentence, so it is underlined and coloured like a link.
  // The Close button leaves without touching the clipboard.
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SafeAreaView edges={["bottom"]}>
        <View style={{ gap: spacing.spacing2x, padding: spacing.spacing3x }}>
          {image && <Image source={image} resizeMode="contain" style={styles.image} />}
          <StyledText.TitleMediumEmphasis accessibilityRole="header">
            {`Another way to add your receipts to ${appName}`}
          </StyledText.TitleMediumEmphasis>
          <StyledText.BodyMedium>
            {"Have a receipt in your email? Forward it to\n"}
            <Text.BrandParagraph color={colors.action} onPress={copy} style={styles.link}>
              {address}
            </Text.BrandParagraph>
            {" and we'll automatically match it to the transaction for you."}
          </StyledText.BodyMedium>
          <StyledText.BodyMedium>
            Once a match has been made, we will email you the transaction and receipt details.
          </StyledText.BodyMedium>
          <StyledText.BodyMedium>
            {`If, for some reason, we're not able to match your receipt with a transaction, we'll send you an email with details on how to upload manually into ${appName}.`}
          </StyledText.BodyMedium>
        </View>
        <Divider />
        <SentenceButton.Action onPress={copy} testID="copy email">
          Copy email address
        </SentenceButton.Action>
        <Divider />
        <SentenceButton.Neutral onPress={close} testID="cancel">
          Close
        </SentenceButton.Neutral>
      </SafeAreaView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  image: { width: 70, height: 70, alignSelf: "center" },
  link: { textDecorationLine: "underline" },
});
