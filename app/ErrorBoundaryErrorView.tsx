/*
 * Draws the page that stands in for the app after a failure, with a button that restarts it
 * through `CodePushManager`. The outer component supplies the light theme and the inner one reads
 * it, so the page needs no provider from the tree that failed.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { ThemeProvider, themeLight, useTheme } from "~/lumbrel/src/theme/theme";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { CodePushManager } from "./configuration/registries";

/** Has only the theme to stand on, and is light in both modes: nothing is known of what failed. */
export const ErrorBoundaryErrorView = () => (
  <ThemeProvider theme={themeLight}>
    <ErrorView />
  </ThemeProvider>
);

/**
 * A component of its own, because `useTheme` reads the nearest provider above the component that
 * calls it.
 */
function ErrorView() {
  const { colors, spacing } = useTheme();
  const margins = { paddingHorizontal: spacing.spacing3x, gap: spacing.spacing3x };
  return (
    <ScrollView style={{ backgroundColor: colors.background }} contentContainerStyle={[styles.screen, margins]}>
      <StyledText.TitleMediumEmphasis>We’re experiencing technical difficulties</StyledText.TitleMediumEmphasis>
      <StyledText.BodyMedium>
        We need to restart the app as we work to fix this. Thank you for your patience.
      </StyledText.BodyMedium>
      <View style={styles.centered}>
        <Picture name="earth_2" width={200} height={200} />
        <CommonButton.ActionEmphasis onPress={() => CodePushManager.restart()}>Restart</CommonButton.ActionEmphasis>
      </View>
    </ScrollView>
  );
}

/**
 * `flexGrow` lets short content fill the screen and be centred, while longer content still
 * scrolls.
 */
const styles = StyleSheet.create({
  screen: { flexGrow: 1, justifyContent: "center" },
  centered: { alignItems: "center", gap: 24 },
});
