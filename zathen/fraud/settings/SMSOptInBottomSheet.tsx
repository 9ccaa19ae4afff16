/*
 * Promotes text alerts for suspicious purchases and leads to the notification settings; nothing is
 * switched on here. Both buttons close the sheet through its ref, and `navigationDismiss` removes
 * the route with `goBack`.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, Divider, type OverlayHandle, SentenceButton, StyledText } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";

/** Invites somebody to have suspicious purchases told by text message. */
export function SMSOptInBottomSheet() {
  const { goBack } = useCoreNavigation();
  // Gives the buttons the sheet's own `dismiss`. While the ref is null, the optional call does
  // nothing.
  const sheet = useRef<OverlayHandle>(null);
  async function setUp() {
    // The sheet has to be gone before the settings open. Otherwise they would be opened over a
    // sheet that is still closing, and its `goBack` could remove them instead of the sheet.
    await sheet.current?.dismiss();
    openScreen("notificationSettings");
  }
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <ScrollView>
        <View style={styles.picture}>
          <Picture name="security_shield_01" width={180} height={180} />
        </View>
        <View style={styles.text}>
          <StyledText.TitleMediumEmphasis accessibilityRole="header">
            Suspicious transaction alerts
          </StyledText.TitleMediumEmphasis>
          <StyledText.BodyMedium>
            Sign up to receive
            <StyledText.BodyMediumEmphasis> mobile updates</StyledText.BodyMediumEmphasis> and be alerted instantly if
            any suspicious activity arises.
          </StyledText.BodyMedium>
        </View>
      </ScrollView>
      <Divider />
      <SentenceButton.Action onPress={() => void setUp()}>Setup Suspicious Alerts</SentenceButton.Action>
      <Divider />
      <SentenceButton.Neutral testID="dismiss button" onPress={() => void sheet.current?.dismiss()}>
        Dismiss
      </SentenceButton.Neutral>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  picture: { height: 220, alignItems: "center", justifyContent: "center" },
  text: { gap: 8, paddingHorizontal: 24, paddingBottom: 24 },
});
