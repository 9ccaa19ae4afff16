import { gql, type Seen, useLazyQuery, useStillSo } from "~/app/core/graphql";
import type { ReimbursementCellFragment, SeenReimbursementsQuery } from "~/generated/api";
import { REIMBURSEMENT_CELL_FRAGMENT } from "../reimbursementCell";

export const SEEN_REIMBURSEMENTS_QUERY = gql<"SeenReimbursementsQuery">`
  query SeenReimbursementsQuery($ids: [ID], $count: Int) {
    currentUser {
      id
      company {
        id
        reimbursements(first: $count, filter: { ids: $ids }) {
          edges {
            node {
              id
              ...ReimbursementCellFragment
            }
          }
        }
      }
    }
  }
  ${REIMBURSEMENT_CELL_FRAGMENT}
`;

/** All that somebody decides by. */
function contentOf(reimbursement: ReimbursementCellFragment): string {
  const { amount, merchantName, mileage, note, occurredAt, status, budget, images } = reimbursement;
  const receipts = (images ?? []).map(({ id }) => id);
  // With an account the bank pays at once, without one the money waits for somebody.
  const { submitterHasLinkedBankAccount: hasAccount } = reimbursement;
  return JSON.stringify([amount, merchantName, mileage, note, occurredAt, status, budget?.id, receipts, hasAccount]);
}

/** What an approver goes by: its asker may change it meanwhile, or somebody else decide. */
export function useSeenReimbursements(seen: readonly ReimbursementCellFragment[]): Seen<SeenReimbursementsQuery> {
  const [ask] = useLazyQuery(SEEN_REIMBURSEMENTS_QUERY, { errorPolicy: "all" });
  return {
    ask: () => ask({ variables: { ids: seen.map(({ id }) => id), count: seen.length } }),
    isSo({ currentUser }) {
      const rows = currentUser?.company?.reimbursements?.edges.flatMap(({ node }) => node ?? []) ?? [];
      const latest = new Map(rows.map((row) => [row.id, contentOf(row)]));
      return seen.every((one) => latest.get(one.id) === contentOf(one));
    },
    title: seen.length === 1 ? "This request has changed" : "Some of these requests have changed",
  };
}

/** For what is decided on a page, without a sheet. */
export function useReimbursementsAsSeen(reimbursements: readonly ReimbursementCellFragment[]) {
  const isStillSo = useStillSo();
  const seen = useSeenReimbursements(reimbursements);
  return () => isStillSo(seen);
}
