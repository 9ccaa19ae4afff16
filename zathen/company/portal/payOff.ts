import { sumBy } from "es-toolkit";
import { gql } from "~/app/core/graphql";
import type { PendingPaymentsFragment } from "~/generated/api";

export const PENDING_PAYMENTS_FRAGMENT = gql<"PendingPaymentsFragment">`
  fragment PendingPaymentsFragment on Company {
    id
    pendingPayments: payments(first: 1000, status: PENDING) {
      edges {
        node {
          id
          amount
          companyProgram {
            id
          }
        }
      }
    }
  }
`;

type Program = { id: string; creditInfo?: { clearedBalance?: number | null } | null };

/** What has settled on a line and isn't paid yet, leaving out the payments on their way. */
export function amountToPayOff(
  { id, creditInfo }: Program,
  { pendingPayments }: Pick<PendingPaymentsFragment, "pendingPayments">,
): number {
  const own = (pendingPayments?.edges ?? []).filter(({ node }) => node?.companyProgram?.id === id);
  return Math.max(0, (creditInfo?.clearedBalance ?? 0) - sumBy(own, ({ node }) => node?.amount ?? 0));
}
