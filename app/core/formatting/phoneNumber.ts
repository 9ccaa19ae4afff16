import { AsYouType, type CountryCode, parsePhoneNumberFromString } from "libphonenumber-js/max";

/** The digits of a number and its "+". */
export const getRawNumber = (number?: string | null): string => (number ?? "").replace(/[^\d+]/g, "");

const isInternational = (number: string, country?: string) =>
  Boolean(country && country !== "US") || (number.startsWith("+") && !number.startsWith("+1"));

/** The region that decides how a number is read; none where its own calling code does. */
function regionOf(number: string, country?: string): CountryCode | undefined {
  if (!isInternational(number, country)) return "US";
  // The country list still has the Netherlands Antilles, whose numbers are those of Curaçao today.
  return (country === "AN" ? "CW" : country || undefined) as CountryCode | undefined;
}

const format = (rawNumber: string, region?: CountryCode) => new AsYouType(region).input(rawNumber);

/** A number as people read it: one of the US without its calling code. */
export function displayPhoneNumber(number?: string | null): string {
  const raw = getRawNumber(number);
  if (isInternational(raw)) return format(raw);
  return format(raw.replace("+1", ""), "US").replace("+1 ", "").replace("1 (", "(");
}

/** The number as far as it is typed. */
export const formatPhoneNumber = (number: string, country?: string): string =>
  format(getRawNumber(number), regionOf(number, country));

export const validatePhoneNumber = (number: string, country?: string): boolean =>
  parsePhoneNumberFromString(getRawNumber(number), regionOf(number, country))?.isValid() ?? false;
