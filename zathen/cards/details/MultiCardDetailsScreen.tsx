import { createContext, startTransition, use, useCallback, useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { gql, PAGE_INFO_FRAGMENT, useLazyQuery, usePagedConnectionApollo, useQuery } from "~/app/core/graphql";
import { useScreenReturn } from "~/app/core/hooks";
import type { CardCurrentUserFragment, CardDetailsScreenFragment } from "~/generated/api";
import { LoadingIndicator } from "~/lumbrel/src";
import { Carousel } from "~/platform/Carousel";
import { CardActionMoreButton } from "../actions/CardActionMoreButton";
import { Card } from "../face/Card";
import { CARD_CURRENT_USER_FRAGMENT } from "../face/fragments";
import { useVisibleCards } from "../useVisibleCards";
import { CARD_DETAILS_SCREEN_FRAGMENT, CARD_DETAILS_SCREEN_QUERY, CardDetailsScreen } from "./CardDetailsScreen";
import { CardInfo } from "./CardInfo";
import { CardScreen } from "./CardScreen";
import { CardTransactions } from "./CardTransactions";

export const MULTI_CARD_DETAILS_SCREEN_QUERY = gql<"MultiCardDetailsScreenQuery">`
  query MultiCardDetailsScreenQuery($cursor: String, $startCursor: String, $first: Int, $last: Int) {
    currentUser {
      id
      ...CardCurrentUserFragment
      allCards(first: $first, last: $last, after: $cursor, before: $startCursor, materialTypes: [VIRTUAL]) {
        edges {
          node {
            id
            ...CardDetailsScreenFragment
          }
        }
        pageInfo {
          ...PageInfoFragment
        }
      }
    }
  }
  ${CARD_CURRENT_USER_FRAGMENT}
  ${CARD_DETAILS_SCREEN_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

const pageSize = 7;

/** The backend counts its lists so. What follows the cursor begins with the next one. */
const cursorBefore = (place: number) => btoa(`arrayconnection:${place - 1}`);

/** From here on the next page is asked for. */
const nearEnd = 2;

/** Below the cards nothing changes until somebody has stopped swiping, for so many milliseconds. */
const restTime = 150;

type MultiCardDetailsScreenProps = {
  cardId: string;
  /** The card's place among all of the user's virtual cards, from 0. */
  index: number;
  onChangeCardHolder?(): void;
};

/** Somebody's virtual cards side by side, and below them what belongs to the one in the middle. */
export function MultiCardDetailsScreen({ cardId, index, onChangeCardHolder }: MultiCardDetailsScreenProps) {
  const [window] = useState({ first: pageSize, cursor: cursorBefore(Math.max(0, index - Math.floor(pageSize / 2))) });
  const { data, loading, fetchMore } = useQuery(MULTI_CARD_DETAILS_SCREEN_QUERY, {
    variables: window,
    fetchPolicy: "network-only", // a list that is refreshed later would begin anew while somebody swipes through it
  });
  const { currentUser } = data ?? {};
  const { edges, pageInfo } = currentUser?.allCards ?? {};
  const cards = useVisibleCards(edges);

  const [shownId, show] = useState(cardId);
  const place = cards.findIndex(({ id }) => id === shownId);
  const [, fetchNext, fetchPrevious] = usePagedConnectionApollo("currentUser.allCards", pageInfo, fetchMore, pageSize);
  const fromEnd = cards.length - 1 - place;
  useEffect(() => {
    if (place < 0) return;
    if (fromEnd <= nearEnd) void fetchNext();
    if (place <= nearEnd) void fetchPrevious();
  }, [edges, place, fromEnd, fetchNext, fetchPrevious]);

  const shown = useMemo(() => ({ shownId, show }), [shownId]);
  const settledId = useSettled(shownId);
  const [refresh] = useLazyQuery(CARD_DETAILS_SCREEN_QUERY, { fetchPolicy: "network-only" });
  const refreshCard = useCallback(() => void refresh({ variables: { cardId: settledId } }), [refresh, settledId]);
  useScreenReturn(refreshCard);

  const card = cards.find(({ id }) => id === settledId);
  const list = useMemo(
    () =>
      currentUser &&
      card && (
        <CardTransactions
          cardId={card.id}
          triggeredRefresh={refreshCard}
          headerComponent={<Cards cards={cards} settledCard={card} currentUser={currentUser} />}
        />
      ),
    [cards, card, currentUser, refreshCard],
  );
  if (!list) {
    // It has gone elsewhere in the list, or the list didn't come: then it stands alone.
    if (!loading) return <CardDetailsScreen cardId={shownId} onChangeCardHolder={onChangeCardHolder} />;
    return (
      <CardScreen title="Virtual card">
        <LoadingIndicator size="large" />
      </CardScreen>
    );
  }
  return (
    <CardScreen
      cardId={settledId}
      title="Virtual card"
      menu={<CardActionMoreButton cardId={shownId} onChangeCardHolder={onChangeCardHolder} />}
    >
      <ShownCard value={shown}>{list}</ShownCard>
    </CardScreen>
  );
}

/** The card in the middle, told past the list around it: that one has no part in a swipe. */
const ShownCard = createContext({ shownId: "", show: (_cardId: string) => {} });

type CardsProps = {
  cards: readonly CardDetailsScreenFragment[];
  /** Whose number and purchases are shown. */
  settledCard: CardDetailsScreenFragment;
  currentUser: CardCurrentUserFragment;
};

function Cards({ cards, settledCard, currentUser }: CardsProps) {
  const { shownId, show } = use(ShownCard);
  const { id, frozen } = currentUser;
  const renderCard = useCallback(
    (card: CardDetailsScreenFragment) => (
      <View style={styles.card}>
        <Card card={card} currentUser={currentUser} />
      </View>
    ),
    [id, frozen],
  );
  return (
    <>
      <View style={styles.cards}>
        <Carousel data={cards} shownId={shownId} onShow={show} renderItem={renderCard} testID="cards" />
      </View>
      <View inert={settledCard.id !== shownId}>
        <CardInfo card={settledCard} currentUserId={id} />
      </View>
    </>
  );
}

function useSettled(value: string): string {
  const [settled, settle] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => settle(value)), restTime);
    return () => clearTimeout(timer);
  }, [value]);
  return settled;
}

const styles = StyleSheet.create({
  cards: { paddingTop: 24 },
  card: { paddingHorizontal: 15, paddingBottom: 8 },
});
