/*
 * Takes a new PIN, refuses it with a reason if refusalOf finds one, and otherwise passes it to the
 * screen that asks for it again. The phases of usePinInput drive this through timers: each phase
 * starts the next wait. The refusal text has a timer of its own.
 */
import { useEffect, useState } from "react";
import { openScreen } from "~/app/core/navigation/openScreen";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { keyValueStore } from "~/platform/keyValueStore";
import { PIN_TRIES_KEY } from "../../credentials/pinCredential";
import type { AuthState } from "../../machine/vocabulary";
import { useAuthStateBackNav } from "../../navigation/useAuthStateBackNav";
import { useSignInMachine } from "../../useSignInMachine";
import { PinEntry } from "./PinEntry";
import { refusalOf } from "./pinRules";
import { usePinInput } from "./usePinInput";
import { useTimeoutInFront } from "./useTimeoutInFront";

/** Afterwards the screen closes by itself: because the PIN is stored, or because it couldn't be. */
const statesBefore: AuthState[] = ["setupSecondaryAuth", "setupSecondaryAuthInProgress", "setupNewSecondaryAuth"];

/** Takes a new PIN, unless it is too easy to guess. */
export function PinSetScreen() {
  const { goBack } = useCoreNavigation();
  const { value: state } = useSignInMachine();
  const [refusal, setRefusal] = useState<string>();
  const [isReading, setReading] = useState(false);
  const { pin, phase, check, refuse, clear, entry } = usePinInput((typed) => {
    const reason = refusalOf(typed);
    // Set for an accepted PIN too, where undefined takes away the reason given for the one before.
    setRefusal(reason);
    if (reason) refuse();
  });
  useAuthStateBackNav(statesBefore.includes(state));

  useEffect(() => {
    // A failure of the store is ignored, so it can't keep anybody from choosing a PIN.
    keyValueStore.removeItem(PIN_TRIES_KEY).catch(() => {}); // a new PIN has all its tries
  }, []);

  useTimeoutInFront(() => setRefusal(undefined), refusal ? 1000 : null);
  // A complete PIN waits 100 before check is called, and the checking phase lasts another 300, so
  // the confirmation opens about 400 after the last digit.
  useTimeoutInFront(check, phase === "complete" ? 100 : null);
  useTimeoutInFront(
    () => {
      openScreen("pinConfirm", { pinToConfirm: pin });
      // Empties the entry behind the confirmation, so whoever comes back from there starts with no
      // digits.
      clear();
    },
    phase === "checking" ? 300 : null,
  );

  function showTips() {
    setReading(true);
    // Drops digits typed so far; the keyboard stays disabled until the sheet reports that it was
    // dismissed.
    clear();
    openScreen("pinTipsBottomSheet", { onDismiss: () => setReading(false) });
  }

  return (
    <PinEntry
      {...entry}
      titleText="Choose 4-digit PIN"
      subtext={refusal}
      navBack={goBack}
      keyboardDisabled={isReading}
      footer={
        <SentenceButton.Neutral disabled={phase === "checking"} onPress={showTips}>
          Need tips?
        </SentenceButton.Neutral>
      }
    />
  );
}
