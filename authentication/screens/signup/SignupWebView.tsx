import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { customText, Strings } from "~/app/configuration/registries";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { WebView } from "~/platform/WebView";

/** The page on which a new company applies for the card program. */
export function SignupWebView() {
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  const [isLoading, setLoading] = useState(true);
  const title = `${customText.cardProgramName} application`;
  return (
    <View style={styles.fill}>
      <SubPageHeader modal title={title} navigationDismiss={goBack} />
      <View style={styles.fill}>
        <WebView uri={Strings.APPLY_FOR_CORVENA_LINK} title={title} onLoadEnd={() => setLoading(false)} />
        {isLoading && (
          <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]}>
            <LoadingIndicator size="large" />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
