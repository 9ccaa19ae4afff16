import type { CardStateQuery } from "~/generated/api";
import { gql } from "../graphql/gql";
import { useLazyQuery } from "../graphql/useLazyQuery";
import { useStillSo } from "../graphql/useStillSo";
import { useHold } from "../navigation/ChangesUnderway";
import { NEXT_CARD_FRAGMENT } from "./cardOrders";

export const CARD_STATE_QUERY = gql<"CardStateQuery">`
  query CardStateQuery($cardId: ID!) {
    card: node(id: $cardId) {
      id
      ... on Card {
        deleted
        frozen
        frozenReason
        type
        user {
          id
          ...NextCardFragment
        }
      }
    }
  }
  ${NEXT_CARD_FRAGMENT}
`;

type SeenCard = { id: string; frozen: boolean | null; frozenReason: string | null };

type CardNow = Extract<CardStateQuery["card"], { __typename: "Card" }>;

/**
 * Before a card is stopped or pays again: asks whether that was done elsewhere since somebody has seen it. Resolves to
 * how the card stands, and to nothing when something else is to be done about it first.
 */
export function useCardAsSeen() {
  const isStillSo = useStillSo();
  const [ask] = useLazyQuery(CARD_STATE_QUERY, { errorPolicy: "all" });
  return async ({ id: cardId, frozen, frozenReason }: SeenCard, leave?: () => void): Promise<CardNow | undefined> => {
    let now: CardNow | undefined;
    const isSo = await isStillSo({
      ask: () => ask({ variables: { cardId } }),
      isSo({ card }) {
        if (card?.__typename === "Card") now = card;
        return now?.frozen === frozen && now.frozenReason === frozenReason && !now.deleted;
      },
      title: "This card has changed",
      leave,
    });
    return isSo ? now : undefined;
  };
}

/** Before a card is canceled, which is right however it stands: tells whether a colleague has done it, or got another one. */
export function useCardNow() {
  const hold = useHold();
  const [ask] = useLazyQuery(CARD_STATE_QUERY, { errorPolicy: "all" });
  return async (cardId: string): Promise<CardNow | undefined> => {
    const { card } = (await hold(ask({ variables: { cardId } }))).data ?? {};
    return card?.__typename === "Card" ? card : undefined;
  };
}
