/*
 * Asks for confirmation before an account becomes the default for auto-drafts. It first looks up
 * the present primary account, so that the text can name both the one being replaced and the new
 * one. Only then does the confirm button appear, and pressing it sends a single update for the new
 * account. The outcome is logged and reported by toast.
 */
import { StyleSheet, View } from "react-native";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { gql, useMutation, useQuery } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ButtonBottomSheet, StyledText, useTheme } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { type BankAccount, labelOf } from "../bankAccount";
import { UPDATE_PAYMENT_BANK_ACCOUNT } from "./accountMutations";

/**
 * Asks for one entry, since only the first is read. Nickname and last four digits are there for
 * labelOf, which names the former account in the text.
 */
export const PRIMARY_ACCOUNT_QUERY = gql<"PaymentsBankAccountPrimaryQuery">`
  query PaymentsBankAccountPrimaryQuery {
    currentUser {
      id
      company {
        id
        paymentBankAccounts(first: 1, isPrimary: true) {
          edges {
            node {
              id
              bankAccount {
                id
                nickname
                bankAccountNumberLastFour
              }
            }
          }
        }
      }
    }
  }
`;

/** Lets another account pay by default. */
export function ConfirmPrimaryAccountSheet({ account, companyId }: { account: BankAccount; companyId: string }) {
  const { colors } = useTheme();
  const { APM } = useFeatureAPM();
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  const [update] = useMutation(UPDATE_PAYMENT_BANK_ACCOUNT);
  // The answer decides which account the user is told will be replaced. An outdated one could name
  // an account that is no longer primary, hence mustBeCurrent.
  const { data, instead } = useQuery(PRIMARY_ACCOUNT_QUERY, { mustBeCurrent: true });
  // Undefined both before the answer and when the company has no primary account yet, as an empty
  // list has no first edge. The two cases are told apart by data, not by this value.
  const former = data?.currentUser?.company?.paymentBankAccounts?.edges[0]?.node?.bankAccount;

  // Shared by both log entries, so that a success and a failure can be matched by the same fields.
  const details = { companyId, accountId: account.id };
  // Names only the new account. Nothing is sent about the former one, so taking its role away is
  // left to the backend.
  const confirm = () =>
    update(
      { companyId, bankAccountUuid: account.id, isPrimary: true },
      {
        onSuccess() {
          void APM.log.info("Confirm Primary Bank Account: Success confirming primary bank account", details);
          showToast({ text: `${labelOf(account)} is now your primary account.` });
        },
        onFailure() {
          void APM.log.warn("Confirm Primary Bank Account: Failed to confirm primary bank account", details);
          showToast({ text: "There was an error setting your primary account.", type: ToastType.ERROR });
        },
      },
    );

  // Built once because both wordings below use it: at the end of the sentence when an account is
  // replaced, at the start when this is the first.
  const name = <StyledText.BodyMediumEmphasis>{labelOf(account)}</StyledText.BodyMediumEmphasis>;
  // Actions and content both hang on data, so nobody can confirm before reading what will change.
  // With a former account the text speaks of a replacement; without one it only says what the new
  // account will be used for.
  return (
    <ButtonBottomSheet
      navigationDismiss={goBack}
      actions={data ? [{ label: "Yes, confirm primary account", onPress: confirm }] : []}
    >
      {data ? (
        <View style={styles.content}>
          <View style={styles.picture}>
            <Picture name="bank_gold" width={160} height={160} />
          </View>
          <StyledText.TitleMediumEmphasis accessibilityRole="header">
            Confirm Primary Bank Account
          </StyledText.TitleMediumEmphasis>
          {former ? (
            <>
              <StyledText.BodyMedium>
                This bank account will be used as the default payment method for auto-drafts.
              </StyledText.BodyMedium>
              <StyledText.BodyMedium>
                Your current primary account is{" "}
                <StyledText.BodyMediumEmphasis>{labelOf(former)}</StyledText.BodyMediumEmphasis> and will be replaced
                with {name}.
              </StyledText.BodyMedium>
            </>
          ) : (
            <StyledText.BodyMedium>
              {name} will be used as the default payment method for auto-drafts.
            </StyledText.BodyMedium>
          )}
          <StyledText.BodyMedium>
            By selecting this account as your primary account, you agree to our{" "}
            <StyledText.BodyMedium
              color={colors.action}
              onPress={() => openScreen("PaymentAuthorizationForm", { accountIds: account.id })}
            >
              Terms and Conditions
            </StyledText.BodyMedium>
            .
          </StyledText.BodyMedium>
        </View>
      ) : (
        <View style={styles.waiting}>{instead}</View>
      )}
    </ButtonBottomSheet>
  );
}

/**
 * The waiting area has a fixed minimum height, so the sheet keeps some size while the query runs.
 */
const styles = StyleSheet.create({
  content: { padding: 24, gap: 16 },
  picture: { alignItems: "center" },
  waiting: { minHeight: 240 },
});
