import { expect, test } from "vitest";
import {
  isAccountNumber,
  messagesAfter,
  type Numbers,
  validateRoutingNumber,
  withoutSeparators,
} from "./accountNumbers";

test.each([
  ["1234 5678 9012 34567", "12345678901234567"],
  ["12-34-56", "123456"],
  ["123456789012345678", undefined],
  ["GB29 NWBK 6016 1331", undefined],
  ["١٢٣4567", undefined],
])("%s names the account %s", (typed, account) => {
  const entered = withoutSeparators(typed);
  expect(isAccountNumber(entered) ? entered : undefined).toBe(account);
});

test.each([
  ["011000015", true],
  ["011000016", false],
  ["01100001", false],
  ["01100001a", false],
])("%s is a routing number: %s", (text, isOne) => expect(validateRoutingNumber(text)).toBe(isOne));

const whole: Numbers = { routing: "011000015", account: "12345678", repeated: "12345678" };

test.each<[string, keyof Numbers, Partial<Numbers>, Partial<Numbers>]>([
  [
    "a mistyped digit",
    "routing",
    { routing: "011000016" },
    { routing: "Routing number provided is not a valid routing number" },
  ],
  ["half a routing number", "routing", { routing: "01100" }, { routing: "Must contain 9 characters, numbers only" }],
  ["an emptied routing number", "routing", { routing: "" }, { routing: undefined }],
  ["numbers that are alike", "repeated", {}, { account: "4-17 digits", repeated: "" }],
  [
    "numbers that differ",
    "repeated",
    { repeated: "1234" },
    { account: "4-17 digits", repeated: "Account numbers do not match" },
  ],
  [
    "too short a number",
    "account",
    { account: "123" },
    { account: "Must contain 4-17 characters, numbers only", repeated: "" },
  ],
])("what is said of %s", (_, changed, typed, messages) =>
  expect(messagesAfter(changed, { ...whole, ...typed })).toEqual(messages),
);
