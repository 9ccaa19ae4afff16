/*
 * Seeds the spending rules of the demo budgets and answers queries about them. `seed` writes
 * merchant controls, then notes, and last links each budget to the policy entity of the same
 * number. When a policy is read, the company's rules are laid under the budget's own.
 */
import type { Types } from "~/generated/api";
import { daysAgo } from "../clock";
import { permittedActions } from "../company/permissions";
import type { Fields } from "../features";
import type { Store } from "../store";

type Policy = Types["BudgetPolicy"];

/** Kinds of merchants from which a budget may be spent, or may not. */
const merchantControls: [budget: number, type: "ALLOW" | "BLOCK", groups: string[]][] = [
  [4, "ALLOW", ["Restaurants", "Coffee shops"]],
  [1, "BLOCK", ["Gambling", "Jewellery"]],
];

/**
 * The same choice goes by two names: "ALLOW" stays so in `MerchantControl` but is "WHITELIST" in
 * `BudgetMccControl`.
 */
const controlTypes = { ALLOW: "WHITELIST", BLOCK: "BLACKLIST" };

const notes: { [budget: number]: Policy } = {
  1: { note: "Ask before you buy furniture.", maxTxSize: 100_000 },
  3: { note: "Second class, unless the ride takes longer than three hours." },
};

export function seed(store: Store) {
  for (const [budget, type, groups] of merchantControls) {
    // Budget 4 gets groups 40 and 41. More than ten groups for one budget would run into the
    // numbers of the next.
    const mccGroups = groups.map((name, index) =>
      store.entity("MccGroup", budget * 10 + index, { name, uid: name.toLowerCase().replace(" ", "-") }),
    );
    store.entity("Budget", budget, {
      budgetMccControl: store.entity("BudgetMccControl", budget, {
        controlType: controlTypes[type],
        insertedAt: daysAgo(store, 200),
        mccGroups,
      }),
      policy: store.entity("BudgetPolicy", budget, {
        merchantControl: store.entity("MerchantControl", budget, { type, mccGroups }),
      }),
    });
  }
  for (const [budget, policy] of Object.entries(notes)) store.entity("BudgetPolicy", Number(budget), policy);
  // Also links budgets for which nothing was set above.
  for (let number = 1; number <= 13; number += 1) {
    store.entity("Budget", number, { policy: store.entity("BudgetPolicy", number) });
  }
}

/** What the company asks of all of its budgets. */
const companyPolicy = ({ company }: Types["Budget"]): Policy => ({
  receiptRequired: company?.receiptRequiredSetting !== "NOT_REQUIRED_GLOBALLY",
  receiptRequiredAmount: company?.receiptRequiredMinimumAmount ?? 0,
  autoFreezeType: "after_number_of_days",
  autoFreezeDay: 30,
});

/**
 * In `policy` the order of the spreads matters: a key that the budget's own policy sets wins over
 * the company's.
 */
export const fields: Fields = {
  Budget: {
    receiptRequired: (budget) => companyPolicy(budget).receiptRequired,
    /** A budget that somebody has just made is bound by the company's rules too. */
    policy: (budget) => ({ id: btoa(`BudgetPolicy:${budget.id}`), ...companyPolicy(budget), ...budget.policy }),
  },
  BudgetPolicy: {
    exemptUsers(_, __, { store, user }) {
      // Null means that the viewer may not know, which differs from an empty list.
      if (!permittedActions(user).policyViewExemptUsers) return null;
      return store.all("User").filter(({ company, companyAdmin }) => company === user.company && companyAdmin);
    },
    isMemberExemptFromFreeze: (_, __, { user }) => Boolean(user.companyAdmin),
  },
};
