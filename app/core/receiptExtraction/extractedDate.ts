import { platformVariant } from "~/platform/device";

/** The text of an extracted day, such that reading it as a point in time gives that day. */
export function removeTZOffsetIfNeeded(date: string): string {
  const zone = date.lastIndexOf("-") + 1;
  // Noon is noon of the merchant's day, wherever that is.
  if (date.includes("T12:00:00-") && zone < date.length) return `${date.slice(0, zone)}0000`;
  return platformVariant() === "android" ? convertToISOString(date) : date;
}

/** Turns a local time such as "2024-03-15 01:30 PM" into UTC, as "2024-03-15T19:30:00". */
export function convertToISOString(date: string): string {
  const [year, month, day, hour, minute, half] = date.split(/[\s:-]/);
  const hours = (Number(hour) % 12) + (half === "PM" ? 12 : 0);
  return new Date(Number(year), Number(month) - 1, Number(day), hours, Number(minute)).toISOString().slice(0, 19);
}
