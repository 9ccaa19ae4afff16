/*
 * Shows the end of a dispute: the next steps, what became of the card and the details of a new
 * virtual one. The props tell what was achieved, cardRights tells what the reporter was allowed to
 * do, and both together choose the sentences. For a fraud, at most one passage about the old card
 * appears: either it is still there, frozen or paying, or it was canceled. The new card's number
 * and code stay masked as long as their secrets aren't there.
 */
import { StyleSheet, View } from "react-native";
import { useCardNumber } from "~/app/core/cards";
import { DisputeType } from "~/app/core/schemaEnums";
import type { DisputeData } from "~/app/core/transactions";
import type { DisputeNewCardFragment } from "~/generated/api";
import { HistoryBlock, PageSectionHeader, StyledText } from "~/lumbrel/src";
import { cardRights } from "../cardRights";
import { FormPage } from "./FormPage";
import { stillPays } from "./IntroPage";
import { maskedNumber } from "./ReviewPage";

type ConfirmationPageProps = {
  disputeData: DisputeData;
  disputeType: DisputeType;
  /**
   * Changes only the title and subtitle. The passages about the card stay, since it can be
   * canceled even if the dispute was filed by somebody else.
   */
  isFiledByOther: boolean;
  /** The card doesn't pay. */
  isStopped: boolean;
  /** It is gone. */
  isCanceled: boolean;
  /** Another physical card had been ordered before. */
  hasNext: boolean;
  /** Nothing is left to do: where there can be a new card, there is one. */
  isOver: boolean;
  /** Unless nobody can tell. */
  isNewCardUnsure: boolean;
  newCard?: DisputeNewCardFragment;
  onNext(): void;
};

/** What follows a dispute, and what became of the card. */
export function ConfirmationPage(props: ConfirmationPageProps) {
  const { disputeData, disputeType, isFiledByOther, isStopped, isCanceled, isOver, isNewCardUnsure } = props;
  const { hasNext, newCard, onNext } = props;
  const lastFour = disputeData.transaction.card?.lastFour ?? "";
  // Needs disputeData from before the cancellation. Once `card.deleted` is set there, canCancel
  // and keepsPaying are both false, and the page says nothing about the old card.
  const { isPhysical, keepsPaying, canCancel, isReplacedLater } = cardRights(disputeData);
  const isFraud = disputeType === DisputeType.FRAUD;
  // `keepsPaying || canCancel` is true for each card that wasn't gone when disputeData was read. A
  // card that could be canceled but wasn't is thus included, and isStopped decides whether it is
  // called frozen or still paying.
  const stillThere = isFraud && !isCanceled && (keepsPaying || canCancel);
  return (
    <FormPage
      title={isFiledByOther ? "This transaction is disputed already" : "Dispute submitted successfully"}
      subtitle={isFiledByOther ? "Somebody else was faster. Your answers were not submitted." : undefined}
      label="Done"
      onNext={onNext}
    >
      <View style={styles.text}>
        <StyledText.TitleSmallEmphasis>What are the next steps?</StyledText.TitleSmallEmphasis>
        <StyledText.BodyMedium>
          Next, we'll review the details of your dispute. If everything looks good, we'll start the investigation, which
          usually takes 30–120 days.
        </StyledText.BodyMedium>
        <StyledText.BodyMedium>
          In some cases, while we investigate your case, we may provide
          <StyledText.BodyMediumEmphasis> provisional credit </StyledText.BodyMediumEmphasis>
          which may be reversed at any time. Make sure to check your email for important next steps.
        </StyledText.BodyMedium>
        {stillThere && (
          <StyledText.BodyMediumEmphasis>
            {isStopped ? isFrozen(lastFour) : stillPays(lastFour)}
          </StyledText.BodyMediumEmphasis>
        )}
        {isFraud && canCancel && isCanceled && (
          <CanceledCard
            {...{ isPhysical, hasNext, lastFour, isNewCardUnsure, isReplacedLater }}
            hasNewCard={isPhysical ? isOver && !isNewCardUnsure : !!newCard}
          />
        )}
      </View>
      {newCard && <NewCardDetails card={newCard} isOwn={newCard.user?.id === disputeData.currentUser.id} />}
    </FormPage>
  );
}

/** It was to be canceled, which has failed so far. */
const isFrozen = (lastFour: string) =>
  `The card ending in ${lastFour} is frozen, but not cancelled yet. You can cancel it where you would unfreeze it.`;

type CanceledCardProps = {
  isPhysical: boolean;
  /** The new card had been ordered before. */
  hasNext: boolean;
  lastFour: string;
  /**
   * For a physical card this is isOver without isNewCardUnsure, as there are no details to show
   * yet. For a virtual one newCard itself must be there, because the text points to the details
   * below.
   */
  hasNewCard: boolean;
  isNewCardUnsure: boolean;
  isReplacedLater: boolean;
};

function CanceledCard({ isPhysical, hasNext, lastFour, hasNewCard, ...then }: CanceledCardProps) {
  const { isNewCardUnsure, isReplacedLater } = then;
  const kind = isPhysical ? "physical" : "virtual";
  // Shown only for a physical card with hasNewCard. The sentences begin with a space because they
  // are joined to running text, where JSX drops the line breaks between expressions.
  const arrival = hasNext
    ? " A new card is on its way already."
    : " The new card should arrive within 4–6 business days.";
  return (
    <>
      <StyledText.TitleSmallEmphasis>{`What happened to the ${kind} card?`}</StyledText.TitleSmallEmphasis>
      <StyledText.BodyMedium>
        We’ve successfully
        <StyledText.BodyMediumEmphasis>{` cancelled the ${kind} card ending in ${lastFour}.`}</StyledText.BodyMediumEmphasis>
        {isPhysical && hasNewCard && arrival}
        {isReplacedLater && " To replace it, open it among your virtual cards."}
        {isNewCardUnsure &&
          ` We can't tell whether there is a new card yet. Check that before you ${isPhysical ? "order" : "create"} one.`}
        {!isPhysical && hasNewCard && " Remember to update all your vendors with the new card details below."}
      </StyledText.BodyMedium>
      {isPhysical && hasNewCard && (
        <StyledText.BodyMedium>
          Remember to update all your vendors with the new card details after you activate your new card. The more
          information you can provide, the better.
        </StyledText.BodyMedium>
      )}
    </>
  );
}

/**
 * isOwn guards the CVV alone: with viewSensitive, somebody else's card can show its full number
 * while the code stays masked.
 */
function NewCardDetails({ card, isOwn }: { card: DisputeNewCardFragment; isOwn: boolean }) {
  // Until there are secrets, the number falls back to the masked last four digits. Otherwise it is
  // split into groups of four: "1234567890123456" becomes "1234 5678 9012 3456", and a number of
  // 15 digits ends in a group of three.
  const { secrets } = useCardNumber(card.permittedActions?.viewSensitive ? card.token : undefined, () => {});
  return (
    <>
      <PageSectionHeader label="New virtual card details" style={styles.section} />
      <HistoryBlock label="Card name" body={card.name} />
      <HistoryBlock
        label="Card number"
        body={secrets?.number.match(/.{1,4}/g)?.join(" ") ?? maskedNumber(card.lastFour)}
      />
      <HistoryBlock label="Exp. date" body={card.expirationDate ?? "••/••"} />
      <HistoryBlock label="CVV" body={(isOwn && secrets?.code) || "•••"} />
    </>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: 8 },
  text: { gap: 12, paddingHorizontal: 24, paddingBottom: 24 },
});
