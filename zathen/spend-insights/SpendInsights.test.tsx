/*
 * Opens the insights page against a sandbox and checks what somebody sees there: amounts that
 * agree between a list and its detail, a failed report, and a top list that comes and goes.
 * Filters are stored and answers are altered before the page opens, so that its first requests
 * already meet them.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { localInsightsFilters } from "~/app/core/records";
import { TagTypeKind } from "~/app/core/schemaEnums";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import { noFilters } from "./reportFilters";
import * as routes from "./routes";
import { SpendInsights } from "./SpendInsights";

const amounts = page.getByTestId("spend insights aggregates");
/**
 * Picks the first dollar amount out of a longer text: "Cafe $1,234.50" gives "$1,234.50". Without
 * one it is undefined.
 */
const dollars = (text: string | null | undefined) => /\$[\d,.]+/.exec(text ?? "")?.[0];

test("with a filter by one field, a row of another one opens the amount that it says", async () => {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  const project = { id: btoa("TagType:2"), name: "Project", deleted: false, multiSelect: false };
  const film = sandbox.store.all("TagValue").find(({ value }) => value === "Lighthouse film")!;
  await localInsightsFilters.set(btoa("Company:1"), {
    ...noFilters,
    customCategory: { ...project, kind: TagTypeKind.CUSTOM_SELECTOR },
    customCategoryItems: [{ id: film.id, value: film.value }],
  });
  await openCoreApp(<SpendInsights />, routes);
  const row = page.getByRole("button", { name: /\$/ }).first();
  await expect.element(row).toBeVisible();
  // Kept before the click, which opens another view over or instead of the row.
  const ofRow = dollars(row.element().textContent);
  await row.click();
  // The page's own total has the same test id, so the last one is taken. Its label "Amount" shows
  // that it belongs to a row, as the total is labelled "Total spend".
  await expect.element(amounts.last()).toHaveTextContent(`Amount${ofRow}`);
});

test("a report that can't be had is not taken for no spend", async () => {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  vi.mocked(fetch).mockImplementation(async (...request) => {
    // Every request still goes to the sandbox, and only answers with a summary report are changed.
    // The body is read from a clone because it can be read just once, and the untouched answer may
    // have to be returned.
    const answer = await sandbox.fetch(...request);
    const body = await answer.clone().json();
    if (!body.data?.spendSummaryReport) return answer;
    return Response.json({ data: { ...body.data, spendSummaryReport: null }, errors: [{ message: "timeout" }] });
  });
  await openCoreApp(<SpendInsights />, routes);
  await expect.element(button("Try again")).toBeVisible();
  await expect.element(page.getByText("$0.00")).not.toBeInTheDocument();
});

test("somebody adds a top list for one of the company's fields, and takes it away", async () => {
  await openSignedInPhone("manager@corvena.test");
  await openCoreApp(<SpendInsights />, routes);
  await shown("Top merchants");
  (button("Add category").element() as HTMLElement).click(); // still beside the card in the middle
  await expect.element(page.getByText("Attendees")).not.toBeInTheDocument(); // people can't be compared
  await page.getByText("Labels").click();
  await expect.element(page.getByRole("heading", { name: "Top Labels" })).toBeVisible();
  await button("Close icon").click();
  await expect.element(page.getByRole("heading", { name: "Top Labels" })).not.toBeInTheDocument();
});
