/*
 * Decides which approver slots a purchase needs and which users may fill a slot. approversFor
 * turns the company's setting and the amount into an ordered list of slots, and eligibleFor
 * resolves one slot to users. The same layer table serves the decision and the BudgetPolicy field,
 * so the layers shown are the layers applied.
 */
import type { ApproverType, Types } from "~/generated/api";
import { ownersOf } from "../budgets/members";
import type { Fields } from "../features";
import type { Entity, Store } from "../store";

type Transaction = Types["Transaction"];

type Layer = { from: number; below: number | null; approvers: ApproverType[] };

/** Who approves purchases of which amounts, one after another, where a company works with layers. */
const layers: Layer[] = [
  { from: 0, below: 25_000, approvers: ["BUDGET_OWNER"] },
  { from: 25_000, below: null, approvers: ["BUDGET_OWNER", "ADMIN"] },
];

/**
 * The lower bound belongs to the layer and the upper one doesn't: 24_999 needs only the budget
 * owner, 25_000 the budget owner and then an admin.
 */
const isWithin = (amount: number, { from, below }: Layer) => amount >= from && (below === null || amount < below);

/** The slots of a purchase's approval, in their order; none where nobody needs to approve it. */
export function approversFor({ company, type, amount, parentTransaction }: Transaction): ApproverType[] {
  const setting = company?.activeTransactionReviewSettingType;
  // A missing amount counts as 0 and needs no approval, like a negative one. Parts of a split
  // purchase get no slots of their own.
  if (!setting || type === "DECLINE" || parentTransaction || (amount ?? 0) <= 0) return [];
  // Any setting but LAYERS is itself the only slot, whatever the amount.
  if (setting !== "LAYERS") return [setting];
  return layers.find((layer) => isWithin(amount ?? 0, layer))?.approvers ?? [];
}

const administrators = (store: Store, { company }: Transaction) =>
  store.all("User").filter((user) => user.company === company && user.companyAdmin);

/** Who may decide a slot. Nobody approves what they bought; where that leaves nobody, the administrators do it. */
export function eligibleFor(store: Store, transaction: Transaction, approver: ApproverType): Entity<"User">[] {
  const { user: spender, budget } = transaction;
  const named: { [type in ApproverType]?: () => (Types["User"] | null | undefined)[] } = {
    BUDGET_OWNER: () => (budget ? ownersOf(store, budget) : []),
    MANAGER: () => [spender?.manager],
  };
  // A type without an entry, such as ADMIN, names nobody here and so falls to the administrators.
  // The filter also drops a missing manager.
  const others = (named[approver]?.() ?? []).filter((user) => user && user !== spender);
  const deciding = others.length ? others : administrators(store, transaction).filter((user) => user !== spender);
  // Where the spender is the company's only administrator, the unfiltered list is used, so the
  // slot still has somebody.
  return (deciding.length ? deciding : administrators(store, transaction)) as Entity<"User">[];
}

export const fields: Fields = {
  BudgetPolicy: {
    transactionReviewSettings: ({ id }, _, { user }) => ({
      id: btoa(`TransactionReviewSettings:${id}`),
      isActive: Boolean(user.company?.activeTransactionReviewSettingType),
      layers: user.company?.activeTransactionReviewSettingType === "LAYERS" ? layers.map(describeLayer) : [],
    }),
  },
};

const describeLayer = ({ from, below, approvers }: Layer, index: number): Types["TransactionReviewLayer"] => ({
  id: btoa(`TransactionReviewLayer:${index}`),
  minInclusive: from,
  maxExclusive: below,
  approvers: approvers.map((approverType, place) => ({
    id: btoa(`TransactionReviewApprover:${index}-${place}`),
    approverType,
  })),
});
