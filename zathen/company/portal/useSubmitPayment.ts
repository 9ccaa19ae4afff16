import { useFeatureAPM } from "~/app/core/APMProvider";
import { useShowAlerts } from "~/app/core/alerts";
import { useMutation } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useOneAtATime } from "~/app/core/screenHooks";
import type { PayerFragment } from "~/generated/api";
import type { Program, ProgramToPay } from "./payer";
import { CREATE_BALANCE_PAYMENT_MUTATION, PAY_WITH_SECURED_FUNDS_MUTATION } from "./paymentMutations";

const limitErrors = ["amount too large", "prepay_limit_exceeded"];

/** Pays once, and leaves the payment portal. Nobody gets back into it before the answer has come. */
export function useSubmitPayment(payer: PayerFragment | undefined) {
  const { APM } = useFeatureAPM();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const { goBack, closeFlow } = useCoreNavigation();
  const { begin, end, isRunning } = useOneAtATime();
  const [payFromBank] = useMutation(CREATE_BALANCE_PAYMENT_MUTATION);
  const [payFromDeposit] = useMutation(PAY_WITH_SECURED_FUNDS_MUTATION);
  const { company, userUuid } = payer ?? {};
  const companyId = company?.id ?? "";

  /** The button stays as it is: the screen is on its way out. */
  const onSuccess = (from: string) => () => {
    closeFlow();
    showToast({ text: "Payment submitted!" });
    void APM.log.info(`Company - Payment portal: Successful payment from ${from}`, { companyId });
  };
  const fail = (from: string, error: Error, details: object) => {
    end();
    void APM.log.warn(`Company - Payment portal: Failed payment from ${from}`, { companyId, ...details, err: error });
    showCriticalAlert({
      title: "Payment failed to submit.",
      message: "Please try again later.",
      onConfirm: closeFlow,
    });
  };

  return {
    isSubmitted: isRunning,
    payFromBank(bankAccountId: string, programsToPay: readonly ProgramToPay[]) {
      if (!begin()) return;
      const paymentRequests = programsToPay
        .filter(({ amount }) => amount > 0)
        .map(({ program, amount }) => ({ amount, companyProgramUuid: program.uuid }));
      payFromBank(
        { companyId, bankAccountId, paymentRequests },
        {
          onSuccess: onSuccess("a bank account"),
          onFailure(error) {
            const message = error.message.toLowerCase();
            if (!limitErrors.some((limit) => message.includes(limit))) {
              return fail("a bank account", error, { bankAccountId });
            }
            end();
            void APM.log.warn("Company - Payment portal: Limit exceeded", { companyId, bankAccountId });
            goBack();
            openScreen("PaymentExceedsLimitDialog");
          },
        },
      );
    },
    payFromDeposit({ uuid, programCode }: Program, amount: number) {
      if (!begin()) return;
      payFromDeposit(
        {
          companyCorvenaUuid: company?.corvenaUuid ?? "",
          companyProgramUuid: uuid,
          programCode,
          amount,
          userUuid: userUuid ?? "",
        },
        {
          onSuccess: onSuccess("the security deposit"),
          onFailure: (error) => fail("the security deposit", error, { securedLineUuid: uuid }),
        },
      );
    },
  };
}
