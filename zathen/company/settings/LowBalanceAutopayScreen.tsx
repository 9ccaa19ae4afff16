/*
 * Loads the stored autopay rule and shows a form that saves it back. LowBalanceAutopayScreen waits
 * for two queries, the payment settings and the separate pay-off choice, and mounts
 * LowBalanceAutopayForm once both are answered. The form keeps just the fields that the user
 * touched and lays them over what is stored, so whatever is loaded anew shows through wherever
 * nothing was changed. Saving first asks for the settings again, and sends the mutation only if
 * the rule is still the one on screen.
 */
import { isEqual } from "es-toolkit";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { FormScreen } from "~/app/core/components";
import { gql, useMutation, useQuery, useStillSo } from "~/app/core/graphql";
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

/**
 * The answer leaves out payOffBalance: a backend that doesn't know the field would refuse the
 * whole mutation for it.
 */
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

/** Asked for by itself: a backend that doesn't know it would refuse all payment settings along with it. */
export const AUTOPAY_PAY_OFF_QUERY = gql<"AutopayPayOffQuery">`
  query AutopayPayOffQuery {
    currentUser {
      id
      company {
        id
        autoPayConfig {
          payOffBalance
        }
      }
    }
  }
`;

/** Lets the company pay by itself whenever little credit is left. */
export function LowBalanceAutopayScreen() {
  const { goBack } = useCoreNavigation();
  const { settings, instead, refetch } = usePaymentSettings({ isLoadedOnce: true });
  const payOff = useQuery(AUTOPAY_PAY_OFF_QUERY, { isLoadedOnce: true });
  // A refused query counts as answered, and the form opens without the choice. One that got no
  // answer keeps the form away, since the choice may well exist.
  const isAnswered = !payOff.loading && !payOff.error?.isUnanswered; // a refusal says that nobody can choose it
  if (settings && isAnswered) {
    // Three outcomes: undefined without data, which hides the switch; false when the company or
    // its config is missing; otherwise what is stored.
    const payOffBalance = payOff.data && !!payOff.data.currentUser?.company?.autoPayConfig?.payOffBalance;
    return <LowBalanceAutopayForm settings={settings} payOffBalance={payOffBalance} refetch={refetch} />;
  }
  // What stands in for the settings goes first; once they are there, it is the pay-off query's
  // turn.
  return (
    <FormScreen
      header={<SubPageHeader title="Low balance autopay" LeftComponent={<NavigationButton.Back onPress={goBack} />} />}
    >
      {settings ? payOff.instead : instead}
    </FormScreen>
  );
}

/**
 * Turns missing values into false and 0, so that a company without a config equals one with an
 * empty config. A threshold of 0 then means that none has been chosen.
 */
const configOf = (autoPay: PaymentSettings["autoPay"] | undefined) => ({
  active: !!autoPay?.active,
  autoPayThreshold: autoPay?.autoPayThreshold ?? 0,
  autoPayAmount: autoPay?.autoPayAmount ?? 0,
});

type LowBalanceAutopayFormProps = {
  settings: Pick<PaymentSettings, "companyId" | "totalCompanyCreditLimit" | "accountDisplayName" | "autoPay">;
  /** Undefined where the backend offers no such choice. */
  payOffBalance: boolean | undefined;
  refetch: ReturnType<typeof usePaymentSettings>["refetch"];
};

export function LowBalanceAutopayForm({ settings, payOffBalance: isPaidOff, refetch }: LowBalanceAutopayFormProps) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { companyId, totalCompanyCreditLimit, accountDisplayName, autoPay } = settings;
  const stored = { ...configOf(autoPay), payOffBalance: isPaidOff };
  // Holds only touched fields. One that is set back to its stored value stays in here, but config
  // then equals stored again and Save is disabled.
  const [edits, setEdits] = useState<Partial<typeof stored>>({});
  const config = { ...stored, ...edits };
  // Merges into the latest edits instead of those of this render, so two changes in a row both
  // survive.
  const change = (changes: typeof edits) => setEdits((before) => ({ ...before, ...changes }));
  // Takes the pay-off choice out, because save sends it only when it was changed, while the three
  // fields in rest are sent each time.
  const { payOffBalance, ...rest } = config;
  const { active, autoPayThreshold, autoPayAmount } = rest;
  // Both are in cents. With a limit of 5,150,000 an amount of 5,150,000 is still fine, and
  // 5,150,001 isn't.
  const isInvalidInput = autoPayAmount > totalCompanyCreditLimit;
  // Whoever pays the total balance needs no amount, so 0 will do then.
  const hasAmount = payOffBalance || (autoPayAmount > 0 && !isInvalidInput);

  const isStillSo = useStillSo();
  const [update] = useMutation(SET_LOW_BALANCE_AUTOPAY);
  const { closing } = useSettingsOutcome(logsOf("Update Low Balance Auto Pay"));
  /** All of it is sent: what a colleague has turned off meanwhile would pay again. */
  async function save() {
    // Compares the backend's present rule with the one this form was rendered with when Save was
    // pressed. autoPay is held by the closure, so the refetch doesn't change it under the
    // comparison.
    const isAsSeen = await isStillSo({
      ask: refetch,
      // configOf drops payOffBalance, so a colleague's change to that alone doesn't stop the save.
      isSo: ({ currentUser }) => isEqual(configOf(currentUser?.company?.autoPayConfig), configOf(autoPay)),
      title: "Low balance autopay has changed",
      // With the edits gone the form shows the rule as it is stored now.
      leave: () => setEdits({}),
    });
    // What isn't sent stays: a colleague may have chosen otherwise, and not every backend knows it.
    const choice = payOffBalance !== stored.payOffBalance && { payOffBalance };
    // An unchanged choice is false, and spreading false adds no key: the input then has no
    // payOffBalance at all.
    if (isAsSeen) update({ companyId, ...rest, ...choice }, closing(companyId));
  }
  const payment = isInvalidInput ? "a payment" : `a payment of ${formatUsCurrency(autoPayAmount)}`;
  // Reads well before anything is chosen, too: a threshold of 0 becomes "a certain percentage",
  // and an amount over the limit isn't quoted.
  const rule =
    `If your available credit dips below ${autoPayThreshold ? `${autoPayThreshold}%` : "a certain percentage"}, ` +
    `${payOffBalance ? "a payment of your total balance" : payment} will be made from your primary bank account.`;
  // Save needs a real difference, a threshold and something to pay. After merely switching autopay
  // on for a new company the threshold is 0, so Save stays disabled until the slider has been
  // moved.
  return (
    <FormScreen
      header={
        <SubPageHeader
          title="Low balance autopay"
          LeftComponent={<NavigationButton.Back onPress={goBack} />}
          RightComponent={
            <NavigationButton.Save
              disabled={isEqual(config, stored) || !autoPayThreshold || !hasAmount}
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
          {!payOffBalance && (
            <CurrencyInputField.Detailed
              title="Auto pay amount"
              value={autoPayAmount}
              onChangeCurrency={(cents) => change({ autoPayAmount: cents })}
              validationMessage={isInvalidInput ? "Amount can not be greater than your credit limit" : undefined}
            />
          )}
          {payOffBalance !== undefined && (
            <View style={styles.row}>
              <StyledText.BodyMedium style={styles.texts}>Pay off total balance</StyledText.BodyMedium>
              <Switch
                accessibilityLabel="Pay off total balance"
                value={payOffBalance}
                onValueChange={(isOn) => change({ payOffBalance: isOn })}
              />
            </View>
          )}
          <Divider />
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
