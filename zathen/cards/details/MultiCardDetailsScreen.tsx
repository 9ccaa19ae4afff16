import { startTransition, useCallback, useEffect, useMemo, useRef, useState } from "react";
import { isDefined } from "~/app/core/formatting";
import {
  gql,
  PAGE_INFO_FRAGMENT,
  useLatestRow,
  useLazyQuery,
  usePagedConnectionApollo,
  useQuery,
  withPlainEdges,
} from "~/app/core/graphql";
import { useScreenReturn } from "~/app/core/screenHooks";
import type { MultiCardDetailsScreenQuery } from "~/generated/api";
import { LoadingIndicator } from "~/lumbrel/src";
import { CardMenu } from "../actions/CardMenu";
import { CARD_CURRENT_USER_FRAGMENT } from "../face/fragments";
import { useVisibleCards } from "../useVisibleCards";
import { CARD_DETAILS_SCREEN_FRAGMENT, CARD_DETAILS_SCREEN_QUERY, CardDetailsScreen } from "./CardDetailsScreen";
import { CardScreen } from "./CardScreen";
import { CardTransactions } from "./CardTransactions";
import { SwipedCards, Swiping } from "./SwipedCards";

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

/** The cache would take every card apart into a dozen records, and all of them again whenever a page is added. */
const keepsRows = {
  rows: {
    document: MULTI_CARD_DETAILS_SCREEN_QUERY,
    rowsIn: (data: MultiCardDetailsScreenQuery | null) =>
      (data?.currentUser?.allCards?.edges ?? []).map(({ node }) => node).filter(isDefined),
  },
};

const listQuery = () => withPlainEdges(MULTI_CARD_DETAILS_SCREEN_QUERY, "CardDetailsScreenFragment");

const pageSize = 7;

/** The backend counts its lists so. What follows the cursor begins with the next one. */
const cursorBefore = (place: number) => btoa(`arrayconnection:${place - 1}`);

/** From here on the next page is asked for. */
const nearEnd = 2;

/**
 * Below the cards nothing changes until somebody has stopped swiping, for so many milliseconds. What was bought with the
 * card follows as long after its number: a slow phone would stop for both at once.
 */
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
  const { data, loading, fetchMore } = useQuery(listQuery(), {
    variables: window,
    context: keepsRows,
    mustBeCurrent: true,
    isLoadedOnce: true, // a list that is refreshed later would begin anew while somebody swipes through it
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

  const shownCard = useLatestRow(cards[place]);
  const settledId = useSettled(shownId);
  const settledCard = useLatestRow(cards.find(({ id }) => id === settledId));
  const listedId = useSettled(settledId);
  const [refresh] = useLazyQuery(CARD_DETAILS_SCREEN_QUERY);
  const refreshCard = useCallback(() => void refresh({ variables: { cardId: listedId } }), [refresh, listedId]);
  useScreenReturn(refreshCard);

  const isMoving = useRef(false);
  const onMove = useCallback((moves: boolean) => {
    isMoving.current = moves;
  }, []);
  const swiping = useMemo(
    () => currentUser && settledCard && { cards, shownId, show, onMove, settledCard, currentUser },
    [cards, shownId, onMove, settledCard, currentUser],
  );
  const list = useMemo(
    () => <CardTransactions cardId={listedId} triggeredRefresh={refreshCard} headerComponent={<SwipedCards />} />,
    [listedId, refreshCard],
  );
  if (!currentUser || !swiping || !shownCard) {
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
      cardId={listedId}
      title="Virtual card"
      menu={
        <CardMenu
          card={shownCard}
          currentUser={currentUser}
          isReady={() => !isMoving.current}
          onChangeCardHolder={onChangeCardHolder}
        />
      }
    >
      <Swiping value={swiping}>{list}</Swiping>
    </CardScreen>
  );
}

/** The last value that has stood for a while. */
function useSettled(value: string): string {
  const [settled, settle] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => settle(value)), restTime);
    return () => clearTimeout(timer);
  }, [value]);
  return settled;
}
