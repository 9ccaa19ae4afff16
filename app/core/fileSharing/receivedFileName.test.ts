/*
 * Checks which name a document ends up with: the header's, decoded and without its folders, else
 * the requested one, else the end of the address.
 */
import { expect, test } from "vitest";
import { receivedFileName, uploadedFileName } from "./receivedFileName";

/**
 * The slash in the query would make `b` the name if the query weren't cut off first.
 */
const address = "https://files.test/receipts/7.png?signature=a/b";

test.each([
  ['attachment; filename="July%20receipt.pdf"', "July receipt.pdf"],
  ["inline; filename=statement.pdf; size=3", "statement.pdf"],
  ['attachment; filename="..%2F..%2Fkeys"', "keys"],
  ['attachment; filename="50% off.jpg"', "50% off.jpg"],
  ['attachment; filename="%2E%2E"', "requested.pdf"],
  ["attachment", "requested.pdf"],
  [null, "requested.pdf"],
])("%s names the file %s", (disposition, name) => {
  expect(receivedFileName(uploadedFileName(disposition), address, "requested.pdf")).toBe(name);
});

test("without any name the address gives it", () => {
  expect(receivedFileName(undefined, address)).toBe("7.png");
});
