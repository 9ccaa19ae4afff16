/*
 * Asks for the PIN and decrypts the stored refresh token with it, which goes to the machine in
 * PIN_SUCCEEDED. Each digit passes through change, which counts tries, before usePinInput gets it
 * and calls unlock for a typed PIN. An error from there takes one of two ways: a wrong PIN or a
 * missing credential costs tries and may log out, anything else is logged and reported. The same
 * screen serves a locked app and a signed-in person who is replacing the PIN.
 */
import { delay } from "es-toolkit";
import { useState } from "react";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { useShowAlerts } from "~/app/core/alerts/alertsContext";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { useHardwareBackPress } from "~/lumbrel/src/interaction/useHardwareBackPress";
import { SignOutIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/SignOutIcon";
import { exitApp } from "~/platform/backKey";
import { Auth } from "../../Auth";
import { decryptData, getKey } from "../../credentials/pinCredential";
import { getErrorMessage } from "../../errors/errorText";
import { handleAuthErrors } from "../../errors/handleAuthErrors";
import { TypedError } from "../../errors/TypedError";
import { useAuthStateBackNav } from "../../navigation/useAuthStateBackNav";
import { useSignInEvents } from "../../useSignInMachine";
import { PinEntry } from "./PinEntry";
import { storedRecord } from "./storedRecord";
import { pinLength, usePinInput } from "./usePinInput";
import { usePinTries } from "./usePinTries";

/**
 * Compared with the message of a caught error, so it has to match that message letter for letter.
 */
const noCredential = "no creds found";

/** How a wrong PIN shows itself, or that there is nothing left for a right one to open. */
const refusals = ["Decrypt failed", noCredential];

const allowedTries = 3;

type PinRequestScreenProps = {
  /** Another method is to take the PIN's place, so the person is signed in and may go back. */
  dontShowForgotPIN?: boolean;
  /** The app is locked. */
  disableHardwareBackButton?: boolean;
};

const logOut = () => Auth.stateMachineService.send({ type: "LOG_OUT" });

/** Opens the stored credential with its PIN. */
export function PinRequestScreen({ dontShowForgotPIN = false, disableHardwareBackButton }: PinRequestScreenProps) {
  const { goBack } = useCoreNavigation();
  const { APM } = useFeatureAPM();
  const { showConfirmationDialog, showCriticalAlert } = useShowAlerts();
  const tries = usePinTries();
  const [isAsking, setAsking] = useState(false);
  const [verdict, setVerdict] = useState("");
  const { pin, phase, check, refuse, clear, entry } = usePinInput(unlock);

  useAuthStateBackNav(dontShowForgotPIN);
  // On a locked app the back key closes the app, and the handler answers true. Otherwise it does
  // nothing and answers false.
  useHardwareBackPress(() => {
    if (disableHardwareBackButton) exitApp();
    return !!disableHardwareBackButton;
  });
  // Clears the entry on an ERROR event, whoever sent it, so that typing can start afresh.
  useSignInEvents(({ event }) => {
    if (event.type === "ERROR") clear();
  });

  function change(digits: string) {
    // Taking back the third digit counts as well; so does a PIN that was pasted whole.
    const isTry = pin.length >= pinLength - 1 || digits.length >= pinLength;
    // Counted before the digits are passed on, so the count doesn't wait for the outcome of
    // unlock. With "123" typed, a fourth digit counts through the first condition; "1234" pasted
    // into an empty entry counts through the second. Outside the typing phase nothing is counted.
    if (phase === "typing" && isTry) tries.add();
    entry.onChangePin(digits);
  }

  async function unlock(typed: string) {
    check();
    const machine = Auth.stateMachineService;
    try {
      const record = await storedRecord();
      await delay(100); // long enough for the indicator to be seen
      const refreshToken = await decryptData(JSON.parse(record), await getKey(typed));
      // Reached only when the decryption has succeeded: a wrong PIN throws in the line above and
      // keeps its count.
      tries.forget();
      machine.send({ type: "PIN_SUCCEEDED", refreshToken });
    } catch (error) {
      if (refusals.includes(getErrorMessage(error))) await refuseCredential(getErrorMessage(error));
      else reportFailure(error);
    }
  }

  async function refuseCredential(reason: string) {
    refuse();
    // The count already includes the try that has just failed. After two tries 3 - 2 leaves 1, and
    // the text says "1 try left"; after the third, 0 are left and the person is logged out, even
    // if the credential is missing as well.
    const left = allowedTries - (await tries.count());
    if (left <= 0) {
      logOut();
      showCriticalAlert({
        title: "You were logged out",
        message: "Your PIN was wrong too often. Log in to choose a new one.",
      });
    } else if (reason === noCredential) {
      // No further PIN could help here. Unlike above, the logout waits until the alert is
      // confirmed.
      showCriticalAlert({
        title: "Security check",
        message: "You will be logged out. To reset your PIN log back in.",
        onConfirm: logOut,
      });
    } else {
      setVerdict(`Wrong PIN, ${left} ${left === 1 ? "try" : "tries"} left`);
    }
  }

  function offerNewLogin() {
    // Disables the keyboard while the dialog is open. Cancelling sets it back, and PinEntry then
    // focuses its input again; confirming logs out, so nothing needs to be set back.
    setAsking(true);
    showConfirmationDialog({
      title: "To reset your PIN, log out, then log back in.",
      confirmButtonLabel: "Log out",
      confirmIcon: SignOutIcon,
      onConfirm: logOut,
      onCancel: () => setAsking(false),
    });
  }

  function reportFailure(error: unknown) {
    const { state, send } = Auth.stateMachineService;
    APM.log.error("Pin Request: Unable to decrypt credentials.", { error, errorMessage: getErrorMessage(error) });
    // The person gets this general text, while the error itself goes to the log above.
    const failure = new TypedError("PIN_ERROR", "Unable to decrypt credentials. Please try again.");
    handleAuthErrors(failure, state.context, (event) => {
      send(event);
      clear();
    });
  }

  return (
    <PinEntry
      {...entry}
      onChangePin={change}
      titleText="Enter PIN"
      verdict={verdict}
      hideBackPress={!dontShowForgotPIN}
      navBack={goBack}
      showBackgroundImage={!dontShowForgotPIN}
      keyboardDisabled={isAsking}
      subtext={dontShowForgotPIN ? undefined : "Forgot PIN?"}
      onSubtextPress={offerNewLogin}
    />
  );
}
