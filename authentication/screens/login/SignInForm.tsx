import { useEffect, useRef, useState } from "react";
import { Keyboard, ScrollView, StyleSheet, type TextInput, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { validateEmail } from "~/app/core/formatting/values";
import { openScreen } from "~/app/core/navigation/openScreen";
import { useCoveredHeight } from "~/lumbrel/src/interaction/useKeyboard";
import { useTheme, useThemeImages } from "~/lumbrel/src/theme/theme";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { whenIdle } from "~/platform/idle";
import { prepareHash } from "~/platform/proofOfWork";
import { useWindowSize } from "~/platform/windowSize";
import { Auth } from "../../Auth";
import { TypedError } from "../../errors/TypedError";
import type { AuthState } from "../../machine/vocabulary";
import { useLoginBoundary } from "../../navigation/boundary";
import { useSignInEvents, useSignInValue } from "../../useSignInMachine";
import { LoginButton, ResetPasswordButton, SignUpButton } from "./buttons";
import { EmailInputField } from "./EmailInputField";
import { PasswordInputField } from "./PasswordInputField";

const loadingStates: AuthState[] = ["loginInProgress", "needsTokenRenewed", "loginAfterPasswordSetInProgress"];

const withoutBlanks = (text: string) => text.replace(/\s/g, "");

/** How often a wrong password may be tried before the screen offers another way in. */
const triesBeforeHelp = 3;

/** Signs in with an e-mail address and a password. */
export function SignInForm({ username = "" }: { username?: string }) {
  const { colors } = useTheme();
  const { loginBottomEdge } = useThemeImages().login ?? {};
  const { top } = useSafeAreaInsets();
  const covered = useCoveredHeight();
  // Above a keyboard, or on a phone that lies on its side, the form needs the picture's place.
  const isLow = useWindowSize().height - covered < 480;
  const isLoading = useSignInValue(({ value }) => loadingStates.includes(value));
  const isDisabled = useSignInValue(({ context }) => context.jailBroken);
  const knownName = useSignInValue(({ context }) => context.username);
  const { showApplyButton } = useLoginBoundary();

  const [email, setEmail] = useState(username);
  const [emailHelp, setEmailHelp] = useState<string>();
  const [password, setPassword] = useState("");
  const [passwordMessage, setPasswordMessage] = useState<string>();
  const emailInput = useRef<TextInput>(null);
  const passwordInput = useRef<TextInput>(null);
  const failures = useRef(0);

  useEffect(() => {
    whenIdle().then(prepareHash); // somebody is typing
  }, []);

  useEffect(() => {
    if (knownName) setEmail(knownName);
  }, [knownName]);

  useSignInEvents(({ event }) => {
    if (event.type !== "ERROR" || !(event.error instanceof TypedError) || event.error.type !== "INCORRECT_CREDS")
      return;
    setPasswordMessage("Incorrect username or password");
    emailInput.current?.focus();
    failures.current += 1;
    if (failures.current < triesBeforeHelp) return;
    failures.current = 0;
    Auth.stateMachineService.send({ type: "FAILED_LOGIN_THRICE", email });
  });

  const canLogIn = !isDisabled && validateEmail(withoutBlanks(email)) && password.trim() !== "";

  function logIn() {
    if (isDisabled) return;
    Keyboard.dismiss();
    Auth.stateMachineService.send({ type: "LOGIN", email: withoutBlanks(email), password });
  }

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.form, { paddingBottom: covered }]}>
      <View style={[styles.title, { paddingTop: top + (isLow ? 16 : 96) }]}>
        <View style={styles.edge}>{loginBottomEdge}</View>
        <Text.TitleHero accessibilityRole="header">Sign in</Text.TitleHero>
      </View>
      <View style={[styles.fields, { backgroundColor: colors.background }]}>
        <EmailInputField
          ref={emailInput}
          autoFocus
          value={email}
          onChangeText={setEmail}
          onFocus={() => setEmailHelp(undefined)}
          onBlur={() => {
            const typed = email.trim();
            if (typed && !validateEmail(typed)) setEmailHelp("Must be a valid email");
          }}
          onSubmitEditing={() => passwordInput.current?.focus()}
          submitBehavior="submit"
          validationMessage={emailHelp}
          separatorColor={emailHelp || passwordMessage ? colors.danger : undefined}
        />
        <PasswordInputField
          ref={passwordInput}
          value={password}
          onChangeText={setPassword}
          onFocus={() => setPasswordMessage(undefined)}
          onSubmitEditing={logIn}
          validationMessage={passwordMessage}
        />
        <View style={styles.action}>
          {isLoading ? <LoadingIndicator size="small" /> : <LoginButton disabled={!canLogIn} onPress={logIn} />}
        </View>
        <View style={styles.action}>
          <ResetPasswordButton email={email} disabled={isDisabled || isLoading} onPress={() => setPassword("")} />
        </View>
        {showApplyButton && !isDisabled && <SignUpButton onPress={() => openScreen("signupWebView")} />}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  form: { flexGrow: 1 },
  title: { paddingHorizontal: 24, paddingBottom: 16 },
  edge: { position: "absolute", left: 0, right: 0, bottom: 0, zIndex: -1 },
  fields: { flexGrow: 1 },
  action: { alignItems: "center", minHeight: 44, marginTop: 16 },
});
