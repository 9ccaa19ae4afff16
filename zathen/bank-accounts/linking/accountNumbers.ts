import { isAccountNumber, validateRoutingNumber } from "~/app/core/formatting";

/** An account's numbers as they were entered. Whoever types them repeats the second one. */
export type Numbers = { routing: string; account: string; repeated: string };
type Messages = Numbers;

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
