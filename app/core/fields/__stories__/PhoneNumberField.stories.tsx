/*
 * Renders the phone number field in one scrolling column: empty, relabelled, cut short, with
 * numbers of two countries, locked, inline and with an error handed in from outside.
 */
import { ScrollView } from "react-native";
import { PhoneNumberField } from "../PhoneNumberField";

export default { title: "Pellion/PhoneNumberField" };

const american = "415 555 0142";
/**
 * Carries its own +44, so that one value can be shown with and without its country code.
 */
const british = "+44 20 7946 0958";

export const Examples = () => (
  <ScrollView>
    <PhoneNumberField value="" />
    <PhoneNumberField label="Custom Label" placeholder="custom placeholder" value="" />
    <PhoneNumberField label="Incomplete Number" value="415555" />
    <PhoneNumberField label="US number" value={american} />
    <PhoneNumberField label="International number" value={british} />
    <PhoneNumberField label="International number without country code" value={british} hideCountryCode />
    <PhoneNumberField label="locked" value={american} locked />
    <PhoneNumberField label="inline" value={american} inline />
    <PhoneNumberField label="Refused" value={american} externalValidationError="This number is taken" />
  </ScrollView>
);
