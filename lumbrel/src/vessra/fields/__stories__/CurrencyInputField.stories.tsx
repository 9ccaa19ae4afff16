import { ScrollView } from "react-native";
import { Avatar } from "../../Avatar/Avatar";
import { Text } from "../../text/Text";
import { useVessraTheme } from "../../theme/vessraTheme";
import { CurrencyInputField } from "../CurrencyInputField/CurrencyInputField";

export default { title: "Vessra/fields/CurrencyInputField" };

const avatar = <Avatar.UserAvatar user={{ firstName: "Ada", lastName: "Lovelace" }} />;
const press = () => {};

export const Entries = () => (
  <ScrollView>
    <CurrencyInputField.Detailed title="Travel" subtitle="$1,200.00 left" Avatar={avatar} required />
    <CurrencyInputField.Detailed title="Amount" subtitle="$400.00 total" rightSubTitle value={12050} emphasized />
    <CurrencyInputField.Detailed
      title="A budget whose name is rather long"
      value={999999999}
      validationMessage="More than the budget holds"
      helpMessage="Ask its owner"
    />
    <CurrencyInputField.Detailed title="Limit" subtitle="Monthly" value={5000} onPress={press} showNavArrow />
    <CurrencyInputField.DetailedForm
      title="Limit"
      Avatar={avatar}
      value={-500}
      subtitle={<Text.Caption>Over</Text.Caption>}
    />
    <CurrencyInputField.Inline title="Limit" required />
    <CurrencyInputField.Inline title="Limit" value={250000} onPress={press} showNavArrow />
    <CurrencyInputField.Inline title="Inactive" value={250000} inactive />
  </ScrollView>
);

export function Totals() {
  const { colors } = useVessraTheme();
  return (
    <ScrollView>
      <CurrencyInputField.InlineChart title="Available" value={99000} locked circleColor={colors.success} />
      <CurrencyInputField.InlineChart
        title="Reserved"
        value={1000}
        locked
        circleColor="hashed"
        subtitle="Until Friday"
      />
      <CurrencyInputField.InlineChart title="Points" value="12,000" locked includeCircle={false} />
      <CurrencyInputField.Source title="Travel" value={-1200} />
      <CurrencyInputField.Balance title="Balance" value={1200} />
      <CurrencyInputField.SplitBalance title="Ada" value={1200} balance={300} positiveValueIsInvalid />
      <CurrencyInputField.Total title="Total" value={1200} subtitle={<Text.Caption>of three people</Text.Caption>} />
      <CurrencyInputField.Hero title="Spent" value={123456} />
    </ScrollView>
  );
}
