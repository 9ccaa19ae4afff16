import { gql, type RequestError, useLazyQuery, useMutation } from "~/app/core/graphql";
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

type Decision = { transactionIds: string[]; note: string };

type DecisionCallbacks = {
  /** Is given what to tell where colleagues have been faster, in place of the usual words. */
  onSuccess(news?: string): void;
  onFailure(error: RequestError): void;
};

/**
 * Approves or denies transactions with one request. The backend takes all of them or none: when some don't wait for this
 * person any more, since a colleague has decided, the others are sent again without them.
 */
export function useDecision(approve: boolean) {
  const [approveAll, approving] = useMutation(APPROVE_TRANSACTIONS_WITH_IDS);
  const [denyAll, denying] = useMutation(DENY_TRANSACTIONS_WITH_IDS);
  const [findAwaited, finding] = useLazyQuery(AWAITED_DECISIONS_QUERY, { fetchPolicy: "no-cache" });
  const send = approve ? approveAll : denyAll;

  /** Undefined when that can't be had. */
  async function awaitedOf(transactionIds: string[]): Promise<string[] | undefined> {
    const { data } = await findAwaited({ variables: { transactionIds } });
    return data?.currentUser?.company?.transactions?.edges.flatMap(({ node }) => node?.id ?? []);
  }

  function decide({ transactionIds, note }: Decision, { onSuccess, onFailure }: DecisionCallbacks) {
    const retry = async (error: RequestError) => {
      const awaited = await awaitedOf(transactionIds);
      const gone = awaited ? transactionIds.length - awaited.length : 0;
      if (!awaited || !gone) return onFailure(error);
      const news = gone === 1 ? "One no longer waits for your decision." : `${gone} no longer wait for your decision.`;
      if (!awaited.length) return onSuccess(news);
      const done = `${approve ? "Approved" : "Denied"} ${countOf(awaited)}. ${news}`;
      send({ transactionIds: awaited, note }, { onSuccess: () => onSuccess(done), onFailure });
    };
    send(
      { transactionIds, note },
      {
        onSuccess: () => onSuccess(),
        onFailure: (error) => (error.graphQLErrors.length ? void retry(error) : onFailure(error)),
      },
    );
  }
  return { decide, isDeciding: approving.loading || denying.loading || finding.loading };
}
