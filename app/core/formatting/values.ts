export const isDefined = <Value>(value: Value): value is NonNullable<Value> => value !== null && value !== undefined;

/** A colour such as "#2100A4", as transparent as `alpha` says. */
export function hexToRGBA(color: string, alpha: number): string {
  const [red, green, blue] = [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));
  return `rgba(${red},${green},${blue},${alpha})`;
}

/** Catches slips of the finger; whether an address exists, only a message to it can tell. */
export const validateEmail = (text: string): boolean => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text);

/** An enum's value within a sentence, also one that a newer backend has sent: "MONEY_MARKET" is "money market". */
export const inWords = (value: string | null | undefined): string => value?.toLowerCase().replaceAll("_", " ") ?? "";

const endings: { [number: number]: string } = { 1: "st", 2: "nd", 3: "rd", 21: "st", 22: "nd", 23: "rd", 31: "st" };

/** A day of the month: "1st", "22nd". */
export const getOrdinalNumber = (day: number) => `${day}${endings[day] ?? "th"}`;

/** In cents: the backend takes no greater number. */
export const largestAmount = 2 ** 31 - 1;
