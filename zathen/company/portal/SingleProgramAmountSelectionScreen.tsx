/*
 * Loads the company's lines, finds the one with the given uuid and works out what each option
 * would pay. The amount of the selected option then goes to the confirm screen together with the
 * option and the line; nothing is paid here. The chosen option and the typed cents are the
 * screen's own state, and the amounts, the selection and the button are derived anew on each
 * render. A prepaid company sees its available funds instead of the amounts due, and the custom
 * input stands below either.
 */
import { useEffect, useState } from "react";
import { FormScreen } from "~/app/core/components";
import { gql, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { FooterButton, FooterButtonType, formatUsCurrency, NavigationButton, useTheme } from "~/lumbrel/src";
import { neededAmounts } from "../account/creditLine";
import { DueByDateField } from "../account/DueByDateField";
import { countOfDays, daysUntil, formatDay } from "../days";
import { shownLine } from "../home/shownLine";
import { PREPAY_BILLING_CYCLE } from "../settings/billingCycles";
import { AmountOption } from "./AmountOption";
import {
  type Amounts,
  amountsOf,
  defaultOption,
  greatestAmount,
  PaymentAmountSelectedOption as Option,
  type PaidProgram,
} from "./amounts";
import { CustomInput } from "./CustomInput";
import { onItsWayTo, PENDING_PAYMENTS_FRAGMENT } from "./payOff";
import { WireACHFooterBanner } from "./WireACHFooterBanner";

/**
 * Asks for the first 100 active lines, so a line outside of these isn't found and can't be paid
 * here. The fragment's text is appended at the end because the query spreads it by name and would
 * be invalid without its definition.
 */
export const SINGLE_PROGRAM_PAYMENT_QUERY = gql<"SingleProgramPaymentQuery">`
  query SingleProgramPaymentQuery {
    currentUser {
      id
      company {
        id
        nextPaymentDate
        holdPolicy {
          id
          hold
        }
        ...PendingPaymentsFragment
        billingSettings {
          id
          billingFrequency
        }
        companyPrograms(first: 100, hideInactivePrograms: true) {
          edges {
            node {
              id
              uuid
              readableNetworkName
              billingInfo {
                id
                balanceDue
                balancePastDue
                accruedBalance
                nextDueByDate
              }
              lastPaymentMade {
                id
                amount
                postedAt
              }
              creditInfo {
                id
                availableBalance
              }
            }
          }
        }
      }
    }
  }
  ${PENDING_PAYMENTS_FRAGMENT}
`;

/** Lets somebody choose how much to pay for one of the company's lines. */
export function SingleProgramAmountSelectionScreen({ companyProgramUuid }: { companyProgramUuid: string }) {
  const { goBack } = useCoreNavigation();
  // A colleague may have paid since somebody last looked.
  const { data, instead } = useQuery(SINGLE_PROGRAM_PAYMENT_QUERY, { mustBeCurrent: true, needs: neededAmounts });
  // Tells shownLine which line is on the screen, and again when the uuid changes. It is an effect
  // because rendering itself must not change state elsewhere.
  useEffect(() => shownLine.set(companyProgramUuid), [companyProgramUuid]);
  // Stays undefined until somebody chooses, so the default can follow newly loaded amounts. Once
  // set, it wins over the default.
  const [chosen, setChosen] = useState<Option>();
  // Cents from the custom field. They are kept while another option is selected, so going back to
  // the custom amount brings them back.
  const [typed, setTyped] = useState(0);

  const company = data?.currentUser?.company;
  // The uuid finds the line, but pending payments name their line by id, which is why program.id
  // is what goes to onItsWayTo further down.
  const program = company?.companyPrograms?.edges.find(({ node }) => node?.uuid === companyProgramUuid)?.node;
  const cancel = <NavigationButton.Cancel onPress={goBack} />;
  // Without a company or a matching line there is no amount to offer, so the form shows what
  // useQuery supplies in its place. The hooks have to stay above this return, as React needs the
  // same ones on every render.
  if (!company || !program) {
    return <FormScreen header={<SubPageHeader LeftComponent={cancel} title="Choose amount" />}>{instead}</FormScreen>;
  }

  const { nextPaymentDate, billingSettings, holdPolicy } = company;
  const isPrePay = billingSettings?.billingFrequency === PREPAY_BILLING_CYCLE;
  const isGoodFundsHold = !!holdPolicy?.hold;
  const amounts = amountsOf(program, typed);
  // With 0 past due, 28500 due and 40000 accrued, the amount due is selected and the button reads
  // "Pay $285.00". A prepaid company starts with the custom amount at 0, which leaves the button
  // disabled.
  const selected = chosen ?? defaultOption(amounts, isPrePay);
  const amount = amounts[selected];
  // 2147483647 cents, or $21,474,836.47, can still be paid. One cent more disables the button and
  // shows the problem at the custom input.
  const isTooMuch = amount > greatestAmount;
  // An accrued balance alone doesn't count, so the due date stays away while nothing has been
  // billed.
  const isDue = amounts.balanceDue > 0 || amounts.balancePastDue > 0;
  return (
    <FormScreen
      header={
        <SubPageHeader
          LeftComponent={cancel}
          title="Choose amount"
          subtitle={isDue && !isPrePay && <DueByDateField billingInfo={program.billingInfo} />}
        />
      }
      footer={
        <>
          {isGoodFundsHold && <WireACHFooterBanner />}
          <FooterButton
            type={FooterButtonType.ACTION}
            label={`Pay ${formatUsCurrency(amount)}`}
            disabled={amount <= 0 || isTooMuch}
            onPress={() =>
              openScreen("PaymentConfirmScreen", {
                amount,
                option: selected,
                programUuid: companyProgramUuid,
                programName: program.readableNetworkName ?? "",
              })
            }
            testID="make payment"
          />
        </>
      }
    >
      {isPrePay ? (
        <AvailableFunds program={program} onItsWay={onItsWayTo(program.id, company)} />
      ) : (
        <DueAmounts amounts={amounts} selected={selected} onSelect={setChosen} nextPaymentDate={nextPaymentDate} />
      )}
      <CustomInput
        isSelected={selected === Option.Custom}
        value={amounts.custom}
        onChangeCurrency={(cents) => {
          // Typing also selects the custom option. Otherwise the button would go on offering the
          // earlier option's amount while somebody types another.
          setChosen(Option.Custom);
          setTyped(cents);
        }}
        onSelect={() => setChosen(Option.Custom)}
        problem={isTooMuch ? `A payment can't be more than ${formatUsCurrency(greatestAmount)}.` : undefined}
      />
    </FormScreen>
  );
}

type AvailableFundsProps = {
  program: PaidProgram;
  /** What was paid and hasn't arrived, in cents: nobody is to pay it again. */
  onItsWay: number;
};

/**
 * The caption prefers money on its way to the last payment, since that is what could be paid
 * twice. With neither to tell, it stays empty.
 */
function AvailableFunds({ program: { creditInfo, lastPaymentMade }, onItsWay }: AvailableFundsProps) {
  const { colors } = useTheme();
  // Can be negative, which turns the amount to the danger colour. Missing credit info counts as 0.
  const available = creditInfo?.availableBalance ?? 0;
  const day = formatDay(lastPaymentMade?.postedAt, "MM/DD/YYYY");
  return (
    <AmountOption
      title="Available funds"
      amount={available}
      color={available < 0 ? colors.danger : colors.success}
      caption={
        onItsWay > 0
          ? `${formatUsCurrency(onItsWay)} on its way`
          : day && `Last payment ${formatUsCurrency(lastPaymentMade?.amount)} on ${day}`
      }
    />
  );
}

type DueAmountsProps = {
  amounts: Amounts;
  selected: Option;
  onSelect(option: Option): void;
  nextPaymentDate?: string | null;
};

function DueAmounts({ amounts, selected, onSelect, nextPaymentDate }: DueAmountsProps) {
  const { colors } = useTheme();
  // Compared with undefined below rather than tested for truth, so that 0 days still gets its
  // caption.
  const days = daysUntil(nextPaymentDate);
  // Builds the props that the rows share, so that amount, selection and press all refer to the
  // same option. An amount of 0 disables its row. The past due row is left out altogether unless
  // something is overdue, while the other two stay visible.
  const choice = (option: Option) => ({
    amount: amounts[option],
    isSelected: selected === option,
    disabled: !amounts[option],
    onPress: () => onSelect(option),
  });
  return (
    <>
      <AmountOption
        title="Amount due"
        caption={
          !amounts.balanceDue && days !== undefined && `Nothing due until billing cycle ends in ${countOfDays(days)}`
        }
        {...choice(Option.BalanceDue)}
      />
      {amounts.balancePastDue > 0 && (
        <AmountOption title="Amount past due" color={colors.danger} {...choice(Option.PastDue)} />
      )}
      <AmountOption title="Current balance" {...choice(Option.Single)} />
    </>
  );
}
