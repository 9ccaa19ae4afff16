import { gql, useQuery, useStillSo } from "~/app/core/graphql";
import { useCoreNavigation } from "~/app/core/navigation";
import { PaymentAmountSelectedOption as Option } from "./amounts";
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
  option: Option;
  programUuid: string;
  programName: string;
};

/** What a line owes of the kind that somebody has chosen to pay. Their own amount is for all of it. */
const owedOn = (program: Program | undefined, option: Option) =>
  program?.billingInfo?.[option === Option.Custom ? Option.Single : option] ?? 0;

/** The last step before one line is paid. */
export function PaymentConfirmScreen({ amount, option, programUuid, programName }: PaymentConfirmProps) {
  const { data, instead, refetch } = useQuery(PAYMENT_CONFIRM_QUERY, { mustBeCurrent: true });
  const payer = data?.currentUser ?? undefined;
  const isChosen = ({ uuid }: Program) => uuid === programUuid;
  const program = programsOf(payer).find(isChosen);
  const { goBack } = useCoreNavigation();
  const owed = option === Option.Custom ? owedOn(program, option) : amount;
  const isStillSo = useStillSo();
  const isStillOwed = () =>
    isStillSo({
      ask: refetch,
      isSo({ currentUser }) {
        const now = programsOf(currentUser).find(isChosen);
        // Who may no longer see what is owed may no longer pay either: the backend says so.
        return (!!now && !now.billingInfo) || owedOn(now, option) >= owed;
      },
      title: "What is due has changed",
      leave: goBack,
    });
  return (
    <ConfirmPayment
      subtitle={programName}
      payer={payer}
      programsToPay={program ? [{ program, amount }] : []}
      titleOf={() => "Payment amount"}
      logs={singleProgramLogs}
      isStillOwed={isStillOwed}
    >
      {!payer && instead}
    </ConfirmPayment>
  );
}
