import { useShowAlerts } from "~/app/core/alerts";
import { gql, useClient } from "~/app/core/graphql";
import type { ReimbursementCellFragment } from "~/generated/api";
import { REIMBURSEMENT_CELL_FRAGMENT } from "../reimbursementCell";

export const SEEN_REIMBURSEMENTS_QUERY = gql<"SeenReimbursementsQuery">`
  query SeenReimbursementsQuery($ids: [ID]) {
    currentUser {
      id
      company {
        id
        reimbursements(first: 1000, filter: { ids: $ids }) {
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
  return JSON.stringify([amount, merchantName, mileage, note, occurredAt, status, budget?.id, receipts]);
}

/**
 * Looks once more before money goes out: whoever asked for it may have changed it since, or somebody else has decided.
 * Resolves to whether all is still as it was seen, and else says so.
 */
export function useSeenCheck() {
  const client = useClient();
  const { showCriticalAlert } = useShowAlerts();
  return async (seen: readonly ReimbursementCellFragment[]): Promise<boolean> => {
    const variables = { ids: seen.map(({ id }) => id) };
    const { data } = await client.query({ query: SEEN_REIMBURSEMENTS_QUERY, variables, fetchPolicy: "network-only" });
    const rows = data?.currentUser?.company?.reimbursements?.edges.flatMap(({ node }) => node ?? []) ?? [];
    const latest = new Map(rows.map((row) => [row.id, contentOf(row)]));
    const isUnchanged = seen.every((one) => latest.get(one.id) === contentOf(one));
    if (!isUnchanged) {
      showCriticalAlert({
        title: seen.length === 1 ? "This request has changed" : "Some of these requests have changed",
        message: "Please look at it once more before you decide.",
      });
    }
    return isUnchanged;
  };
}
