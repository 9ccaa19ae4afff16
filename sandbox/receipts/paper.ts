import { keepFile } from "../storage/storage";
import type { Entity, Store } from "../store";

/** A till's slip, drawn as a picture. */
function slip(merchant: string, cents: number, occurredAt: number) {
  const line = (y: number, left: string, right: string) =>
    `<text x="24" y="${y}">${left}</text><text x="276" y="${y}" text-anchor="end">${right}</text>`;
  const date = new Date(occurredAt * 1000);
  const total = `$${(cents / 100).toFixed(2)}`;
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="400" font-family="monospace" font-size="15">`,
    `<rect width="300" height="400" fill="#fff"/>`,
    `<text x="150" y="60" text-anchor="middle" font-size="18">${merchant.replace("&", "&amp;")}</text>`,
    line(120, "Date", `${date.getMonth() + 1}/${date.getDate()}/${date.getFullYear()}`),
    line(190, "Total", total),
    line(220, "Card", total),
    `<text x="150" y="340" text-anchor="middle">Thank you!</text></svg>`,
  ].join("");
}

/** The receipt that somebody has already attached to a purchase. */
export function receiptOf(
  store: Store,
  number: number,
  merchant: string,
  cents: number,
  occurredAt: number,
): Entity<"Receipt"> {
  const filename = `receipt-${number}.svg`;
  const fileType = "image/svg+xml";
  const url = keepFile(store, filename, { content: slip(merchant, cents, occurredAt), type: fileType });
  return store.entity("Receipt", number, { url, filename, fileType, validated: number % 6 !== 0 });
}
