/*
 * Checks how the name of a press is put together from content and label, and that figures are
 * masked.
 */
import { createElement as element } from "react";
import { expect, test } from "vitest";
import { useExtractA11yLabel as actionName } from "./actionName";

const Icon = () => null;

// A whole figure such as 1,234.56 becomes a single #, and an empty label falls back to the
// content.
test.each([
  { content: ["Pay ", 3, " bills"], label: undefined, expected: "Pay # bills" },
  { content: "$1,234.56 from ••4242", label: undefined, expected: "$# from ••#" },
  {
    content: element("b", null, element(Icon), element("i", null, "Save"), false, "all"),
    label: "",
    expected: "Save all",
  },
  { content: "Save", label: "Save the budget", expected: "Save the budget" },
  { content: element(Icon), label: undefined, expected: undefined },
])("$expected", ({ content, label, expected }) => {
  expect(actionName(content, label)).toBe(expected);
});
