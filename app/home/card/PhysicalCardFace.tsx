/*
 * Draws the physical card as a framed panel with its logo, status and one block of details. Two
 * separate judgements decide its look: whether the card is off, which greys it, and whether it is
 * stopped, which swaps the details for a message. A card that isn't stopped shows its shipping
 * while it waits for activation, and its allocation after that. Pressing it opens the card's
 * details only when it is neither off nor stopped.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { TesmerCardPattern } from "~/lumbrel/src/vessra/resources/card-patterns/TesmerCardPattern";
import { useWindowSize } from "~/platform/windowSize";
import { CardLogo } from "../../core/cards/CardLogo";
import { CardStatusTag, hasExpired } from "../../core/cards/CardStatusTag";
import { causeOfFreeze } from "../../core/cards/frozenReason";
import { Notch } from "../../core/cards/Notch";
import { openScreen } from "../../core/navigation/openScreen";
import { useTellsOfCards } from "../../core/restrictions/RestrictionBanners";
import { FrozenReason } from "../../core/schemaEnums";
import { AdminsLink } from "../AdminsLink";
import { AllocationDetails } from "./AllocationDetails";
import type { CardStatus } from "./cardSituation";
import type { CardHolder, PhysicalCard } from "./cardWidgetQuery";
import { ShippingDetails } from "./ShippingDetails";

type PhysicalCardFaceProps = { holder: CardHolder; card: PhysicalCard; status: CardStatus; isWaiting: boolean };

/** Somebody's physical card, with what it can spend or why it can't. */
export function PhysicalCardFace({ holder, card, status, isWaiting }: PhysicalCardFaceProps) {
  const { colors, mode } = useTheme();
  const { width } = useWindowSize();
  // This is the person being frozen, not the card; it stops every card of theirs, whatever the
  // card's own status.
  const isRestricted = Boolean(holder.frozen);
  // Not the same as stopped: a card that its owner froze is off but not stopped, so it turns grey
  // and still shows its allocation, dimmed. A blocked card that isn't frozen is stopped but not
  // off, so it keeps its colours and shows a message.
  const isOff = status.isCancelled || status.isFrozen || isRestricted;
  const isStopped = status.isStopped || isRestricted;
  // The hook stands first, because after an && it would be skipped on some renders. When this
  // holds, the message is left out and the usual details take its place.
  const isToldAbove = useTellsOfCards() && card.frozenReason === FrozenReason.OUT_OF_POLICY_COMPLIANCE && !isRestricted;

  const inUse = mode === "dark" ? colors.invertedAccent : colors.invertedAccentSoft;
  // Cancelled has to be asked first, as a cancelled card is also off and would get the grey
  // border.
  const borderColor = status.isCancelled ? colors.danger : isOff ? colors.neutralSubNeutral : inUse;
  return (
    <PressableHighlight
      testID="physical-card"
      onPress={isOff || isStopped ? undefined : () => openScreen("cardDetailsScreen", { cardId: card.id })}
      style={[styles.face, { borderColor }]}
    >
      <View style={styles.pattern}>
        <TesmerCardPattern color={colors.neutralSoft} />
      </View>
      <Notch
        backgroundColor={isOff ? colors.inactive : colors.basic}
        textColor={isOff ? colors.neutralStrong : colors.accentSoft}
      >
        Physical card
      </Notch>
      <View style={styles.content}>
        <View style={styles.top}>
          <CardLogo card={card} height={25} />
          <CardStatusTag card={card} currentUserHasRestrictedPermissions={isRestricted} />
        </View>
        {isStopped && !isToldAbove ? (
          <StatusMessage card={card} status={status} />
        ) : isWaiting ? (
          <ShippingDetails holder={holder} />
        ) : (
          <AllocationDetails holder={holder} isDimmed={status.isFrozen || hasExpired(card)} width={width - 66} />
        )}
      </View>
    </PressableHighlight>
  );
}

/**
 * Picks the sentence for a stopped card by letting later assignments override earlier ones, so the
 * most pressing reason comes last.
 */
function StatusMessage({
  card,
  status: { isBlocked, isCancelled, action },
}: Pick<PhysicalCardFaceProps, "card" | "status">) {
  // The words about an administrator are the fallback for when causeOfFreeze has no text for the
  // reason.
  let message: ReactNode = causeOfFreeze(card.frozenReason) ?? (
    <>
      Your card was frozen by an <AdminsLink Text={StyledText.BodySmall} />, reach out to them for details.
    </>
  );
  if (action === "VERIFY_TRANSACTION") {
    message = "A transaction looked suspicious so we froze your card. Was this you?";
  }
  if (isCancelled) message = "This card was cancelled due to fraud.";
  // Has to stay below the cancelled case: a card that is both gets this message, which matches the
  // REVIEW_TRANSACTIONS action that statusOf picks for it.
  if (isBlocked) message = "To prevent fraud, your card was blocked after 4 declines within 15 minutes.";
  return <StyledText.BodySmall>{message}</StyledText.BodySmall>;
}

const styles = StyleSheet.create({
  face: { borderWidth: 1, borderRadius: 16, overflow: "hidden" },
  pattern: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%", opacity: 0.5 },
  content: { gap: 16, padding: 16 },
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
});
