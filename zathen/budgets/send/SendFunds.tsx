/*
 * Lets a sender type an amount per person and a note, and sends it from the budget or from the
 * sender's own funds. SendFunds loads the budget with the recipients' parts in it and hands both
 * to SendForm once there is a record. The form derives totals, warnings and the source from that
 * budget at each render, and asks for confirmation in a sheet. After the answer it fetches the
 * budget again, compares what the decision rested on, and lets useSending run the mutation if
 * nothing of that has changed.
 */
import { isEqual } from "es-toolkit";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { BufferWarning } from "~/app/core/budgets";
import { BUDGET_AVAILABLE_AMOUNT_FRAGMENT, myAllocationOf, takenFromBuffer } from "~/app/core/budgets/whatIsLeft";
import { FormScreen } from "~/app/core/components";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { largestAmount, nameWithin } from "~/app/core/formatting";
import { gql, useRecord, useStillSo } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import {
  CurrencyInputField,
  Divider,
  DividerVariant,
  FooterButton,
  FooterButtonType,
  formatUsCurrency,
  ListItem,
  LoadingIndicator,
  NoteField,
  OrvaneIcons,
  SelectionField,
  StyledText,
  Text,
  useTheme,
} from "~/lumbrel/src";
import { useAddUsersSendFunds, useTransferFunds } from "../changes/fundsMutations";
import {
  canSendOwnFunds,
  decidedBy,
  leftIn,
  mostIn,
  partOf,
  type Recipient,
  recipientsText,
  type SendFundsPickerOptions,
  type SendingBudget,
  stillThere,
} from "./sending";

/**
 * Asks for the chosen people again, so that somebody who has left or shares the budget's funds is
 * noticed in the form. recipientCount has to match the number of ids, because a smaller page would
 * cut some of them off.
 */
export const SEND_FUNDS_QUERY = gql<"SendFundsQuery">`
  query SendFundsQuery($budgetId: ID!, $recipientIds: [ID], $recipientCount: Int) {
    currentUser {
      id
    }
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        name
        userRole
        shareFunds
        transferFundsOptions
        company {
          id
          users(userIds: $recipientIds, first: $recipientCount) {
            edges {
              node {
                id
                allocations(budgetId: $budgetId, first: 1) {
                  edges {
                    node {
                      id
                      limit
                      shareBudgetFunds
                    }
                  }
                }
              }
            }
          }
        }
        ...BudgetAvailableAmountFragment
      }
    }
  }
  ${BUDGET_AVAILABLE_AMOUNT_FRAGMENT}
`;

type SendFundsProps = {
  budgetId: string;
  selectedPeople: readonly Recipient[];
  /** Always sends what the sender has themselves. */
  nonOwnerTransfer?: boolean;
  /** Runs when the funds were sent and the screen has gone. */
  onComplete(): void;
};

/** Sends an amount to each of several people. */
export function SendFunds({ budgetId, selectedPeople, ...props }: SendFundsProps) {
  const { goBack } = useCoreNavigation();
  // A card's menu knows its holder alone, and not what they have of the budget.
  const [only, ...others] = selectedPeople;
  // An empty selection passes this test too, as only is then undefined, which is why the code
  // below also checks only.
  const isUnknown = !others.length && only?.inBudget === undefined;
  const {
    record: budget,
    instead,
    data,
    refetch,
  } = useRecord(SEND_FUNDS_QUERY, "Budget", {
    variables: {
      budgetId,
      recipientIds: selectedPeople.map(({ id }) => id),
      recipientCount: selectedPeople.length,
    },
    mustBeCurrent: true,
  });
  if (budget) {
    const known = only && partOf(budget, only);
    // A lone person without a known inBudget gets it from the fetched record: true with a part in
    // the budget, false without one. Otherwise the people pass on as they were chosen.
    const recipients = isUnknown && only ? [{ ...only, inBudget: !!known }] : selectedPeople;
    const sharer = !others.length && known?.shareBudgetFunds ? only?.displayName : undefined;
    return <SendForm {...props} {...{ budget, refetch, recipients, sharer }} senderId={data?.currentUser?.id} />;
  }
  return (
    <>
      <SubPageHeader title="Send funds" navigationDismiss={goBack} />
      {instead}
    </>
  );
}

type SendFormProps = Pick<SendFundsProps, "nonOwnerTransfer" | "onComplete"> & {
  budget: SendingBudget;
  refetch(): Promise<{ data?: SendingBudget }>;
  recipients: readonly Recipient[];
  senderId: string | undefined;
  /** The only recipient, if they spend what the budget has: they can't be sent anything. */
  sharer: string | null | undefined;
};

