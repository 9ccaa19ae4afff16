/*
 * Fetches one payment by its id and shows its status, amount and outcome, with the other facts as
 * rows below. outcomeOf picks the date that matters for the status and words it for the line that
 * goes with the amount. A returned payment also gets a Pay button, which starts a payment for the
 * same program rather than repeating the old amount. Pulling down refetches the query.
 */
import { View } from "react-native";
import { FormScreen } from "~/app/core/components";
import { formatBankAccount } from "~/app/core/formatting";
import { gql, usePullToRefreshApollo, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { AmountHeader } from "~/app/core/transactions";
import type { PaymentDetailsQuery } from "~/generated/api";
import { FooterButton, FooterButtonType } from "~/lumbrel/src";
import { formatDay } from "../days";
import { usePaymentPortal } from "../portal/usePaymentPortal";
import { Facts } from "./Facts";
import { PaymentStatus, PaymentStatusTag, typeText } from "./paymentTexts";

/**
 * The program's `uuid` is selected besides its `id` because the Pay button needs it for
 * singleProgramPaymentRoute.
 */
export const PAYMENT_DETAILS_QUERY = gql<"PaymentDetailsQuery">`
  query PaymentDetailsQuery($paymentId: String) {
    currentUser {
      id
      company {
        id
        payment(paymentId: $paymentId) {
          id
          status
          amount
          accountNumber
          type
          initiatedAt
          postedAt
          returnedAt
          estimatedPostDate
          companyProgram {
            id
            uuid
            readableNetworkName
          }
        }
      }
    }
  }
`;

type Payment = NonNullable<NonNullable<NonNullable<PaymentDetailsQuery["currentUser"]>["company"]>["payment"]>;

/** What became of a payment, and when. */
function outcomeOf({ status, ...payment }: Payment): string | undefined {
  // Puts the words in front only when formatDay yields a text; otherwise its empty result is
  // passed on, so a pending payment without an estimated date gets no half-finished "Est".
  const day = (date: string | null, before: string) => {
    const text = formatDay(date, "MM/DD/YY");
    return text && `${before} ${text}`;
  };
  // Each status reads a date field of its own, so a returned payment that also has a `postedAt`
  // still shows the day it came back. A status other than these three has no outcome line.
  if (status === PaymentStatus.PENDING) return day(payment.estimatedPostDate, "Est");
  if (status === PaymentStatus.POSTED) return day(payment.postedAt, "Posted on");
  return status === PaymentStatus.RETURNED ? day(payment.returnedAt, "Declined on") : undefined;
}

/** One payment of the company. One that came back can be paid again. */
export function PaymentDetailsScreen({ paymentId }: { paymentId: string }) {
  const { goBack } = useCoreNavigation();
  const { data, refetch, instead } = useQuery(PAYMENT_DETAILS_QUERY, {
    variables: { paymentId },
  });
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const { canMakePayment, singleProgramPaymentRoute } = usePaymentPortal();
  const payment = data?.currentUser?.company?.payment;
  const header = <SubPageHeader title="Payment details" navigationDismiss={goBack} />;
  // Covers loading, failure and an unknown payment alike, and keeps the header so that the user
  // can still go back. It comes after the hooks because they have to run in the same order on each
  // render.
  if (!payment) return <FormScreen header={header}>{instead}</FormScreen>;

  const { amount, status, type, initiatedAt, accountNumber, companyProgram } = payment;
  // Undefined for a payment without a program. The footer checks it last, which hides the button
  // in that case and leaves `onPress` with a definite value.
  const program = companyProgram?.uuid;
  return (
    <FormScreen
      header={header}
      refreshing={refreshing}
      onRefresh={onRefresh}
      footer={
        status === PaymentStatus.RETURNED &&
        canMakePayment &&
        program && (
          <FooterButton
            type={FooterButtonType.ACTION}
            label="Pay"
            onPress={() => singleProgramPaymentRoute(program)} // by now something else may be due
          />
        )
      }
    >
      <View style={{ paddingVertical: 24 }}>
        <AmountHeader title={<PaymentStatusTag status={status} />} amount={amount ?? 0} date={outcomeOf(payment)} />
      </View>
      <Facts
        facts={[
          ["Payment type", typeText(type)],
          ["Bank account", formatBankAccount(accountNumber)],
          ["Initiated on", formatDay(initiatedAt, "MM/DD/YY")],
          ["Paid to", companyProgram?.readableNetworkName],
        ]}
      />
    </FormScreen>
  );
}
