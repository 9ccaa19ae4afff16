import { StyleSheet, View } from "react-native";
import { ConfirmSheet } from "~/app/core/components";
import { Divider, FormattedCurrency, formatUsCurrency, nameAndValue, StyledText } from "~/lumbrel/src";

type SendFundsConfirmProps = {
  budgetName: string;
  /** Who gets something. */
  people: string;
  /** In cents, for all of them together. */
  amount: number;
  /** What there is to send; Infinity where only the company's credit limits it. */
  prevBalance: number;
  /** Runs when the sheet has gone, and once. */
  onConfirm(): void;
};

/** Shows what a send will cost before anything is sent. */
export const SendFundsConfirm = ({ budgetName, people, amount, prevBalance, onConfirm }: SendFundsConfirmProps) => (
  <ConfirmSheet title="Confirm send" answer={`Send ${formatUsCurrency(amount)}`} onConfirm={onConfirm}>
    <Line name="To" value={people} />
    <Line name="Budget" value={budgetName} />
    {prevBalance !== Infinity && (
      <>
        <Divider />
        <Line name="Previous balance" cents={prevBalance} />
        <Line name="" cents={-amount} />
        <Divider isEmphasis />
        <Line name="New balance" cents={prevBalance - amount} />
      </>
    )}
  </ConfirmSheet>
);

const Line = ({ name, value, cents }: { name: string; value?: string; cents?: number }) => (
  <View style={nameAndValue.line}>
    <StyledText.BodyMedium style={styles.name}>{name}</StyledText.BodyMedium>
    <StyledText.BodyMediumEmphasis style={styles.value} testID={name.toLowerCase()}>
      {cents === undefined ? value : <FormattedCurrency value={cents} />}
    </StyledText.BodyMediumEmphasis>
  </View>
);

const styles = StyleSheet.create({
  name: { flexGrow: 1 },
  value: { maxWidth: "100%", textAlign: "right" },
});
