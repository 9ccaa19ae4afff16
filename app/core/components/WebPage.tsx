/*
 * Asks for an address with a request of its own and mounts the frame only after a good answer. The
 * stages go from asking to loading to shown, or from asking to missing, where a retry view
 * replaces everything.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { useIsConnected } from "~/platform/connection";
import { request } from "~/platform/request";
import { WebView } from "~/platform/WebView";
import { ErrorRetry } from "../errorViews/ErrorRetry";

type WebPageProps = { uri: string; title: string; onLoadEnd?(): void };

/** A frame tells neither that its page is missing nor that there was no connection. Of another site only the latter shows. */
const isThere = (uri: string) =>
  request(uri, { mode: "no-cors", credentials: "omit", cache: "no-store" }).then(
    ({ ok, type }) => ok || type === "opaque",
    () => false,
  );

/** Another site's page in the place of a screen's content. */
export function WebPage({ uri, title, onLoadEnd }: WebPageProps) {
  const { colors } = useTheme();
  const isConnected = useIsConnected();
  // The number itself means nothing; a new one makes the effect ask again.
  const [attempt, setAttempt] = useState(0);
  // While "loading", the frame is already mounted beneath the indicator, because it has to load
  // before it can report its end.
  const [stage, setStage] = useState<"asking" | "loading" | "shown" | "missing">("asking");
  useEffect(() => {
    // A page that is shown stays, even if the connection drops or returns.
    if (stage === "shown") return;
    // The cleanup turns this off before the next request and on unmount, so a late answer can't
    // overwrite a newer stage.
    let isLatest = true;
    setStage("asking");
    void isThere(uri).then((isFound) => isLatest && setStage(isFound ? "loading" : "missing"));
    return () => {
      isLatest = false;
    };
  }, [isConnected, attempt]);
  const show = () => {
    setStage("shown");
    onLoadEnd?.();
  };
  if (stage === "missing") return <ErrorRetry tryAgain={() => setAttempt(attempt + 1)} />;
  return (
    <View style={styles.fill}>
      {stage !== "asking" && <WebView uri={uri} title={title} onLoadEnd={show} />}
      {stage !== "shown" && (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]}>
          <LoadingIndicator size="large" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
