import dayjs from "dayjs";

/** Where the slashes of MM/DD/YYYY stand, and where the group before each begins. */
const groups = [
  { start: 0, slash: 2 },
  { start: 3, slash: 5 },
];

function endGroup(text: string, { start, slash }: { start: number; slash: number }): string {
  const typedSlash = text.slice(start, slash).indexOf("/");
  // "1/" ends the month early: it is 01.
  const padding = typedSlash < 0 ? "" : "0".repeat(slash - start - typedSlash);
  let padded = text.slice(0, start) + padding + text.slice(start);
  // A digit typed into a complete group pushes the group's last one out.
  if (padded[slash + 1] === "/") padded = padded.slice(0, slash) + padded.slice(slash + 1);
  if (padded.length < slash || padded[slash] === "/") return padded;
  return `${padded.slice(0, slash)}/${padded.slice(slash)}`;
}

/** What somebody has typed, with the slashes of MM/DD/YYYY. Erasing a slash also erases the digit before it. */
export function writeDate(typed: string, before: string): string {
  const text = typed.replace(/[^\d/]/g, "");
  if (typed.length >= before.length) return groups.reduce(endGroup, text);
  return groups.some(({ slash }) => text.length === slash) ? text.slice(0, -1) : text;
}

function readDate(text: string): dayjs.Dayjs | undefined {
  const [, month, day, year] = /^(\d\d)\/(\d\d)\/(\d{4})$/.exec(text) ?? [];
  const date = dayjs(`${year}-${month}-${day}T00:00`);
  return date.format("MM/DD/YYYY") === text ? date : undefined; // February 30th would be March 1st
}

/** Why the text can't be the date of birth of somebody who may hold a card. */
export function dateOfBirthError(text: string): string | undefined {
  const date = readDate(text);
  if (!date) return "Must enter a valid date (MM/DD/YYYY)";
  if (date.isAfter(dayjs().subtract(18, "year"))) return "You must be at least 18 years old.";
  if (date.isBefore(dayjs().subtract(120, "year"))) return "You are the oldest person alive?!";
  return undefined;
}
