import type { MemberRowFragment } from "~/generated/api";
import { type SelectedMember, selectedMember } from "../manager/memberRow";

/** Somebody who is to get funds, or a vendor card. Selected items are told apart by their keys. */
export type BudgetSelectionItem = SelectedMember & {
  /** The person's; a vendor card is known by its allocation. */
  id: string;
  key: string;
  text: string;
  /** Who isn't becomes a member by getting funds. */
  inBudget: boolean;
  showAvatar: boolean;
};

export const itemOf = (member: SelectedMember, inBudget = true): BudgetSelectionItem => ({
  ...member,
  id: member.userId,
  key: member.userId,
  text: member.displayName,
  inBudget,
  showAvatar: true,
});

export const memberItem = (row: MemberRowFragment, budget: { limitless: boolean | null }) =>
  itemOf(selectedMember(row, budget));

/** Somebody who has nothing of the budget yet. */
export const newcomerItem = (person: { id: string; displayName: string | null; avatarUrl: string | null }) =>
  itemOf(
    {
      allocationId: person.id,
      userId: person.id,
      ownerId: person.id,
      displayName: person.displayName ?? "",
      avatarUrl: person.avatarUrl,
      isCard: false,
      role: "NONE",
      isSharingFunds: false,
      isFrozen: false,
      available: 0,
      given: 0,
      repeated: 0,
    },
    false,
  );
