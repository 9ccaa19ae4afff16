/*
 * Explains in a bottom sheet why a company's account is frozen and offers what can be done about
 * it. One query brings the company's status and billing figures, restrictionsOf tells whether the
 * freeze is for overdue payment, and the two together pick the text and the buttons. Until a
 * company is there, the sheet shows what useQuery gives in its place. The buttons that lead
 * elsewhere first dismiss the sheet through its ref and only then open their target.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { CustomerSupport } from "~/app/configuration/registries";
import { gql, useQuery } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { restrictionsOf } from "~/app/core/restrictions";
import {
  BottomSheet,
  Divider,
  formatUsCurrency,
  OrvaneImages,
  type OverlayHandle,
  SentenceButton,
  StyledText,
  useTheme,
} from "~/lumbrel/src";
import { usePaymentPortal } from "../portal/usePaymentPortal";
import { neededAmounts } from "./creditLine";

export const COMPANY_FREEZE_CREDIT_INFO_QUERY = gql<"CompanyFreezeCreditInfoQuery">`
  query CompanyFreezeCreditInfoQuery {
    currentUser {
      id
      primaryRole
      company {
        id
        frozenReason
        status
        billingInfo {
          id
          daysPastDue
          balancePastDue
        }
      }
    }
  }
`;

/** Why the company's account is frozen, and the way out; or that it no longer is. */
export function CompanyFrozenBottomSheet() {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  // Takes the same list of needed amounts as the credit screens, because a lost balance would
  // otherwise turn into 0 below and read as nothing past due. While there is no company, the sheet
  // renders `instead` and claims neither that the account is frozen nor that it is active.
  const { data, instead } = useQuery(COMPANY_FREEZE_CREDIT_INFO_QUERY, {
    mustBeCurrent: true,
    needs: neededAmounts,
  });
  const { canMakePayment, onAddPaymentPress } = usePaymentPortal();
  const { company } = data?.currentUser ?? {};
  const { companyFrozenOverdue } = restrictionsOf(data?.currentUser);
  const pastDue = company?.billingInfo?.balancePastDue ?? 0;
  // Wraps a target so that it opens after the sheet has been dismissed. The await keeps that
  // order, and a falsy result, or a sheet that is no longer mounted, opens nothing. It returns a
  // function, hence the second pair of parentheses where the handlers call it.
  const leaveFor = (open: () => void) => async () => {
    if (await sheet.current?.dismiss()) open();
  };

  // The fallback for a freeze that has nothing to do with overdue payment; the branches below
  // replace it.
  let reason = (
    <StyledText.BodyMedium>Contact support to learn more and to begin the reactivation process.</StyledText.BodyMedium>
  );
  // Both conditions count: the freeze must be for overdue payment and an amount must still be
  // open. Amounts are in cents, so a balance of 150_000 reads as $1,500.00.
  if (companyFrozenOverdue && pastDue > 0) {
    reason = (
      <>
        <StyledText.BodyMedium>
          {`We froze your account because your payment of ${formatUsCurrency(pastDue)} is `}
          {`${company?.billingInfo?.daysPastDue ?? 0} day(s) past due.`}
        </StyledText.BodyMedium>
        <StyledText.BodyMedium>
          To unfreeze your account, submit a payment for your past due balance. Once your payment clears, contact
          support to begin the reactivation process.
        </StyledText.BodyMedium>
        <StyledText.BodyMediumEmphasis>
          Note: The fastest way to pay is through wire transfer.
          <StyledText.BodyMediumEmphasis
            color={colors.action}
            onPress={() => void leaveFor(() => openScreen("OtherWaysToPay", {}))()}
          >
            {" Learn more"}
          </StyledText.BodyMediumEmphasis>
        </StyledText.BodyMediumEmphasis>
      </>
    );
  } else if (companyFrozenOverdue) {
    // The freeze outlasts the debt: once a payment is submitted the balance can be 0 while the
    // company is still frozen. This text then takes the place of the request to pay, and the same
    // check on pastDue below hides the payment button.
    reason = (
      <StyledText.BodyMedium>
        Nothing is past due any more. Once your payment clears, contact support to begin the reactivation process.
      </StyledText.BodyMedium>
    );
  }
  const title = (text: string) => (
    <StyledText.TitleMediumEmphasis accessibilityRole="header">{text}</StyledText.TitleMediumEmphasis>
  );
  // Each block has its own condition. Any status other than "active" counts as frozen, while a
  // missing company matches neither text. Only the closing button is there in every state, so the
  // sheet can be left even while loading or after a failure.
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      {company?.status === "active" && (
        <View style={[styles.content, styles.centred]}>
          <OrvaneImages.PeopleConnect />
          {title("We reactivated your account.")}
          <StyledText.BodyMedium>Good news! Your account is active and ready to use.</StyledText.BodyMedium>
        </View>
      )}
      {company && company.status !== "active" && (
        <View style={styles.content}>
          {title("Your account is frozen")}
          {reason}
        </View>
      )}
      {!company && <View style={styles.waiting}>{instead}</View>}
      {companyFrozenOverdue && pastDue > 0 && canMakePayment && (
        <>
          <Divider />
          <SentenceButton.Action
            testID="payment portal button from frozen sheet"
            onPress={() => void leaveFor(onAddPaymentPress)()}
          >
            Pay now
          </SentenceButton.Action>
        </>
      )}
      {company && company.status !== "active" && (
        <>
          <Divider />
          <SentenceButton.Action onPress={() => void leaveFor(() => void CustomerSupport.contactSupport())()}>
            Contact support
          </SentenceButton.Action>
        </>
      )}
      <Divider />
      <SentenceButton.Neutral testID="cancel button" onPress={() => void sheet.current?.dismiss()}>
        Close
      </SentenceButton.Neutral>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { padding: 24, gap: 16 },
  centred: { alignItems: "center" },
  waiting: { minHeight: 200 },
});
