import type { ReimbursementsItemFragment } from "~/generated/api";
import { gql } from "../graphql/gql";

export const REIMBURSEMENTS_ITEM_FRAGMENT = gql<"ReimbursementsItemFragment">`
  fragment ReimbursementsItemFragment on Company {
    id
    reimbursementsInfo {
      id
      active
      hasUsedReimbursements
    }
  }
`;

/** Whether a company pays back what people have spent, or once did: what it paid back is still to be seen. */
export const IsReimbursementsEnabledFragmentToValue = (company?: ReimbursementsItemFragment | null): boolean =>
  !!(company?.reimbursementsInfo?.active || company?.reimbursementsInfo?.hasUsedReimbursements);
