/*
 * Shows whether bills are paid automatically and lets somebody ask to change that. Moving the
 * switch saves nothing: it records the question in local state and opens a confirming sheet. While
 * the sheet is there the switch shows the state asked for; once it has gone, the switch follows
 * the settings again. The payment method appears while the switch is on, and leads on to a choice
 * only where hasSecLoc is true.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { openScreen } from "~/app/core/navigation";
import { AutodraftPreference } from "~/app/core/schemaEnums";
import { Divider, SelectionField, StyledText, Switch, Text, useTheme } from "~/lumbrel/src";
import { SettingsPage } from "./SettingsPage";
import type { PaymentSettings } from "./usePaymentSettings";

/** Whether the company's bills are paid by themselves, and from where. */
export const AutomaticPaymentsScreen = () => (
  <SettingsPage title="Automatic payments">{(settings) => <AutomaticPayments settings={settings} />}</SettingsPage>
);

function AutomaticPayments({ settings }: { settings: PaymentSettings }) {
  // The switch is locked only when automatic payments are off and there is no primary account, so
  // a company without one can still turn them off.
  const { companyId, isAutodraft, hasPrimaryAccount, cycleDescription } = settings;
  /** What somebody is being asked about. Nothing has changed yet. */
  const [asked, setAsked] = useState<boolean>();
  // This needs ?? and not ||, because false is a real answer: with isAutodraft true and asked
  // false the switch must show off. Only undefined falls back to the settings.
  const isOn = asked ?? isAutodraft;

  function ask() {
    setAsked(!isAutodraft);
    const sheet = isAutodraft ? "TurnOffAutomaticPaymentsBottomSheet" : "TurnOnAutomaticPaymentsBottomSheet";
    // Clearing the question on close covers cancelling as well as confirming: after a cancel the
    // switch returns to the old setting.
    openScreen(sheet, { companyId, cycleDescription, onClose: () => setAsked(undefined) });
  }
  return (
    <>
      <View style={styles.row}>
        <View style={styles.texts}>
          <StyledText.BodyMedium>Automatic payments</StyledText.BodyMedium>
          {hasPrimaryAccount ? (
            <StyledText.BodySmall>
              Payments are automatically made at the end of every billing cycle.
            </StyledText.BodySmall>
          ) : (
            <PrimaryAccountHint />
          )}
        </View>
        <Switch
          accessibilityLabel="Automatic payments"
          value={isOn}
          onValueChange={ask}
          disabled={!hasPrimaryAccount && !isAutodraft}
        />
      </View>
      {isOn && (
        <>
          <Divider />
          <PaymentMethodSelectionField {...settings} />
        </>
      )}
    </>
  );
}

function PrimaryAccountHint() {
  const { colors } = useTheme();
  return (
    <Text.Caption>
      {"You must first "}
      <Text.Caption color={colors.action} onPress={() => openScreen("BankAccounts")}>
        set a primary bank account
      </Text.Caption>
      {" to turn on automatic payments."}
    </Text.Caption>
  );
}

function PaymentMethodSelectionField({ autodraftPreference, accountDisplayName, hasSecLoc, isGFH }: PaymentSettings) {
  // A preference that is neither of the two leaves both flags false, and the field then gets false
  // for its value and subValue.
  const isFromDeposit = autodraftPreference === AutodraftPreference.DEPOSIT;
  const isFromAccount = autodraftPreference === AutodraftPreference.PAYMENT;
  return (
    <>
      <SelectionField
        label="Payment method"
        value={isFromDeposit ? "Security deposit" : isFromAccount && accountDisplayName}
        subValue={isFromAccount && "Primary"}
        hideSeparator
        hideNavArrow={!hasSecLoc}
        onPress={hasSecLoc ? () => openScreen("AutodraftPaymentMethodSelector") : undefined}
      />
      {isFromDeposit && (
        <StyledText.BodySmall style={styles.note}>
          {"Payments drawn from your security deposit will result in a reduced credit limit. "}
          {!isGFH && "\n\nEnabling this setting will turn off the low balance autopay feature. "}
        </StyledText.BodySmall>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 16, paddingHorizontal: 24, paddingVertical: 16 },
  texts: { flex: 1, gap: 4 },
  note: { paddingHorizontal: 24, paddingBottom: 16 },
});
