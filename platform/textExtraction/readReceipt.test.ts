/*
 * Checks what `readReceipt` finds in plain text; a field without a fitting value is left out of
 * the result.
 */
import { expect, test } from "vitest";
import { readReceipt } from "./readReceipt";

const receipt = `
  Thank you for your visit!
  Receipt 4711
  BLUE HARBOR CAFE
  12 Main Street, Springfield
  03/15/2024 01:30 PM
  2 x Flat white 9.00
  Subtotal 21.50
  Total tax 1.77
  TOTAL $1,023.27
  Cash 1,100.00
  Change 76.73`;

// The total comes from the TOTAL line, not from the larger cash amount, and loses its dollar sign
// and comma.
test("a receipt gives its day, its total and its merchant", () => {
  expect(readReceipt(receipt)).toEqual({
    date: { value: "2024-03-15T12:00:00-0000" },
    amount: { value: "1023.27" },
    vendorName: { value: "BLUE HARBOR CAFE" },
  });
});

test("a text without any of them gives nothing", () => {
  expect(readReceipt("~ 12\n\n%%")).toEqual({});
});

// Slashes put the month first, dots the day. Part of a phone number is no date, nor is February
// 30.
test.each([
  ["2024-02-29", "2024-02-29"],
  ["2/9/24", "2024-02-09"],
  ["25.12.2023", "2023-12-25"],
  ["Sept 3, 2024", "2024-09-03"],
  ["3-Jan-2024", "2024-01-03"],
  ["tel 555-12-1234, on 01/31/2024", "2024-01-31"],
  ["02/30/2024", undefined],
])("the day in %j is %s", (text, day) => {
  expect(readReceipt(text).date?.value.slice(0, 10)).toBe(day);
});

// Without a total line, 12.00 is taken rather than the cash of 50.00; an item count or a
// percentage is no amount.
test.each([
  ["Total 8.10\nTip 2.00\nAmount due 10.10", "10.10"],
  ["TOTAL\n$ 14.00", "14.00"],
  ["Soup 7.50\nWine 12.00\nCash 50.00", "12.00"],
  ["Total items 3\nTax 8.25%", undefined],
])("the total in %j is %s", (text, total) => {
  expect(readReceipt(text).amount?.value).toBe(total);
});
