/*
 * Puts a header that can be dismissed above an embedded web page, both under one title made from
 * the configured program name.
 */
import { StyleSheet, View } from "react-native";
import { customText, Strings } from "~/app/configuration/registries";
import { WebPage } from "~/app/core/components/WebPage";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";

/** The page on which a new company applies for the card program. */
export function SignupWebView() {
  const { goBack } = useCoreNavigation();
  const title = `${customText.cardProgramName} application`;
  return (
    <View style={styles.fill}>
      <SubPageHeader modal title={title} navigationDismiss={goBack} />
      <WebPage uri={Strings.APPLY_FOR_CORVENA_LINK} title={title} />
    </View>
  );
}

/**
 * Without it the view would be only as high as its content, leaving the page no height to fill.
 */
const styles = StyleSheet.create({ fill: { flex: 1 } });
