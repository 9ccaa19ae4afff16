import { leftToAssign, leftToSpend, mostToAssign, myAllocationOf } from "~/app/core/budgets/whatIsLeft";
import { nameWithin } from "~/app/core/formatting";
import type { SendFundsQuery } from "~/generated/api";

export type SendingBudget = Extract<SendFundsQuery["budget"], { __typename: "Budget" }>;

/** Somebody who gets funds. Whoever opens the form from elsewhere may not know whether they are in the budget. */
export type Recipient = { id: string; displayName?: string | null; inBudget?: boolean };

/** Where the money comes from. */
export type SendFundsPickerOptions = "Budget" | "Your Funds";

const isOpenToAll = ["SHARE_WITH_ALL_OWNERS", "SHARE_WITH_ALL_MEMBERS"];

/** Whether somebody may send what they have themselves: to others in the budget, and not to themselves. */
export function canSendOwnFunds(budget: SendingBudget, recipients: readonly Recipient[], senderId: string | undefined) {
  const own = myAllocationOf(budget);
  const isAllowed =
    budget.transferFundsOptions === "SAME_BUDGET" &&
    !isOpenToAll.includes(budget.shareFunds ?? "") &&
    budget.userRole !== "NONE";
  const reachesAll = recipients.every(({ id, inBudget }) => inBudget && id !== senderId);
  return isAllowed && reachesAll && !!own && !own.shareBudgetFunds && leftToSpend(own, budget) > 0;
}

/** What the chosen source has, in cents; Infinity where only the company's credit limits it. */
export const leftIn = (budget: SendingBudget, source: SendFundsPickerOptions) =>
  source === "Budget" ? leftToAssign(budget) : leftToSpend(myAllocationOf(budget), budget);

/** The same with the budget's buffer: more than that can't be sent. */
export const mostIn = (budget: SendingBudget, source: SendFundsPickerOptions) =>
  source === "Budget" ? mostToAssign(budget) : leftIn(budget, source);

/** The first two by name, and how many others there are. */
export function recipientsText(recipients: readonly Recipient[]) {
  const names = recipients.slice(0, 2).map(({ displayName }) => nameWithin(displayName));
  const others = recipients.length - 2;
  return { names: names.join(", "), others: others > 0 ? `+${others}` : "" };
}

const colleaguesIn = (budget: SendingBudget) => budget.company?.users?.edges.flatMap(({ node }) => node ?? []);

/** What somebody has of the budget, as far as the sender may see it. */
export const partOf = (budget: SendingBudget, { id }: Recipient) =>
  colleaguesIn(budget)?.find((one) => one.id === id)?.allocations?.edges[0]?.node;

/** Those who can still get funds, and what to tell of the others whom a colleague has let go since they were chosen. */
export function stillThere(budget: SendingBudget, chosen: readonly Recipient[]) {
  const colleagues = colleaguesIn(budget);
  const find = ({ id }: Recipient) => colleagues?.find((one) => one.id === id);
  const recipients = colleagues ? chosen.filter(find) : chosen;
  const gone = chosen.filter((one) => !recipients.includes(one));
  // Only an owner sees who is in the budget.
  const out = recipients.filter(
    (one) => budget.userRole === "MANAGER" && one.inBudget && find(one)?.allocations?.edges.length === 0,
  );
  const tell = (what: string, people: readonly Recipient[]) =>
    people.length ? [`${what}: ${people.map(({ displayName }) => nameWithin(displayName)).join(", ")}`] : [];
  const losses = [
    ...tell("No longer in your company", gone),
    ...tell("No longer in this budget, and added again when funds are sent", out),
  ];
  return { recipients, losses };
}

/**
 * What somebody sends by: who is there, what they have been given so far, and whether there is enough. Of what is bought
 * meanwhile only that can change.
 */
export function decidedBy(
  budget: SendingBudget,
  chosen: readonly Recipient[],
  source: SendFundsPickerOptions,
  total: number,
) {
  const given = chosen.map((one) => partOf(budget, one));
  const [left, most] = [leftIn(budget, source), mostIn(budget, source)];
  return [stillThere(budget, chosen).losses, given, total > left, total > most];
}
