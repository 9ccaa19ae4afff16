/*
 * Collects what the identity check needs to know about somebody, has it confirmed on a sheet and
 * sends it. Submit only opens that sheet and hands it `send`, so nothing goes to the backend until
 * the sheet calls back. The passport switch decides which document is checked, shown and sent,
 * while what was typed for the other one stays in the state and is left out. A birth date that the
 * backend already has comes before a typed one in display, check and submission.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { Keyboard, type ScrollView, StyleSheet } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { HelpLinks } from "~/app/core/appEnums";
import { FormScreen } from "~/app/core/components/FormScreen";
import { DateOfBirthField } from "~/app/core/fields/DateOfBirthField";
import { openScreen } from "~/app/core/navigation/openScreen";
import { useCover } from "~/app/core/screenHooks/useCover";
import { useOpenLink } from "~/app/core/screenHooks/useOpenLink";
import type { OfacInfoCollectionQuery } from "~/generated/api";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { FieldSection } from "~/lumbrel/src/vessra/fields/FieldSection";
import { SelectionField } from "~/lumbrel/src/vessra/fields/SelectionField";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { ToggleInputField } from "~/lumbrel/src/vessra/fields/ToggleInputField";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import type { OfacCountry } from "./ofacCountriesList";
import { SocialSecurityNumberField } from "./SocialSecurityNumberField";
import { useProvideOfacInfo } from "./useProvideOfacInfo";

/**
 * The user can't be null here, so the form is to be rendered only once the query has brought one.
 */
type InformationFormProps = { user: NonNullable<OfacInfoCollectionQuery["ofacCurrentUser"]>; header: ReactNode };

/**
 * Compares the length alone, which is 11 with both dashes: "123-45-6789" is whole, "123-45-678" is
 * not. What the characters are isn't looked at.
 */
const isWhole = (socialSecurityNumber: string) => socialSecurityNumber.length === "ddd-dd-dddd".length;

/** People read and type MM/DD/YYYY, the backend YYYY-MM-DD. */
const shownDate = (date: string) => date.replace(/(\d+)-(\d+)-(\d+)/, "$2/$3/$1");
/**
 * "04/12/1990" becomes "1990-04-12". Text without such a date in it, the empty one included, comes
 * back as it was.
 */
const sentDate = (date: string) => date.replace(/(\d+)\/(\d+)\/(\d+)/, "$3-$1-$2");

