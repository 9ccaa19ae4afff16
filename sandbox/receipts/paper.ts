import { pdfOf } from "../storage/pdf";
import { keepFile } from "../storage/storage";
import type { Entity, Store } from "../store";

const width = 40;
const line = (left: string, right: string) => left + right.padStart(width - left.length);
const centred = (text: string) => text.padStart((width + text.length) / 2);

/** What a shop mails to its customer. */
function slip(merchant: string, cents: number, occurredAt: number): Blob {
  const date = new Date(occurredAt * 1000);
  const total = `$${(cents / 100).toFixed(2)}`;
  const day = `${date.getMonth() + 1}/${date.getDate()}/${date.getFullYear()}`;
  const lines = [centred(merchant), "", line("Date", day), "", line("Total", total), line("Card", total), ""];
  return pdfOf([...lines, centred("Thank you!")]);
}

/** The receipt that somebody has already attached to a purchase. */
export function receiptOf(
  store: Store,
  number: number,
  merchant: string,
  cents: number,
  occurredAt: number,
): Entity<"Receipt"> {
  const filename = `receipt-${number}.pdf`;
  const fileType = "application/pdf";
  const url = keepFile(store, filename, { content: slip(merchant, cents, occurredAt), type: fileType });
  return store.entity("Receipt", number, { url, filename, fileType, validated: number % 6 !== 0 });
}
