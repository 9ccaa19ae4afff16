/*
 * Shows one payment with its status, amount and card, and holds the verdict while the page is
 * open. Once the card is loaded, it opens the question sheet and passes its own `onRecognize`
 * along, so an answer given there comes back as state here. If the sheet is closed without an
 * answer, the footer still asks the same question. Both ways end in `onRecognize`, which sets the
 * verdict, and with it removes the buttons.
 */
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ThreeDsChallengeResult } from "~/app/core/schemaEnums";
import { AmountHeader, CardInfoField, CardInfoFieldFragmentToModel } from "~/app/core/transactions";
import { Avatar, FittingText, FormattedCurrency, StyledText, Tag, useTheme } from "~/lumbrel/src";
import { AnswerButtons } from "./AnswerButtons";
import { PaymentUnavailable } from "./PaymentUnavailable";
import { type OnRecognize, useRecognizePayment, type Verdict } from "./useRecognizePayment";
import { useBeingAsked, useThreeDsPayment } from "./useThreeDsPayment";

type TransactionVerify3dsScreenProps = { acsTransactionId: string; alertId: string };

/** The page of a payment for which a shop waits. It asks in a sheet first, and then shows what became of it. */
export function TransactionVerify3dsScreen({ acsTransactionId, alertId }: TransactionVerify3dsScreenProps) {
  const { goBack } = useCoreNavigation();
  const payment = useThreeDsPayment(alertId, <PaymentUnavailable what="this transaction" />);
  const { card, cardId, merchant: merchantName, instead } = payment;
  // Undefined means that no verdict has arrived on this page. It isn't loaded from anywhere, so a
  // page opened anew starts without one.
  const [verdict, setVerdict] = useState<Verdict>();
  // Called without an argument, because this page is the one that starts `localThreeDS` when it
  // mounts and ends it when it unmounts, on behalf of its sheet too.
  useBeingAsked();

  // Serves the footer and the sheet. A rejected payment opens just the replace dialog, as the card
  // is already shown on this page. TIMED_OUT opens nothing and only changes the status and the
  // footer.
  const onRecognize: OnRecognize = (verdict, alreadyReviewed) => {
    setVerdict(verdict);
    if (verdict === ThreeDsChallengeResult.ACCEPTED) {
      openScreen("threeDsTransactionRecognizedDialog", { merchantName, alreadyReviewed });
    } else if (verdict === ThreeDsChallengeResult.REJECTED) {
      openScreen("replaceCardDialog", { cardId, isCompromised: true });
    }
  };
  const answer = useRecognizePayment(acsTransactionId, onRecognize);

  const wasAsked = useRef(false);
  // Reduced to a boolean so that the effect runs when the card appears, and not whenever a new
  // load brings another object for the same card.
  const isThere = !!card;
  useEffect(() => {
    if (!isThere || wasAsked.current) return;
    wasAsked.current = true; // what is loaded anew later on doesn't ask again
    // The sheet keeps the `onRecognize` of this render. Its `cardId` and `merchantName` are set by
    // then, as they come from the same alert whose card id was needed to load the card.
    openScreen("transactionVerify3dsBottomSheet", { acsTransactionId, alertId, isFrom3DSScreen: true, onRecognize });
  }, [isThere]);

  return (
    <FormScreen
      header={<SubPageHeader title="Verify payment" navigationDismiss={goBack} />}
      footer={
        card &&
        !verdict && (
          <AnswerButtons answer={answer}>
            <StyledText.BodyMedium style={styles.centred}>
              {`There was an attempt to use your ${customText.cardProgramName} at `}
              <StyledText.BodyMediumEmphasis>{merchantName}</StyledText.BodyMediumEmphasis>. Was this you?
            </StyledText.BodyMedium>
          </AnswerButtons>
        )
      }
    >
      {card ? (
        <View style={styles.content}>
          <View style={styles.status}>
            <Status verdict={verdict} />
          </View>
          <Amount payment={payment} isPaid={verdict === ThreeDsChallengeResult.ACCEPTED} />
          <CardInfoField card={CardInfoFieldFragmentToModel(card)} />
        </View>
      ) : (
        instead
      )}
    </FormScreen>
  );
}

function Status({ verdict }: { verdict?: Verdict }) {
  if (!verdict) return <Tag.Error outline text="Verification needed" />;
  if (verdict === ThreeDsChallengeResult.ACCEPTED) return <Tag.Success outline text="Payment verified" />;
  // Neutral whichever button was pressed: the shop had stopped waiting, so nothing was paid.
  if (verdict === ThreeDsChallengeResult.TIMED_OUT) return <Tag.Neutral text="Not paid" />;
  // Only REJECTED is left at this point. A status added to `Verdict` would also end here unless it
  // gets a line of its own above.
  return <Tag.Error text="Payment unverified" />;
}

/** A press shows the merchant as the card's network names it, and the next one turns it back. */
function Amount({ payment, isPaid }: { payment: ReturnType<typeof useThreeDsPayment>; isPaid: boolean }) {
  const { colors, fonts } = useTheme();
  const { cleanedMerchantName, merchantName, merchantLogoUrl, amount, currency, at } = payment;
  // The alert is loaded before this component mounts, so the first value is taken from the real
  // names. With a cleaned name it starts as false, and presses turn it to true and back. Without
  // one it starts as true and stays so: a press computes `!true || !undefined`, which is true
  // again.
  const [isAsBilled, setIsAsBilled] = useState(!cleanedMerchantName);
  // The amount is struck through for as long as the payment isn't accepted, which includes the
  // time before an answer.
  return (
    <AmountHeader
      avatar={!isAsBilled && <Avatar.MerchantAvatar size={24} transaction={{ merchantName, merchantLogoUrl }} />}
      title={isAsBilled ? merchantName : cleanedMerchantName}
      onPress={() => setIsAsBilled(!isAsBilled || !cleanedMerchantName)}
      amount={
        <FormattedCurrency
          as={FittingText}
          value={amount}
          currency={currency}
          style={[fonts.amountHero, !isPaid && styles.unpaid, { color: colors.basic }]}
          testID="transaction detail"
        />
      }
      date={at?.format("M/DD/YYYY")}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: 24, paddingVertical: 24 },
  status: { alignItems: "center" },
  centred: { textAlign: "center" },
  unpaid: { textDecorationLine: "line-through" },
});
