/*
 * Brings a texted code to the sign-in machine, either typed by hand or read from an arriving
 * message. Both ways end in confirm from useCodeConfirmation, which also holds the typed text, the
 * error and the busy state. The machine's events drive the resend button, which reports a new code
 * only when the machine says that it was sent.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet } from "react-native";
import { FormScreen } from "~/app/core/components/FormScreen";
import { displayPhoneNumber } from "~/app/core/formatting/phoneNumber";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { onSmsCode } from "~/platform/smsCode";
import { Auth } from "../../Auth";
import { useAuthStateBackNav } from "../../navigation/useAuthStateBackNav";
import { useSignInEvents } from "../../useSignInMachine";
import { ResetMfaButton } from "./ResetMfaButton";
import { useCodeConfirmation } from "./useCodeConfirmation";
import { codeLength, VerificationCodeField } from "./VerificationCodeField";

type SMSCodeInputScreenProps = { phoneNumber: string; isEnrolling?: boolean };

/** Takes the code of a text message: the first one of a new second factor, or that of a login. */
export function SMSCodeInputScreen({ phoneNumber, isEnrolling = false }: SMSCodeInputScreenProps) {
  const { goBack } = useCoreNavigation();
  // While the machine is in a state that doesn't wait for a code, isBusy holds back both Next and
  // the resend button.
  const { code, field, isBusy, confirm } = useCodeConfirmation();
  useAuthStateBackNav();

  // An effect event sees the field and confirm of the latest render, so the subscription below
  // needn't be renewed at each one.
  const takeMessage = useEffectEvent((message: string) => {
    // Finds the first six digits in a row: "Your code is 123456." gives "123456". Without a match
    // the empty array leaves received undefined and the message is ignored.
    const [received] = /\d{6}/.exec(message) ?? [];
    if (!received) return;
    field.onChangeText(received);
    // The code is passed along directly, because the state set one line above can't be read before
    // the next render.
    confirm(received);
  });
  // Subscribes once on mounting. What onSmsCode returns becomes the effect's cleanup.
  useEffect(() => onSmsCode((message) => takeMessage(message)), []);

  return (
    <FormScreen
      isBusy={isBusy}
      header={
        isEnrolling ? (
          <SubPageHeader title="MFA Registration" LeftComponent={<NavigationButton.Back onPress={goBack} />} />
        ) : (
          <SubPageHeader title="MFA" LeftComponent={<NavigationButton.Cancel onPress={goBack} />} />
        )
      }
      footer={
        <FooterButton
          label="Next"
          type="action"
          disabled={code.length < codeLength || isBusy}
          onPress={() => confirm(code)}
        />
      }
    >
      <StyledText.BodyMedium style={styles.text}>
        Please enter the 6-digit verification code sent to {isEnrolling ? displayPhoneNumber(phoneNumber) : phoneNumber}
        .
      </StyledText.BodyMedium>
      <VerificationCodeField {...field} />
      <ResendButton disabled={isBusy} />
      {!isEnrolling && <ResetMfaButton />}
    </FormScreen>
  );
}

/** Says for a moment that another code is on its way. */
function ResendButton({ disabled }: { disabled: boolean }) {
  const [isSent, setSent] = useState(false);
  useSignInEvents(({ event }) => {
    if (event.type === "CHALLENGE_SENT_SUCCESSFULLY") setSent(true);
  });
  // Shows the notice for three seconds and then frees the button. The cleanup stops the timer if
  // the screen goes away first.
  useEffect(() => {
    if (!isSent) return;
    const timer = setTimeout(() => setSent(false), 3000);
    return () => clearTimeout(timer);
  }, [isSent]);
  return (
    <SentenceButton.Neutral
      disabled={disabled || isSent}
      onPress={() => Auth.stateMachineService.send({ type: "RESEND_MFA_CHALLENGE_REQUESTED" })}
    >
      {isSent ? "A New Code Has Been Sent!" : "Resend Code"}
    </SentenceButton.Neutral>
  );
}

const styles = StyleSheet.create({ text: { padding: 24 } });
