import { createSandbox } from "~/sandbox/sandbox";
import { pdfOf } from "~/sandbox/storage/pdf";

/** A receipt that one of Mina's purchases lacks, as the demo company has them on its first day. */
export async function missingReceipt() {
  const purchase = createSandbox()
    .store.all("Transaction")
    .find(({ user, type, receipts, amount, isLocked }) => {
      const isOwn = user?.email === "member@corvena.test";
      return isOwn && type !== "DECLINE" && !receipts?.length && !isLocked && amount! > 2500;
    })!;
  const merchant = purchase.cleanedMerchantName!;
  const day = new Date(purchase.occurredAt! * 1000).toLocaleDateString("en-US");
  const total = `$${(purchase.amount! / 100).toFixed(2)}`;
  const content = pdfOf([merchant, "12 Main Street", `Date ${day}`, `Total ${total}`]);
  const file = {
    name: "receipt.pdf",
    mimeType: "application/pdf",
    buffer: Buffer.from(await content.arrayBuffer()),
  };
  return { merchant, total, file };
}
