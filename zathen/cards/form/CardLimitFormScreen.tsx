import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { BufferWarning } from "~/app/core/budgets";
import { takenFromBuffer } from "~/app/core/budgets/whatIsLeft";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { CurrencyInputField, formatUsCurrency, ListItem, NavigationButton } from "~/lumbrel/src";

type CardLimitFormScreenProps = {
  title: string;
  cardName: string;
  budgetName: string;
  /** In cents: what the card has of it now, and what is left in the budget. */
  limit?: number;
  /** What the limit is called, and what it truly is. */
  limitName?: string;
  available: number;
  /** What the budget has besides, for what costs more than was planned. */
  buffer?: number;
  isLimitlessBudget?: boolean;
  /** The screen closes when the promise resolves. */
  onSave(cents: number): Promise<unknown>;
};

/** Takes an amount for a card, as much as its budget has. */
export function CardLimitFormScreen({
  title,
  limit = 0,
  limitName = "current limit",
  available,
  buffer = 0,
  isLimitlessBudget,
  ...props
}: CardLimitFormScreenProps) {
  const { goBack } = useCoreNavigation();
  const [amount, setAmount] = useState(limit);
  const [isSaving, setIsSaving] = useState(false);
  // What a card has spent too much took nothing from what is left.
  const left = available + limit - Math.max(amount, 0);
  const isTooMuch = !isLimitlessBudget && amount > 0 && left + buffer < 0;
  const save = () => {
    setIsSaving(true);
    props.onSave(amount).then(goBack, () => setIsSaving(false));
  };
  return (
    <FormScreen
      header={
        <SubPageHeader
          title={title}
          LeftComponent={<NavigationButton.Cancel onPress={goBack} />}
          RightComponent={<NavigationButton.Save disabled={isSaving || isTooMuch} onPress={save} />}
        />
      }
    >
      {isLimitlessBudget ? (
        <ListItem.Small title={props.budgetName} />
      ) : (
        <CurrencyInputField.Source title={props.budgetName} value={left} />
      )}
      <CurrencyInputField.Detailed
        autoFocus
        selectTextOnFocus
        title={props.cardName || "Untitled card"}
        subtitle={`${formatUsCurrency(limit)} - ${limitName}`}
        value={amount}
        onChangeCurrency={setAmount}
        validationMessage={isTooMuch ? "Card limit exceeds budget available" : undefined}
      />
      {!isLimitlessBudget && !isTooMuch && (
        <View style={styles.warning}>
          <BufferWarning cents={takenFromBuffer(amount - limit, available)} />
        </View>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ warning: { paddingHorizontal: 24, paddingVertical: 8 } });
