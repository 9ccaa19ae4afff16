import { Field, Text } from "~/lumbrel/src";

type Fact = [label: string, value: string | null | undefined];

/** What is known of something, a row for each. */
export const Facts = ({ facts }: { facts: Fact[] }) =>
  facts.map(
    ([label, value]) =>
      !!value && <Field key={label} label={label} value={<Text.FieldValueStandard>{value}</Text.FieldValueStandard>} />,
  );
