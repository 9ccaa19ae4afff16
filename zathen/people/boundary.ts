import type { ComponentType } from "react";
import { holderBoundary } from "~/app/core/navigation";

type PeopleBoundary = {
  /** A colleague's budgets. */
  UserBudgets: ComponentType<{ userId: string }>;
  /** A colleague's cards. */
  UserWallet: ComponentType<{
    userId: string;
    /** Whether its tab is the chosen one. */
    isOpen: boolean;
  }>;
  /** What a colleague has asked to get back. */
  UserReimbursements: ComponentType<{ userId: string }>;
  /** A section of one's own profile: the account to which reimbursements are paid, or the offer to link one. */
  PersonalBankAccount: ComponentType<{ userId: string }>;
};

const nothing = () => null;

/** What a profile shows of other features. Tests and stories see nothing there. */
export const { set: setPeopleBoundary, useBoundary: usePeopleBoundary } = holderBoundary<PeopleBoundary>(() => ({
  UserBudgets: nothing,
  UserWallet: nothing,
  UserReimbursements: nothing,
  PersonalBankAccount: nothing,
}));
