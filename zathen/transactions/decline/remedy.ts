export type Remedy = "raise the limit" | "raise the limit and view the budget" | "view the budget" | "request funds";

type Decline = {
  /** What the purchase cost, in cents, as are the others. */
  amount: number;
  /** What the card could spend. Without a limit of its own that is nothing to worry about. */
  cardFunds?: number | null;
  /** What the budget can still give away. */
  budgetFunds?: number | null;
  managesBudget: boolean;
  /** The card has a limit that this person may change. */
  canRaiseLimit: boolean;
};

/** What somebody can do about a purchase that lacked funds, by where they lack. */
export function remedyFor({
  amount,
  cardFunds,
  budgetFunds,
  managesBudget,
  canRaiseLimit,
}: Decline): Remedy | undefined {
  const cardLacks = amount - (cardFunds ?? amount);
  if (!managesBudget) return cardLacks < 0 ? undefined : "request funds";
  const left = budgetFunds ?? 0;
  const budgetLacks = amount > left;
  // A card gets no more than its budget has: until somebody has given that more, to raise the limit would fail.
  if (cardLacks > 0 && (!canRaiseLimit || cardLacks > left)) return "view the budget";
  if (cardLacks > 0) return budgetLacks ? "raise the limit and view the budget" : "raise the limit";
  return budgetLacks ? "view the budget" : undefined;
}
