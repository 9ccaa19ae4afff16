/*
 * Asks in a bottom sheet whether a dispute is about a discrepancy or a fraud, and passes the
 * answer on with the details of the purchase. The sheet waits for a feature flag and for those
 * details before it offers a choice. Each choice closes the sheet first and then goes on: a
 * discrepancy goes to the caller, while a fraud opens the form in the app if the flag is on and
 * goes to the caller if not. A payment that its cardholder has verified can't be reported as
 * fraud.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CustomerSupport } from "~/app/configuration/registries";
import { HelpLinks, IntercomArticleId, OldDisputeType } from "~/app/core/appEnums";
import { useFeatureFlags } from "~/app/core/featureFlags";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { DisputeType, ThreeDsStatus } from "~/app/core/schemaEnums";
import { useOpenLink } from "~/app/core/screenHooks";
import type { DisputeData } from "~/app/core/transactions";
import {
  BottomSheet,
  FancyButton,
  LoadingIndicator,
  type OverlayHandle,
  SentenceButton,
  StyledText,
  Text,
  useTheme,
  useThemeImages,
} from "~/lumbrel/src";
import { useDisputedTransactionDetailsQuery } from "./useDisputedTransactionDetailsQuery";

type DisputeTypeSelectDialogProps = {
  /**
   * The purchase in question; its details are loaded here, so the caller needs no more than its
   * id.
   */
  transactionId: string;
  /** Goes on with what this sheet doesn't begin itself. */
  onTypeSelected(disputeType: OldDisputeType, disputeData: DisputeData): void;
};

/** The first question of a dispute: did something go wrong with a purchase, or was it somebody else's? */
export function DisputeTypeSelectDialog({ transactionId, onTypeSelected }: DisputeTypeSelectDialogProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  // While there is no data to show, the hook's other result takes the place of the choices.
  const { disputeData, instead } = useDisputedTransactionDetailsQuery(transactionId);
  const { flags, loading: isWaitingForFlags } = useFeatureFlags({ "rollout-mobile-disputes": false });
  // Decides the wording and pictures as well as where a fraud leads, so both always belong to the
  // same flow.
  const isInApp = !!flags["rollout-mobile-disputes"];

  // Wraps a next step so that it runs after the sheet has closed, with the data of the purchase.
  // The buttons appear only once there is data; the check also proves that to the compiler.
  const closeAnd = (goOn: (disputeData: DisputeData) => void) => async () => {
    await sheet.current?.dismiss();
    if (disputeData) goOn(disputeData);
  };
  // The flag is waited for before anything else. Its default is false, so a choice offered earlier
  // could send a fraud the old way although the new one is switched on.
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <ScrollView contentContainerStyle={styles.content}>
        {isWaitingForFlags ? (
          <LoadingIndicator size="large" />
        ) : disputeData ? (
          <Choices
            isInApp={isInApp}
            isVerified={disputeData.transaction.threeDsStatus === ThreeDsStatus.ACCEPTED}
            chooseDiscrepancy={closeAnd((data) => onTypeSelected(OldDisputeType.DISCREPANCY, data))}
            chooseFraud={closeAnd((data) =>
              isInApp
                ? openScreen("disputeFlow", {
                    screen: "disputeForm",
                    params: { disputeData: data, disputeType: DisputeType.FRAUD },
                  })
                : onTypeSelected(OldDisputeType.FRAUD, data),
            )}
            askSupport={closeAnd(
              () => void CustomerSupport.contactSupport("I need help deciding which dispute type to select please."),
            )}
          />
        ) : (
          instead
        )}
      </ScrollView>
    </BottomSheet>
  );
}

type ChoicesProps = {
  /**
   * Adds the introduction and the longer explanations, and leaves out the pictures.
   */
  isInApp: boolean;
  /** The card's holder has confirmed the payment to the shop. */
  isVerified: boolean;
  chooseDiscrepancy(): void;
  chooseFraud(): void;
  askSupport(): void;
};

