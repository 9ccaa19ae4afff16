/*
 * Describes to the shared EntriesFilterSelector how cards are loaded, read and labelled. The query
 * brings a page of cards, cardsIn flattens it into options without nulls, and textOf writes the
 * label of a row. The chosen cards come in from the caller and go back through its setter, so
 * nothing is stored here.
 */
import type { InsightsCardsSelectorQuery } from "~/generated/api";
import { gql, PAGE_INFO_FRAGMENT } from "../graphql";
import { EntriesFilterSelector, type FoundEntries } from "./EntriesFilterSelector";
import type { InsightsCardOption } from "./filterOptions";

/**
 * A page has 20 cards unless $first says otherwise. The way to allCards is written three times,
 * here, in cardsIn and in the `path` prop, and has to change in all of them together.
 */
export const INSIGHTS_CARDS_SELECTOR_QUERY = gql<"InsightsCardsSelectorQuery">`
  query InsightsCardsSelectorQuery($cursor: String, $first: Int = 20, $includeDeleted: Boolean, $searchText: String, $userId: [ID]) {
    currentUser {
      id
      company {
        id
        allCards(
          after: $cursor
          first: $first
          includeDeleted: $includeDeleted
          search: $searchText
          sortColumn: "deleted"
          userId: $userId
        ) {
          edges {
            node {
              id
              cardType
              deleted
              lastFour
              name
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
`;

/**
 * As long as there is no data, the empty fallback gives no items and an undefined pageInfo.
 */
const cardsIn = (data: InsightsCardsSelectorQuery | undefined): FoundEntries<InsightsCardOption> => {
  const { edges = [], pageInfo } = data?.currentUser?.company?.allCards ?? {};
  // An empty array drops an edge without a node, and an object counts as one item.
  const items = edges.flatMap(({ node }) => {
    if (!node) return [];
    const { id, cardType, deleted, lastFour, name } = node;
    // Options have no nulls, so a missing text becomes "" and a missing flag false.
    return { id, cardType: cardType ?? "", deleted: deleted ?? false, lastFour: lastFour ?? "", name: name ?? "" };
  });
  return { items, pageInfo };
};

/**
 * Digits 4821 and the name Travel give "4821 – Travel".
 */
const textOf = ({ lastFour, name }: InsightsCardOption) => `${lastFour} – ${name}`;

type InsightsCardsSelectorParams = {
  currentCards: readonly InsightsCardOption[];
  setCurrentCards(cards: InsightsCardOption[]): void;
  /** Only the cards of these people. */
  userId?: string[];
};

/** Filters by cards, also deleted ones: their purchases are still there. */
export const InsightsCardsSelector = ({ currentCards, setCurrentCards, userId }: InsightsCardsSelectorParams) => (
  <EntriesFilterSelector
    title="Cards"
    noun="cards"
    query={INSIGHTS_CARDS_SELECTOR_QUERY}
    variables={{ userId }}
    path="currentUser.company.allCards"
    entriesIn={cardsIn}
    textOf={textOf}
    current={currentCards}
    onDone={setCurrentCards}
    rowTestID="card"
  />
);
