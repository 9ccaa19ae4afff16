/*
 * Opens the list for one person's share of a budget in the sandbox and checks that it leaves out a
 * reimbursement from elsewhere, and that typing in the search box narrows it.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { activeAllocation } from "~/sandbox/budgets/allocations";
import { shown } from "~/testing/screen";
import * as routes from "../routes";
import { ReimbursementsSelectedUserList } from "./ReimbursementLists";

test("what somebody asks back from one budget stands alone, and can be searched", async () => {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  const { store } = sandbox;
  const budget = store.entity("Budget", 3);
  const mina = store.entity("User", 3);
  // The list is asked for by allocation, so budget and user are first turned into the id of
  // theirs.
  const allocationId = activeAllocation(store, budget, mina)!.id;
  await openCoreApp(<ReimbursementsSelectedUserList allocationId={allocationId} />, routes);
  await shown("24.6 miles");
  await shown("12.5 miles");
  // Comes after both rows are shown, since it would also hold for a list that is still loading.
  expect(page.getByText("Hopalong Cabs").query()).toBeNull();
  await page.getByRole("searchbox").fill("lighthouse");
  await expect.element(page.getByText("12.5 miles")).not.toBeInTheDocument();
  await shown("24.6 miles");
});
