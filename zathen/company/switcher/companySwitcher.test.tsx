/*
 * Opens the company chooser over an otherwise empty app, presses another company and checks what
 * follows in each variant. The mutation that would change the company is answered by the tests
 * themselves, once with an error and once by a spy.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { CompanySelectVariant } from "~/app/core/appEnums";
import { openScreen } from "~/app/core/navigation";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { shown } from "~/testing/screen";
import * as routes from "../routes";

test("whoever can't change to another company hears of it, and stays", async () => {
  const { meet } = await openSignedInPhone("admin@corvena.test");
  // The response has status 200 and carries the failure in its body, as is usual in GraphQL.
  meet("SetDefaultCurrentUserMutation", async () => Response.json({ errors: [{ message: "no" }] }));
  await openCoreApp(null, routes);
  openScreen("CompanySelectBottomSheet");
  await page.getByText("Fernhill Coffee").click();
  await shown("The company could not be changed. Please try again.");
});

test("a receipt's company is told to whoever asked, and the app stays in its own", async () => {
  const { meet } = await openSignedInPhone("admin@corvena.test");
  const switchCompany = vi.fn(async () => Response.json({}));
  meet("SetDefaultCurrentUserMutation", switchCompany);
  await openCoreApp(null, routes);
  const onSelectCompanyCallback = vi.fn();
  openScreen("CompanySelectBottomSheet", { variant: CompanySelectVariant.ShareSheet, onSelectCompanyCallback });
  await page.getByText("Fernhill Coffee").click();
  // The callback runs after the sheet has closed, so it has to be waited for.
  await vi.waitFor(() => expect(onSelectCompanyCallback).toHaveBeenCalledWith(btoa("Company:2")));
  // Checked last, when the choice has already been handled.
  expect(switchCompany).not.toHaveBeenCalled();
});
