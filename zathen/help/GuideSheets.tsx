/*
 * Two sheets that frame the guide: one invites somebody to open it, the other tells them that it
 * is complete. Neither takes props or loads anything, and both are given goBack to close
 * themselves. Only the first leads on, to userGuides.
 */
import { StyleSheet, View } from "react-native";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ButtonBottomSheet, StyledText } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";

/** Tells newcomers of their guide. */
export function Welcome() {
  // The sheet is closed by going back in the navigation, as it takes no onDismiss from a caller.
  const { goBack } = useCoreNavigation();
  return (
    <ButtonBottomSheet
      navigationDismiss={goBack}
      actions={[{ label: "Show me", onPress: () => openScreen("userGuides") }]}
      cancelText="Later"
    >
      <View style={styles.content}>
        <Picture name="hand_card" width="100%" height={160} />
        <StyledText.TitleMediumEmphasis accessibilityRole="header">Welcome!</StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium>
          A short guide leads you through your first steps. You find it under "More", "Help".
        </StyledText.BodyMedium>
      </View>
    </ButtonBottomSheet>
  );
}

/** All steps of the guide are done. */
export function GuideComplete() {
  // With an empty list of actions, "Done" is the only button asked for. Nothing is saved here, so
  // whoever opens this must note that it was shown.
  const { goBack } = useCoreNavigation();
  return (
    <ButtonBottomSheet navigationDismiss={goBack} actions={[]} cancelText="Done">
      <View style={styles.content}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">You're all set</StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium>You have done all steps of your guide.</StyledText.BodyMedium>
      </View>
    </ButtonBottomSheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, padding: 24 } });
