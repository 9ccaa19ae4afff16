/*
 * Picks the authorization text that goes with the payment method. Deposit and bank payments each
 * have their own, and the other methods show nothing, since submitting them moves no money from
 * here.
 */
import { StyleSheet } from "react-native";
import { Text } from "~/lumbrel/src";
import { PaymentPortalPaymentMethod } from "./paymentMethods";
import { TransferLinks } from "./TransferLinks";

type PaymentSubmissionFooterProps = {
  paymentMethod: PaymentPortalPaymentMethod;
  /** The company's payments free credit only once they have arrived. */
  isGoodFundsHold: boolean;
};

/** What somebody allows by their payment. */
export function PaymentSubmissionFooter({ paymentMethod, isGoodFundsHold }: PaymentSubmissionFooterProps) {
  if (paymentMethod === PaymentPortalPaymentMethod.SECURED_DEPOSIT) {
    return (
      <Text.Caption style={styles.text}>
        By submitting, you authorize CorvenaPay, LLC to move this amount from your deposit account to your credit line.
      </Text.Caption>
    );
  }
  // From here on just bank payments are left, so the hold's warning can't appear with a deposit.
  if (paymentMethod !== PaymentPortalPaymentMethod.BANK_ACCOUNT) return null;
  // The line breaks of the warning are written inside a string expression, because JSX would
  // collapse them in plain text.
  return (
    <Text.Caption style={styles.text}>
      By submitting, you authorize CorvenaPay, LLC to pull this amount from your selected bank account.
      {isGoodFundsHold && (
        <>
          {"\n\nCredit won’t be available for 2 - 4 days due to payment processing time. "}
          If you need credit faster please pay with a <TransferLinks />.
        </>
      )}
    </Text.Caption>
  );
}

const styles = StyleSheet.create({ text: { paddingHorizontal: 24, paddingVertical: 16 } });
