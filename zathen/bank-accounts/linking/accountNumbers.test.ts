/*
 * Checks messagesAfter with a table whose rows lay typed values over one set of right numbers,
 * name the changed field and give the messages expected.
 */
import { expect, test } from "vitest";
import { messagesAfter, type Numbers } from "./accountNumbers";

/**
 * Weighted 3, 7, 1 in turn, the routing digits sum to 7 + 1 + 7 + 5 = 20, a multiple of 10 as the
 * checksum demands. Ending in 6, they give 21.
 */
const whole: Numbers = { routing: "011000015", account: "12345678", repeated: "12345678" };

// In the last row the two account numbers differ as well, but while the first is too short, a
// change to it brings no complaint about the second.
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
