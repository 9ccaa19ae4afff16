const cardNumber = /\d(?:[ -]?\d){13,15}/g;

/** Replaces whatever looks like a card number, also one written in groups. */
export const redactCardNumbers = (text: string): string => text.replace(cardNumber, "[REDACTED_CREDIT_CARD_PAN]");

/** Deeper members are left out: what errors hold on to may lead back to themselves. */
const deepest = 5;

type Described = Error & { code?: unknown; type?: unknown; statusCode?: unknown };

/** What went wrong. Libraries hang a server's whole answer on their errors, and all that it says of people. */
function describe({ name, message, stack, code, type, statusCode, cause }: Described) {
  return { name, message, stack, code, type, statusCode, cause };
}

/**
 * A copy of a value as it may leave the device: plain data without card numbers. Whatever has a `toJSON` says by that
 * what others may know of it.
 */
export function reportable(value: unknown, depth = 0): unknown {
  if (typeof value === "string") return redactCardNumbers(value);
  if (typeof value !== "object" || value === null) return value;
  if (depth === deepest) return undefined;
  if (Array.isArray(value)) return value.map((item) => reportable(item, depth + 1));
  if ("toJSON" in value && typeof value.toJSON === "function") return reportable(value.toJSON(), depth + 1);
  const members = value instanceof Error ? describe(value) : value;
  return Object.fromEntries(Object.entries(members).map(([key, member]) => [key, reportable(member, depth + 1)]));
}

export type Attributes = Record<string, unknown>;

/** The same as a record; a list becomes one that is keyed by position. */
export const reportableAttributes = (value: object = {}): Attributes => ({ ...(reportable(value) as object) });

/** An address without its parameters, which may open somebody's account. */
export const withoutParameters = (address: string): string => address.replace(/[?#].*$/s, "");
