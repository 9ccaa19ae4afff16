import { gql } from "../graphql/gql";
import { useLazyQuery } from "../graphql/useLazyQuery";
import { useStillSo } from "../graphql/useStillSo";

export const CARD_STATE_QUERY = gql<"CardStateQuery">`
  query CardStateQuery($cardId: ID!) {
    card: node(id: $cardId) {
      id
      ... on Card {
        frozen
        frozenReason
      }
    }
  }
`;

type SeenCard = { id: string; frozen: boolean | null; frozenReason: string | null };

/** Before a card is stopped or pays again: asks whether that was done elsewhere since somebody has seen it. */
export function useCardAsSeen() {
  const isStillSo = useStillSo();
  const [ask] = useLazyQuery(CARD_STATE_QUERY, { errorPolicy: "all" });
  return ({ id: cardId, frozen, frozenReason }: SeenCard, leave?: () => void) =>
    isStillSo({
      ask: () => ask({ variables: { cardId } }),
      isSo: ({ card }) => card?.__typename === "Card" && card.frozen === frozen && card.frozenReason === frozenReason,
      title: "This card has changed",
      leave,
    });
}
