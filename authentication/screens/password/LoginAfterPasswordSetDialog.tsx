/*
 * Asks whether to switch to the account whose password was just set or to stay with the current
 * one. Either answer closes the dialog first and reaches the machine only when that has finished.
 */
import { useRef } from "react";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { useHardwareBackPress } from "~/lumbrel/src/interaction/useHardwareBackPress";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { InterruptDialog, type InterruptDialogHandle } from "~/lumbrel/src/vessra/modals/InterruptDialog";
import { Auth } from "../../Auth";
import type { TokenType } from "../../machine/vocabulary";

/**
 * An undefined title leaves only the question.
 */
const titles = {
  SetPassword: "Password set successfully",
  ResetPassword: "Password reset successfully",
  ThreeFactor: undefined,
};

/** Asks whom to go on as, when a password was set on a phone that somebody is signed in on. */
export function LoginAfterPasswordSetDialog({ tokenType = "SetPassword" }: { tokenType?: TokenType }) {
  const { goBack } = useCoreNavigation();
  const dialog = useRef<InterruptDialogHandle>(null);
  // Makes a handler for one answer. Without a mounted dialog the optional chaining stops the whole
  // chain, and nothing is sent.
  const answer = (type: "LOGIN_AFTER_PASSWORD_SET" | "BACK_NAVIGATION") => () =>
    void dialog.current?.dismiss().then(() => Auth.stateMachineService.send({ type }));
  const stay = answer("BACK_NAVIGATION");
  // The back button counts as staying signed in. Returning true marks the press as handled, so
  // that it doesn't also navigate back.
  useHardwareBackPress(() => {
    stay();
    return true;
  });
  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      title={titles[tokenType]}
      text="Would you like to log out of your current account and log in with your new account?"
      actions={
        <>
          <Divider />
          <SentenceButton.Action onPress={answer("LOGIN_AFTER_PASSWORD_SET")}>
            Log in with new account
          </SentenceButton.Action>
          <Divider />
          <SentenceButton.Neutral onPress={stay}>Stay signed in with current account</SentenceButton.Neutral>
        </>
      }
    />
  );
}
