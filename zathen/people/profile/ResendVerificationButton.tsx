/*
 * Draws a button that asks the auth client to send the verification email again and reports the
 * outcome, as a toast when it worked and as an alert when it didn't. One request runs at a time,
 * and the button is disabled meanwhile.
 */
import { StyleSheet, View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { useOneAtATime } from "~/app/core/screenHooks";
import { Auth } from "~/authentication/Auth";
import { useAuthClient } from "~/authentication/client/AuthClientProvider";
import { FieldSeparator, SentenceButton, useTheme } from "~/lumbrel/src";

/** Sends the mail again by which somebody confirms their own new address. */
export function ResendVerificationButton() {
  const { colors, spacing } = useTheme();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const authClient = useAuthClient();
  const { begin, end, isRunning } = useOneAtATime();
  async function resend() {
    // The disabled button takes effect only with the next drawing, so a quick second press is
    // turned away here.
    if (!begin()) return;
    try {
      // The token may have been renewed since this was drawn.
      await authClient.resendVerificationEmail(Auth.stateMachineService.state.context.refreshToken);
      showToast({ text: "Verification email has been successfully sent." });
    } catch {
      const message = "The verification email failed to resend. Please try again.";
      showCriticalAlert({ title: "Resend failed", message });
    }
    // The catch swallows the failure, so this is reached either way and the button can be used
    // again.
    end();
  }
  return (
    <View style={{ backgroundColor: colors.background }}>
      <SentenceButton.Action disabled={isRunning} onPress={() => void resend()} style={styles.button}>
        Resend verification email
      </SentenceButton.Action>
      <FieldSeparator inset={spacing.spacing1x} />
    </View>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: "flex-end" } });
