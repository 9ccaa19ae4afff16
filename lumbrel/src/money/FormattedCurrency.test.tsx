/*
 * Renders three amounts in cents side by side and checks the exact text of each, with sign, symbol
 * and decimals.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import { FormattedCurrency } from "./FormattedCurrency";

test("an amount carries its sign and its currency, and a currency that is no code counts as dollars", async () => {
  render(
    <>
      <FormattedCurrency value={500} arithmeticOpType="ADDITION" />
      <FormattedCurrency value={-500} testID="refund" currency="EUR" />
      <FormattedCurrency value={123456} testID="fee" currency="" />
    </>,
  );
  // The first amount has no `testID`, which leaves the bare suffix with its leading space.
  await expect.element(page.getByTestId(/^ currency$/)).toHaveTextContent(/^\+\$5\.00$/);
  // This minus comes from the negative value itself, as no `arithmeticOpType` is given.
  await expect.element(page.getByTestId("refund currency")).toHaveTextContent(/^-€5\.00$/);
  await expect.element(page.getByTestId("fee currency")).toHaveTextContent(/^\$1,234\.56$/);
});
