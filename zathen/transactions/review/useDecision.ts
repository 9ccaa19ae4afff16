/*
 * Sends a reviewer's decision on a list of transactions and recovers when part of the list has
 * been settled meanwhile. `decide` first sends every id; if that is refused with GraphQL errors,
 * it looks up which ids still wait and sends those alone. It resolves to undefined when the first
 * request succeeds, to a sentence when some had gone, and rejects otherwise.
 */
import { answerOf, gql, type RequestError, useLazyQuery, useMutation } from "~/app/core/graphql";
import { useHold } from "~/app/core/navigation";
import { TRANSACTION_CELL_FRAGMENT } from "~/app/core/transactions";
import { countOf } from "./countOf";

export const APPROVE_TRANSACTIONS_WITH_IDS = gql<"ApproveTransactionsWithIds">`
  mutation ApproveTransactionsWithIds($input: ApproveTransactionsWithIdsInput!) {
    approveTransactionsWithIds(input: $input) {
      transactions {
        id
        ...TransactionCellFragment
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

export const DENY_TRANSACTIONS_WITH_IDS = gql<"DenyTransactionsWithIds">`
  mutation DenyTransactionsWithIds($input: DenyTransactionsWithIdsInput!) {
    denyTransactionsWithIds(input: $input) {
      transactions {
        id
        ...TransactionCellFragment
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

export const AWAITED_DECISIONS_QUERY = gql<"AwaitedDecisionsQuery">`
  query AwaitedDecisionsQuery($transactionIds: [ID!]) {
    currentUser {
      id
      company {
        id
        transactions(first: 1000, filters: { transactionIds: $transactionIds, reviewStatuses: [NEEDS_MY_APPROVAL] }) {
          edges {
            node {
              id
            }
          }
        }
      }
    }
  }
`;

/**
 * Approves or denies transactions with one request. The backend takes all of them or none: when some don't wait for this
 * person any more, since a colleague has decided, the others are sent again without them. Promises what to tell then, in
 * place of the usual words.
 */
export function useDecision(approve: boolean) {
  const [approveAll, approving] = useMutation(APPROVE_TRANSACTIONS_WITH_IDS);
  const [denyAll, denying] = useMutation(DENY_TRANSACTIONS_WITH_IDS);
  // A cached answer could still list what a colleague has just decided.
  const [findAwaited, finding] = useLazyQuery(AWAITED_DECISIONS_QUERY, { fetchPolicy: "no-cache" });
  const hold = useHold();
  const send = (transactionIds: string[], note: string): Promise<unknown> =>
    approve ? answerOf(approveAll, { transactionIds, note }) : answerOf(denyAll, { transactionIds, note });

  async function decide(transactionIds: string[], note: string): Promise<string | undefined> {
    try {
      await send(transactionIds, note);
    } catch (error) {
      // Without GraphQL errors there is no verdict from the backend, as when the connection drops.
      // The decision may have been stored all the same, so nothing is sent again.
      if (!(error as RequestError).graphQLErrors.length) throw error;
      const { data } = await hold(findAwaited({ variables: { transactionIds } }));
      const awaited = data?.currentUser?.company?.transactions?.edges.flatMap(({ node }) => node?.id ?? []);
      // Of five ids with three still waiting, two have gone: the three are sent again, and the
      // sentence reads "Approved 3 transactions. 2 no longer wait for your decision."
      const gone = awaited ? transactionIds.length - awaited.length : 0;
      // When the lookup brings no list, or nothing has gone, the refusal can't be explained this
      // way and the first error stands.
      if (!awaited || !gone) throw error;
      const news = gone === 1 ? "One no longer waits for your decision." : `${gone} no longer wait for your decision.`;
      if (!awaited.length) return news;
      // Not caught here: if this request fails too, its own error reaches the caller and there is
      // no third one.
      await send(awaited, note);
      return `${approve ? "Approved" : "Denied"} ${countOf(awaited)}. ${news}`;
    }
  }
  return { decide, isDeciding: approving.loading || denying.loading || finding.loading };
}
