import { createContext, use, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { useLatestRow } from "~/app/core/graphql";
import type { CardCurrentUserFragment, CardDetailsScreenFragment } from "~/generated/api";
import { Carousel } from "~/platform/Carousel";
import { Card, type CardProps } from "../face/Card";
import { CardInfo } from "./CardInfo";

type SwipingState = {
  cards: readonly CardDetailsScreenFragment[];
  /** The card in the middle. */
  shownId: string;
  show(cardId: string): void;
  onMove(isMoving: boolean): void;
  /** Whose number is shown. */
  settledCard: CardDetailsScreenFragment;
  currentUser: CardCurrentUserFragment;
};

/** Told past the list around the cards: that one has no part in a swipe. */
export const Swiping = createContext<SwipingState | undefined>(undefined);

/** Cards side by side, with the number and the holder of the one in the middle. */
export function SwipedCards() {
  const { cards, shownId, show, onMove, settledCard, currentUser } = use(Swiping)!;
  const { id, frozen } = currentUser;
  const renderCard = useCallback(
    (card: CardDetailsScreenFragment) => (
      <View style={styles.card}>
        <SwipedCard card={card} currentUser={currentUser} />
      </View>
    ),
    [id, frozen],
  );
  return (
    <>
      <View style={styles.cards}>
        <Carousel data={cards} shownId={shownId} onShow={show} onMove={onMove} renderItem={renderCard} testID="cards" />
      </View>
      {!settledCard.deleted && (
        <View inert={settledCard.id !== shownId}>
          <CardInfo card={settledCard} currentUserId={id} />
        </View>
      )}
    </>
  );
}

const SwipedCard = ({ card, currentUser }: Pick<CardProps, "currentUser"> & { card: CardDetailsScreenFragment }) => (
  <Card card={useLatestRow(card)} currentUser={currentUser} />
);

const styles = StyleSheet.create({
  cards: { paddingTop: 24 },
  card: { paddingHorizontal: 15, paddingBottom: 8 },
});
