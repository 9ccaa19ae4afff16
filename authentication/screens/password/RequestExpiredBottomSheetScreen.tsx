/*
 * Offers a new request after a password link has expired. The buttons don't send anything
 * themselves: they dismiss the sheet, and its onDismiss sends the event held in a ref. So there is
 * one place that answers the machine, and the choice must be stored before the sheet is dismissed.
 */
import { useRef } from "react";
import { StyleSheet } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { Auth } from "../../Auth";
import type { AuthEvent } from "../../machine/events";
import type { TokenType } from "../../machine/vocabulary";

const invitation = {
  title: "Invitation expired",
  text: "Your invitation has expired. Would you like to request another invitation?",
  action: "Request new invitation",
};
const reset = {
  title: "Request expired",
  text: "Your password reset request has expired. Would you like to submit a new request?",
  action: "Submit new password reset request",
};

/** Tells that a link no longer sets a password, and offers another one. However it is closed, the machine is answered. */
export function RequestExpiredBottomSheetScreen({ tokenType = "SetPassword" }: { tokenType?: TokenType }) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  // Refusal is the starting value, so "No, thanks" needs only to dismiss. A ref fits here because
  // onDismiss reads it at once, without waiting for a render.
  const answer = useRef<AuthEvent>({ type: "DISMISS_CURRENT_SCREEN" });
  // Only SetPassword speaks of an invitation; ResetPassword and ThreeFactor both get the words for
  // a reset.
  const { title, text, action } = tokenType === "SetPassword" ? invitation : reset;

  // Both kinds of request lead to the same event.
  function askForAnother() {
    answer.current = { type: "FORGOT_PASSWORD_SCREEN_REQUESTED" };
    void sheet.current?.dismiss();
  }

  return (
    <BottomSheet
      ref={sheet}
      edges={["bottom"]}
      preventDismissingFromTapOutside
      navigationDismiss={goBack}
      onDismiss={() => Auth.stateMachineService.send(answer.current)}
    >
      <Text.TitleSmall accessibilityRole="header" style={styles.title}>
        {title}
      </Text.TitleSmall>
      <Text.BodyStandard style={styles.text}>{text}</Text.BodyStandard>
      <SentenceButton.Action onPress={askForAnother}>{action}</SentenceButton.Action>
      <SentenceButton.Neutral onPress={() => void sheet.current?.dismiss()}>No, thanks</SentenceButton.Neutral>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  title: { textAlign: "center", paddingTop: 24, paddingHorizontal: 24 },
  text: { textAlign: "center", paddingVertical: 16, paddingHorizontal: 24 },
});
