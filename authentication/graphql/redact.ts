/** An entity's global id holds its type and its number, and nothing that anybody has written. */
function isId(text: string): boolean {
  try {
    return /^\w+:[\w-]+$/.test(atob(text));
  } catch {
    return false;
  }
}

/** A value as text for monitoring, with its ids and numbers alone. What people write and search for stays on the phone. */
export const redact = (value: unknown): string | undefined =>
  JSON.stringify(value, (_, member) => (typeof member === "string" && !isId(member) ? "[REDACTED]" : member), 4);
