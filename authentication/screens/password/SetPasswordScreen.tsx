/*
 * Takes a new password twice and hands it to the sign-in machine, whose state decides what the
 * form allows. In passwordTokenValidation the fields are locked and Save is disabled, in
 * setPassword they can be edited, and in setPasswordInProgress the form is busy. The typed texts
 * and what has been left or submitted live in the screen, while the reason for a refusal comes
 * from the machine's context. Beside the form, useOutcome listens to the same machine and opens
 * the sheet, dialog or toast that follows.
 */
import { useEffect, useRef, useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components/FormScreen";
import { openScreen } from "~/app/core/navigation/openScreen";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { Auth } from "../../Auth";
import type { AuthState } from "../../machine/vocabulary";
import { useAuthStateBackNav } from "../../navigation/useAuthStateBackNav";
import { useSignInEvents, useSignInMachine } from "../../useSignInMachine";
import { CreatePasswordField } from "./CreatePasswordField";
import { lengthRule, refusalRule } from "./passwordRules";
import { useLeaveStack } from "./useLeaveStack";
import { useSetPasswordTokenValidation } from "./useSetPasswordTokenValidation";

const titles = { SetPassword: "Set your password", ResetPassword: "Reset your password", ThreeFactor: undefined };

/** From here the machine has gone another way, and nothing can be done on this screen any more. */
const statesElsewhere: AuthState[] = ["loggedOut", "forgotPassword", "needsSecondaryAuth"];

/** Sets the first password of somebody who was invited, or a new one, after a link was opened. */
export function SetPasswordScreen() {
  const { goBack } = useCoreNavigation();
  const { value: state, context } = useSignInMachine();
  // Fixed at the first render, so the heading stays as it is when the context changes later.
  // Without a token type it reads "Set your password".
  const [title] = useState(titles[context.tokenType ?? "SetPassword"]);
  const [password, setPassword] = useState("");
  const [confirmation, setConfirmation] = useState("");
  const [isRevealed, setRevealed] = useState(false);
  // Turns true for a field at its first blur and stays so. Until then its rule is not forced into
  // view while somebody is still typing.
  const [hasLeft, setLeft] = useState({ password: false, confirmation: false });
  // True from a press on Save until one of the fields is focused again. It ties the machine's
  // error to the password that was just sent.
  const [isSubmitted, setSubmitted] = useState(false);
  useSetPasswordTokenValidation();
  useOutcome();

  // One flag drives both hooks below: they get opposite values, so the handling of back navigation
  // ends in the same render in which the screen begins to leave its stack.
  const isElsewhere = statesElsewhere.includes(state);
  useAuthStateBackNav(!isElsewhere);
  useLeaveStack(isElsewhere);

  const isSaving = state === "setPasswordInProgress";
  const isChecking = state === "passwordTokenValidation";
  // Hidden while saving, because the context may still hold the error of the attempt before. An
  // error that refusalRule has no text for gives undefined and adds no line.
  const refusal = isSubmitted && !isSaving ? refusalRule(context.error) : undefined;
  const isSame = password === confirmation;

  // Only the first field is sent. That the second agrees, and that there are at least ten
  // characters, is ensured by the disabled state of the button that calls this.
  function save() {
    setSubmitted(true);
    Keyboard.dismiss();
    Auth.stateMachineService.send({ type: "SET_PASSWORD_REQUESTED", password });
  }

  const shared = {
    editable: state === "setPassword",
    visible: isRevealed,
    // Both fields share this one switch, so revealing one reveals the other too.
    onVisibilityToggleClick: () => setRevealed(!isRevealed),
    onFocus: () => setSubmitted(false),
  };
  return (
    <FormScreen
      isBusy={isSaving}
      header={<SubPageHeader title={title} LeftComponent={<NavigationButton.Cancel onPress={goBack} />} />}
      footer={
        <FooterButton
          label="Save"
          type="action"
          disabled={isChecking || isSaving || password.length < 10 || !isSame}
          onPress={save}
        />
      }
    >
      <CreatePasswordField
        {...shared}
        label="New password"
        placeholder="Enter new password"
        autoFocus={password === ""} // one that was refused stays, with the reason that a focus would take away
        value={password}
        onChangeText={setPassword}
        onBlur={() => setLeft((left) => ({ ...left, password: true }))}
        alwaysShowValidation={hasLeft.password}
        validation={[...(refusal ? [refusal] : []), lengthRule(password)]}
      />
      <CreatePasswordField
        {...shared}
        label="Confirm new password"
        placeholder="Confirm new password"
        value={confirmation}
        onChangeText={setConfirmation}
        onBlur={() => setLeft((left) => ({ ...left, confirmation: true }))}
        alwaysShowValidation={hasLeft.confirmation}
        validation={[{ message: "Passwords must match", valid: isSame }]}
      />
      {isChecking && (
        <View style={styles.checking}>
          <LoadingIndicator size="small" style={styles.indicator} />
          <Text.BodyStandard>checking token...</Text.BodyStandard>
        </View>
      )}
      <SentenceButton.Neutral onPress={() => openScreen("passwordTipsBottomSheet")}>Need tips?</SentenceButton.Neutral>
    </FormScreen>
  );
}

/** Shows where the link or the new password has led: a sheet, a dialog or a toast. */
function useOutcome() {
  const showToast = useShowToast();
  const { value: state, context } = useSignInMachine();
  const { tokenType } = context;
  // A ref, since several of the events below can come in one login: MFA_SETUP_REQUESTED and then
  // LOGIN_SUCCESSFUL give a single toast. Changing it needs no new render.
  const isToldOf = useRef(false);

  // Depends on the state alone, so a sheet or dialog opens once for each arrival in its state, and
  // not again when only the context changes.
  useEffect(() => {
    if (state === "requestResetPasswordPrompt") {
      Keyboard.dismiss();
      openScreen("requestExpiredBottomSheet", { tokenType });
    } else if (state === "loginAfterPasswordSet") {
      openScreen("loginAfterPasswordSetDialog", { tokenType });
    }
  }, [state]);

  useSignInEvents(({ event, taken }) => {
    // An event that the machine did not take has changed nothing, so there is nothing to tell
    // about it.
    if (!taken) return;
    if (["MFA_SETUP_REQUESTED", "MFA_CONFIRMATION_REQUESTED", "LOGIN_SUCCESSFUL"].includes(event.type)) {
      if (!isToldOf.current) showToast({ text: "Your password has been successfully reset." });
      isToldOf.current = true;
    } else if (event.type === "LOG_OUT") {
      showToast({
        text: "Your password has been successfully reset, but login failed.",
        type: ToastType.ERROR,
        duration: 5000,
      });
    }
  });
}

const styles = StyleSheet.create({
  checking: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 8, padding: 16 },
  indicator: { flexGrow: 0 },
});
