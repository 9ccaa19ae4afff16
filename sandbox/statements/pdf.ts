/*
 * Lays out a statement as lines of text for a PDF: company, program and period, then a row for
 * each sum.
 */
import type { Types } from "~/generated/api";
import { pdfOf } from "../storage/pdf";

/**
 * The order here is the order of the rows, and the keys pick the amounts.
 */
const names = {
  previousBalance: "Previous balance",
  paymentsSum: "Payments/Credits",
  adjustmentsSum: "Adjustments",
  feesSum: "Fees",
  transactionsSum: "Transactions",
  balance: "Statement balance",
};

/**
 * Amounts are whole cents: 4900 becomes $49.00.
 */
const dollars = (cents: number) => (cents / 100).toLocaleString("en-US", { style: "currency", currency: "USD" });

export const pdfOfStatement = (
  { company, companyProgram }: Types["Statement"],
  period: string,
  amounts: { [name in keyof typeof names]: number },
): Blob =>
  pdfOf([
    `${company?.name}`,
    `${companyProgram?.readableNetworkName} statement ${period}`,
    "",
    ...Object.entries(names).map(
      ([name, title]) => title.padEnd(20) + dollars(amounts[name as keyof typeof names]).padStart(14),
    ),
  ]);
