/*
 * Shows a bottom sheet with the balance of each program, the company's total, the billing cycle,
 * and the ways to the settings and to a payment. A company that pays in advance sees its available
 * funds in each balance block; others see what is due or, failing that, what has accrued. Links
 * out of the sheet go through `leaveFor`, which waits for the sheet to close before it opens
 * anything else.
 */
import { sumBy } from "es-toolkit";
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { ProgramIcon } from "~/app/core/company";
import { gql, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { PaymentBalanceFragment } from "~/generated/api";
import {
  BottomSheet,
  Divider,
  FooterButton,
  FooterButtonType,
  formatUsCurrency,
  NavigationButton,
  type OverlayHandle,
  StyledText,
  Text,
  useTheme,
} from "~/lumbrel/src";
import { neededAmounts } from "../account/creditLine";
import { DUE_DATE_FRAGMENT, DueByDateField } from "../account/DueByDateField";
import { usePaymentPortal } from "../portal/usePaymentPortal";
import { BillingCycleDescription, PREPAY_BILLING_CYCLE } from "../settings/billingCycles";

/**
 * Selected for the company as well as for each program, so that one Balance component can draw
 * either. The nested fragment brings along what DueByDateField reads.
 */
const PAYMENT_BALANCE_FRAGMENT = gql<"PaymentBalanceFragment">`
  fragment PaymentBalanceFragment on BillingInfo {
    id
    accruedBalance
    balanceDue
    ...DueDateFragment
  }
  ${DUE_DATE_FRAGMENT}
`;

/**
 * Inactive programs are left out and at most 100 are fetched, so the available funds add up over
 * just the programs returned here.
 */
export const GET_PAYMENT_INFO_SUMMARY = gql<"GetPaymentInfoSummary">`
  query GetPaymentInfoSummary {
    currentUser {
      id
      company {
        id
        billingInfo {
          id
          ...PaymentBalanceFragment
        }
        billingSettings {
          id
          billingFrequency
          isAutodraft
          billingDayOfMonth
          billingDayOfWeek
        }
        permittedActions {
          paymentSettingsView
        }
        companyPrograms(first: 100, hideInactivePrograms: true) {
          edges {
            node {
              id
              networkName
              readableNetworkName
              billingInfo {
                id
                ...PaymentBalanceFragment
              }
              creditInfo {
                id
                availableBalance
              }
            }
          }
        }
      }
    }
  }
  ${PAYMENT_BALANCE_FRAGMENT}
`;

/** What is to be paid for each line, and how often. */
export function PaymentInfoSheet() {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const { data, instead } = useQuery(GET_PAYMENT_INFO_SUMMARY, { needs: neededAmounts });
  const { canMakePayment, paymentButtonLabel, onAddPaymentPress } = usePaymentPortal();
  // Wraps an action so that it runs only after the sheet reports that it was dismissed. If
  // `dismiss` resolves to a falsy value, or the sheet isn't mounted, nothing opens. The callers
  // mark the promise with `void` because a press handler has no use for it.
  const leaveFor = (open: () => void) => async () => {
    if (await sheet.current?.dismiss()) open();
  };
  // The empty object stands in until the data arrives, so the lines below work with undefined
  // parts and an empty program list instead of failing.
  const { billingInfo, billingSettings, companyPrograms, permittedActions } = data?.currentUser?.company ?? {};
  const programs = (companyPrograms?.edges ?? []).flatMap(({ node }) => node ?? []);
  // False as well while the billing settings are unknown; the sheet then treats the company as one
  // that pays afterwards.
  const isPrepaid = billingSettings?.billingFrequency === PREPAY_BILLING_CYCLE;
  // Two programs give three blocks, one each and then "Combined". A single program gives one block
  // under its own name, as a second would repeat the same figures. The last block draws on the
  // company's own billingInfo, not on a sum of the programs. The payment button stands outside the
  // check for data, so it depends on `canMakePayment` alone.
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title="Payment info"
        LeftComponent={<NavigationButton.Cancel onPress={() => void sheet.current?.dismiss()} />}
      />
      {data ? (
        <ScrollView>
          {programs.length > 1 &&
            programs.map((program) => (
              <View key={program.id}>
                <Balance
                  title={program.readableNetworkName ?? ""}
                  icon={<ProgramIcon networkName={program.networkName} />}
                  funds={isPrepaid ? fundsOf([program]) : undefined}
                  {...{ billingInfo: program.billingInfo, billingSettings }}
                />
                <Divider />
              </View>
            ))}
          <Balance
            title={programs.length > 1 ? "Combined" : (programs[0]?.readableNetworkName ?? "")}
            funds={isPrepaid ? fundsOf(programs) : undefined}
            {...{ billingInfo, billingSettings }}
          />
          <Divider />
          <View style={styles.block}>
            <StyledText.LabelSmall>Billing cycle</StyledText.LabelSmall>
            <StyledText.BodyMediumEmphasis>
              {BillingCycleDescription(billingSettings ?? {})}
            </StyledText.BodyMediumEmphasis>
            {!isPrepaid && (
              <Text.Caption>{billingSettings?.isAutodraft ? "Automatic payment" : "Manual payment"}</Text.Caption>
            )}
          </View>
          {permittedActions?.paymentSettingsView && (
            <PaymentSettingsLink onPress={() => void leaveFor(() => openScreen("PaymentSettingsScreen"))()} />
          )}
        </ScrollView>
      ) : (
        <View style={styles.waiting}>{instead}</View>
      )}
      {canMakePayment && (
        <FooterButton
          type={FooterButtonType.ACTION}
          label={paymentButtonLabel}
          onPress={() => void leaveFor(onAddPaymentPress)()}
        />
      )}
    </BottomSheet>
  );
}

