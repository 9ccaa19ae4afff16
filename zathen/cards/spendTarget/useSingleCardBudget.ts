/*
 * Loads the budget that belongs to one card alone, together with the card's holder. The request is
 * skipped unless the feature flag is on and the card is marked as having such a budget. Callers
 * get `undefined` when it's skipped and also as long as no budget is there.
 */
import { useFeatureFlags } from "~/app/core/featureFlags";
import { gql, useRecord } from "~/app/core/graphql";

export const SINGLE_CARD_BUDGET_QUERY = gql<"SingleCardBudgetQuery">`
  query SingleCardBudgetQuery($cardId: ID!) {
    card: node(id: $cardId) {
      id
      ... on Card {
        user {
          id
          displayName
        }
        budget {
          id
          limitlessGoal
          policy {
            id
          }
          users(first: 5) {
            edges {
              node {
                id
                displayName
              }
            }
          }
          activeBudgetPeriod {
            id
            goal
            totalSpent
            buffer
            limit
            limitless
            availableLimitAmount
          }
        }
      }
    }
  }
`;

/**
 * `useVisibleCards` reads the same flag, so both must change together.
 */
const isTriedOut = "rollout-cards-create-opex-card-mobile";

type Card = { id: string; userAllocation: { isSingleCardBudget: boolean | null } | null };

/** The budget that a card has for itself, with the card's holder. Nothing for a card that shares one with others. */
export function useSingleCardBudget({ id: cardId, userAllocation }: Card) {
  const { flags } = useFeatureFlags({ [isTriedOut]: false });
  // A missing allocation and a null mark both count as no, so the request is skipped for them even
  // with the flag on.
  const skip = !(flags[isTriedOut] && userAllocation?.isSingleCardBudget);
  const { record: card } = useRecord(SINGLE_CARD_BUDGET_QUERY, "Card", { variables: { cardId }, skip });
  return !skip && card?.budget ? { budget: card.budget, holder: card.user } : undefined;
}
