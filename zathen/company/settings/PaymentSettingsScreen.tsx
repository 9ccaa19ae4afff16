/*
 * Lays out the payment settings as rows that open the screens where they are changed. SettingsPage
 * fetches the settings and hands them to the render function, which passes them whole to the two
 * blocks. Nothing is saved here. A prepay company sees neither automatic payments nor wire
 * settings, and a company that still owes a cleared balance is led to the payment sheet instead of
 * the billing cycle selector.
 */
import { HelpLinks } from "~/app/core/appEnums";
import { openScreen } from "~/app/core/navigation";
import { AutodraftPreference, PayIntoPreference } from "~/app/core/schemaEnums";
import { useOpenLink } from "~/app/core/screenHooks";
import { Divider, formatUsCurrency, StyledText, Text, useTheme } from "~/lumbrel/src";
import { SettingRow } from "./SettingRow";
import { SettingsPage } from "./SettingsPage";
import type { PaymentSettings } from "./usePaymentSettings";

/** How the company pays, and when it is billed. */
export const PaymentSettingsScreen = () => (
  <SettingsPage title="Payment settings">
    {(settings) => (
      <>
        {!settings.isPrePay && <AutomaticPaymentsBlock {...settings} />}
        <Divider />
        <BillingCycleBlock {...settings} />
        <Divider />
        {settings.hasSecLoc && !settings.isPrePay && (
          <SettingRow
            title="Wire and ACH settings"
            value="Apply to:"
            caption={
              <StyledText.BodySmall>
                {settings.payIntoPreference === PayIntoPreference.DEPOSIT ? "Security deposit" : "Balance"}
              </StyledText.BodySmall>
            }
            onPress={() => openScreen("WireAndACHSettingsSelector")}
          />
        )}
      </>
    )}
  </SettingsPage>
);

/**
 * The source is mentioned only while payments are automatic. Any preference other than DEPOSIT, a
 * missing one included, reads as the primary account.
 */
function AutomaticPaymentsBlock({ isAutodraft, autodraftPreference, accountDisplayName }: PaymentSettings) {
  const source =
    autodraftPreference === AutodraftPreference.DEPOSIT ? "your security deposit" : `${accountDisplayName} (Primary)`;
  return (
    <SettingRow
      title="Automatic payments"
      value={isAutodraft ? "On" : "Off"}
      caption={
        <StyledText.BodySmall>
          {isAutodraft
            ? `Payments are automatically made at the end of every billing cycle from ${source}.`
            : "Recommended"}
        </StyledText.BodySmall>
      }
      onPress={() => openScreen("AutomaticPaymentsScreen")}
    />
  );
}

/**
 * The row can't be pressed by a prepay company, which has no cycle, nor without a primary account.
 * The balance decides where a press leads otherwise.
 */
function BillingCycleBlock({
  isPrePay,
  hasPrimaryAccount,
  cycleDescription,
  gracePeriod,
  clearedBalanceDue,
}: PaymentSettings) {
  const { colors } = useTheme();
  const openLink = useOpenLink();
  // Only a balance above zero stands in the way; zero or a negative one leads straight to the
  // selector.
  const mustPay = clearedBalanceDue > 0;
  // Used by the row and by the link in its caption, so both pass on the very amount that the
  // caption names.
  const askToPay = () => openScreen("NeedsToPayOffBalanceBottomSheet", { totalPaymentAmount: clearedBalanceDue });
  // The selector is a step within the navigator's flow, so it is named as the nested screen and
  // not opened by itself.
  const change = () => openScreen("BillingFrequencyNavigator", { screen: "BillingFrequencySelector" });
  return (
    <SettingRow
      title="Billing cycle"
      subtitle={`Billed ${cycleDescription}`}
      disabled={isPrePay || !hasPrimaryAccount}
      onPress={mustPay ? askToPay : change}
      caption={
        isPrePay ? (
          <Text.Caption>Prepay - no billing cycle</Text.Caption>
        ) : (
          <>
            <Text.Caption>
              {`You are billed ${cycleDescription}. You have ${gracePeriod} days to make your payment on-time. `}
              {"If this billing day falls on a weekend or holiday, you’ll be billed the following business day. "}
              <Text.Caption
                color={colors.action}
                onPress={() => openLink(HelpLinks.PAYMENTS_ARTICLE_URL, "Unable to open PAYMENTS_ARTICLE_URL")}
              >
                Learn more about payments
              </Text.Caption>
            </Text.Caption>
            <Text.Caption>
              Please be aware that changing your billing cycle impacts when your statements are available. We recommend
              changing your billing cycle no more than twice a year.
            </Text.Caption>
            {mustPay && (
              <StyledText.BodySmallEmphasis>
                {`Your balance of ${formatUsCurrency(clearedBalanceDue)} must be paid before billing cycle changes can be made. `}
                <StyledText.BodySmallEmphasis color={colors.action} onPress={askToPay}>
                  Make a payment
                </StyledText.BodySmallEmphasis>
              </StyledText.BodySmallEmphasis>
            )}
          </>
        )
      }
    />
  );
}
