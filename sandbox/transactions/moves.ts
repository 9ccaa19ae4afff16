import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import {
  activeAllocation,
  addAllocations,
  availableFunds,
  isFound,
  isSpendable,
  seriesWith,
} from "../budgets/allocations";
import { allocationsIn } from "../budgets/amounts";
import { byGroup } from "../budgets/byGroup";
import { refuseFrozen } from "../budgets/money";
import { periodAt } from "../budgets/periods";
import { mayManage } from "../budgets/rights";
import { changeRoles } from "../budgets/roles";
import { permittedActions } from "../company/permissions";
import { visibilityFor } from "../company/visibility";
import { connection } from "../connection";
import type { Context, Fields } from "../features";
import type { Entity, Store } from "../store";
import { addTags } from "../tags/tags";
import { partsOf } from "./completeness";
import { dateOf } from "./lists";
import { openTransaction } from "./seen";

type Transaction = Types["Transaction"];
type Allocation = Entity<"UserAllocation">;

/**
 * Which part each amount is, so that an edit of the amounts leaves what was filled in. As many as before, or more, are the
 * same parts in their order. Of fewer, nobody says which part went: each keeps only what surely is its own, since what is
 * missing will be asked for, while a wrong purpose stays in the books.
 */
function partsWith(known: readonly Entity<"Transaction">[], amounts: readonly number[]) {
  if (amounts.length >= known.length) return amounts.map((_, index) => known[index]);
  return amounts.map((amount, index) => {
    const isSame = (other: number) => other === amount;
    const candidates = known.filter((part) => isSame(part.amount ?? 0));
    const place = amounts.slice(0, index).filter(isSame).length;
    return candidates.length === amounts.filter(isSame).length ? candidates[place] : undefined;
  });
}

export function split(store: Store, transaction: Entity<"Transaction">, amounts: readonly number[]) {
  const known = partsOf(store, transaction);
  const kept = partsWith(known, amounts);
  for (const part of known) if (!kept.includes(part)) store.remove("Transaction", part.id);
  for (const [index, amount] of amounts.entries()) {
    const part = kept[index];
    if (part) {
      part.amount = amount;
      continue;
    }
    const { id, receipts, transactionReview, reviewers, reviews, missingReceiptInfo, tags, ...shared } = transaction;
    store.add("Transaction", {
      ...shared,
      amount,
      parentTransaction: transaction,
      tags: (tags ?? []).map((tag) => store.add("TransactionTag", withoutId(tag))),
    });
  }
}

const withoutId = ({ id, ...tag }: Types["TransactionTag"]) => tag;

/** What the spender has of a budget in the period into which the purchase falls. */
const partFor = (store: Store, budget: Types["Budget"], transaction: Transaction) =>
  allocationsIn(store, periodAt(store, budget, dateOf(transaction))).find(
    ({ user, isVendorCard, retired }) => user === transaction.user && !isVendorCard && !retired,
  );

/** What the spender has of the other budgets, and where they have nothing the budget itself. */
function optionsFor(context: Context, transaction: Transaction, showAllBudgets: boolean) {
  const { store } = context;
  const maySee = visibilityFor(context);
  return store
    .all("Budget")
    .filter(
      (budget) =>
        budget.company === transaction.company &&
        budget !== transaction.budget &&
        !budget.retired &&
        !budget.isBudgetGroup,
    )
    .flatMap((budget) => {
      const own = partFor(store, budget, transaction);
      if (own) return maySee(own) ? describeOption(store, own) : nameOption(store, own, transaction);
      return showAllBudgets ? { id: budget.id, budget, inBudget: false, balance: 0, availableFunds: 0 } : [];
    });
}

const describeOption = (store: Store, allocation: Allocation): Types["TransferAllocationOption"] => ({
  id: allocation.id,
  budget: allocation.budget,
  inBudget: true,
  budgetRole: allocation.budgetRole,
  shareBudgetFunds: allocation.shareBudgetFunds,
  balance: availableFunds(store, allocation),
  availableFunds: availableFunds(store, allocation),
});

/** An assistant learns which budgets can pay for the purchase, but not what is left in them. */
function nameOption(store: Store, own: Allocation, { amount }: Transaction): Types["TransferAllocationOption"][] {
  const { id, budget } = own;
  return budget?.limitless || availableFunds(store, own) >= (amount ?? 0) ? [{ id, budget, inBudget: true }] : [];
}

