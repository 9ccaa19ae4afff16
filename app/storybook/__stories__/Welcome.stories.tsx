/*
 * Shows a centred welcome text with the logo as a story of the component gallery.
 */
import { View } from "react-native";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { createOrvaneThemedStyles } from "~/lumbrel/src/orvane/theme/orvaneTheme";
import { TesmerLogoWordmark } from "~/lumbrel/src/vessra/resources/icons/TesmerLogoWordmark";

/**
 * In Storybook's format the default export names the group, and a named export such as the one
 * below is a story in it.
 */
export default { title: "- Welcome -" };

export function ToStorybook() {
  const styles = useStyles();
  return (
    <View style={styles.page}>
      <StyledText.TitleMedium>Welcome to the</StyledText.TitleMedium>
      <View style={styles.logo}>
        <TesmerLogoWordmark />
      </View>
      <StyledText.TitleMedium>Storybook</StyledText.TitleMedium>
    </View>
  );
}

/**
 * Takes colours and spacing from the theme, so it is a hook and has to be called while a component
 * renders.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  page: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: spacing.spacing3x,
    backgroundColor: colors.surfaceContentPaper,
  },
  logo: { marginVertical: spacing.spacing2x },
}));