function SendForm({
  budget,
  refetch,
  recipients: chosen,
  senderId,
  sharer,
  nonOwnerTransfer,
  onComplete,
}: SendFormProps) {
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  // The ref hands over the same defaults object at each render; a new literal would differ by
  // identity each time.
  const { flags } = useFeatureFlags(useRef({ transferFundsInBudget: false }).current);
  const [amount, setAmount] = useState(0);
  const [note, setNote] = useState("");
  const [chosenSource, setSource] = useState<SendFundsPickerOptions>("Budget");
  // Worked out anew from each fetched budget: recipients are those who can still be sent to,
  // losses the messages about people who have left the company or the budget.
  const { recipients, losses } = stillThere(budget, chosen);
  const canChoose = !!flags.transferFundsInBudget && canSendOwnFunds(budget, recipients, senderId);
  // The picked source is only a wish. If own funds stop being possible after a refetch, this falls
  // back to "Budget" without resetting the state, whereas nonOwnerTransfer settles on own funds
  // regardless.
  const source = nonOwnerTransfer || (canChoose && chosenSource === "Your Funds") ? "Your Funds" : "Budget";
  const left = leftIn(budget, source);
  // amount is per person and in cents: 1_000 for three people makes 3_000, and 2_000 if one of
  // them drops out.
  const total = amount * recipients.length;
  // The limit is mostIn and not left, so a total may pass left without being refused. With 5_000
  // left, a most of 8_000 and a total of 6_000, there is no warning here, the balance row stops at
  // 0, and BufferWarning gets its figure from takenFromBuffer.
  const isTooMuch = total > mostIn(budget, source);
  const { names, others } = recipientsText(recipients);
  const people = (
    <StyledText.BodyMedium numberOfLines={1} testID="send funds recipient">
      {names} <StyledText.BodyMediumEmphasis>{others}</StyledText.BodyMediumEmphasis>
    </StyledText.BodyMedium>
  );
  const { send, isSending } = useSending(budget, recipients, onComplete);
  const isStillSo = useStillSo();
  // Runs after the confirmation, with the values of the render in which the sheet was opened.
  // budget is therefore the one that the sender saw, even if the refetch has meanwhile rendered
  // the form again.
  async function sendAsSeen() {
    // Takes chosen instead of recipients, so that both budgets are judged by the same list of
    // people and a departure shows up as a difference.
    const seen = (now: SendingBudget) => decidedBy(now, chosen, source, total);
    const isSo = (now: SendingBudget) => isEqual(seen(now), seen(budget));
    if (await isStillSo({ ask: refetch, isSo, title: "This budget has changed" })) send(source, amount, note);
  }
  // Either warning also disables Send. Too large a total wins over the sharer's message, so one of
  // them is shown at a time.
  const warning = isTooMuch
    ? "Total send amount cannot exceed available amount in budget"
    : sharer && `${nameWithin(sharer)} shares this budget's funds and needs none of their own`;
  const confirm = () =>
    openScreen("sendFundsConfirm", {
      budgetName: budget.name ?? "",
      people: `${names} ${others}`.trim(),
      amount: total,
      prevBalance: left,
      onConfirm: () => void sendAsSeen(),
    });
  return (
    <FormScreen
      header={<SubPageHeader title="Send funds" navigationDismiss={goBack} />}
      footer={
        <FooterButton
          type={FooterButtonType.ACTION}
          label={isSending ? <LoadingIndicator size="small" /> : "Send"}
          accessibilityLabel="Send"
          amount={isSending ? undefined : total}
          disabled={!!warning || total <= 0 || total > largestAmount}
          onPress={confirm}
          testID="send button"
        />
      }
    >
      {left === Infinity ? (
        <ListItem.Small
          title={budget.name}
          value={<StyledText.BodyMedium>Available credit line funds</StyledText.BodyMedium>}
        />
      ) : (
        <CurrencyInputField.Source hideSeparator title={budget.name} value={Math.max(0, left - total)} />
      )}
      {[warning, ...losses].map(
        (text) =>
          !!text && (
            <View key={text} style={styles.warning}>
              <OrvaneIcons.FeedbackWarning fill={colors.danger} />
              <Text.Caption color={colors.danger} style={styles.reason} testID="validation message">
                {text}
              </Text.Caption>
            </View>
          ),
      )}
      {!warning && (
        <View style={styles.fromBuffer}>
          <BufferWarning cents={takenFromBuffer(total, left)} />
        </View>
      )}
      <Divider variant={DividerVariant.INSET} />
      <SelectionField hideNavArrow hideSeparator={!canChoose} label="People" value={people} />
      {canChoose && !nonOwnerTransfer && (
        <SelectionField
          label="Funding source"
          value={source}
          onPress={() => openScreen("sendFundsSourcePicker", { selectedValue: source, onChange: setSource })}
          testID="funds source"
        />
      )}
      <CurrencyInputField.Detailed
        autoFocus
        selectTextOnFocus
        rightSubTitle
        title="Amount"
        subtitle={`${formatUsCurrency(total)} total`}
        value={amount}
        onChangeCurrency={setAmount}
        testID="send funds amount"
      />
      <NoteField note={note} onNoteChanged={setNote} />
    </FormScreen>
  );
}

/** Sends, tells so, and leaves. */
function useSending(budget: SendingBudget, recipients: readonly Recipient[], onComplete: () => void) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [sendBudgetFunds, fromBudget] = useAddUsersSendFunds();
  const [sendOwnFunds, fromOwn] = useTransferFunds();
  const outcome = {
    // goBack comes before onComplete, so that a caller who closes more screens starts without this
    // form. Five recipients still give "Updated funds."; six give the text about checking back
    // later.
    onSuccess() {
      showToast({ text: recipients.length > 5 ? "Assigning funds. Please check back later." : "Updated funds." });
      goBack();
      onComplete();
    },
    onFailure: () => showCriticalAlert({ title: "Send unsuccessful", message: "Please try again later." }),
  };
  // Takes the amount for one person, not the total: $10 to two people passes 1_000 with two ids.
  function send(source: SendFundsPickerOptions, amount: number, note: string) {
    const ids = recipients.map(({ id }) => id);
    if (source === "Budget") sendBudgetFunds({ id: budget.id, users: ids, amount, note }, outcome);
    else {
      // Own funds leave from the sender's part of this budget, so this path names an allocation
      // where the other names the budget.
      const userAllocationId = myAllocationOf(budget)?.id ?? "";
      sendOwnFunds({ userAllocationId, recipientUserIds: ids, amount, note }, outcome);
    }
  }
  return { send, isSending: fromBudget.loading || fromOwn.loading };
}

const styles = StyleSheet.create({
  warning: { flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 24, paddingBottom: 12 },
  fromBuffer: { paddingHorizontal: 24, paddingBottom: 12 },
  reason: { flex: 1 },
});
