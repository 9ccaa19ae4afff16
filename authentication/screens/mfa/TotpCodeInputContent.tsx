/*
 * Sends a code from an authenticator app to the sign-in machine. The typed text, its error message
 * and the sending all come from useCodeConfirmation, so this component only lays them out.
 * Enrolling changes the title and puts a help article where a login offers the way to an MFA
 * reset.
 */
import { StyleSheet } from "react-native";
import { FormScreen } from "~/app/core/components/FormScreen";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { useAuthStateBackNav } from "../../navigation/useAuthStateBackNav";
import { HelpButton } from "../HelpButton";
import { ResetMfaButton } from "./ResetMfaButton";
import { useCodeConfirmation } from "./useCodeConfirmation";
import { codeLength, VerificationCodeField } from "./VerificationCodeField";

/** Takes the code that an authenticator app shows: the first one of a new second factor, or that of a login. */
export function TotpCodeInputContent({ isEnrolling = false }: { isEnrolling?: boolean }) {
  const { goBack } = useCoreNavigation();
  // VerificationCodeField drops all but digits and cuts the rest to codeLength before it reaches
  // code. A pasted "123 456" is thus kept as "123456", and its six digits enable Verify. Typing or
  // focusing the field clears the message about an incorrect code.
  const { code, field, isBusy, confirm } = useCodeConfirmation();
  useAuthStateBackNav();

  // Verify needs a full code and a machine that waits for one, so it stays disabled while a code
  // is being checked.
  return (
    <FormScreen
      isBusy={isBusy}
      header={
        <SubPageHeader
          title={isEnrolling ? "MFA Registration" : "MFA"}
          LeftComponent={<NavigationButton.Back onPress={goBack} />}
        />
      }
      footer={
        <FooterButton
          label="Verify"
          type="action"
          disabled={code.length < codeLength || isBusy}
          onPress={() => confirm(code)}
        />
      }
    >
      <StyledText.BodyMedium style={styles.text}>
        Enter the 6-digit verification code from your{" "}
        <StyledText.BodyMediumEmphasis>authenticator app.</StyledText.BodyMediumEmphasis>
      </StyledText.BodyMedium>
      <VerificationCodeField {...field} />
      {isEnrolling ? (
        <HelpButton article="TOTP_MFA_INSTRUCTIONS_LINK" screen="TotpCodeInput">
          Need more detailed instructions?
        </HelpButton>
      ) : (
        <ResetMfaButton />
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ text: { padding: 24 } });
