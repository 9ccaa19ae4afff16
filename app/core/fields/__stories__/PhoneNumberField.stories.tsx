import { ScrollView } from "react-native";
import { PhoneNumberField } from "../PhoneNumberField";

export default { title: "Core/PhoneNumberField" };

export const Examples = () => (
  <ScrollView>
    <PhoneNumberField />
    <PhoneNumberField value="+14155550142" />
    <PhoneNumberField value="+442079460958" countryCode="GB" />
    <PhoneNumberField value="+442079460958" countryCode="GB" hideCountryCode />
    <PhoneNumberField value="+14155550142" externalValidationError="This number is taken" />
    <PhoneNumberField value="+14155550142" locked />
  </ScrollView>
);