export function InformationForm({ user, header }: InformationFormProps) {
  const { showCriticalAlert } = useShowAlerts();
  const cover = useCover();
  const [provideInfo, { loading: isSending }] = useProvideOfacInfo();
  const [birthDate, setBirthDate] = useState({ text: "", isValid: false });
  const [number, setNumber] = useState("");
  const [numberMessage, setNumberMessage] = useState<string>();
  const [hasPassport, setHasPassport] = useState(false);
  const [passportNumber, setPassportNumber] = useState("");
  const [country, setCountry] = useState<OfacCountry>();

  const form = useRef<ScrollView>(null);
  // The passport fields appear at the bottom, so the form scrolls down to them. The effect also
  // runs once when the form is first shown.
  useEffect(() => form.current?.scrollToEnd(), [hasPassport]);

  const name = `${user.firstName} ${user.lastName}`;
  // An unknown date becomes an empty string, which is what lets `||` fall back to the typed date
  // further down and leaves the field open for typing.
  const knownDate = user.dateOfBirth ?? "";
  // A passport counts only with both its number and its country. A number typed before the switch
  // was turned on doesn't help then.
  const isIdentified = hasPassport ? passportNumber !== "" && country !== undefined : isWhole(number);

  // Runs when the field loses focus, so nobody is told of an invalid number while still typing it.
  // Focus takes the message away again.
  const checkNumber = () => setNumberMessage(isWhole(number) ? undefined : "Invalid Number");

  // With a passport the number field is locked, so its message has to go, as nobody could correct
  // what it complains about. Switching back checks at once, and a number that is empty or half
  // typed gets its message without being touched.
  function changeDocument(isPassport: boolean) {
    setHasPassport(isPassport);
    if (isPassport) setNumberMessage(undefined);
    else checkNumber();
  }

  function send() {
    // Only the typed date is turned around, since the known one already has the backend's form.
    const person = { userId: user.id, dateOfBirth: knownDate || sentDate(birthDate.text) };
    // One of the two documents goes out, never both. The country is optional in the type alone:
    // Submit stays disabled until one is chosen.
    const identity = hasPassport ? { passportNumber, passportCountry: country?.id } : { socialSecurityNumber: number };
    provideInfo(
      { ...person, ...identity },
      {
        onSuccess: () => openScreen("ofacStatusInfo", { ofacStatus: "REVIEWING" }),
        // A failure clears nothing, so the form keeps its input and Submit can be pressed again.
        onFailure: () =>
          showCriticalAlert({
            title: "Submission failed",
            message: "Could not submit your information. Please try again later.",
          }),
      },
    );
  }

  // The sheet gets `send` from the same render as the texts it shows, so what is confirmed is what
  // will be sent. Of the document it gets just the last four characters: "C01X00T47" is shown as
  // "•••••0T47". Which of `ssn` and the passport fields is passed also tells the sheet what to
  // display.
  function confirm() {
    Keyboard.dismiss();
    openScreen("ofacSubmitConfirmation", {
      onConfirm: send,
      name,
      birthDate: shownDate(knownDate) || birthDate.text,
      ...(hasPassport
        ? { passportNumberLastFour: `•••••${passportNumber.slice(-4)}`, issuingCountry: country?.name }
        : { ssn: `•••-••-${number.slice(-4)}` }),
    });
  }

  return (
    <FormScreen
      ref={form}
      header={header}
      isBusy={isSending}
      footer={
        <FooterButton
          label="Submit"
          type="action"
          disabled={isSending || !isIdentified || !(knownDate || birthDate.isValid)}
          onPress={confirm}
        />
      }
    >
      <FieldSection>
        <TextInputField.Hero label="Name" value={name} locked />
      </FieldSection>
      <FieldSection>
        <DateOfBirthField
          value={shownDate(knownDate)}
          disabled={knownDate !== ""}
          onChange={(text, isValid) => setBirthDate({ text, isValid })}
        />
        <SocialSecurityNumberField
          value={number}
          onChange={setNumber}
          onFocus={() => setNumberMessage(undefined)}
          onBlur={checkNumber}
          validationMessage={numberMessage}
          locked={hasPassport}
        />
        <ToggleInputField
          label="I do not have a SSN"
          helpMessage="Use passport information."
          value={hasPassport}
          onToggle={changeDocument}
        />
        {hasPassport && (
          <>
            <TextInputField.Standard
              label="Passport number"
              placeholder="xxxxxxxxx"
              inline
              multiline={false}
              autoCapitalize="characters"
              autoComplete="off"
              autoCorrect={false}
              keyboardType="numbers-and-punctuation"
              value={passportNumber}
              style={cover}
              onChangeText={setPassportNumber}
            />
            <SelectionField
              label="Issuing country"
              placeholder="Select country"
              value={country?.name}
              onPress={() =>
                openScreen("ofacCountrySelector", {
                  onSelectedCountry: setCountry,
                  selectedCountry: country,
                  removeUSA: true,
                })
              }
            />
          </>
        )}
      </FieldSection>
      <DataSafetyLink />
    </FormScreen>
  );
}

function DataSafetyLink() {
  const { colors } = useTheme();
  const openLink = useOpenLink();
  const open = () => openLink(HelpLinks.DATA_SECURITY_ARTICLE_LINK, "Error opening DATA_SECURITY_ARTICLE_LINK URL");
  return (
    <Text.Caption color={colors.action} onPress={open} style={styles.link}>
      How do we keep your data safe?
    </Text.Caption>
  );
}

const styles = StyleSheet.create({ link: { padding: 24 } });
