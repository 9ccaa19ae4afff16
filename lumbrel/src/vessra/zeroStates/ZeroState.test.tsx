/*
 * Checks the parts of the zero states that depend on properties: replaced words, the choice of
 * background, and the press on the support link.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { themeLight } from "../../theme/theme";
import { ZeroState } from "./ZeroState";

const { background, alternateBackground } = themeLight.colors;

test("words come from the caller where a state lets them, and an empty one is as none", async () => {
  renderThemed(
    <>
      <ZeroState.Transactions titleText="" subtitle="Nothing to review" />
      <ZeroState.Filters value="Card payments" />
    </>,
  );
  await expect.element(page.getByText("No Card payments found.")).toBeVisible();
  await expect.element(page.getByText("Nothing to review")).toBeVisible();
  // Only one heading is expected: the empty title falls back to the standard one, and the filter
  // state has no title at all.
  const titles = page.getByRole("heading").elements();
  expect(titles.map(({ textContent }) => textContent)).toEqual(["Complete transactions as they arrive"]);
});

// Undefined takes the state's own default, while an explicit false must win over it.
test.each([
  [undefined, alternateBackground],
  [false, background],
])("the rules' state has the other background unless told otherwise (%s)", async (asked, backgroundColor) => {
  renderThemed(<ZeroState.AutomationRules alternateBackgroundColor={asked} />);
  const title = page.getByText("No budget rules have been created");
  await expect.element(title).toBeVisible();
  // The background belongs to the column directly around the title.
  expect(title.element().parentElement).toHaveStyle({ backgroundColor });
});

test("only the link leads to support when the servers can't be reached", async () => {
  const onPress = vi.fn();
  renderThemed(<ZeroState.Error onPress={onPress} />);
  await page.getByText("It could be your connection").click();
  expect(onPress).not.toHaveBeenCalled();
  await page.getByRole("link", { name: "reach out to us" }).click();
  // Called with no arguments: the press event must not reach the caller's handler.
  expect(onPress).toHaveBeenCalledExactlyOnceWith();
});
