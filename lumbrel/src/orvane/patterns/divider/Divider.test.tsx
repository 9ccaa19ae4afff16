/*
 * Renders the divider in each variant and measures its margins, height and colour in the browser.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { themeLight } from "../../../theme/theme";
import { Divider, DividerVariant } from "./Divider";

// Full width ignores insetValue. An inset without a value takes 24 from the theme, while an
// explicit 0 is kept, because the fallback is `??`.
test.each([
  { props: {}, left: 0, right: 0 },
  { props: { insetValue: 32 }, left: 0, right: 0 },
  { props: { variant: DividerVariant.INSET }, left: 24, right: 24 },
  { props: { variant: DividerVariant.INSET, insetValue: 0 }, left: 0, right: 0 },
  { props: { variant: DividerVariant.INSET_LEADING, insetValue: 32, isEmphasis: true }, left: 32, right: 0 },
])("$props leaves $left and $right at the sides", async ({ props, left, right }) => {
  renderThemed(<Divider {...props} />);
  const rule = page.getByTestId("Divider");
  await expect.element(rule).toHaveStyle({
    backgroundColor: themeLight.colors["isEmphasis" in props ? "ruleEmphasis" : "rulePrimary"],
  });
  // The right margin is the window's width less the rule's right edge.
  const box = rule.element().getBoundingClientRect();
  expect([box.left, innerWidth - box.right, box.height]).toEqual([left, right, "isEmphasis" in props ? 2 : 1]);
});
