/*
 * Sends a payment from a bank account or from the deposit and deals with what comes back. Both
 * ways first ask isStillOwed, then start their mutation, whose callbacks mostly end in succeed or
 * fail. Those two share the logging, with the company's id put after the text, and the closing of
 * the flow. A bank payment over the limit takes a path of its own, which doesn't close the flow.
 */
import { sumBy } from "es-toolkit";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { useShowAlerts } from "~/app/core/alerts";
import { useMutation } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { PayerFragment } from "~/generated/api";
import type { Program, ProgramToPay } from "./payer";
import type { PaymentLogs } from "./paymentLogs";
import { CREATE_BALANCE_PAYMENT_MUTATION, PAY_WITH_SECURED_FUNDS_MUTATION } from "./paymentMutations";

/** Pays, and leaves the payment portal. */
export function useSubmitPayment(
  payer: PayerFragment | undefined,
  logs: PaymentLogs,
  isStillOwed: () => Promise<boolean>,
) {
  const { log } = useFeatureAPM().APM;
  const { showToast, showCriticalAlert } = useShowAlerts();
  const { goBack, closeFlow } = useCoreNavigation();
  const [payFromBank, fromBank] = useMutation(CREATE_BALANCE_PAYMENT_MUTATION);
  const [payFromDeposit, fromDeposit] = useMutation(PAY_WITH_SECURED_FUNDS_MUTATION);
  // The default replaces undefined but not null, which is why userUuid gets a second fallback
  // where it is sent.
  const { company, userUuid = "" } = payer ?? {};
  const companyId = company?.id ?? "";
  const isGoodFundsHold = !!company?.holdPolicy?.hold;

  function succeed(text: string, context: object) {
    closeFlow();
    showToast({ text: "Payment submitted!" });
    void log.info(text + companyId, { companyId, ...context });
  }
  // The flow stays until the alert is confirmed, since closeFlow is handed over as onConfirm and
  // not called here.
  function fail(text: string, context: object) {
    void log.warn(text + companyId, { companyId, ...context });
    showCriticalAlert({
      title: "Payment failed to submit.",
      message: "Please try again later.",
      onConfirm: closeFlow,
    });
  }

  return {
    isSubmitting: fromBank.loading || fromDeposit.loading,
    async payFromBank(bankAccountId: string, programsToPay: readonly ProgramToPay[]) {
      if (!(await isStillOwed())) return;
      // Lines with nothing to pay are left out: amounts of 120, 0 and 30 give two requests, and
      // 150 in the success log.
      const owing = programsToPay.filter(({ amount }) => amount > 0);
      const paymentRequests = owing.map(({ program, amount }) => ({ amount, companyProgramUuid: program.uuid }));
      // This is the function from useMutation, not the method around it, whose name isn't in scope
      // here. It isn't awaited, so the outcome arrives through the callbacks.
      payFromBank(
        { companyId, bankAccountId, paymentRequests },
        {
          onSuccess: () => succeed(logs.bankPaid, { amount: sumBy(owing, ({ amount }) => amount), isGoodFundsHold }),
          onFailure({ message, reason }) {
            const errorMessage = message.toLowerCase();
            const context = { bankAccountId, errorMessage, isGoodFundsHold };
            if (reason !== "paymentLimit") return fail(logs.bankFailed, context);
            void log.warn(logs.overLimit + companyId, { companyId, ...context });
            // Goes back first, so that the dialog isn't opened on top of the screen being left.
            goBack();
            openScreen("PaymentExceedsLimitDialog");
          },
        },
      );
    },
    async payFromDeposit({ uuid, programCode }: Program, amount: number) {
      if (!(await isStillOwed())) return;
      const companyCorvenaUuid = company?.corvenaUuid ?? "";
      payFromDeposit(
        { companyCorvenaUuid, companyProgramUuid: uuid, programCode, amount, userUuid: userUuid ?? "" },
        {
          onSuccess: () => succeed(logs.depositPaid, { amount, securedLineUuid: uuid }),
          onFailure: ({ message }) =>
            fail(logs.depositFailed, { errorMessage: message.toLowerCase(), securedLineUuid: uuid }),
        },
      );
    },
  };
}
