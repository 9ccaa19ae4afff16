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

type Pending = Pick<PendingPaymentsFragment, "pendingPayments">;

/** What was paid for a line and hasn't arrived yet, in cents. */
export const onItsWayTo = (programId: string, { pendingPayments }: Pending): number =>
  sumBy(pendingPayments?.edges ?? [], ({ node }) => (node?.companyProgram?.id === programId ? (node.amount ?? 0) : 0));

type Program = { id: string; creditInfo?: { clearedBalance?: number | null } | null };

/** What has settled on a line and isn't paid yet, leaving out the payments on their way. */
export const amountToPayOff = ({ id, creditInfo }: Program, pending: Pending): number =>
  Math.max(0, (creditInfo?.clearedBalance ?? 0) - onItsWayTo(id, pending));
