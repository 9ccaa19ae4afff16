/*
 * Asks in a sheet whether the customer made a payment, and sends the answer. The alert leads to
 * the payment and its card, and `useRecognizePayment` reports the verdict. The sheet then
 * dismisses itself and either hands the verdict to `onRecognize` or opens the next screens on its
 * own. Opened from the payment's page, it leaves the follow-up and the `localThreeDS` calls to
 * that page.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { HelpLinks } from "~/app/core/appEnums";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { ThreeDsChallengeResult } from "~/app/core/schemaEnums";
import { useOpenLink } from "~/app/core/screenHooks";
import { BottomSheet, NavigationButton, type OverlayHandle, SentenceButton, StyledText } from "~/lumbrel/src";
import { PurchaseRows } from "../PurchaseRows";
import { AnswerButtons } from "./AnswerButtons";
import { PaymentUnavailable } from "./PaymentUnavailable";
import { type OnRecognize, useRecognizePayment } from "./useRecognizePayment";
import { useBeingAsked, useThreeDsPayment } from "./useThreeDsPayment";

type TransactionVerify3dsBottomSheetProps = {
  /**
   * Goes out with the answer and is also the route's id, so another payment gets a sheet of its
   * own.
   */
  acsTransactionId: string;
  /**
   * Used to load what is shown; the answer doesn't carry it.
   */
  alertId: string;
  /** The screen of the same payment lies below. */
  isFrom3DSScreen?: boolean;
  /** Shows the verdict in the sheet's place. */
  onRecognize?: OnRecognize;
};

/** A shop waits to hear whether it is the card's holder who pays. The sheet stays until it has heard. */
export function TransactionVerify3dsBottomSheet(props: TransactionVerify3dsBottomSheetProps) {
  const { acsTransactionId, alertId, isFrom3DSScreen, onRecognize } = props;
  const { goBack } = useCoreNavigation();
  const openLink = useOpenLink();
  const sheet = useRef<OverlayHandle>(null);
  const payment = useThreeDsPayment(alertId, <PaymentUnavailable what="the payment information" />);
  // With the page below, `localThreeDS` has been started there. Starting it here too would also
  // end it when the sheet closes, while the page is still open.
  useBeingAsked(isFrom3DSScreen);

  const { card, cardId, merchant: merchantName, instead } = payment;
  // Runs once the backend has returned a verdict; after a failed request the sheet stays open for
  // another try. The verdict can differ from the button: if "No" is pressed and ACCEPTED comes
  // back, `alreadyReviewed` is true and the customer is told that the payment was recognized
  // before.
  const answer = useRecognizePayment(acsTransactionId, async (verdict, alreadyReviewed) => {
    // Awaited so that the closing sheet can't take the next screen with it.
    await sheet.current?.dismiss();
    if (onRecognize) onRecognize(verdict, alreadyReviewed);
    else if (verdict === ThreeDsChallengeResult.ACCEPTED) {
      openScreen("threeDsTransactionRecognizedDialog", { merchantName, alreadyReviewed });
    } else if (verdict === ThreeDsChallengeResult.REJECTED) {
      // The details open first and so lie below the replace dialog. TIMED_OUT opens nothing here,
      // since `useRecognizePayment` has already shown an alert for it.
      openScreen("cardDetailsScreen", { cardId });
      openScreen("replaceCardDialog", { cardId, isCompromised: true });
    }
  });
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <ScrollView>
        <SubPageHeader
          ignoreNotchPadding
          LeftComponent={<NavigationButton.Cancel onPress={() => void sheet.current?.dismiss()} />}
        />
        <View style={styles.question}>
          <StyledText.TitleMediumEmphasis accessibilityRole="header">Verify payment</StyledText.TitleMediumEmphasis>
          <StyledText.BodyMedium>There was a recent attempt to use your card. Was this you?</StyledText.BodyMedium>
        </View>
        <SentenceButton.Action
          onPress={() => openLink(HelpLinks.THREE_DS, `Unable to open THREE_DS link: ${HelpLinks.THREE_DS}`)}
        >
          Need help?
        </SentenceButton.Action>
        {card ? (
          <PurchaseRows
            {...payment}
            card={card.budget?.name ?? ""}
            lastFour={card.lastFour ?? ""}
            amountTestID="transaction detail"
          />
        ) : (
          instead
        )}
      </ScrollView>
      {card && <AnswerButtons answer={answer} />}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ question: { gap: 8, paddingHorizontal: 24 } });
