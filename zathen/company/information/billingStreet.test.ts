/*
 * Checks which street lines are refused for billing: post-office boxes in many spellings, and an
 * empty line.
 */
import { expect, test } from "vitest";
import { validateBillingAddressLine } from "./billingStreet";

// The inner array is a single case whose nine lines arrive as separate arguments.
test.each([
  ["PO Box 12", "P.O. Box 5", "p o box 9", "Post Office Box 3", "Postal Box 1", "POB 44", "Pobox 3", "Box 7", "Bin 4"],
])("no bills go to a post-office box: %s", (...lines) => {
  // Pairing each line with its result makes a failure show which line it was.
  for (const line of lines)
    expect([line, validateBillingAddressLine(line)]).toEqual([line, "PO boxes are not allowed"]);
});

// Near misses: words that merely begin like a box, and lines where the box isn't at the start.
test.each(["Boxwood Lane", "Bingham Ave", "Posterity Ln", "Postal Street", "Pod 5", "123 PO Box", "#12 Main St"])(
  "%s is a street",
  (line) => expect(validateBillingAddressLine(line)).toBeUndefined(),
);

test("a billing address needs a street", () => expect(validateBillingAddressLine("")).toContain("required"));
