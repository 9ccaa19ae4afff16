import { leftToSpend } from "~/app/core/budgets/whatIsLeft";
import { CARD_EXPIRY_FRAGMENT } from "~/app/core/cards";
import { gql } from "~/app/core/graphql";
import { PERSON_FRAGMENT } from "~/app/core/people";
import type { MemberFundsFragment, MemberRowFragment, RoleType } from "~/generated/api";

export const MEMBER_FUNDS_FRAGMENT = gql<"MemberFundsFragment">`
  fragment MemberFundsFragment on UserAllocation {
    id
    shareBudgetFunds
    limit
    availableFunds
    recurringAmount
    funderAmount
  }
`;

export const MEMBER_ROW_FRAGMENT = gql<"MemberRowFragment">`
  fragment MemberRowFragment on UserAllocation {
    id
    displayName
    entityId
    isVendorCard
    isOwner
    budgetRole
    retired
    ...MemberFundsFragment
    totalSpendForPeriod
    avatarUrl
    card {
      id
      frozen
      ...CardExpiryFragment
    }
    user {
      id
      ...PersonFragment
    }
  }
  ${MEMBER_FUNDS_FRAGMENT}
  ${CARD_EXPIRY_FRAGMENT}
  ${PERSON_FRAGMENT}
`;

/** A member or a vendor card that is selected for something to be done to several of them. */
export type SelectedMember = {
  allocationId: string;
  /** The person's id; a vendor card is known by its allocation. */
  userId: string;
  /** The person's, also of a vendor card. */
  ownerId: string;
  displayName: string;
  avatarUrl: string | null;
  isCard: boolean;
  /** In the budget. */
  role: RoleType;
  isSharingFunds: boolean;
  isFrozen: boolean;
  available: number;
  /** All that the period has given them, whether spent or not. */
  given: number;
  /** What each new period gives them. */
  repeated: number;
};

type Budget = { limitless: boolean | null };

export const fundsOf = (row: Omit<MemberFundsFragment, "id">, budget: Budget | null) => ({
  isSharingFunds: !!row.shareBudgetFunds,
  available: leftToSpend(row, budget),
  given: row.limit ?? 0,
  repeated: row.recurringAmount || row.funderAmount || 0,
});

export const selectedMember = (row: MemberRowFragment, budget: Budget): SelectedMember => ({
  allocationId: row.id,
  userId: (row.isVendorCard ? row.id : row.user?.id) ?? "",
  ownerId: row.user?.id ?? "",
  displayName: row.displayName ?? "",
  avatarUrl: row.avatarUrl,
  isCard: !!row.isVendorCard,
  role: row.budgetRole ?? "NONE",
  isFrozen: !!row.isVendorCard && !!row.card?.frozen,
  ...fundsOf(row, budget),
});
