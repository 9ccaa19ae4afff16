import { groupBy } from "es-toolkit";
import { useEffect, useState } from "react";
import { gql, useLazyQuery } from "~/app/core/graphql";
import { type Balances, knownBalance, purseOf, type Row, withLacksOfAll } from "./lacksOfAll";

/** What somebody has in a budget. */
export const MULTI_REIMBURSEMENT_REQUEST_USER_ALLOCATION_QUERY = gql<"MultiReimbursementRequestUserAllocationQuery">`
  query MultiReimbursementRequestUserAllocationQuery($userId: ID!, $budgetId: ID!) {
    user: node(id: $userId) {
      id
      ... on User {
        allocations(first: 1, budgetId: $budgetId) {
          edges {
            node {
              id
              availableFunds
              shareBudgetFunds
            }
          }
        }
      }
    }
  }
`;

/** Nobody can decide before all balances are known: what couldn't be had is asked for again after so many milliseconds. */
const retryPause = 3_000;

/** The same rows with what is lacking for all of them. Undefined until that is known. */
export function useLacksOfAll<One extends Row>(rows: readonly One[]): One[] | undefined {
  const [ask] = useLazyQuery(MULTI_REIMBURSEMENT_REQUEST_USER_ALLOCATION_QUERY, { errorPolicy: "all" });
  const [known, setKnown] = useState<{ rows: readonly One[]; balances: Balances }>();
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    let isLatest = true;
    let retry: ReturnType<typeof setTimeout>;
    const open = Object.entries(groupBy(rows, purseOf)).filter(
      ([, its]) => its.length > 1 && knownBalance(its) === undefined,
    );
    const answers = open.map(async ([purse, [first]]) => {
      const { data, error } = await ask({
        variables: { userId: first?.user?.id ?? "", budgetId: first?.budget?.id ?? "" },
      });
      if (error && !error.isRefusal) throw error;
      if (error || data?.user?.__typename !== "User") return [purse, Infinity] as const; // it stays unknown to this approver
      const { availableFunds, shareBudgetFunds } = data.user.allocations?.edges[0]?.node ?? {};
      return [purse, shareBudgetFunds ? Infinity : Math.max(0, availableFunds ?? 0)] as const;
    });
    Promise.all(answers).then(
      (balances) => isLatest && setKnown({ rows, balances: new Map(balances) }),
      () => {
        if (isLatest) retry = setTimeout(() => setAttempt(attempt + 1), retryPause);
      },
    );
    return () => {
      isLatest = false;
      clearTimeout(retry);
    };
  }, [rows, ask, attempt]);

  return known && known.rows === rows ? withLacksOfAll(rows, known.balances) : undefined;
}
