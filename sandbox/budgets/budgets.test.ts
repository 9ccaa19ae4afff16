/*
 * Checks the sums of budgets against the single purchases and reimbursements that make them up,
 * all read in one query from a fresh sandbox. The expected amounts are added up here from what the
 * query returns, so the test holds for whatever the sandbox contains.
 */
import { expect, test } from "vitest";
import { ask } from "../ask";
import { createSandbox } from "../sandbox";

type Purchase = { node: { type: string; amount: number; budget: { id: string; parentBudgetId: string | null } } };

type Budget = {
  id: string;
  name: string;
  isBudgetGroup: boolean;
  activeBudgetPeriod: { [amount: string]: number } & { transactions: { edges: Purchase[] } };
  userAllocations: { edges: { node: { shareBudgetFunds: boolean; balance: number; totalSpendForPeriod: number } }[] };
};

type Reimbursement = {
  amount: number;
  approvedAt: number | null;
  budget: Purchase["node"]["budget"];
  userAllocation: { budgetPeriod: { activationState: string } };
};

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

test("what a budget has spent is the sum of its purchases and reimbursements, and with what is left it makes up the limit", async () => {
  const answer = await ask(
    createSandbox(),
    "admin@corvena.test",
    `{ currentUser { company {
      reimbursements { edges { node {
        amount approvedAt budget { id parentBudgetId } userAllocation { budgetPeriod { activationState } }
      } } }
      budgets(includeGroups: true) { edges { node {
      id name isBudgetGroup
      activeBudgetPeriod {
        limit totalSpent totalPending totalCleared totalAssigned availableLimitAmount
        transactions { edges { node { type amount budget { id parentBudgetId } } } }
      }
      userAllocations { edges { node { shareBudgetFunds balance totalSpendForPeriod } } }
    } } } } } }`,
  );
  const { data } = await answer.json();
  const budgets = data.currentUser.company.budgets.edges.map(({ node }: { node: Budget }) => node) as Budget[];
  // Only approved reimbursements from current periods count, as the budgets are read for their
  // active period too.
  const reimbursed = data.currentUser.company.reimbursements.edges
    .map(({ node }: { node: Reimbursement }) => node)
    .filter(
      ({ approvedAt, userAllocation }: Reimbursement) =>
        approvedAt && userAllocation.budgetPeriod.activationState === "budget_activation_current",
    ) as Reimbursement[];
  // Without reimbursements and groups in the data, the loop below would pass without testing
  // either.
  expect(reimbursed).not.toEqual([]);
  expect(budgets.some(({ isBudgetGroup }) => isBudgetGroup)).toBe(true);
  for (const { id, name, isBudgetGroup, activeBudgetPeriod: period, userAllocations } of budgets) {
    const purchases = period.transactions.edges.map(({ node }) => node);
    // A group also pays what the budgets right inside it pay, hence the look at the parent's id.
    const others = reimbursed.filter(({ budget }) => [budget.id, budget.parentBudgetId].includes(id));
    // A declined purchase is listed with its amount but has cost nothing.
    const paid = sum([...purchases.filter(({ type }) => type !== "DECLINE"), ...others].map(({ amount }) => amount));
    expect(period.totalSpent, name).toBe(paid);
    expect(period.totalPending! + period.totalCleared!, name).toBe(paid);
    // Of a limit of 1,000 with 300 spent and 500 assigned, 200 must be available.
    expect(period.totalSpent! + period.totalAssigned! + period.availableLimitAmount!, name).toBe(period.limit);
    expect(purchases.every(({ budget }) => (isBudgetGroup ? budget.parentBudgetId : budget.id) === id)).toBe(true);
    // What a group has assigned is what its inner budgets have left, not what its members hold.
    if (isBudgetGroup) continue;
    const members = userAllocations.edges.map(({ node }) => node);
    expect(sum(members.map(({ totalSpendForPeriod }) => totalSpendForPeriod)), name).toBe(paid);
    // A member who has overspent counts as 0, or their minus would hide what others still hold.
    expect(sum(members.map(({ balance }) => Math.max(0, balance))), name).toBe(period.totalAssigned);
  }
});
