/*
 * Asks for what the card form must know before it can offer anything: who is looking at it, which
 * card it starts from, and what the chosen budget allows. `cardTerms` combines the three results
 * into the card's terms, so a field dropped here can silently change who pays or how much can be
 * given. The budget's query takes the budget's id, and picking another budget sends it again.
 */
import { BUDGET_AVAILABLE_AMOUNT_FRAGMENT } from "~/app/core/budgets/whatIsLeft";
import { gql } from "~/app/core/graphql";
import { PERSON_FRAGMENT } from "~/app/core/people";
import { CARD_TAG_FIELD_FRAGMENT } from "~/app/core/tags";
import type { CardFormCardCreateQuery, CardFormCardEditQuery, CardFormDefaultBudgetQuery } from "~/generated/api";

/**
 * The viewer's permissions help decide whether the form asks for the kind of card, and the
 * company's receipt settings whether a receipt override is offered.
 */
export const CARD_FORM_DEFAULT_BUDGET_QUERY = gql<"CardFormDefaultBudgetQuery">`
  query CardFormDefaultBudgetQuery {
    currentUser {
      id
      permittedActions {
        cardCreate
        createVendorCard
      }
      company {
        id
        defaultBudget {
          id
        }
        settings {
          canReassignVirtualCards
        }
        permittedActions {
          cardOverrideReceipt
        }
        receiptRequiredMinimumAmount
        receiptRequiredSetting
      }
    }
  }
`;

/** The card that is edited or copied. */
export const CARD_FORM_CARD_EDIT_QUERY = gql<"CardFormCardEditQuery">`
  query CardFormCardEditQuery($cardId: ID!) {
    card: node(id: $cardId) {
      id
      ... on Card {
        name
        fundType
        receiptOverride
        budget {
          id
          periodInterval
        }
        user {
          id
          ...PersonFragment
        }
        userAllocation {
          id
          limit
          availableFunds
          expiresAt
          funderAmount
          recurringAmount
          shareBudgetFunds
        }
        tags {
          id
          note
          selectedTagValues(first: 1000) {
            edges {
              node {
                id
              }
            }
          }
          selectedUsers(first: 1000) {
            edges {
              node {
                id
              }
            }
          }
          tagType {
            id
            kind
          }
        }
      }
    }
  }
  ${PERSON_FRAGMENT}
`;

/** What a card would spend from, with the fields of its purchases as they would be filled in. */
export const CARD_FORM_CARD_CREATE_QUERY = gql<"CardFormCardCreateQuery">`
  query CardFormCardCreateQuery($budgetId: ID!, $tagValueAssignments: [TagValueAssignment]) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        name
        type
        periodInterval
        receiptRequired
        ...BudgetAvailableAmountFragment
        permittedActions {
          createCards
          useSharedFunds
          viewAllocations
        }
        tagsForCreation(taggableType: CARD, amount: 0, tagValueAssignments: $tagValueAssignments) {
          id
          tagType {
            id
            isRequired
          }
          ...CardTagFieldFragment
        }
      }
    }
  }
  ${BUDGET_AVAILABLE_AMOUNT_FRAGMENT}
  ${CARD_TAG_FIELD_FRAGMENT}
`;

/**
 * `currentUser` can be null in the answer; code that uses this type has to rule that out first.
 */
export type CardFormViewer = NonNullable<CardFormDefaultBudgetQuery["currentUser"]>;
/**
 * `node` can return any type that has an id, so `Extract` keeps the card alone. Whoever loads it
 * must check `__typename` before treating the answer as an `OriginalCard`; the same goes for the
 * budget below.
 */
export type OriginalCard = Extract<CardFormCardEditQuery["card"], { __typename: "Card" }>;
export type CardFormBudget = Extract<CardFormCardCreateQuery["budget"], { __typename: "Budget" }>;
