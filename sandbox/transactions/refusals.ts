import type { Entity } from "../store";

type Transaction = Entity<"Transaction">;

/** Who is asked whether a purchase was theirs needn't hear besides that it was declined. */
export const isJustDeclined = ({ type, fraudReview }: Transaction): boolean => type === "DECLINE" && !fraudReview;

/** So many refusals in a row, within a quarter of an hour, block a physical card. Then they are counted anew. */
export const mostRefusals = 4;
const spanSeconds = 15 * 60;

export const blockedCode = "card_blocked";

/** A card's purchases in their order, each with how many refusals in a row it makes. */
export function refusalsInARow(purchases: readonly Transaction[]): [Transaction, number][] {
  let row: Transaction[] = [];
  return [...purchases]
    .sort((one, other) => one.occurredAt! - other.occurredAt!)
    .map((purchase) => {
      const counts = isJustDeclined(purchase) && purchase.declineDetails?.code !== blockedCode;
      const former = row.length < mostRefusals ? row : [];
      const recent = former.filter(({ occurredAt }) => occurredAt! > purchase.occurredAt! - spanSeconds);
      row = counts ? [...recent, purchase] : [];
      return [purchase, row.length];
    });
}
