/*
 * Runs the filter form in a browser, with a spy in the place of the list that would open it. Each
 * test opens the form with given filters, works through rows and pickers as a user would, and
 * looks at what reaches the spy after Apply. Together they pin down that the draft stays private,
 * that amounts go out in cents and that two approval statuses can share a row.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import type { TransactionFilters } from "~/generated/api";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";

const nothing = { budgets: [], groups: [], names: [], cards: [], merchants: [] };

/**
 * Params are spread last, so a test can add to what the form gets or override it. The returned
 * open shows the form again with the same spy.
 */
async function openForm(filters: TransactionFilters, params = {}) {
  await openSignedInPhone("admin@corvena.test");
  await openCoreApp(null, routes);
  const onApply = vi.fn();
  const open = (filters: TransactionFilters, choices: typeof nothing = nothing) =>
    openScreen("transactionFilters", { screen: "filters", params: { filters, choices, onApply, ...params } });
  open(filters);
  // Waits for the form to be drawn, and shows at once that unchanged filters can't be applied.
  await expect.element(button("Apply")).toBeDisabled();
  return { onApply, open };
}

/**
 * A row also shows its chosen value, so the pattern ties down just the beginning of its name.
 */
const row = (name: string) => page.getByRole("button", { name: new RegExp(`^${name}`) });
const option = (name: string) => page.getByRole("radio", { name }).or(page.getByRole("checkbox", { name }));

test("nothing is filtered before Apply, and what the form doesn't know stays in force", async () => {
  const { onApply, open } = await openForm({ assistingWith: true, isLocked: true });
  await row("Completion status").click();
  await option("Incomplete").click();
  await row("Lock status").click();
  await button("Clear").click();
  await row("Group").click();
  await option("Productions").click();
  await button("Done").click();
  await expect.element(row("Group")).toHaveTextContent("Productions");
  expect(onApply).not.toHaveBeenCalled();

  await button("Apply").click();
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  const groups = [expect.objectContaining({ name: "Productions" })];
  const budgetGroupIds = [expect.any(String)];
  // The cleared isLocked is gone, while assistingWith, for which the form has no row, is handed
  // back untouched.
  const applied = { assistingWith: true, hasAllRequiredFieldsCompleted: false, budgetGroupIds };
  expect(onApply.mock.calls).toEqual([[applied, { ...nothing, groups }]]);

  // Feeds the result back in, as a list would on reopening the form. The group's name has to come
  // from the choices, since the filters hold its id.
  open(...(onApply.mock.lastCall as [TransactionFilters, typeof nothing]));
  await expect.element(row("Group")).toHaveTextContent("Productions");
  await expect.element(button("Apply")).toBeDisabled();
  await button("Clear all filters").click();
  await button("Apply").click();
  await vi.waitFor(() => expect(onApply.mock.lastCall?.[0]).toEqual({ assistingWith: true }));
});

test("a bound that was erased is none, and no maximum lies below its minimum", async () => {
  const { onApply } = await openForm({});
  const [minimum, maximum] = [page.getByLabelText("Minimum"), page.getByLabelText("Maximum")];
  await row("Amount range").click();
  await minimum.fill("50");
  await maximum.fill("10");
  await shown("Maximum must be greater than minimum value");
  await expect.element(button("Done")).toBeDisabled();
  // With the maximum emptied nothing conflicts with 50 any more, so Done works again.
  await maximum.fill("");
  await button("Done").click();
  await expect.element(row("Amount range")).toHaveTextContent("Min: $50.00");
  await button("Apply").click();
  await vi.waitFor(() => expect(onApply.mock.lastCall?.[0]).toEqual({ amountMin: 5000 }));
});

test("the first approval row stands for both ways of waiting, and a tap takes both away", async () => {
  // For "MANAGER" there is no separate row for NEEDS_MY_APPROVAL, so the first row shows it as
  // held. The tap removes it, leaving DENIED, and the new status joins at the end.
  const { onApply } = await openForm({ reviewStatuses: ["NEEDS_MY_APPROVAL", "DENIED"] }, { approverType: "MANAGER" });
  await row("Approval status").click();
  await expect.element(option("Needs approval")).toBeChecked();
  await option("Needs approval").click();
  await option("Admin approval").click();
  await button("Done").click();
  await button("Apply").click();
  await vi.waitFor(() =>
    expect(onApply.mock.lastCall?.[0]).toEqual({ reviewStatuses: ["DENIED", "AWAITING_ADMIN_APPROVAL"] }),
  );
});
