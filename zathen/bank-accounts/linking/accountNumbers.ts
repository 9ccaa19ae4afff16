/** An account's numbers as they were entered. Whoever types them repeats the second one. */
export type Numbers = { routing: string; account: string; repeated: string };
type Messages = Numbers;

/**
 * The number without what only makes it easier to read. Nothing else is taken away: of a number that is too long, or has
 * letters in it, another account's would be left.
 */
export const withoutSeparators = (text: string): string => text.replace(/[\s\p{P}]/gu, "");

const weights = [3, 7, 1];

/** Whether its last digit fits the others, as it does in every bank's routing number. */
export const validateRoutingNumber = (text: string): boolean =>
  /^\d{9}$/.test(text) && [...text].reduce((sum, digit, at) => sum + Number(digit) * weights[at % 3]!, 0) % 10 === 0;

export const isAccountNumber = (text: string): boolean => /^\d{4,17}$/.test(text);

export const hints: Messages = { routing: "9 digits", account: "4-17 digits", repeated: "" };

function routingMessage(routing: string): string | undefined {
  if (!routing) return;
  if (validateRoutingNumber(routing)) return hints.routing;
  return routing.length === 9
    ? "Routing number provided is not a valid routing number"
    : "Must contain 9 characters, numbers only";
}

/** What is to stand under the numbers once a field has changed. What is left out stays. */
export function messagesAfter(changed: keyof Numbers, { routing, account, repeated }: Numbers): Partial<Messages> {
  if (changed === "routing") return { routing: routingMessage(routing) };
  const isWhole = isAccountNumber(account);
  const differs = repeated !== "" && repeated !== account && (isWhole || changed === "repeated");
  return {
    account: isWhole ? hints.account : "Must contain 4-17 characters, numbers only",
    repeated: differs ? "Account numbers do not match" : "",
  };
}
