import { updateDemand } from "~/authentication/graphql/updateDemand";

/**
 * How the backend words the refusals after which a screen does something of its own. The case of letters varies. The first
 * one that fits counts.
 */
const wordings = {
  notAuthorized: /^not_authorized$/,
  notFound: /^not_found$/,
  appIsOutdated: new RegExp(`^${updateDemand}$`, "i"),
  changedMeanwhile: /changed meanwhile/i,
  personExists: /user already exists/i,
  cardLimit: /limit reached/i,
  paymentLimit: /amount too large|prepay_limit_exceeded/i,
  reimbursementLimit: /exceeds (daily|reimbursement) limit/i,
  /** What was to be changed belongs to a budget's former period. */
  periodIsOver: /^the period is over$/i,
  budgetIsShort: /insufficient funds in budget to approve/i,
  /** Something else that was typed is wrong. `said` then tells what, in words for whoever typed it. */
  invalid: /^validation error:/i,
};

export type Refusal = keyof typeof wordings;

/** What is true after a refusal, whatever the screen says of a failure: another try helps nobody. */
export const explanations: Partial<Record<Refusal, string>> = {
  notAuthorized: "You don't have permission to make this change.",
  notFound: "Somebody may have deleted it in the meantime.",
  periodIsOver: "The budget's next period has begun in the meantime.",
};

const all = Object.entries(wordings) as [Refusal, RegExp][];

/** Undefined for what no screen tells apart from other failures. */
export const refusalIn = (words: string): Refusal | undefined => all.find(([, wording]) => wording.test(words))?.[0];
