/*
 * Shows the purchase, the kind of dispute and the new card, if there is one, before anything is
 * submitted. It changes nothing itself: the button calls `onNext`, which the dispute form ties to
 * the submission. The warning and the button's label both follow from `canCancel`, so what the
 * text announces and what the button says stay in step.
 */
import { StyleSheet, View } from "react-native";
import { AddressField } from "~/app/core/addresses";
import { DisputeType } from "~/app/core/schemaEnums";
import type { DisputeData } from "~/app/core/transactions";
import { formatUsCurrency, HistoryBlock, PageSectionHeader, StyledText, useTheme } from "~/lumbrel/src";
import { cardRights } from "../cardRights";
import { FormPage } from "./FormPage";
import { stillPays } from "./IntroPage";
import { disputeTypeString } from "./questions";
import type { Replacement } from "./useSubmitDispute";

/** A card's number, as far as it may be seen. */
export const maskedNumber = (lastFour: string | null | undefined) => `•••• •••• •••• ${lastFour || "••••"}`;

type ReviewPageProps = {
  disputeData: DisputeData;
  disputeType: DisputeType;
  /**
   * Undefined when the form had no card page, as with a discrepancy dispute; the section on the
   * new card is then left out.
   */
  replacement?: Replacement;
  /**
   * True while the dispute is being saved, which keeps a second press from submitting it again.
   */
  disabled: boolean;
  onNext(): void;
};

/** Sums up what the next press does. */
export function ReviewPage({ disputeData, disputeType, replacement, disabled, onNext }: ReviewPageProps) {
  const { colors } = useTheme();
  const { isPhysical, canCancel, keepsPaying } = cardRights(disputeData);
  const { card, amount, merchantName } = disputeData.transaction;
  const isFraud = disputeType === DisputeType.FRAUD;
  const kind = isPhysical ? "physical" : "virtual";
  const lastFour = card?.lastFour ?? "";
  // Ends up as the notice of cancellation, the note that the card still pays, or false when
  // neither applies. Cancelling comes first, so the two texts never show together. The result is
  // used for fraud alone, although it is worked out for every dispute.
  const warning = canCancel
    ? `Once you submit this dispute, the ${kind} card ending in ${lastFour} will be cancelled and no longer available for use.`
    : keepsPaying && stillPays(lastFour);
  // A physical replacement also shows its shipping address, which the virtual kinds don't have.
  // The check on `kind` is what lets TypeScript read the address fields from `cardInput`.
  return (
    <FormPage
      title="Review your dispute"
      label={isFraud && canCancel ? "Submit & cancel card" : "Submit"}
      disabled={disabled}
      onNext={onNext}
    >
      {isFraud && !!warning && (
        <StyledText.BodyMedium color={colors.danger} style={styles.padded}>
          {warning}
        </StyledText.BodyMedium>
      )}
      <PageSectionHeader label="Transaction details" style={styles.section} />
      <HistoryBlock label="Merchant" body={merchantName} />
      <HistoryBlock label="Amount" body={formatUsCurrency(amount)} />
      <HistoryBlock label="Cardholder" body={card?.user?.displayName} />
      <HistoryBlock label={`${isPhysical ? "Physical" : "Virtual"} card number`} body={maskedNumber(card?.lastFour)} />
      <PageSectionHeader label="Dispute details" style={styles.section} />
      <HistoryBlock label="Dispute type" body={disputeTypeString(disputeType)} />
      {isFraud && replacement && (
        <View>
          <PageSectionHeader label="Card replacement details" style={styles.section} />
          <HistoryBlock
            label="Card getting canceled"
            body={`${isPhysical ? "Physical" : "Virtual"} card ending in ${lastFour}`}
          />
          {replacement.kind === "physical" && (
            <AddressField
              label="Shipping address"
              street1={replacement.cardInput.addressLine}
              street2={replacement.cardInput.addressSecondary}
              city={replacement.cardInput.city}
              state={replacement.cardInput.state}
              zipCode={replacement.cardInput.zipCode}
              hideSeparator
              zipCodeOnSeperateLine
            />
          )}
        </View>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({ section: { paddingHorizontal: 8 }, padded: { paddingHorizontal: 24 } });
