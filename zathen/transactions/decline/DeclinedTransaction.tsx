/*
 * Shows a declined purchase with its reason, card and budget, and offers a remedy in the footer
 * when funds were lacking. The record comes from useTransactionDeclinedData and is handed down to
 * the header and the button. RemedyButton lets remedyFor choose the remedy and takes the matching
 * action from useRemedies. Remedies that raise a limit first fetch the purchase again, so that
 * nobody's newer limit is overwritten.
 */
import dayjs from "dayjs";
import { View } from "react-native";
import { FormScreen } from "~/app/core/components";
import { useStillSo } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import {
  CardInfoField,
  CardInfoFieldFragmentToModel,
  HeaderStatus,
  MerchantName,
  TransactionHeaderFragmentToModel,
} from "~/app/core/transactions";
import type { DeclinedTransactionFragment } from "~/generated/api";
import {
  FooterButton,
  JaggedSeparator,
  PageAmount,
  SelectionField,
  StyledText,
  TextInputField,
  useTheme,
} from "~/lumbrel/src";
import { declineText, isInsufficientFunds } from "./declineReasons";
import { type Remedy, remedyFor } from "./remedy";
import { useRemedies } from "./useRemedies";
import { useTransactionDeclinedData } from "./useTransactionDeclinedData";

/** A purchase that was declined, and what can be done so that the next try goes through. */
export function DeclinedTransaction({ transactionId }: { transactionId: string }) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  // What is left in refresh is spread onto FormScreen as props, so whatever else the hook returns
  // would end up there too.
  const { transaction, instead, currentUserId, refetch, ...refresh } = useTransactionDeclinedData(transactionId);
  const header = <SubPageHeader title="Transaction details" navigationDismiss={goBack} />;
  // The header stays even without a record, so there is a way back while instead is shown.
  if (!transaction) {
    return (
      <>
        {header}
        {instead}
      </>
    );
  }
  const { declineDetails, company, card, budget } = transaction;
  const cardInfo = CardInfoFieldFragmentToModel(card);
  // A physical card gets canView false, whatever the model says. The backend's reason, or "Unknown
  // reason" when it is null or empty, is only used for codes that declineText has no text for.
  return (
    <FormScreen header={header} footer={<RemedyButton transaction={transaction} refetch={refetch} />} {...refresh}>
      <DeclinedHeader transaction={transaction} currentUserId={currentUserId} />
      <JaggedSeparator inverted backgroundColor={colors.alternateBackground} />
      <TextInputField.Standard
        label="Decline reason"
        editable={false}
        value={declineText(declineDetails?.code, declineDetails?.reason || "Unknown reason", company?.billingAddress)}
      />
      <CardInfoField card={{ ...cardInfo, canView: cardInfo.canView && !cardInfo.isPhysical }} />
      <SelectionField label="Budget" value={budget?.name} locked hideSeparator />
    </FormScreen>
  );
}

type HeaderProps = { transaction: DeclinedTransactionFragment; currentUserId?: string };

function DeclinedHeader({ transaction, currentUserId }: HeaderProps) {
  const { colors, spacing } = useTheme();
  // Whatever the model holds besides these three goes to MerchantName.
  const { amount, spenderName, statusTagData, ...merchant } = TransactionHeaderFragmentToModel(transaction);
  const { occurredAt } = transaction;
  // The double negation below matters for a time of 0: React Native cannot render a bare number
  // outside a text.
  return (
    <View
      style={{
        alignItems: "center",
        padding: spacing.spacing3x,
        gap: spacing.spacing1x,
        backgroundColor: colors.background,
      }}
    >
      <HeaderStatus data={statusTagData} currentUserId={currentUserId} isDecline />
      <MerchantName {...merchant} />
      <PageAmount value={amount} style={{ textDecorationLine: "line-through" }} />
      {!!occurredAt && <StyledText.BodySmall>{dayjs.unix(occurredAt).format("M/D/YYYY")}</StyledText.BodySmall>}
      <StyledText.BodySmall>{spenderName}</StyledText.BodySmall>
    </View>
  );
}

/**
 * Keyed by Remedy, so a new remedy does not compile until it has a label.
 */
const labels: Record<Remedy, string> = {
  "raise the limit": "Set Card Limit To",
  "raise the limit and view the budget": "Update Card Limit & View Budget",
  "view the budget": "View Budget Details",
  "request funds": "Request Funds",
};

type RemedyButtonProps = Pick<ReturnType<typeof useTransactionDeclinedData>, "refetch"> & {
  transaction: DeclinedTransactionFragment;
};

function RemedyButton({ transaction, refetch }: RemedyButtonProps) {
  const { declineDetails, budget, card } = transaction;
  const amount = transaction.amount ?? 0;
  const remedies = useRemedies(transaction);
  // A limitless budget counts as Infinity, so no amount exceeds it. Without a card, cardFunds is
  // undefined, which remedyFor takes as lacking nothing. A card that shares the budget's funds has
  // no limit of its own to raise.
  const remedy = remedyFor({
    amount,
    cardFunds: card?.userAllocation?.availableFunds,
    budgetFunds: budget?.limitless ? Infinity : budget?.balance,
    managesBudget: !!budget?.permittedActions?.updateAllocations,
    canRaiseLimit: !!card?.permittedActions?.update && !card.userAllocation?.shareBudgetFunds,
  });
  // Undefined or null when there is no remedy, or when the remedy needs a budget and the purchase
  // has none.
  const run = remedy && remedies[remedy];
  const isStillSo = useStillSo();
  /** A new limit takes the place of whatever a colleague has given the card meanwhile. The card may go on paying. */
  async function raiseAsSeen() {
    // Compares the limit and not the available funds. If a card with a limit of 1,000 pays 100, it
    // has 900 left but the same limit, and that must not count as a colleague's change.
    const givenTo = ({ card }: DeclinedTransactionFragment) => card?.userAllocation?.limit;
    // isSo replaces this with the fetched purchase, so the remedy works with current funds, which
    // the undo depends on.
    let latest = transaction;
    function isSo(now: DeclinedTransactionFragment) {
      latest = now;
      return givenTo(now) === givenTo(transaction);
    }
    if (await isStillSo({ ask: refetch, isSo, title: "This card has changed" })) run?.(latest);
  }
  // Comes after all hooks, since React needs them called in the same order on each render. Other
  // decline codes, such as an expired card, get no button even if remedyFor names a remedy.
  if (!run || !isInsufficientFunds(declineDetails?.code)) return null;
  // Both raising remedies are recognised by how their names begin, so renaming one could bypass
  // the check in raiseAsSeen. The amount is only passed where the label ends in "To" and needs it.
  return (
    <FooterButton
      type="action"
      label={labels[remedy]}
      amount={remedy === "raise the limit" ? amount : undefined}
      disabled={!budget?.id}
      onPress={remedy.startsWith("raise") ? () => void raiseAsSeen() : () => run(transaction)}
    />
  );
}
