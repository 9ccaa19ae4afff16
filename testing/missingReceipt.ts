import type { Store } from "~/sandbox/store";
import { pdfOf } from "./pdf";

const buyer = "member@corvena.test";

/** A purchase that lacks its receipt, and what its shop has mailed. The receipt can be about another amount of dollars. */
export function missingReceipt(store: Store, dollars?: string) {
  const purchase = store.all("Transaction").find(({ user, type, receipts, isLocked, amount }) => {
    const isOpen = type !== "DECLINE" && !isLocked && !receipts?.length;
    return isOpen && user?.email === buyer && amount! > 2500;
  })!;
  const merchant = purchase.cleanedMerchantName!;
  const day = new Date(purchase.occurredAt! * 1000).toLocaleDateString("en-US");
  const total = `$${dollars ?? (purchase.amount! / 100).toFixed(2)}`;
  return {
    buyer,
    purchase,
    merchant,
    total,
    receipt: pdfOf([merchant, "12 Main Street", `Date ${day}`, `Total ${total}`]),
  };
}
