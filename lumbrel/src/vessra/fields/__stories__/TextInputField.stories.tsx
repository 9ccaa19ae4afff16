/*
 * Shows the variants of TextInputField. The standard and the inline story run through the same
 * rows, each wrapped in a component that keeps the typed text, so every row can be edited
 * independently unless its props forbid it.
 */
import { type ComponentProps, useState } from "react";
import { ScrollView } from "react-native";
import { Text } from "../../text/Text";
import { TextInputField } from "../TextInputField";

export default { title: "Vessra/TextInputField" };

type Props = ComponentProps<typeof TextInputField.Standard>;

/**
 * The label comes before the spread, so a row can replace it, as "Disabled field" does. Value and
 * handler come after it, so the state wins over the starting text.
 */
function Row(props: Props) {
  const [value, setValue] = useState(props.value);
  return <TextInputField.Standard label="Corvena" {...props} value={value} onChangeText={setValue} />;
}

const rows: Props[] = [
  { value: "simple" },
  { value: "required", required: true },
  { value: "non editable", editable: false },
  {
    label: "Disabled field",
    value: "value",
    locked: true,
    helpMessage: "help message",
    validationMessage: "validation message",
  },
  { value: "with", validationMessage: "validation message" },
  { value: "with", helpMessage: "help message" },
  {
    value: "with",
    helpMessage: "very very very very very very very long help message spanning over more than one line",
  },
  { value: "hidden separator", hideSeparator: true },
];

export const _Standard = () => (
  <ScrollView>
    <Row value="simple with error message" helpMessage="testing red message" helpMessageColor="red" />
    <Row value="This is the long text. How do I make it longer? blah, blah, blah..." />
    {rows.map((row) => (
      <Row key={JSON.stringify(row)} {...row} />
    ))}
  </ScrollView>
);

/**
 * The last row has an element as its label and no value, so its placeholder is what shows.
 */
export const Inline = () => (
  <ScrollView>
    {rows.map((row) => (
      <Row key={JSON.stringify(row)} {...row} inline />
    ))}
    <Row
      label={<Text.FieldLabel color="#CECED5">Role</Text.FieldLabel>}
      inline
      locked
      placeholder="Member"
      helpMessage="Only admins can edit roles."
    />
  </ScrollView>
);

/**
 * These get neither a value nor a handler, just what is needed to see the placeholder.
 */
export const Hero = () => (
  <ScrollView>
    <TextInputField.Hero label="E-mail" placeholder="you@company.com" />
    <TextInputField.HeroNoLabel placeholder="A longer question that takes two lines" />
  </ScrollView>
);
