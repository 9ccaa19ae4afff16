/*
 * Fetches an account's payment role and asks for consent to draw payments from it. The sheet has
 * three states: waiting for the record, ready to ask, and done. Agreeing sends the mutation, but
 * closing is driven by the record: as soon as it reads as authorized, an effect goes back. The
 * same effect dismisses the sheet for an account that was authorized before it opened.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { gql, useMutation, useRecord } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ButtonBottomSheet, LoadingIndicator, StyledText, useTheme } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { UPDATE_PAYMENT_BANK_ACCOUNT } from "./accountMutations";

/**
 * Both ids are requested beside the flag, so that the account and its payment role can each be
 * identified in the result.
 */
export const BANK_AUTHORIZATION_QUERY = gql<"GetBankAuthorizationQuery">`
  query GetBankAuthorizationQuery($bankId: ID!) {
    node(id: $bankId) {
      id
      ... on BankAccount {
        paymentBankAccount {
          id
          isAuthorizedForPayments
        }
      }
    }
  }
`;

/** Asks whether payments may be drawn from an account. Whoever has agreed already isn't asked again. */
export function AuthToPullPaymentsSheet({ companyId, accountId }: { companyId: string; accountId: string }) {
  const { colors } = useTheme();
  const { APM } = useFeatureAPM();
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  const [update] = useMutation(UPDATE_PAYMENT_BANK_ACCOUNT);
  const { record: account, instead } = useRecord(BANK_AUTHORIZATION_QUERY, "BankAccount", {
    variables: { bankId: accountId },
  });
  const role = account?.paymentBankAccount;
  // A role that hasn't loaded, or doesn't exist, counts as not done, so the sheet doesn't close
  // before the answer is there.
  const isDone = Boolean(role?.isAuthorizedForPayments);
  // Depends on isDone alone, so goBack runs when the flag turns true and not again on later
  // renders. A second call could take the user one page too far.
  useEffect(() => {
    if (isDone) goBack();
  }, [isDone]);

  // Sends only the authorization and leaves the primary setting out, although the same mutation
  // serves both.
  const authorize = () =>
    update(
      { companyId, bankAccountUuid: accountId, isAuthorizedForPayments: true },
      {
        // Logs and reports, but doesn't go back itself: that is left to the effect above, and a
        // goBack here as well would leave two pages instead of one.
        onSuccess() {
          void APM.log.info(`Authorize to pull payments: Authorized bank account: ${accountId}`, {
            companyId,
            accountId,
          });
          showToast({ text: "Account authorized." });
        },
        // The flag stays false, so the effect doesn't fire and the question isn't taken as
        // answered.
        onFailure() {
          void APM.log.warn(`Authorize to pull payments: Failed to authorize bank account: ${accountId}`, {
            companyId,
            accountId,
          });
          showToast({ text: "There was an error authorizing the account.", type: ToastType.ERROR });
        },
      },
    );

  // Consent can be given only when a role exists and isn't authorized yet. Otherwise the action
  // list is empty and the waiting area shows: a spinner when done, while the sheet is on its way
  // out, or else what useRecord supplies in place of the record.
  const isReady = role && !isDone;
  return (
    <ButtonBottomSheet
      navigationDismiss={goBack}
      cancelText="Don't authorize"
      actions={isReady ? [{ label: "Agree & finish", onPress: authorize }] : []}
    >
      {isReady ? (
        <View style={styles.content}>
          <View style={styles.picture}>
            <Picture name="handshake" width={200} height={160} />
          </View>
          <StyledText.TitleMediumEmphasis accessibilityRole="header">
            Authorization to pull payments
          </StyledText.TitleMediumEmphasis>
          <StyledText.BodyMedium>
            To finish adding your bank account, please make sure to read and agree to our{" "}
            <StyledText.BodyMedium
              color={colors.action}
              onPress={() => openScreen("PaymentAuthorizationForm", { accountIds: accountId })}
            >
              ACH authorization forms
            </StyledText.BodyMedium>{" "}
            set by our banking partners.
          </StyledText.BodyMedium>
          <StyledText.BodyMedium>
            By agreeing, you authorize CorvenaPay, LLC to pull payments from added bank accounts.
          </StyledText.BodyMedium>
        </View>
      ) : (
        <View style={styles.waiting}>{isDone ? <LoadingIndicator size="large" /> : instead}</View>
      )}
    </ButtonBottomSheet>
  );
}

/**
 * The minimum height keeps the sheet from shrinking to nothing while there is no content.
 */
const styles = StyleSheet.create({
  content: { padding: 24, gap: 16 },
  picture: { alignItems: "center" },
  waiting: { minHeight: 240 },
});
