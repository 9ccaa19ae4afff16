/*
 * Lays out a form that asks for money: a cancel button, an amount field supplied by the caller, a
 * required note and the request button. It holds no state, so amount and note live with the caller
 * and come back as props after each change. Pressing the button only reports to the caller, which
 * decides what follows.
 */
import type { ReactNode } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { FooterButton, FooterButtonType, NavigationButton, TextInputField } from "~/lumbrel/src";

type AskFormProps = {
  title: string;
  /** Where the money comes from, and how much of it is asked for. */
  amountField: ReactNode;
  /**
   * Passed beside the field itself, because the button shows it and is enabled by it.
   */
  amount: number;
  note: string;
  onNoteChange(note: string): void;
  onCancel(): void;
  onAsk(): void;
};

/** Asks for an amount, and for the reason. */
export function AskForm({ title, amountField, amount, note, onNoteChange, onCancel, onAsk }: AskFormProps) {
  const isComplete = amount > 0 && note !== "";
  return (
    <FormScreen
      header={<SubPageHeader title={title} LeftComponent={<NavigationButton.Cancel onPress={onCancel} />} />}
      footer={
        <FooterButton
          type={FooterButtonType.ACTION}
          label="Request"
          amount={amount || undefined}
          disabled={!isComplete}
          testID={`request button ${isComplete ? "enabled" : "disabled"}`}
          onPress={() => {
            // The keyboard goes first, so that it isn't left over whatever the caller opens.
            Keyboard.dismiss();
            onAsk();
          }}
        />
      }
    >
      {amountField}
      <View style={styles.note}>
        <TextInputField.Standard
          label="Note"
          required
          multiline
          placeholder="Include a reason for this request"
          value={note}
          onChangeText={onNoteChange}
          hideSeparator
          testID="note input"
        />
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ note: { paddingTop: 8 } });
