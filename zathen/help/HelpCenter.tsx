/*
 * Shows the page of help articles below a header whose button opens the same link outside of this
 * screen.
 */
import { StyleSheet, View } from "react-native";
import { Strings } from "~/app/configuration/registries";
import { WebPage } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { useOpenLink } from "~/app/core/screenHooks";
import { IconButton, OrvaneIcons, useTheme } from "~/lumbrel/src";

/** The help articles, within the app. A site that doesn't allow that opens in the browser. */
export function HelpCenter() {
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  const openLink = useOpenLink();
  // Read once for both uses, so that the button opens the address that the page was given. Reading
  // it in the component takes the value of each render, not that of the import.
  const { HELP_ARTICLES: link } = Strings;
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <SubPageHeader
        title="Help articles"
        navigationDismiss={goBack}
        RightComponent={
          <IconButton
            Icon={OrvaneIcons.ExternalLink}
            accessibilityLabel="Open in browser"
            onPress={() => openLink(link, "Unable to open HELP_ARTICLES")}
          />
        }
      />
      <WebPage uri={link} title="Help articles" />
    </View>
  );
}

/**
 * Lets the view fill the screen; otherwise its height would come from its content.
 */
const styles = StyleSheet.create({ fill: { flex: 1 } });
