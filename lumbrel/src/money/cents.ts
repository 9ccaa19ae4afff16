/** An amount as the backend sends it: a number of cents, or a text of whole cents. No amount counts as 0. */
export type Cents = number | string | null | undefined;

const toNumber = (amount: Cents) =>
  typeof amount === "string" && amount ? Number.parseInt(amount, 10) : +(amount || 0);

/** With `wholeDollars` the cents are cut off, never rounded. */
export function centsToDollar(amount: Cents, wholeDollars = false): number {
  const dollars = toNumber(amount) / 100;
  return wholeDollars ? Math.trunc(dollars) : dollars;
}

/** The dollars as a decimal text. Whole cents are split as text, since a division would lose cents of large amounts. */
export function centsToDecimal(amount: Cents): `${number}` {
  const cents = toNumber(amount);
  if (!Number.isInteger(cents)) return `${cents / 100}`;
  const digits = BigInt(Math.abs(cents)).toString().padStart(3, "0");
  return `${cents < 0 ? "-" : ""}${digits.slice(0, -2)}.${digits.slice(-2)}` as `${number}`;
}

/** Stands for an amount that should be there and isn't known, which is NaN: "$0.00" would be a lie. */
export const unknownAmount = "–";

/** An amount in US form, such as "-$1,234.56", whatever the locale. */
export function formatUsCurrency(amount: Cents = 0, wholeDollars = false): string {
  if (Number.isNaN(amount)) return unknownAmount;
  const cents = wholeDollars ? Math.trunc(toNumber(amount)) : toNumber(amount);
  const decimal = Number.isInteger(cents) ? centsToDecimal(cents) : (cents / 100).toFixed(2);
  const [dollars = "", fraction] = decimal.replace("-", "").split(".");
  const digits = dollars.replace(/\B(?=(\d{3})+$)/g, ",");
  const sign = centsToDollar(cents, wholeDollars) < 0 ? "-" : "";
  return `${sign}$${digits}${wholeDollars || fraction === undefined ? "" : `.${fraction}`}`;
}

/** What somebody has typed as an amount of dollars, finished or not: "$1234.5" is 123450 cents, and "$" none at all. */
export function centsFromText(text: string): number {
  const [, dollars = "", fraction = ""] = /^[^\d.]*(\d*)(?:\.(\d{0,2}))?/.exec(text) ?? [];
  return Number(dollars) * 100 + Number(fraction.padEnd(2, "0"));
}
