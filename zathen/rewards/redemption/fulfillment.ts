import type { RewardRedemptionFulfillmentType, RewardRedemptionRedemptionType } from "~/generated/api";

type Method = RewardRedemptionFulfillmentType;

/** How a reward reaches the company. */
export const methodNames: { [method in Method]?: string } = {
  ACH: "ACH deposit",
  STATEMENT_CREDIT: "Statement credit",
  CHECK: "Mailed check",
  VIRTUAL_GIFT_CARD: "Virtual gift card(s)",
  PHYSICAL_GIFT_CARD: "Physical gift card(s)",
};

/** The first one holds until somebody chooses another. */
export const methodsFor: { [reward in RewardRedemptionRedemptionType]?: Method[] } = {
  STATEMENT_CREDIT: ["STATEMENT_CREDIT"],
  CASH_BACK: ["ACH", "CHECK"],
  GIFT_CARD: ["VIRTUAL_GIFT_CARD", "PHYSICAL_GIFT_CARD"],
  CORVENA_TRAVEL: ["ACH", "STATEMENT_CREDIT", "CHECK"],
};

type Target = { lastFour?: string | null; address: string };

/** Where the money goes. Without that it would be lost, so there is a word of what is missing. */
export function targetOf(method: Method, { lastFour, address }: Target): { text?: string; isMissing?: boolean } {
  if (method === "ACH") {
    return lastFour
      ? { text: `Bank account ••• ${lastFour}` }
      : { text: "Your company needs a primary bank account first.", isMissing: true };
  }
  if (method !== "CHECK") return {};
  return address ? { text: address } : { text: "Your company needs a mailing address first.", isMissing: true };
}