/** Lets the spender into a budget, with what the purchase costs: it would be their debt otherwise. */
function addSpender(context: Context, budget: Entity<"Budget">, transaction: Transaction): Allocation {
  const { store } = context;
  const { user, amount } = transaction;
  if (!activeAllocation(store, budget, user)) changeRoles(context, budget, [{ userId: user!.id!, role: "NONE" }]);
  if (!partFor(store, budget, transaction)) {
    const { id, budgetPeriod, limit, ...member } = activeAllocation(store, budget, user)!;
    addAllocations(store, budget, member, [periodAt(store, budget, dateOf(transaction))!]);
  }
  const part = partFor(store, budget, transaction)!;
  if (!part.shareBudgetFunds) part.limit = (part.limit ?? 0) + (amount ?? 0);
  return part;
}

/** What is to pay for a purchase: the spender's part of the budget in the period into which it falls. */
function payerOf(context: Context, transaction: Transaction, id: string): Allocation {
  const { store, user } = context;
  const mayDisregard = Boolean(permittedActions(user).transactionUpdateBudgetDisregardingFunds);
  const isNamed = (budget: Entity<"Budget">) => budget.id === id && budget.company === transaction.company;
  const budget = mayDisregard ? store.all("Budget").find(isNamed) : undefined;
  // Whoever may disregard funds can make the spender a member.
  const named = budget
    ? (partFor(store, budget, transaction) ?? addSpender(context, budget, transaction))
    : store.find("UserAllocation", id);
  const period = periodAt(store, named.budget, dateOf(transaction));
  const payer = seriesWith(store, named).find(({ budgetPeriod }) => budgetPeriod === period);
  const isOwn = payer?.user === transaction.user && !payer?.isVendorCard;
  if (!payer || !isOwn || !isSpendable(payer)) throw new GraphQLError("not_authorized");
  const isCovered = payer.budget?.limitless || availableFunds(store, payer) >= (transaction.amount ?? 0);
  if (!isCovered && !mayDisregard && !mayManage(context, payer.budget!)) throw new GraphQLError("Insufficient funds");
  return payer;
}

/** Moves a purchase with its parts. Fields that the other budget has too keep their values. */
function move(store: Store, transaction: Entity<"Transaction">, userAllocation: Allocation) {
  for (const moved of [transaction, ...partsOf(store, transaction)]) {
    const known = moved.tags ?? [];
    const { budget } = userAllocation;
    const tags = addTags(store, budget).map((tag) => known.find(({ tagType }) => tagType === tag.tagType) ?? tag);
    Object.assign(moved, { budget, userAllocation, tags });
  }
}

export const fields: Fields = {
  Transaction: {
    isParent: (transaction, _, { store }) => partsOf(store, transaction).length > 0,
    childTransactions: (transaction, page, { store }) => connection(partsOf(store, transaction), page),
    transferAllocationOptions(transaction, { search, showAllBudgets, ...page }, context) {
      const mayDisregard = permittedActions(context.user).transactionUpdateBudgetDisregardingFunds;
      const options = optionsFor(context, transaction, Boolean(showAllBudgets && mayDisregard));
      return connection(
        options.filter(({ budget }) => isFound(budget?.name, search)),
        page,
        ({ budget }) => byGroup(budget!),
      );
    },
  },
  Mutation: {
    splitTransaction(_, { input }, context) {
      const transaction = openTransaction(context, input.id);
      const amounts = input.transactions.map(({ amount }) => amount);
      const total = amounts.reduce((sum, amount) => sum + amount, 0);
      if (transaction.parentTransaction) throw new GraphQLError("Validation Error: a part can't be split");
      if (transaction.type === "DECLINE") throw new GraphQLError("Validation Error: nothing was paid");
      if (amounts.length === 1 || (amounts.length && total !== transaction.amount)) {
        throw new GraphQLError("Validation Error: the parts don't make up the purchase");
      }
      if (amounts.some((amount) => Math.sign(amount) !== Math.sign(total))) {
        throw new GraphQLError("Validation Error: a part can't give back what another one takes");
      }
      split(context.store, transaction, amounts);
      return { transaction };
    },
    assignUserAllocationToTransaction(_, { input }, context) {
      refuseFrozen(context.user);
      const transaction = openTransaction(context, input.transactionId);
      if (transaction.parentTransaction) throw new GraphQLError("Validation Error: a part goes with the whole");
      move(context.store, transaction, payerOf(context, transaction, input.userAllocationId));
      return { transaction };
    },
  },
};
