/*
 * Checks how an address is taken apart and encoded, including addresses that have no folder or end
 * in a slash.
 */
import { expect, test } from "vitest";
import { buildFinalEncodedUrl, getFileNameFromUrl, getUrlPath } from "./webAddress";

test.each([
  ["uploads/2023/receipt.jpg?sig=a/b#c", "uploads/2023/receipt.jpg", "receipt.jpg"],
  ["uploads/2023/#top", "uploads/2023/", "2023"],
  ["receipt.jpg", "receipt.jpg", "receipt.jpg"],
])("%s has the path %s and the file name %s", (address, path, name) => {
  expect(getUrlPath(address)).toBe(path);
  expect(getFileNameFromUrl(address)).toBe(name);
});

// Without a slash `lastIndexOf` gives -1, so the folder is empty and "receipt.pdf" still gets a
// leading slash.
test.each([
  ["uploads/2023/my receipt.pdf", "uploads/2023/my%20receipt.pdf"],
  ["receipt.pdf", "/receipt.pdf"],
  ["a/b?c", "a/b%3Fc"],
])("%s is sent as %s", (address, encoded) => {
  expect(buildFinalEncodedUrl(address)).toBe(encoded);
});
