/*
 * Shows the amounts to be paid, lets somebody pick a method, and starts the payment that fits it.
 * The method and the chosen bank live here as state; PaymentMethodField gets their setters and
 * hands them on to the selector screen. On submit, bank and deposit payments go through
 * useSubmitPayment, while wire and ACH transfers just open instructions. The screens that use this
 * supply the lines, the logs and the check that the money is still owed.
 */
import { sumBy } from "es-toolkit";
import { type ReactNode, useState } from "react";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { PayerFragment } from "~/generated/api";
import { FooterButton, FooterButtonType, formatUsCurrency, LoadingIndicator } from "~/lumbrel/src";
import { AmountOption } from "./AmountOption";
import { PaymentMethodField } from "./PaymentMethodField";
import { PaymentSubmissionFooter } from "./PaymentSubmissionFooter";
import { type ProgramToPay, securedLineOf } from "./payer";
import type { PaymentLogs } from "./paymentLogs";
import { bankOf, PaymentPortalPaymentMethod as Method, type PaymentPortalBank } from "./paymentMethods";
import { WireACHTabType } from "./transferTypes";
import { useSubmitPayment } from "./useSubmitPayment";

type ConfirmPaymentProps = {
  subtitle?: string;
  /** Nobody pays before it is there. */
  payer?: PayerFragment;
  /**
   * Amounts are in cents. An empty list sums to 0, which keeps the button disabled for bank and
   * deposit payments.
   */
  programsToPay: readonly ProgramToPay[];
  titleOf(payment: ProgramToPay): string;
  logs: PaymentLogs;
  /** Asks once more before money goes out: a colleague may have paid. */
  isStillOwed(): Promise<boolean>;
  /** Stands in the place of the payment while there is none to show. */
  children?: ReactNode;
};

/** Below this credit limit somebody is asked whether they are sure. */
const lowCreditLimit = 100_000;

/** What is paid, how, and the button that does it. */
export function ConfirmPayment({
  subtitle,
  payer,
  programsToPay,
  titleOf,
  logs,
  isStillOwed,
  children,
}: ConfirmPaymentProps) {
  const { goBack } = useCoreNavigation();
  const [method, setMethod] = useState<Method>(Method.BANK_ACCOUNT);
  // Stays undefined until somebody picks a bank, so that the default below can follow the payer's
  // data when it arrives.
  const [chosenBank, setChosenBank] = useState<PaymentPortalBank>();
  const { isSubmitting, payFromBank, payFromDeposit } = useSubmitPayment(payer, logs, isStillOwed);

  // Falls back to the first account of the payer's list, and is undefined if there is none.
  const bank = chosenBank ?? bankOf(payer?.company?.paymentBankAccounts?.edges[0]?.node);
  const amount = sumBy(programsToPay, (payment) => payment.amount);
  const securedLine = securedLineOf(programsToPay);
  const creditLimit = securedLine?.creditInfo?.creditLimit ?? 0;
  // What the limit becomes if the deposit pays: a limit of 250,000 cents less a payment of 160,000
  // leaves 90,000. Without a secured line the limit counts as 0 and this means nothing, so submit
  // returns before using it.
  const newCreditLimit = creditLimit - amount;
  // With these two the company sends the money itself, so nothing is submitted from here.
  const isTransfer = method === Method.WIRE_TRANSFER || method === Method.ACH_TRANSFER;

  function submit() {
    if (method === Method.WIRE_TRANSFER) return openScreen("OtherWaysToPay", {});
    if (method === Method.ACH_TRANSFER) return openScreen("OtherWaysToPay", { selectedTab: WireACHTabType.ACHDeposit });
    // Does nothing without a bank; the button is disabled then as well.
    if (method === Method.BANK_ACCOUNT) return bank && payFromBank(bank.id, programsToPay);
    if (!securedLine) return;
    const onPay = () => payFromDeposit(securedLine, amount);
    // A new limit of exactly 100,000 cents still pays at once, while 90,000 opens the question
    // first. The sheet receives onPay, so the payment waits until the sheet calls it.
    if (newCreditLimit >= lowCreditLimit) onPay();
    else openScreen("SecuredFundsAreYouSureBottomSheet", { onPay, newCreditLimit });
  }

  // For transfers this value doesn't matter, since isReady lets them through before looking at it.
  const canPay = method === Method.BANK_ACCOUNT ? !!bank : !!securedLine;
  // Instructions can be opened even with an amount of 0, but they too wait for the payer.
  const isReady = !!payer && (isTransfer || (amount > 0 && canPay));
  return (
    <FormScreen
      header={<SubPageHeader title="Confirm" subtitle={subtitle} navigationDismiss={goBack} />}
      footer={
        !children && (
          <>
            <PaymentSubmissionFooter paymentMethod={method} isGoodFundsHold={!!payer?.company?.holdPolicy?.hold} />
            <FooterButton
              type={FooterButtonType.ACTION}
              accessibilityLabel={isSubmitting ? "Submitting payment" : undefined}
              label={
                isSubmitting ? (
                  <LoadingIndicator size="small" />
                ) : isTransfer ? (
                  "View instructions"
                ) : (
                  `Submit payment of ${formatUsCurrency(amount)}`
                )
              }
              disabled={!isReady}
              onPress={submit}
              testID="make payment confirm button"
            />
          </>
        )
      }
    >
      {children || (
        <>
          {programsToPay.map((payment) => (
            <AmountOption key={payment.program.uuid} title={titleOf(payment)} amount={payment.amount} />
          ))}
          <PaymentMethodField
            paymentMethod={method}
            OnSetPaymentMethod={setMethod}
            selectedBank={bank}
            onSelectedBank={setChosenBank}
            paymentAmount={amount}
            securedLineUuid={securedLine?.uuid}
            creditLimit={creditLimit}
          />
        </>
      )}
    </FormScreen>
  );
}
