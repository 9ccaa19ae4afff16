import { gql, useQuery } from "~/app/core/graphql";
import { ConfirmPayment } from "./ConfirmPayment";
import { PAYER_FRAGMENT, programsOf } from "./payer";
import { payOffLogs } from "./paymentLogs";
import { amountToPayOff, PENDING_PAYMENTS_FRAGMENT } from "./payOff";

const PAY_OFF_BALANCE_QUERY = gql<"PayOffBalanceQuery">`
  query PayOffBalanceQuery {
    currentUser {
      id
      ...PayerFragment
      company {
        id
        ...PendingPaymentsFragment
      }
    }
  }
  ${PAYER_FRAGMENT}
  ${PENDING_PAYMENTS_FRAGMENT}
`;

/** Pays whatever has settled on all of the company's lines at once. */
export function PayOffBalanceScreen() {
  const { data, instead } = useQuery(PAY_OFF_BALANCE_QUERY, { mustBeCurrent: true });
  const payer = data?.currentUser ?? undefined;
  const { company } = payer ?? {};
  return (
    <ConfirmPayment
      payer={payer}
      programsToPay={
        company ? programsOf(payer).map((program) => ({ program, amount: amountToPayOff(program, company) })) : []
      }
      titleOf={({ program }) => `${program.readableNetworkName} payment amount`}
      logs={payOffLogs}
    >
      {!payer && instead}
    </ConfirmPayment>
  );
}
