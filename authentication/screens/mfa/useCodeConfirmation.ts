import { useState } from "react";
import { Auth } from "../../Auth";
import type { AuthState } from "../../machine/vocabulary";
import { useSignInMachine } from "../../useSignInMachine";

const statesThatWait: AuthState[] = ["needsMfaSetupConfirmation", "needsMfaConfirmation"];

/** The code as far as it is typed, and how it is sent. The screen is busy until the machine waits for a code again. */
export function useCodeConfirmation() {
  const { value } = useSignInMachine();
  const [code, setCode] = useState("");
  return {
    code,
    setCode,
    isBusy: !statesThatWait.includes(value),
    confirm: (verificationCode: string) =>
      Auth.stateMachineService.send({ type: "SEND_MFA_CHALLENGE_CONFIRMATION", verificationCode }),
  };
}
