import { type ExtractionResult, OCRExtractionHelper } from "~/app/core/receiptExtraction";
import type { MatchingTransactionArgs } from "~/generated/api";

/** What the backend looks for a purchase by. What can't be read as a day or an amount is none. */
export function matchingArgsOf({ date, amount, vendorName }: ExtractionResult): MatchingTransactionArgs {
  const day = new Date(date?.value ? OCRExtractionHelper.removeTZOffsetIfNeeded(date.value) : Number.NaN);
  const dollars = Number.parseFloat(amount?.value ?? "");
  return {
    amount: Number.isNaN(dollars) ? null : dollars,
    date: Number.isNaN(day.getTime()) ? null : day.toISOString(),
    merchant: vendorName?.value,
  };
}