/**
 * Takes its action from the sheet, which has to close first, and leaves the permission check to
 * the sheet too. The link of the same name in BalanceSummaryCaption does both itself.
 */
function PaymentSettingsLink({ onPress }: { onPress(): void }) {
  const { colors } = useTheme();
  return (
    <StyledText.BodyMedium color={colors.action} onPress={onPress} style={styles.link}>
      Payment Settings
    </StyledText.BodyMedium>
  );
}

type BalanceProps = {
  title: string;
  icon?: React.ReactNode;
  billingInfo: PaymentBalanceFragment | null | undefined;
  /**
   * Derived from the props of DueByDateField, to which it is handed on, so that the two types
   * can't drift apart.
   */
  billingSettings: Parameters<typeof DueByDateField>[0]["billingSettings"];
  /** What is left of the money of a company that pays in advance. */
  funds?: number;
};

/**
 * Absent credit info counts as 0, and negative balances reduce the total: 5000, none and -1200
 * give 3800. An empty list gives 0 and not undefined, so a prepaid company without programs still
 * gets the "Available funds" label.
 */
const fundsOf = (programs: readonly { creditInfo: { availableBalance: number | null } | null }[]) =>
  sumBy(programs, ({ creditInfo }) => creditInfo?.availableBalance ?? 0);

/** What is due or, while nothing is, what is owed so far. */
function Balance({ title, icon, billingInfo, billingSettings, funds }: BalanceProps) {
  const due = billingInfo?.balanceDue ?? 0;
  // `funds` is compared with undefined because 0 is a real figure for a prepaid company. For the
  // others, a `balanceDue` of 0 and an `accruedBalance` of 4200 show "Current balance" with 4200,
  // while a `balanceDue` of 1000 would show "Amount due" with 1000.
  const [label, amount] =
    funds !== undefined
      ? ["Available funds", funds]
      : due > 0
        ? ["Amount due", due]
        : ["Current balance", billingInfo?.accruedBalance ?? 0];
  // The due date repeats the condition for "Amount due", so that it never stands beside available
  // funds or an accrued balance.
  return (
    <View style={styles.block}>
      <View style={styles.title}>
        <StyledText.BodyMediumEmphasis accessibilityRole="header">{title}</StyledText.BodyMediumEmphasis>
        {icon}
      </View>
      <StyledText.LabelSmall>{label}</StyledText.LabelSmall>
      <Text.AmountMain>{formatUsCurrency(amount)}</Text.AmountMain>
      {funds === undefined && due > 0 && <DueByDateField billingInfo={billingInfo} billingSettings={billingSettings} />}
    </View>
  );
}

/**
 * `waiting` gives the sheet some height while `instead` takes the place of the content.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: 24, paddingVertical: 16, gap: 4 },
  title: { flexDirection: "row", justifyContent: "space-between", alignItems: "center" },
  link: { paddingHorizontal: 24, paddingBottom: 24 },
  waiting: { minHeight: 200 },
});
