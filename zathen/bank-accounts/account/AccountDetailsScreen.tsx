/*
 * Loads one account by its id and shows its header, its settings and a link to the payment terms.
 * The screen holds the query and hands the loaded account down to the parts below, which read
 * everything from it. Changes go out through useSettingSwitch or through sheets opened by name. An
 * account linked by hand gets a fixed note where others get the two switches.
 */
import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { FormScreen } from "~/app/core/components";
import { gql, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { BankAccountState } from "~/app/core/schemaEnums";
import {
  Divider,
  formatUsCurrency,
  ListItem,
  NavigationButton,
  SentenceButton,
  StyledText,
  TextInputField,
  ToggleInputField,
  useTheme,
} from "~/lumbrel/src";
import { AccountSubtitle } from "../AccountSubtitle";
import { type BankAccount, canBeAuthorized, isLinkedByHand, titleOf } from "../bankAccount";
import { COMPANY_BANK_ACCOUNT_FRAGMENT } from "../bankAccountFragment";
import { useSettingSwitch } from "./useSettingSwitch";

/**
 * The company's id is fetched along with the account because the switches and the sheets need
 * both.
 */
export const BANK_ACCOUNT_DETAILS_QUERY = gql<"GetAccountDetails">`
  query GetAccountDetails($bankId: ID!) {
    node(id: $bankId) {
      id
      ...CompanyBankAccountFragment
    }
    currentUser {
      id
      company {
        id
      }
    }
  }
  ${COMPANY_BANK_ACCOUNT_FRAGMENT}
`;

/** One of the company's accounts: what it may be used for, and what can be done with it. */
export function AccountDetailsScreen({ accountId }: { accountId: string }) {
  const { goBack } = useCoreNavigation();
  const {
    record: account,
    instead,
    data,
  } = useRecord(BANK_ACCOUNT_DETAILS_QUERY, "BankAccount", { variables: { bankId: accountId } });
  // The empty string only bridges the time before the company is known.
  const companyId = data?.currentUser?.company?.id ?? "";
  // Does nothing until the account has loaded. This screen's goBack travels as onDeleted through
  // the options sheet to the delete dialog, which calls it once the account is gone, so that
  // nobody is left on the page of a deleted account.
  const openOptions = () =>
    account && openScreen("AccountOptionsBottomSheet", { account, companyId, onDeleted: goBack });

  return (
    <FormScreen
      header={
        <SubPageHeader
          title="Account details"
          navigationDismiss={goBack}
          RightComponent={<NavigationButton.More disabled={!account} onPress={openOptions} />}
        />
      }
    >
      {account ? <Details account={account} companyId={companyId} /> : instead}
    </FormScreen>
  );
}

type DetailsProps = { account: BankAccount; companyId: string };

/**
 * Rendered only with a loaded account, so nothing in here has to deal with a missing one. The
 * terms link depends on the payment authorization alone and so can appear under either kind of
 * account.
 */
function Details({ account, companyId }: DetailsProps) {
  const { colors } = useTheme();
  return (
    <>
      <AccountDetailsHeader account={account} companyId={companyId} />
      <Divider />
      {isLinkedByHand(account) ? (
        <TextInputField.Standard
          label="Added"
          value={`Manually by ${customText.appName} based on your request`}
          editable={false}
          hideSeparator
        />
      ) : (
        <AccountSettings account={account} companyId={companyId} />
      )}
      {account.paymentBankAccount?.isAuthorizedForPayments && (
        <StyledText.LabelSmall
          color={colors.action}
          style={styles.terms}
          onPress={() => openScreen("PaymentAuthorizationForm", { accountIds: account.id })}
        >
          Terms and Conditions
        </StyledText.LabelSmall>
      )}
    </>
  );
}

/**
 * The button for authorizing and the note about the documents are decided separately: the first by
 * canBeAuthorized, the second by the account's state. The subtitle gets no balance here, since the
 * amount appears further down beside its own switch.
 */
const AccountDetailsHeader = ({ account, companyId }: DetailsProps) => (
  <View>
    <ListItem.Large
      title={
        <StyledText.TitleSmallEmphasis accessibilityRole="header">{titleOf(account)}</StyledText.TitleSmallEmphasis>
      }
      subtitle={<AccountSubtitle account={account} />}
    />
    {canBeAuthorized(account) && (
      <SentenceButton.Action
        style={styles.authorize}
        onPress={() => openScreen("AuthToPullPaymentsSheet", { companyId, accountId: account.id })}
      >
        Authorize account
      </SentenceButton.Action>
    )}
    {account.state === BankAccountState.UNDER_REVIEW && (
      <StyledText.CaptionLarge style={styles.review}>
        Your uploaded documents are being reviewed. Verification of your bank account may take several business days.
      </StyledText.CaptionLarge>
    )}
  </View>
);

const failed = "There was an error updating your account.";

/**
 * Each switch has its own useSettingSwitch, so saving one doesn't lock the other. They share only
 * the text for a failure.
 */
function AccountSettings({ account, companyId }: DetailsProps) {
  // The stored setting is the reverse of what the switch shows: with isHidden true, "Enable
  // account" is off and the message says "Account disabled." The toggle therefore needs the
  // negated value, while the messages are chosen by the stored one. A primary account keeps this
  // switch locked, so it can't be hidden from here.
  const disabling = useSettingSwitch("isHidden", account, companyId, {
    said: (isHidden) => (isHidden ? "Account disabled." : "Account enabled."),
    failed,
  });
  // This one isn't reversed. While it is off, dots stand in for the amount; while it is on, a
  // missing balance is shown as 0.
  const balance = useSettingSwitch("showBalance", account, companyId, {
    said: (isShown) => (isShown ? "Amount available shown." : "Amount available hidden."),
    failed,
  });
  return (
    <>
      <ToggleInputField
        label="Enable account"
        helpMessage="Make visible / usable on your bank account page"
        value={!disabling.isOn}
        locked={account.paymentBankAccount?.isPrimary || disabling.isSaving}
        onToggle={disabling.toggle}
      />
      <ToggleInputField
        label="Show amount available"
        helpMessage={balance.isOn ? formatUsCurrency(account.bankIntegrationDetail?.balance ?? 0) : "••••"}
        value={balance.isOn}
        locked={balance.isSaving}
        onToggle={balance.toggle}
      />
    </>
  );
}

const styles = StyleSheet.create({
  authorize: { alignSelf: "flex-end" },
  review: { paddingHorizontal: 24, paddingBottom: 16 },
  terms: { padding: 24, textDecorationLine: "underline" },
});