/**
 * Draws the two kinds of dispute and what stands below them. With a verified payment the fraud
 * button is disabled as well as dimmed, and a note says why; the offer of help is then left out.
 * Otherwise that offer appears if support can chat.
 */
function Choices({ isInApp, isVerified, chooseDiscrepancy, chooseFraud, askSupport }: ChoicesProps) {
  const images = useThemeImages().fraud;
  return (
    <>
      {isInApp && <Introduction />}
      <FancyButton.Title
        title="Discrepancy"
        imageSrc={isInApp ? undefined : images?.disputeTypeOvercharged}
        subtitle={
          isInApp
            ? "You authorized a charge, but an error occurred. This includes canceled reservations or subscriptions, and damaged or missing goods."
            : "You approved the charge at one point, but there’s an error on the merchant’s end."
        }
        onPress={chooseDiscrepancy}
      />
      <View style={isVerified && styles.disabled}>
        <FancyButton.Title
          title="Fraud"
          disabled={isVerified}
          imageSrc={isInApp ? undefined : images?.disputeTypeLostStolen}
          subtitle={
            isInApp
              ? "A charge is made without your authorization. This often happens when a card is lost or card information is stolen."
              : "Your card info was lost, stolen, or used without your approval by an unknown person."
          }
          onPress={chooseFraud}
        />
      </View>
      {isVerified ? (
        <VerifiedNote />
      ) : (
        CustomerSupport.supportChatEnabled && (
          <SentenceButton.Action onPress={askSupport}>Need help deciding?</SentenceButton.Action>
        )
      )}
    </>
  );
}

/**
 * Stands above the choices in the newer flow. The link is a text within the text, so it continues
 * the last line of the paragraph and wraps with it.
 */
function Introduction() {
  const { colors } = useTheme();
  const openLink = useOpenLink();
  const learnMore = () =>
    openLink(HelpLinks.TRANSACTION_DISPUTES_ARTICLE_URL, "Unable to open TRANSACTION_DISPUTES_ARTICLE_URL");
  return (
    <View style={styles.introduction}>
      <StyledText.TitleMediumEmphasis accessibilityRole="header">Dispute type</StyledText.TitleMediumEmphasis>
      <StyledText.BodyMedium style={styles.centred}>
        {"Let us know what the dispute type is and\nwe'll help you create a case to get your\nfunds back."}
        <StyledText.BodyMedium accessibilityRole="link" color={colors.action} onPress={learnMore}>
          {" Learn more about disputes"}
        </StyledText.BodyMedium>
      </StyledText.BodyMedium>
    </View>
  );
}

/**
 * Explains the disabled fraud button, so it has to appear under the same condition.
 */
function VerifiedNote() {
  const { colors } = useTheme();
  const openLink = useOpenLink();
  // Where support can show articles directly, this opens the one about 3-D Secure there; elsewhere
  // it opens a link to the help page, with a message for the case that it fails.
  const learnMore = () =>
    CustomerSupport.directLinksEnabled
      ? void CustomerSupport.displayArticle(IntercomArticleId.THREE_DS)
      : openLink(HelpLinks.THREE_DS, `Unable to open THREE_DS link: ${HelpLinks.THREE_DS}`);
  return (
    <Text.Caption>
      {"This transaction can’t be reported as fraud since it was already verified by the cardholder using 3-D Secure. "}
      <Text.Caption accessibilityRole="link" color={colors.action} style={styles.link} onPress={learnMore}>
        Learn more
      </Text.Caption>
    </Text.Caption>
  );
}

/**
 * The dimming only changes how the fraud button looks. What stops a press is its own disabled
 * property.
 */
const styles = StyleSheet.create({
  content: { gap: 16, padding: 24 },
  introduction: { gap: 8, alignItems: "center" },
  centred: { textAlign: "center" },
  disabled: { opacity: 0.5 },
  link: { textDecorationLine: "underline" },
});
