/*
 * Compares a second typing of the PIN with the one it was given. When they agree, it derives a key
 * from the PIN, encrypts the refresh token from the machine's context and sends the token in both
 * forms with PIN_SUCCEEDED. When they differ, the entry is refused and the screen goes back after
 * the shake.
 */
import { StackActions } from "@react-navigation/native";
import { useState } from "react";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { navigationRef } from "~/app/core/navigation/navigationRef";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { Auth } from "../../Auth";
import { encryptData, getKey } from "../../credentials/pinCredential";
import { handleAuthErrors } from "../../errors/handleAuthErrors";
import { TypedError } from "../../errors/TypedError";
import { PinEntry } from "./PinEntry";
import { usePinInput } from "./usePinInput";
import { useTimeoutInFront } from "./useTimeoutInFront";

/** Takes the new PIN once more, and encrypts the session's credential with it. */
export function PinConfirmScreen({ pinToConfirm }: { pinToConfirm: string }) {
  const { goBack } = useCoreNavigation();
  const { APM } = useFeatureAPM();
  const [hasShaken, setShaken] = useState(false);
  const { phase, check, refuse, clear, entry } = usePinInput((typed) => {
    if (typed === pinToConfirm) secureWith(typed);
    else refuse();
  });
  // The delay stays null until the shake has ended; the 750 after it leave time to read that the
  // PIN does not match.
  useTimeoutInFront(goBack, hasShaken ? 750 : null);

  async function secureWith(pin: string) {
    check();
    const machine = Auth.stateMachineService;
    try {
      const { refreshToken } = machine.state.context;
      const encryptedRefreshToken = await encryptData(refreshToken, await getKey(pin));
      // Read before the event is sent, because PIN_SUCCEEDED may move the machine on and the old
      // state would be lost.
      const isChange = machine.state.value === "setupNewSecondaryAuth";
      machine.send({ type: "PIN_SUCCEEDED", refreshToken, encryptedRefreshToken });
      if (isChange) navigationRef.dispatch(StackActions.pop(2)); // with the screen where it was chosen
    } catch (error) {
      APM.log.error("Pin Confirm: Unable to encrypt credentials.", { error });
      const failure = new TypedError("PIN_ERROR", "Unable to encrypt credentials. Please try again.", { cause: error });
      // The entry is cleared only once handleAuthErrors has handed over its event, so the PIN can
      // then be typed again.
      handleAuthErrors(failure, machine.state.context, (event) => {
        machine.send(event);
        clear();
      });
    }
  }

  return (
    <PinEntry
      {...entry}
      titleText="Re-enter your PIN"
      subtext={phase === "refused" ? "PIN does not match" : undefined}
      onFailureShakeCompletion={() => setShaken(true)}
      navBack={goBack}
    />
  );
}
