import type { ComponentType } from "react";
import { holderBoundary } from "~/app/core/navigation";

type PeopleBoundary = {
  /** A colleague's budgets. */
  UserBudgets?: ComponentType<{ userId: string }>;
  /** A colleague's cards. */
  UserWallet?: ComponentType<{
    userId: string;
    /** Whether its tab is the chosen one. */
    isOpen: boolean;
  }>;
  /** What a colleague has asked to get back. */
  UserReimbursements?: ComponentType<{ userId: string }>;
  /** A section of one's own profile: the account to which reimbursements are paid, or the offer to link one. */
  PersonalBankAccount?: ComponentType<{ userId: string }>;
};

/** What a profile shows of other features. What isn't there has no tab and no section. */
export const { set: setPeopleBoundary, useBoundary: usePeopleBoundary } = holderBoundary<PeopleBoundary>(() => ({}));
