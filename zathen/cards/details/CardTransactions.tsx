/*
 * Loads a card's purchases page by page and gives them to the shared `TransactionsList`. Callers
 * choose the card and perhaps a span of time; other props, such as the header, pass through to the
 * list. Pulling it down tells the caller and refreshes the list.
 */
import { type ComponentProps, useCallback } from "react";
import { gql, PAGE_INFO_FRAGMENT } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { TRANSACTION_CELL_FRAGMENT, TransactionsList, useGetTransactionsListData } from "~/app/core/transactions";

/**
 * The alias `card` is also the `transactionsParentPath` given to the hook below; renaming one
 * means renaming the other.
 */
export const CARD_TRANSACTIONS_QUERY = gql<"CardTransactionsQuery">`
  query CardTransactionsQuery(
    $cardId: ID!
    $cursor: String
    $first: Int = 50
    $searchText: String
    $dateStart: UnixTime
    $dateEnd: UnixTime
  ) {
    card: node(id: $cardId) {
      id
      ... on Card {
        transactions(first: $first, after: $cursor, search: $searchText, dateStart: $dateStart, dateEnd: $dateEnd) {
          pageInfo {
            ...PageInfoFragment
          }
          edges {
            node {
              id
              ...TransactionCellFragment
            }
          }
        }
      }
    }
    currentUser {
      id
    }
  }
  ${PAGE_INFO_FRAGMENT}
  ${TRANSACTION_CELL_FRAGMENT}
`;

type CardTransactionsProps = Omit<
  ComponentProps<typeof TransactionsList>,
  "transactionsListData" | "navToTransactionDetails"
> & {
  cardId: string;
  /** In seconds. */
  dateStart?: number;
  /**
   * In seconds as well.
   */
  dateEnd?: number;
  /** Somebody has pulled the list down. */
  triggeredRefresh?(): void;
};

/**
 * Outside the component, so that the list gets the same function on every render.
 */
const openDetails = (transactionId: string) => openScreen("transactionDetails", { transactionId });

/** What was bought with a card, by days. It must stand in a `MultiSelectProvider`, unless nothing can be selected. */
export function CardTransactions({ cardId, dateStart, dateEnd, triggeredRefresh, ...list }: CardTransactionsProps) {
  const data = useGetTransactionsListData({
    query: CARD_TRANSACTIONS_QUERY,
    transactionsParentPath: "card",
    variables: { cardId, dateStart, dateEnd },
  });
  const { onRefresh } = data;
  const refresh = useCallback(() => {
    triggeredRefresh?.();
    onRefresh();
  }, [triggeredRefresh, onRefresh]);
  // `standAlone` comes before the spread and can be overridden by a caller; the props after it
  // can't. Whoever wants to hear of a refresh must use `triggeredRefresh`, as an `onRefresh` of
  // their own would be replaced.
  return (
    <TransactionsList
      standAlone={false}
      {...list}
      transactionsListData={data}
      onRefresh={refresh}
      navToTransactionDetails={openDetails}
    />
  );
}
