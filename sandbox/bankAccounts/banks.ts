import type { Types } from "~/generated/api";

type Account = Pick<Types["BankAccount"], "bankAccountNumberLastFour" | "accountType" | "balance">;

/** A bank that the widget offers. Between them they go all the ways that linking a bank can go. */
export type Bank = {
  note: string;
  accounts: Account[];
  /** Where somebody signs in: in the widget, or on a page of the bank's own. */
  hasOwnPage?: boolean;
  /** Nobody gets in. */
  refuses?: boolean;
  /** What it shares can't be imported before it is asked so often again. */
  failedImports?: number;
};

const checking = (bankAccountNumberLastFour: string, balance: number): Account => ({
  bankAccountNumberLastFour,
  accountType: "CHECKING",
  balance,
});

export const banks: { [name: string]: Bank } = {
  "Tidewell Bank": { note: "Signs in here", accounts: [checking("2218", 1_904_250), checking("6604", 88_000)] },
  "Orrowby Savings": { note: "Signs in on its own page", hasOwnPage: true, accounts: [checking("4470", 560_015)] },
  "Gannet Bank": { note: "Its first import fails", failedImports: 1, accounts: [checking("9136", 72_340)] },
  "Skerry Trust": { note: "All its imports fail", failedImports: Number.POSITIVE_INFINITY, accounts: [] },
  "Pellmark Union": { note: "Lets nobody in", refuses: true, accounts: [] },
};

/** Its first letter, on its colour. */
export function logoOf(name: string): string {
  const hue = [...name].reduce((sum, letter) => sum + letter.charCodeAt(0) * 7, 0) % 360;
  const letter = `<text x="20" y="27" font-size="20" font-family="sans-serif" text-anchor="middle" fill="white">${name[0]}</text>`;
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><rect width="40" height="40" rx="8" fill="hsl(${hue} 45% 38%)"/>${letter}</svg>`;
  return `data:image/svg+xml,${encodeURIComponent(picture)}`;
}
