import { isEqual } from "es-toolkit";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { FormScreen } from "~/app/core/components";
import { gql, useMutation, useStillSo } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import {
  CurrencyInputField,
  Divider,
  formatUsCurrency,
  ListItem,
  NavigationButton,
  StyledText,
  Switch,
  Tag,
  useTheme,
} from "~/lumbrel/src";
import { Slider } from "~/platform/Slider";
import { type PaymentSettings, usePaymentSettings } from "./usePaymentSettings";
import { logsOf, useSettingsOutcome } from "./useSettingsOutcome";

export const SET_LOW_BALANCE_AUTOPAY = gql<"UpdateAutoPayConfigMutation">`
  mutation UpdateAutoPayConfigMutation($input: UpdateAutoPayInput!) {
    updateAutoPay(input: $input) {
      autoPayConfig {
        autoPayThreshold
        autoPayAmount
        active
      }
    }
  }
`;

/** Lets the company pay by itself whenever little credit is left. */
export function LowBalanceAutopayScreen() {
  const { goBack } = useCoreNavigation();
  const { settings, instead, refetch } = usePaymentSettings();
  if (settings) return <LowBalanceAutopayForm settings={settings} refetch={refetch} />;
  return (
    <FormScreen
      header={<SubPageHeader title="Low balance autopay" LeftComponent={<NavigationButton.Back onPress={goBack} />} />}
    >
      {instead}
    </FormScreen>
  );
}

const configOf = (autoPay: PaymentSettings["autoPay"] | undefined) => ({
  active: !!autoPay?.active,
  autoPayThreshold: autoPay?.autoPayThreshold ?? 0,
  autoPayAmount: autoPay?.autoPayAmount ?? 0,
});

type LowBalanceAutopayFormProps = {
  settings: PaymentSettings;
  refetch: ReturnType<typeof usePaymentSettings>["refetch"];
};

function LowBalanceAutopayForm({ settings, refetch }: LowBalanceAutopayFormProps) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { companyId, totalCompanyCreditLimit, accountDisplayName, autoPay } = settings;
  const stored = configOf(autoPay);
  const [edits, setEdits] = useState<Partial<typeof stored>>({});
  const config = { ...stored, ...edits };
  const change = (changes: typeof edits) => setEdits((before) => ({ ...before, ...changes }));
  const { active, autoPayThreshold, autoPayAmount } = config;
  const isInvalidInput = autoPayAmount > totalCompanyCreditLimit;
  const hasChanged = !isEqual(config, stored);

  const isStillSo = useStillSo();
  const [update] = useMutation(SET_LOW_BALANCE_AUTOPAY);
  const { closing } = useSettingsOutcome(logsOf("Update Low Balance Auto Pay"));
  /** All of it is sent: what a colleague has turned off meanwhile would pay again. */
  async function save() {
    const isAsSeen = await isStillSo({
      ask: refetch,
      isSo: ({ currentUser }) => isEqual(configOf(currentUser?.company?.autoPayConfig), stored),
      title: "Low balance autopay has changed",
      leave: () => setEdits({}),
    });
    if (isAsSeen) update({ companyId, ...config }, closing(companyId));
  }
  const rule = `If your available credit dips below ${autoPayThreshold ? `${autoPayThreshold}%` : "a certain percentage"}, a payment${
    isInvalidInput ? "" : ` of ${formatUsCurrency(autoPayAmount)}`
  } will be made from your primary bank account.`;
  return (
    <FormScreen
      header={
        <SubPageHeader
          title="Low balance autopay"
          LeftComponent={<NavigationButton.Back onPress={goBack} />}
          RightComponent={
            <NavigationButton.Save
              disabled={!hasChanged || !autoPayThreshold || !autoPayAmount || isInvalidInput}
              onPress={() => void save()}
            />
          }
        />
      }
    >
      <View style={styles.row}>
        <View style={styles.texts}>
          <StyledText.BodyMedium>Low balance autopay</StyledText.BodyMedium>
          <StyledText.BodySmall>
            {active ? rule : "Automatically make a payment when your available credit goes too low to avoid declines."}
          </StyledText.BodySmall>
        </View>
        <Switch
          accessibilityLabel="Low balance autopay"
          value={active}
          onValueChange={(isOn) => change({ active: isOn })}
        />
      </View>
      {active && (
        <>
          <Divider />
          <View style={styles.threshold}>
            <View style={styles.line}>
              <StyledText.BodyMedium>Threshold</StyledText.BodyMedium>
              <StyledText.BodyMediumEmphasis>{`${autoPayThreshold}%`}</StyledText.BodyMediumEmphasis>
            </View>
            <Slider
              accessibilityLabel="Threshold"
              minimum={1}
              maximum={100}
              value={autoPayThreshold}
              onValueChange={(percent) => change({ autoPayThreshold: percent })}
              color={colors.action}
              trackColor={colors.neutralSoft}
            />
          </View>
          <Divider />
          <CurrencyInputField.Detailed
            title="Auto pay amount"
            value={autoPayAmount}
            onChangeCurrency={(cents) => change({ autoPayAmount: cents })}
            validationMessage={isInvalidInput ? "Amount can not be greater than your credit limit" : undefined}
          />
          <ListItem.Small
            title={<StyledText.LabelSmall>From bank account</StyledText.LabelSmall>}
            subtitle={
              <View style={styles.account}>
                <StyledText.BodyMedium>{accountDisplayName}</StyledText.BodyMedium>
                <Tag.Primary text="Primary" />
              </View>
            }
          />
        </>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 16, paddingHorizontal: 24, paddingVertical: 16 },
  texts: { flex: 1, gap: 4 },
  threshold: { gap: 16, paddingHorizontal: 24, paddingVertical: 16 },
  line: { flexDirection: "row", justifyContent: "space-between" },
  account: { flexDirection: "row", alignItems: "center", gap: 8 },
});
