import { gql, useQuery } from "~/app/core/graphql";
import { PaymentAmountSelectedOption } from "./amounts";
import { ConfirmPayment } from "./ConfirmPayment";
import { PAYER_FRAGMENT, type Program, programsOf } from "./payer";
import { singleProgramLogs } from "./paymentLogs";

const PAYMENT_CONFIRM_QUERY = gql<"PaymentConfirmQuery">`
  query PaymentConfirmQuery {
    currentUser {
      id
      ...PayerFragment
    }
  }
  ${PAYER_FRAGMENT}
`;

type PaymentConfirmProps = {
  /** In cents. */
  amount: number;
  /** Which of the line's amounts it was when it was chosen. */
  option: PaymentAmountSelectedOption;
  programUuid: string;
  programName: string;
};

/** Whether a line still owes as much as somebody has chosen to pay. Their own amount may be any. */
const isStillOwed = ({ billingInfo }: Program, option: PaymentAmountSelectedOption, amount: number) =>
  option === PaymentAmountSelectedOption.Custom || (billingInfo?.[option] ?? 0) >= amount;

/** The last step before one line is paid. */
export function PaymentConfirmScreen({ amount, option, programUuid, programName }: PaymentConfirmProps) {
  const { data, instead } = useQuery(PAYMENT_CONFIRM_QUERY, { mustBeCurrent: true });
  const payer = data?.currentUser ?? undefined;
  const program = programsOf(payer).find(({ uuid }) => uuid === programUuid);
  return (
    <ConfirmPayment
      subtitle={programName}
      payer={payer}
      programsToPay={program ? [{ program, amount }] : []}
      titleOf={() => "Payment amount"}
      logs={singleProgramLogs}
      isOutdated={!!program && !isStillOwed(program, option, amount)}
    >
      {!payer && instead}
    </ConfirmPayment>
  );
}
