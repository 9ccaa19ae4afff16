/*
 * Renders one field for each kind of text that TextInputHelpers knows.
 */
import { mapKeys, mapValues } from "es-toolkit";
import { FieldExamples } from "~/lumbrel/stories/FieldExamples";
import { BaseTextInputField } from "../BaseTextInputField";
import { TextInputHelperName, TextInputHelpers } from "../TextInputHelpers";

export default { title: "Orvane/patterns/Input Fields/TextInputHelpers" };

/**
 * The enum supplies the fixed kinds, so a new one appears here by itself. Kinds made by a function
 * must be called and are listed by hand.
 */
const helpers = {
  ...mapValues(TextInputHelperName, (name) => TextInputHelpers[name]),
  currencyUSD: TextInputHelpers.currencyUSD(),
  streetAddressLine1: TextInputHelpers.streetAddressLine1(),
  addressPostalCode: TextInputHelpers.addressPostalCode("US"),
  phoneNumber: TextInputHelpers.phoneNumber("US"),
};

const examples = mapKeys(
  mapValues(helpers, (helper) => <BaseTextInputField textInputHelper={helper} />),
  (_, name) => `TextInputHelpers.${name}`,
);

export const _Default = () => <FieldExamples examples={examples} />;
