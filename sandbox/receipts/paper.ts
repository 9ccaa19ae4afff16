/*
 * Draws up shop slips as PDF files and builds the receipts that purchases start with from them.
 */
import { pdfOf } from "../storage/pdf";
import { keepFile } from "../storage/storage";
import type { Entity, Store } from "../store";

const width = 40;
/**
 * The right part is pushed to the edge: "Date" takes 4 places, so the day is padded to 36.
 */
const line = (left: string, right: string) => left + right.padStart(width - left.length);
/**
 * "Thank you!" has 10 letters and is padded to 25, which puts 15 spaces before it.
 */
const centred = (text: string) => text.padStart((width + text.length) / 2);

const fileType = "application/pdf";

/** Puts there what a shop mails to its customer, and gives its path. */
export function keepSlip(store: Store, filename: string, merchant: string, cents: number, occurredAt: number): string {
  // The time comes in seconds, while Date counts milliseconds.
  const date = new Date(occurredAt * 1000);
  const total = `$${(cents / 100).toFixed(2)}`;
  const day = `${date.getMonth() + 1}/${date.getDate()}/${date.getFullYear()}`;
  const lines = [centred(merchant), "", line("Date", day), "", line("Total", total), line("Card", total), ""];
  return keepFile(store, filename, { content: pdfOf([...lines, centred("Thank you!")]), type: fileType });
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
  const url = keepSlip(store, filename, merchant, cents, occurredAt);
  // Every sixth receipt is left unvalidated: number 12 is, number 13 isn't.
  return store.entity("Receipt", number, { url, filename, fileType, validated: number % 6 !== 0 });
}
