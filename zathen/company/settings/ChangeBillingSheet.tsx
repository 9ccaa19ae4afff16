/*
 * Shows what a billing change means, as told by its children, and sends it when Confirm is
 * pressed. The caller supplies the fields to change and the log texts. On success the sheet goes
 * first, then onChanged runs, and the success is reported last; on failure the sheet isn't
 * dismissed from here. Cancel dismisses it without sending.
 */
import { type PropsWithChildren, useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { gql, useMutation } from "~/app/core/graphql";
import { useCoreNavigation } from "~/app/core/navigation";
import type { CompanyBillingParams } from "~/generated/api";
import { BottomSheet, Divider, type OverlayHandle, SentenceButton, StyledText } from "~/lumbrel/src";
import { useSettingsOutcome } from "./useSettingsOutcome";

/**
 * The answer brings the payment dates along with the settings, not only the fields that were sent.
 */
export const UPDATE_COMPANY_BILLING_CYCLE_SETTINGS = gql<"UpdateCompanyBillingCycleSettings">`
  mutation UpdateCompanyBillingCycleSettings($input: UpdateCompanyWithAddressesInput!) {
    updateCompanyWithAddresses(input: $input) {
      company {
        id
        nextPaymentDate
        billingInfo {
          id
          nextDueByDate
        }
        billingSettings {
          id
          isAutodraft
          billingDayOfWeek
          billingDayOfMonth
          billingFrequency
        }
      }
    }
  }
`;

type ChangeBillingSheetProps = PropsWithChildren<{
  title: string;
  /**
   * May be undefined while the caller is still loading; Confirm is disabled until both this and
   * the params are there.
   */
  companyId: string | undefined;
  /** What is to be changed; nothing as long as that isn't known. */
  companyBillingParams: CompanyBillingParams | null | undefined;
  /**
   * Typed after the hook's own first parameter, so the two can't drift apart.
   */
  logs: Parameters<typeof useSettingsOutcome>[0];
  /** Runs once the sheet has gone. */
  onChanged?(): void;
}>;

/** Shows a change of the company's billing, and makes it when somebody confirms it. */
export function ChangeBillingSheet({ title, children, ...change }: ChangeBillingSheetProps) {
  const { companyId, companyBillingParams, logs, onChanged } = change;
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const [update] = useMutation(UPDATE_COMPANY_BILLING_CYCLE_SETTINGS);
  const { succeeded, failed } = useSettingsOutcome(logs);

  function confirm() {
    // The button is disabled in these cases too; the check here also narrows both types for the
    // call below.
    if (!companyId || !companyBillingParams) return;
    update(
      { id: companyId, companyBillingParams },
      {
        async onSuccess() {
          // Waits for the sheet to go, because onChanged may close the flow it was opened from, as
          // with the billing day screens.
          await sheet.current?.dismiss();
          onChanged?.();
          succeeded(companyId);
        },
        onFailure(error) {
          failed(companyId, error);
        },
      },
    );
  }
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]} preventDismissingFromTapOutside>
      <ScrollView contentContainerStyle={styles.content}>
        <StyledText.TitleSmallEmphasis accessibilityRole="header">{title}</StyledText.TitleSmallEmphasis>
        {children}
      </ScrollView>
      <Divider />
      <SentenceButton.Action disabled={!companyId || !companyBillingParams} onPress={confirm}>
        Confirm
      </SentenceButton.Action>
      <Divider />
      <SentenceButton.Neutral onPress={() => void sheet.current?.dismiss()}>Cancel</SentenceButton.Neutral>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ content: { padding: 24, gap: 16 } });
