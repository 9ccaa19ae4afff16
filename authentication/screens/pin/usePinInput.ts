import { useState } from "react";

export const pinLength = 4;

/** A complete PIN is looked at, perhaps for a while, and then refused or cleared. */
type Phase = "typing" | "complete" | "checking" | "refused";

/** The PIN as it is typed. `onComplete` runs once for each complete one; until that is dealt with, nothing can be typed. */
export function usePinInput(onComplete: (pin: string) => void) {
  const [pin, setPin] = useState("");
  const [phase, setPhase] = useState<Phase>("typing");

  function clear() {
    setPin("");
    setPhase("typing");
  }

  return {
    pin,
    phase,
    clear,
    /** Shows that the PIN is being checked. */
    check: () => setPhase("checking"),
    /** Shakes the dots. The next PIN can be typed when they are still again. */
    refuse: () => setPhase("refused"),
    /** What the entry control needs of all this. */
    entry: {
      pinValue: pin,
      activeDots: pin.length,
      checkingPinIndicator: phase === "checking",
      pinConfirmFailed: phase === "refused",
      onFailureShakeCompletion: clear,
      onChangePin(digits: string) {
        if (phase !== "typing") return;
        const typed = digits.slice(0, pinLength);
        setPin(typed);
        if (typed.length < pinLength) return;
        setPhase("complete");
        onComplete(typed);
      },
    },
  };
}
