import { useState } from "react";
import { Auth } from "../../Auth";
import { TypedError } from "../../errors/TypedError";
import type { AuthState } from "../../machine/vocabulary";
import { useSignInEvents, useSignInMachine } from "../../useSignInMachine";

const statesThatWait: AuthState[] = ["needsMfaSetupConfirmation", "needsMfaConfirmation"];

/** The code as far as it is typed, and how it is sent. The screen is busy until the machine waits for a code again. */
export function useCodeConfirmation() {
  const { value } = useSignInMachine();
  const [code, setCode] = useState("");
  const [isWrong, setWrong] = useState(false);
  useSignInEvents(({ event }) => {
    if (event.type === "ERROR" && event.error instanceof TypedError) setWrong(event.error.type === "INCORRECT_CODE");
  });
  return {
    code,
    /** For the field in which it is typed. */
    field: {
      value: code,
      onChangeText(typed: string) {
        setWrong(false);
        setCode(typed);
      },
      onFocus: () => setWrong(false),
      validationMessage: isWrong ? "Incorrect or expired verification code." : undefined,
    },
    isBusy: !statesThatWait.includes(value),
    confirm: (verificationCode: string) =>
      Auth.stateMachineService.send({ type: "SEND_MFA_CHALLENGE_CONFIRMATION", verificationCode }),
  };
}
