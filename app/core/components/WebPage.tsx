import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { WebView } from "~/platform/WebView";

type WebPageProps = { uri: string; title: string; onLoadEnd?(): void };

/** Another site's page in the place of a screen's content. */
export function WebPage({ uri, title, onLoadEnd }: WebPageProps) {
  const { colors } = useTheme();
  const [isLoading, setLoading] = useState(true);
  const show = () => {
    setLoading(false);
    onLoadEnd?.();
  };
  return (
    <View style={styles.fill}>
      <WebView uri={uri} title={title} onLoadEnd={show} />
      {isLoading && (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]}>
          <LoadingIndicator size="large" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
