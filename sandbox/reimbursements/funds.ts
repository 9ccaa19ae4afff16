import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import type { Deed } from "../books/books";
import { addAllocations } from "../budgets/allocations";
import { allocationsIn, amountsOf, balanceOf } from "../budgets/amounts";
import { tellSent, tellUpdated } from "../budgets/funds";
import { periodAt } from "../budgets/periods";
import { now } from "../clock";
import type { Fields } from "../features";
import { groupBy } from "../groupBy";
import type { Entity, Store } from "../store";
import { isAwaitingApproval } from "./stages";

type Reimbursement = Types["Reimbursement"];

export type Decision = {
  actor: Entity<"User">;
  note?: string | null;
  /** Long ago, for the demo company's past. */
  at?: number;
};

/** Approved money is gone from the budget, whatever the bank then makes of its payment. */
export const deeds = (store: Store): Deed[] =>
  store
    .all("Reimbursement")
    .filter(({ approvedAt }) => approvedAt)
    .map(({ approvedAt, status, userAllocation, amount }) => ({
      at: approvedAt!,
      isPending: status !== "PAID",
      allocation: userAllocation,
      spent: amount!,
    }));

/** What the submitter has of the budget now, or had then. Of one that they have left it is empty. */
const partOf = (store: Store, { budget, user }: Reimbursement, at?: number): Entity<"UserAllocation"> | undefined =>
  allocationsIn(store, at ? periodAt(store, budget, at) : budget?.activeBudgetPeriod).find(
    (part) => part.user === user && !part.isVendorCard,
  );

/** An empty part of the running period, for who had left the budget before that began. */
const emptyPart = (store: Store, { budget, user }: Reimbursement) =>
  addAllocations(store, budget as Entity<"Budget">, { user, retired: true }, [
    budget!.activeBudgetPeriod as Entity<"BudgetPeriod">,
  ]);

/** How much its submitter is to be given for it. Who shares the budget's funds is given nothing of their own. */
export function lackOf(store: Store, reimbursement: Reimbursement): number {
  if (reimbursement.approvedAt) return reimbursement.fundRequestAmount ?? 0;
  const part = partOf(store, reimbursement);
  if (part?.shareBudgetFunds) return 0;
  return Math.max(0, reimbursement.amount! - Math.max(0, part ? balanceOf(store, part) : 0));
}

/** The app knows it by its text. */
const refusal = () => new GraphQLError("Insufficient funds in budget to approve");

/**
 * Takes the money out of the budget, through its submitter's part. What they lack they are given first. Who has left is
 * still owed what they have spent.
 */
export function takeFunds(store: Store, reimbursement: Reimbursement, { actor, at }: Decision): void {
  const { budget, amount } = reimbursement;
  if (!budget || budget.retired) throw refusal();
  const part = partOf(store, reimbursement, at) ?? emptyPart(store, reimbursement);
  const fundRequestAmount = at ? 0 : lackOf(store, reimbursement);
  const fromBudget = part.shareBudgetFunds ? amount! : fundRequestAmount;
  const isShort = fromBudget > amountsOf(store, part.budgetPeriod).availableLimitAmount;
  if (fromBudget && isShort && !budget.limitless) throw refusal();
  part.limit = (part.limit ?? 0) + fundRequestAmount;
  if (fundRequestAmount) tellSent({ store, user: actor }, [part], fundRequestAmount);
  Object.assign(reimbursement, { userAllocation: part, approvedAt: at ?? now(), fundRequestAmount });
}

/** Takes an approval back, with what its submitter was given for it. */
export function returnFunds(store: Store, reimbursement: Reimbursement, { actor }: Decision): void {
  const { approvedAt, fundRequestAmount, userAllocation: part } = reimbursement;
  reimbursement.approvedAt = null;
  if (!approvedAt || !part || !fundRequestAmount || part.shareBudgetFunds) return;
  part.limit = (part.limit ?? 0) - fundRequestAmount;
  tellUpdated({ store, user: actor }, part as Entity<"UserAllocation">, ["amount"]);
}

const awaited = (store: Store) =>
  groupBy(
    store.all("Reimbursement").filter((one) => !one.retiredAt && isAwaitingApproval(one)),
    ({ budget, user }) => `${budget?.id} ${user?.id}`,
  );

export const fields: Fields = {
  UserAllocation: {
    reimbursementsPendingTotal({ budget, user, isVendorCard }, _, { store }) {
      const asked = isVendorCard ? [] : (store.reckon(awaited).get(`${budget?.id} ${user?.id}`) ?? []);
      return asked.reduce((sum, { amount }) => sum + amount!, 0);
    },
  },
  Reimbursement: {
    fundRequestAmount: (reimbursement, _, { store }) => lackOf(store, reimbursement),
    fundsTransferRequest: (reimbursement, _, { store }) => lackOf(store, reimbursement) > 0,
  },
};
