/*
 * Checks where withPoint sees the cents begin, on phones that write them behind a point or a
 * comma.
 */
import { expect, test } from "vitest";
import { withPoint } from "./typedAmount";

// The phone decides where the text can't: "1,234" is thousands on one and 1.234 on the other.
test.each([
  { typed: "1,234.50", onUsPhone: "1 234.50", onGermanPhone: "1 234.50" },
  { typed: "1.234,50", onUsPhone: "1 234.50", onGermanPhone: "1 234.50" },
  { typed: "1.234.567,5", onUsPhone: "1 234 567.5", onGermanPhone: "1 234 567.5" },
  { typed: "12,5", onUsPhone: "12.5", onGermanPhone: "12.5" },
  { typed: "1,234", onUsPhone: "1 234", onGermanPhone: "1.234" },
  { typed: "3,50 €", onUsPhone: "3.50 €", onGermanPhone: "3.50 €" },
  { typed: "1.234", onUsPhone: "1.234", onGermanPhone: "1 234" },
])("$typed is understood", ({ typed, onUsPhone, onGermanPhone }) => {
  expect(withPoint(typed, ".")).toBe(onUsPhone);
  expect(withPoint(typed, ",")).toBe(onGermanPhone);
});
