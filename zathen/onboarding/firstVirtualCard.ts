/*
 * Decides from a single query whether the signed-in user gets a virtual card made for them, and
 * makes it. The checks run from the user's state to their budgets, and the first that fails ends
 * the run without a mutation. Errors of either request reach the caller, as nothing is caught
 * here.
 */
import type { ApolloClient } from "@apollo/client";
import { maxBy } from "es-toolkit";
import { leftToSpend } from "~/app/core/budgets/whatIsLeft";
import { gql } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";

export const FIRST_VIRTUAL_CARD_QUERY = gql<"FirstVirtualCardQuery">`
  query FirstVirtualCardQuery {
    currentUser {
      id
      frozen
      permittedActions {
        cardCreate
      }
      virtualCards: allCards(first: 1, materialTypes: [VIRTUAL]) {
        edges {
          node {
            id
          }
        }
      }
      deletedCards: allCards(first: 1, materialTypes: [VIRTUAL], deleted: true) {
        edges {
          node {
            id
          }
        }
      }
      allocations {
        edges {
          node {
            id
            availableFunds
            shareBudgetFunds
            budget {
              id
              limitless
              retired
            }
          }
        }
      }
    }
  }
`;

export const CREATE_FIRST_VIRTUAL_CARD = gql<"CreateFirstVirtualCardMutation">`
  mutation CreateFirstVirtualCardMutation($input: CreateCardInput!) {
    createCard(input: $input) {
      newCardEdge {
        node {
          id
        }
      }
    }
  }
`;

/**
 * Makes somebody their first virtual card, from the budget in which they can spend the most. The backend is asked whether
 * there is one: after a lost answer there may be, and the next sign-in finds it.
 */
export async function maybeCreateFirstVirtualCard(
  client: ApolloClient,
  whenNothingElseIsOpen: (show: () => void) => void,
): Promise<void> {
  // Skips reading the cache, because a card whose creation was never confirmed would be absent
  // there and a second one would be made.
  const { data } = await client.query({ query: FIRST_VIRTUAL_CARD_QUERY, fetchPolicy: "network-only" });
  const { frozen, permittedActions, virtualCards, deletedCards, allocations } = data?.currentUser ?? {};
  // A missing list counts as having had a card, so an incomplete answer creates nothing. Deleted
  // cards count too: whoever deleted their only one gets no replacement.
  const hasHadOne = !virtualCards || !deletedCards || virtualCards.edges.length > 0 || deletedCards.edges.length > 0;
  if (frozen || hasHadOne || !permittedActions?.cardCreate) return;

  // Drops empty nodes and allocations of retired budgets. An allocation without a budget stays in.
  const open = (allocations?.edges ?? []).flatMap(({ node }) => (node && !node.budget?.retired ? node : []));
  // maxBy gives undefined for an empty list, which the next line catches together with a largest
  // amount of 0 or less.
  const fullest = maxBy(open, (allocation) => leftToSpend(allocation, allocation.budget));
  if (!fullest || leftToSpend(fullest, fullest.budget) <= 0) return;

  const input = { name: "First Virtual Card", userAllocationId: fullest.id };
  const answer = await client.mutate({ mutation: CREATE_FIRST_VIRTUAL_CARD, variables: { input } });
  const cardId = answer.data?.createCard?.newCardEdge?.node?.id;
  // Showing the sheet is left to the caller's callback, and happens only if the answer names the
  // new card.
  if (cardId) whenNothingElseIsOpen(() => openScreen("autoCreateFirstVirtualCardButtonBottomSheet", { cardId }));
}
