/*
 * Shows the current payment method with its arrival time, and opens the selector when pressed. The
 * choice and its setters come from the owner and travel on to the selector as screen props, so
 * what is picked there lands in the owner's state and comes back here as new props. For a security
 * deposit it also spells out what the payment does to the credit limit.
 */
import { StyleSheet, View } from "react-native";
import { openScreen } from "~/app/core/navigation";
import { formatUsCurrency, ListItemBlock, StyledText } from "~/lumbrel/src";
import { arrival, type PaymentPortalBank, PaymentPortalPaymentMethod } from "./paymentMethods";

/**
 * Shared with the selector, which takes exactly these props.
 */
export type PaymentMethodChoice = {
  paymentMethod: PaymentPortalPaymentMethod;
  /**
   * Stays set while another method is chosen, so it doesn't tell by itself how the payment is
   * made.
   */
  selectedBank?: PaymentPortalBank;
  OnSetPaymentMethod(method: PaymentPortalPaymentMethod): void;
  onSelectedBank(bank: PaymentPortalBank): void;
  /** In cents. */
  paymentAmount: number;
  /** The line whose deposit can pay this, where there is one. */
  securedLineUuid?: string;
};

/**
 * Has no entry for bank accounts, which show their own title instead. The keys must equal the
 * enum's values, since the method is used as the index.
 */
const names = { WIRE_TRANSFER: "Wire transfer", ACH_TRANSFER: "ACH transfer", SECURED_DEPOSIT: "Security deposit" };

/**
 * The limit is kept out of the choice because the selector reads limits from its own query. Here
 * it serves the text on the new limit: 500,000 cents less a payment of 120,000 gives 380,000.
 */
type PaymentMethodFieldProps = PaymentMethodChoice & {
  /** Of the line whose deposit would pay, in cents. */
  creditLimit: number;
};

/** How a payment is made. */
export function PaymentMethodField({ creditLimit, ...choice }: PaymentMethodFieldProps) {
  const { paymentMethod, selectedBank, paymentAmount } = choice;
  const isByBank = paymentMethod === PaymentPortalPaymentMethod.BANK_ACCOUNT;
  return (
    <>
      <ListItemBlock.Base
        label={<StyledText.LabelSmall>Payment method</StyledText.LabelSmall>}
        value={
          <StyledText.BodyMediumEmphasis>
            {isByBank ? (selectedBank?.title ?? "Choose a payment method") : names[paymentMethod]}
          </StyledText.BodyMediumEmphasis>
        }
        sub={(!isByBank || selectedBank) && <StyledText.LabelSmall>{arrival[paymentMethod]}</StyledText.LabelSmall>}
        hideSeparator
        onPress={() => openScreen("PaymentPortalPaymentMethodSelector", choice)}
      />
      {paymentMethod === PaymentPortalPaymentMethod.SECURED_DEPOSIT && (
        <View style={styles.consequences}>
          <StyledText.BodyMedium>
            A one-time payment of <Amount cents={paymentAmount} /> will be taken from your security deposit and credited
            to your balance.
          </StyledText.BodyMedium>
          <StyledText.BodyMedium>
            Once you confirm, your new credit limit of <Amount cents={creditLimit - paymentAmount} /> will take effect.
          </StyledText.BodyMedium>
        </View>
      )}
    </>
  );
}

const Amount = ({ cents }: { cents: number }) => (
  <StyledText.BodyMediumEmphasis>{formatUsCurrency(cents)}</StyledText.BodyMediumEmphasis>
);

const styles = StyleSheet.create({ consequences: { paddingHorizontal: 24, gap: 16 } });
