export interface ExtractionResult {
  /** Noon of the day, as YYYY-MM-DDT12:00:00-0000. */
  date?: { value: string };
  /** A decimal number. */
  amount?: { value: string };
  vendorName?: { value: string };
  /** In milliseconds. */
  ocrExtractionLatency?: number;
}

/** Finds the day, the total and the merchant in the text of a receipt. What isn't there is left out. */
export function readReceipt(text: string): ExtractionResult {
  const lines = text
    .split("\n")
    .map((line) => line.trim())
    .filter(Boolean);
  return {
    ...found("date", dateIn(text)),
    ...found("amount", totalIn(lines)),
    ...found("vendorName", merchantIn(lines)),
  };
}

const found = (name: "date" | "amount" | "vendorName", value?: string) => (value ? { [name]: { value } } : {});

const months = ["jan", "feb", "mar", "apr", "may", "jun", "jul", "aug", "sep", "oct", "nov", "dec"];

/** How receipts write a day, each with the order of its parts. */
const dateForms: { pattern: RegExp; order: string }[] = [
  { pattern: /\b(\d{4})[-/.](\d{1,2})[-/.](\d{1,2})\b/g, order: "ymd" },
  { pattern: /\b(\d{1,2})[-/.](\d{1,2})[-/.](\d{4}|\d{2})\b/g, order: "mdy" },
  { pattern: /\b(\d{1,2})[-/.](\d{1,2})[-/.](\d{4}|\d{2})\b/g, order: "dmy" },
  { pattern: /\b([a-z]{3})[a-z]*\.?[ -](\d{1,2})(?:st|nd|rd|th)?,? ?[ -](\d{4}|\d{2})\b/gi, order: "mdy" },
  { pattern: /\b(\d{1,2})(?:st|nd|rd|th)?[ -]([a-z]{3})[a-z]*\.?,?[ -](\d{4}|\d{2})\b/gi, order: "dmy" },
];

function dateIn(text: string): string | undefined {
  for (const { pattern, order } of dateForms) {
    for (const match of text.matchAll(pattern)) {
      const part = (name: string) => match[order.indexOf(name) + 1] ?? "";
      const month = months.indexOf(part("m").slice(0, 3).toLowerCase()) + 1 || Number(part("m"));
      const year = Number(part("y")) + (part("y").length === 2 ? 2000 : 0);
      const day = dayOf(year, month, Number(part("d")));
      if (day) return `${day}T12:00:00-0000`;
    }
  }
}

/** As YYYY-MM-DD; nothing when the calendar has no such day. */
function dayOf(year: number, month: number, day: number): string | undefined {
  const date = new Date(Date.UTC(year, month - 1, day));
  const exists = year >= 2000 && date.getUTCMonth() === month - 1 && date.getUTCDate() === day;
  return exists ? date.toISOString().slice(0, 10) : undefined;
}

/** What the line with the total says, the surest words first. */
const totalWords = [/\b(grand total|total due|amount due|balance due|amount paid|total paid)\b/i, /\btotal\b/i];
const otherTotals = /\bsub ?-?total\b|\btotal (tax|savings|discount|items|qty|tip)/i;
const notPaid = /\b(cash|tender\w*|change|saved|savings)\b/i;

function totalIn(lines: string[]): string | undefined {
  for (const words of totalWords) {
    for (const [index, line] of lines.entries()) {
      if (!words.test(line) || otherTotals.test(line)) continue;
      // The number may have slipped onto the next line.
      const amount = amountsIn(line).at(-1) ?? amountsIn(lines[index + 1] ?? "").at(0);
      if (amount) return amount;
    }
  }
  const amounts = lines.filter((line) => !notPaid.test(line)).flatMap(amountsIn);
  return amounts.sort((a, b) => Number(b) - Number(a))[0];
}

function amountsIn(line: string): string[] {
  return [...line.matchAll(/(?<![\d.,])(\d{1,3}(?:,\d{3})+|\d+)\.(\d{2})(?![\d%])/g)].map(([amount]) =>
    amount.replaceAll(",", ""),
  );
}

const notAMerchant = /\b(receipt|invoice|welcome|thanks?|order|table|date|phone|tel)\b|\d{3}/i;

/** The first line that reads like a name: merchants put theirs on top. */
const merchantIn = (lines: string[]): string | undefined =>
  lines.find((line) => /[a-z]{3}/i.test(line) && !notAMerchant.test(line) && dateIn(line) === undefined);
