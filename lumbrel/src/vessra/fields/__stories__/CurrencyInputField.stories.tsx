/*
 * Shows the variants of CurrencyInputField side by side in their many states. The detailed story
 * crosses a few titles with the shared states, the two inline stories walk through the same rows,
 * and the larger totals go through one helper that takes the variant as a prop. The amounts are
 * fixed and no change handler is passed.
 */
import { type ComponentProps, Fragment } from "react";
import { ScrollView } from "react-native";
import { Text } from "../../text/Text";
import { CurrencyInputField } from "../CurrencyInputField/CurrencyInputField";

export default { title: "Vessra/Currency Input Field" };

const title = "Corvena uses Corvena";
const person = "Robin Falk";
/**
 * Plain text: the amount in it isn't computed from, or checked against, the value of a row.
 */
const subtitle = "$27.48 available";
const validationMessage = "Total split exceeds transaction balance";
const helpMessage = "Budget owners can spend directly from available funds ($15.00)";
const caption = <Text.Caption>Allow 5-7 business days for employees to receive payment.</Text.Caption>;

/**
 * The empty object is the plain state without an amount. Entries must differ from each other,
 * since their JSON serves as the key among siblings.
 */
const states: ComponentProps<typeof CurrencyInputField.Detailed>[] = [
  { inactive: true },
  {},
  { value: 2000 },
  { value: 2000, validationMessage },
  { value: 2000, locked: true },
  { value: 2000, helpMessage },
];

/**
 * Three sets of words times six states give 18 rows ahead of the ones written by hand. A set
 * without a subtitle gets a key that ends in "undefined", which still keeps it apart from the set
 * with the same title and a subtitle.
 */
export const _Detailed = () => (
  <ScrollView>
    {[{ title, subtitle }, { title: person }, { title: person, subtitle }].map((words) => (
      <Fragment key={words.title + words.subtitle}>
        {states.map((state) => (
          <CurrencyInputField.Detailed key={JSON.stringify(state)} {...words} {...state} />
        ))}
      </Fragment>
    ))}
    <CurrencyInputField.Detailed
      title={`${title} - Error`}
      subtitle={`${subtitle} - Error`}
      subtitleError
      locked
      value={2100}
    />
    <CurrencyInputField.Detailed
      title={`${person} has long name`}
      subtitle={subtitle}
      value={2000}
      helpMessage={helpMessage}
    />
    <CurrencyInputField.Detailed
      title="Total"
      subtitle="$273.48 available"
      value={2000}
      rightSubTitle
      caption={caption}
    />
    <CurrencyInputField.Detailed title="Total" subtitle="$273.48 available" value={2000} rightSubTitle />
    <CurrencyInputField.Detailed title="Total" subtitle="$273.48 available" value={2000} />
  </ScrollView>
);

export const _DetailedForm = () => (
  <ScrollView>
    <CurrencyInputField.DetailedForm title="Amount" value={2000} />
  </ScrollView>
);

/**
 * Shared by the inline and the chart story, so an entry may hold only props that both variants
 * take. Two titles occur twice, but with different values, so the JSON keys stay distinct. Values
 * are cents: 2886 stands for $28.86.
 */
const rows = [
  { title: "Inactive", inactive: true },
  { title: "Request amount" },
  { title: "Request amount", value: 2000 },
  { title: "Validation", value: 2000, validationMessage },
  { title: "Locked", locked: true },
  { title: "Help text", value: 2886, helpMessage },
  { title: "Overflow with big named label", value: 12345678 },
  { title: "Overflow with big named label" },
];

export const _Inline = () => (
  <ScrollView>
    {rows.map((row) => (
      <CurrencyInputField.Inline key={JSON.stringify(row)} {...row} />
    ))}
    <CurrencyInputField.Inline title="Show nav arrow" inactive showNavArrow />
    <CurrencyInputField.Inline
      title="Accessibility label"
      locked
      value={3000}
      accessibilityLabel="Testing the reader"
    />
  </ScrollView>
);

/**
 * The rows pass numbers, while the two fields after them pass a text that is already formatted,
 * such as "3,000" in an American locale.
 */
export const _InlineChart = () => (
  <ScrollView>
    {rows.map((row) => (
      <CurrencyInputField.InlineChart key={JSON.stringify(row)} {...row} />
    ))}
    <CurrencyInputField.InlineChart title="Request amount" value={(3000).toLocaleString()} />
    <CurrencyInputField.InlineChart title="Request amount" value={(3000).toLocaleString()} circleColor="hashed" />
  </ScrollView>
);

/**
 * The other variants handed to Totals must fit one of these two prop types.
 */
type TotalsProps = { Field: typeof CurrencyInputField.Total | typeof CurrencyInputField.SplitBalance };

/**
 * The second field repeats the same large value beside a longer title, to show how the two share
 * the width.
 */
const Totals = ({ Field }: TotalsProps) => (
  <ScrollView>
    <Field title={title} value={94178000} />
    <Field title={`${title} longer`} value={94178000} />
  </ScrollView>
);

export const _Source = () => <Totals Field={CurrencyInputField.Source} />;
export const _Hero = () => <Totals Field={CurrencyInputField.Hero} />;
export const _Balance = () => <Totals Field={CurrencyInputField.Balance} />;
export const _SplitBalance = () => <Totals Field={CurrencyInputField.SplitBalance} />;
export const _Total = () => <Totals Field={CurrencyInputField.Total} />;
