/*
 * Works out an amount for each of the company's lines and hands the whole list to ConfirmPayment.
 * The same calculation runs twice, on the loaded data for display and on a fresh answer when
 * ConfirmPayment asks whether the money is still owed, so the two results can be compared.
 */
import { isEqual } from "es-toolkit";
import { gql, useQuery, useStillSo } from "~/app/core/graphql";
import type { PayOffBalanceQuery } from "~/generated/api";
import { neededAmounts } from "../account/creditLine";
import { ConfirmPayment } from "./ConfirmPayment";
import { PAYER_FRAGMENT, type ProgramToPay, programsOf } from "./payer";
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

/**
 * Without a company there is nothing to pay, and the list is empty.
 */
const paymentsOf = ({ currentUser }: PayOffBalanceQuery) => {
  const { company } = currentUser ?? {};
  return company
    ? programsOf(currentUser).map((program) => ({ program, amount: amountToPayOff(program, company) }))
    : [];
};

/**
 * Keeps the order of the lines, which the comparison below relies on.
 */
const amountsIn = (payments: readonly ProgramToPay[]) => payments.map(({ amount }) => amount);

/** Pays whatever has settled on all of the company's lines at once. */
export function PayOffBalanceScreen() {
  const { data, instead, refetch } = useQuery(PAY_OFF_BALANCE_QUERY, { mustBeCurrent: true, needs: neededAmounts });
  const payer = data?.currentUser ?? undefined;
  const programsToPay = data ? paymentsOf(data) : [];
  const isStillSo = useStillSo();
  // Holds on to the amounts of the render it was made in, so a refetch that updates the screen's
  // data doesn't change what the answer is compared with.
  const isStillOwed = () =>
    isStillSo({
      ask: refetch,
      // Compares position by position: 5,000 and 0 against 5,000 and 2,000 counts as changed, and
      // so does a line more or less.
      isSo(answer) {
        const now = paymentsOf(answer);
        // Who may no longer see what is owed may no longer pay either: the backend says so.
        return !now.some(({ program }) => program.creditInfo) || isEqual(amountsIn(now), amountsIn(programsToPay));
      },
      title: "What is due has changed",
    });
  return (
    <ConfirmPayment
      payer={payer}
      programsToPay={programsToPay}
      isStillOwed={isStillOwed}
      titleOf={({ program }) => [program.readableNetworkName, "payment amount"].filter(Boolean).join(" ")}
      logs={payOffLogs}
    >
      {!payer && instead}
    </ConfirmPayment>
  );
}
