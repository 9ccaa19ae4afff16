import { PERSON_FRAGMENT } from "~/app/core/fragments";
import { gql } from "~/app/core/graphql";
import type { MemberRowFragment } from "~/generated/api";

export const MEMBER_ROW_FRAGMENT = gql<"MemberRowFragment">`
  fragment MemberRowFragment on UserAllocation {
    id
    displayName
    entityId
    isVendorCard
    isOwner
    retired
    shareBudgetFunds
    limit
    availableFunds
    balance
    totalSpendForPeriod
    recurringAmount
    funderAmount
    avatarUrl
    card {
      id
      frozen
    }
    user {
      id
      ...PersonFragment
    }
  }
  ${PERSON_FRAGMENT}
`;

type BudgetTerms = { limitless: boolean | null; limitlessGoal: number | null };

type Funds = Pick<MemberRowFragment, "shareBudgetFunds" | "availableFunds" | "balance">;

/** What a member or a vendor card can spend in the period. */
export function availableTo(row: Funds, { limitless, limitlessGoal }: BudgetTerms): number {
  if (limitless && row.shareBudgetFunds) return Math.max(0, limitlessGoal ?? 0);
  return Math.max(row.availableFunds ?? 0, row.balance ?? 0);
}

/** A member or a vendor card that is selected for something to be done to several of them. */
export type SelectedMember = {
  allocationId: string;
  /** The person's id; a vendor card is known by its allocation. */
  userId: string;
  displayName: string;
  avatarUrl: string | null;
  isCard: boolean;
  isOwner: boolean;
  isSharingFunds: boolean;
  isFrozen: boolean;
  available: number;
  /** What each new period gives them. */
  repeated: number;
};

export const selectedMember = (row: MemberRowFragment, budget: BudgetTerms): SelectedMember => ({
  allocationId: row.id,
  userId: (row.isVendorCard ? row.id : row.user?.id) ?? "",
  displayName: row.displayName ?? "",
  avatarUrl: row.avatarUrl,
  isCard: !!row.isVendorCard,
  isOwner: !!row.isOwner,
  isSharingFunds: !!row.shareBudgetFunds,
  isFrozen: !!row.isVendorCard && !!row.card?.frozen,
  available: availableTo(row, budget),
  repeated: row.recurringAmount || row.funderAmount || 0,
});
