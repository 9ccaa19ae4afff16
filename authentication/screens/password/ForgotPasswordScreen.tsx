/*
 * Gives advice on logging in and requests a reset email for the typed address. The request goes to
 * the sign-in machine, whose state swaps the button for a loading indicator and whose event
 * reports that the email was sent. The address is local state, which starts with whatever the
 * caller passes in.
 */
import { useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { useShowToast } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components/FormScreen";
import { validateEmail } from "~/app/core/formatting/values";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { Auth } from "../../Auth";
import { useAuthStateBackNav } from "../../navigation/useAuthStateBackNav";
import { useSignInEvents, useSignInMachine } from "../../useSignInMachine";
import { EmailInputField } from "../login/EmailInputField";

/** Helps somebody who can't log in, and sends them a link that resets their password. */
export function ForgotPasswordScreen({ initialEmail = "" }: { initialEmail?: string }) {
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  // While this holds, the button isn't rendered at all, so a second request can't be started. When
  // the machine leaves the state, the button comes back, also without a success event.
  const isSending = useSignInMachine().value === "forgotPasswordInProgress";
  // The initial address is read only on the first render. Later changes to the prop don't
  // overwrite what was typed.
  const [email, setEmail] = useState(initialEmail);
  useAuthStateBackNav();
  // Other events pass unnoticed. The toast shows in any state, but the screen closes itself only
  // if the machine is logged out.
  useSignInEvents(({ value, event }) => {
    if (event.type !== "RESET_PASSWORD_EMAIL_SENT_SUCCESSFULLY") return;
    showToast({ text: "Password reset email has been sent." });
    if (value === "loggedOut") goBack(); // with a session the app goes on by itself
  });

  // Runs only from the button, which validateEmail keeps disabled for an address it doesn't
  // accept. The keyboard goes first, so that it doesn't cover what follows.
  function send() {
    Keyboard.dismiss();
    Auth.stateMachineService.send({ type: "RESET_PASSWORD_EMAIL_REQUESTED", email });
  }

  return (
    <FormScreen
      header={<SubPageHeader title="Trouble logging in?" subtitle="We can help!" navigationDismiss={goBack} />}
    >
      <SectionHeading text="Email address help" />
      <BulletText text="Your login email is most likely your business email address." />
      <BulletText text="Still no luck? Please contact your company's admin." />
      <SectionHeading text="Password help" />
      <BulletText text="No luck with the right password? Consider a password reset to avoid being locked out of your account." />
      <BulletText text="Start the password reset process by sending an email to this address:" />
      <EmailInputField value={email} onChangeText={setEmail} autoFocus={initialEmail === ""} />
      <View style={styles.action}>
        {isSending ? (
          <LoadingIndicator size="small" />
        ) : (
          <ResetButton disabled={!validateEmail(email)} onPress={send} />
        )}
      </View>
    </FormScreen>
  );
}

/**
 * The heading role lets screen readers announce the text as a heading.
 */
function SectionHeading({ text }: { text: string }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.heading, { backgroundColor: colors.alternateBackground }]}>
      <Text.ListHeader accessibilityRole="header">{text}</Text.ListHeader>
    </View>
  );
}

/**
 * The bullet is a text of its own, so wrapped lines align with the first line and not under the
 * bullet.
 */
const BulletText = ({ text }: { text: string }) => (
  <View style={styles.bullet}>
    <Text.BodyStandard>•</Text.BodyStandard>
    <Text.BodyStandard style={styles.bulletText}>{text}</Text.BodyStandard>
  </View>
);

const ResetButton = (props: { disabled: boolean; onPress(): void }) => (
  <CommonButton.ActionEmphasis {...props}>Reset password</CommonButton.ActionEmphasis>
);

/**
 * The bullet's text takes the width that is left, which makes long advice wrap inside the row. The
 * action's minimum height holds the place when the button and the loading indicator change over.
 */
const styles = StyleSheet.create({
  heading: { paddingHorizontal: 24, paddingVertical: 8 },
  bullet: { flexDirection: "row", gap: 8, paddingHorizontal: 24, paddingVertical: 8 },
  bulletText: { flex: 1 },
  action: { alignItems: "center", minHeight: 44, marginTop: 24 },
});
