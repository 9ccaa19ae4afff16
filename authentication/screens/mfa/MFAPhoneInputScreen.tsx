/*
 * Collects a phone number for text-message codes and hands it to the sign-in machine. The chosen
 * country and the typed number are kept as local state; the country selector writes the one, the
 * phone field the other. From both the screen works out whether Next may be pressed, and pressing
 * it sends ENROLL_MFA_SMS_REQUESTED. Nothing here opens the next screen: the code only sends the
 * event and shows itself busy while the machine is setting up.
 */
import { useRef, useState } from "react";
import { StyleSheet, type TextInput } from "react-native";
import { customText, Strings } from "~/app/configuration/registries";
import { FormScreen } from "~/app/core/components/FormScreen";
import { defaultSmsCountry } from "~/app/core/fields/countriesList";
import { PhoneNumberField } from "~/app/core/fields/PhoneNumberField";
import { getRawNumber } from "~/app/core/formatting/phoneNumber";
import { openScreen } from "~/app/core/navigation/openScreen";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { useNavigationComponentDidAppear } from "~/app/core/screenHooks/screenFocus";
import { useOpenLink } from "~/app/core/screenHooks/useOpenLink";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SelectionField } from "~/lumbrel/src/vessra/fields/SelectionField";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { Auth } from "../../Auth";
import { useAuthStateBackNav } from "../../navigation/useAuthStateBackNav";
import { useSignInMachine } from "../../useSignInMachine";

/** Asks for the phone that will get the codes. */
export function MFAPhoneInputScreen() {
  const { goBack } = useCoreNavigation();
  // Busy also disables Next, so the number can't be sent a second time while the setup runs.
  const isBusy = useSignInMachine().value === "mfaSetupInProgress";
  // The selector gets setCountry as its callback, so a choice made there renders this screen again
  // with the new name, code and isoCode.
  const [country, setCountry] = useState(defaultSmsCountry);
  // Number and validity come from the same onChange call and are stored together, so one is never
  // judged by the other's older value. It starts as not valid, which keeps Next disabled until the
  // field reports.
  const [phone, setPhone] = useState({ number: "", isValid: false });
  const input = useRef<TextInput>(null);
  useAuthStateBackNav();
  useNavigationComponentDidAppear(() => input.current?.focus());

  const phoneNumber = getRawNumber(phone.number);
  // Being valid is not enough: the raw number must also be longer than the country code. With a
  // code such as "+1", two characters long, a raw number of two characters or fewer leaves Next
  // disabled.
  const isComplete = phone.isValid && phoneNumber.length > country.countryCode.length;

  return (
    <FormScreen
      isBusy={isBusy}
      header={<SubPageHeader title="MFA registration" LeftComponent={<NavigationButton.Back onPress={goBack} />} />}
      footer={
        <FooterButton
          label="Next"
          type="action"
          disabled={!isComplete || isBusy}
          onPress={() => Auth.stateMachineService.send({ type: "ENROLL_MFA_SMS_REQUESTED", phoneNumber })}
        />
      }
    >
      <StyledText.BodyMedium style={styles.text}>
        Enter your phone number to continue. A code will be sent to this number to verify your identity.
      </StyledText.BodyMedium>
      <SelectionField
        label="Location"
        value={`${country.name} ${country.countryCode}`}
        onPress={() => openScreen("countrySelector", { selectedCountry: country, onSelectedCountry: setCountry })}
      />
      <PhoneNumberField
        ref={input}
        countryCode={country.isoCode}
        hideCountryCode
        onChange={(number, isValid) => setPhone({ number, isValid })}
      />
      <Terms />
    </FormScreen>
  );
}

/**
 * The notice on messages and their cost, with two links inside the running text.
 */
function Terms() {
  const { colors } = useTheme();
  const openLink = useOpenLink();
  // The name serves as the key of the address in Strings and as part of the failure message, for
  // example "Unable to open PRIVACY_POLICY_LINK URL". A new link needs its key added to this
  // union.
  const link = (text: string, name: "TERMS_AND_CONDITIONS_LINK" | "PRIVACY_POLICY_LINK") => (
    <Text.Caption color={colors.action} onPress={() => openLink(Strings[name], `Unable to open ${name} URL`)}>
      {text}
    </Text.Caption>
  );
  return (
    <Text.Caption style={styles.text}>
      By providing your phone number, you agree {customText.appName} will only send you text messages as part of the
      login process (1 per login). Message and data rates may apply. See our{" "}
      {link("Terms & Conditions", "TERMS_AND_CONDITIONS_LINK")} and {link("Privacy Policy", "PRIVACY_POLICY_LINK")} for
      more details.
    </Text.Caption>
  );
}

const styles = StyleSheet.create({ text: { padding: 24 } });
