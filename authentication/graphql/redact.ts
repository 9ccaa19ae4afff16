/** An entity's global id holds its type and its number, and nothing that anybody has written. */
function isId(text: string): boolean {
  try {
    return /^\w+:[\w-]+$/.test(atob(text));
  } catch {
    return false;
  }
}

/** A trip often begins at somebody's home. */
const isPlace = (name: string) => /^(lat|lng|latitude|longitude)$/.test(name);

const isPrivate = (name: string, member: unknown) =>
  typeof member === "string" ? !isId(member) : typeof member === "number" && isPlace(name);

/** A value as text for monitoring, with its ids and numbers alone. What people write and search for stays on the phone. */
export const redact = (value: unknown): string | undefined =>
  JSON.stringify(value, (name, member) => (isPrivate(name, member) ? "[REDACTED]" : member), 4);
