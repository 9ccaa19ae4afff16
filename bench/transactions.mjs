// An administrator who looks for purchases among ten thousand, and selects fifty of them.
import { mkdir, writeFile } from "node:fs/promises";
import { longestFrame, scroll } from "./frames.mjs";
import { drawing, logIn, openPhone } from "./person.mjs";

const list = "all transactions";
/**
 * The space after the name keeps the list's own element out, whose test ID is the bare name, and
 * matches only what is inside it.
 */
const row = `[data-testid^="${list} "]`;

/** How long it takes until the list's first page is shown, and until a page shows the same rows that does nothing else. */
async function openList(browser, phone, pagesAddress) {
  await phone.page.getByRole("tab", { name: "Transactions" }).click();
  await phone.page.waitForTimeout(2000); // the user's own list is there first
  // Starts listening before the tab is touched, as the answer could otherwise arrive unnoticed. It
  // is awaited only after the measurement.
  const answer = phone.page.waitForResponse((response) =>
    response.request().postData()?.includes("AllTransactionsQuery"),
  );
  const app = await drawing(browser, phone.page, row, () =>
    phone.page.getByRole("tab", { name: "All", exact: true }).click(),
  );
  await mkdir(".cache/bench/bench", { recursive: true });
  // Has to be written before Show is pressed on the plain page, which loads it as `rows.json`.
  await writeFile(".cache/bench/bench/rows.json", await (await answer).body());

  // A phone of its own gives the plain page the same slow network and an empty cache, and leaves
  // the app's page as it is for the later steps.
  const otherPhone = await openPhone(browser);
  const plain = otherPhone.page;
  const show = () => plain.getByText("Show").click();
  await plain.goto(`${pagesAddress}bench/rows.html`);
  const bare = await drawing(browser, plain, "[data-testid=row]", show);
  // Empties the page again, so that the longest frame includes drawing all the rows and not
  // replacing those of the first press.
  await plain.reload();
  const bareFrame = await longestFrame(browser, otherPhone, async () => {
    await show();
    await plain.locator("[data-testid=row]").first().waitFor();
  });
  await otherPhone.close();
  return { app, bare, bareFrame };
}

async function search({ page }) {
  const field = page.getByRole("searchbox").last();
  await field.click();
  await page.keyboard.type("copper", { delay: 150 });
  await page.locator(row).filter({ hasText: "Copper" }).first().waitFor();
  await field.fill("");
  // While the filter holds, each row contains Copper, so the first one without it shows that the
  // full list is back.
  await page.locator(row).filter({ hasNotText: "Copper" }).first().waitFor();
}

async function selectFifty({ page }) {
  await page.evaluate(async (list) => {
    const scroller = document.querySelector(`[data-testid="${list}"]`);
    // Counts only the boxes it has clicked. Where no unselected one is drawn, the round just
    // scrolls 72 pixels further and looks again.
    for (let selected = 0; selected < 50; ) {
      const next = scroller.querySelector("[role=checkbox][aria-checked=false]");
      next?.click();
      if (next) selected += 1;
      scroller.scrollTop += 72;
      // Four frames let the list draw the rows it has reached, and the clicked box change its
      // state, before the next query.
      for (let frame = 0; frame < 4; frame += 1) await new Promise(requestAnimationFrame);
    }
  }, list);
  // Fails unless the app has counted the same fifty.
  await page.getByText("50 selected").waitFor();
}

/** One visit to the list of a company that has bought so much. */
export async function measureTransactions(browser, appAddress, pagesAddress) {
  // Comes before the phone is opened, so that the login already meets the company with ten
  // thousand purchases.
  await fetch(new URL("sandbox/reset?purchases=10000", appAddress), { method: "POST" });
  const phone = await openPhone(browser);
  const { page } = phone;
  await page.goto(appAddress);
  await logIn(browser, phone, "admin@corvena.test");
  const opening = await openList(browser, phone, pagesAddress);
  // `scroll` ends by returning to the top, where the search then starts.
  const scrolling = await longestFrame(browser, phone, () => scroll(page, list));
  const searching = await longestFrame(browser, phone, () => search(phone));
  await page.getByRole("button", { name: "more actions" }).click();
  await page.getByRole("button", { name: "Select Transactions..." }).click();
  // Shows that selecting has begun, so that opening the menu stays out of the measured frames.
  await page.getByText("0 selected").waitFor();
  const selecting = await longestFrame(browser, phone, () => selectFifty(phone));
  await phone.close();
  return { opening, scrolling, searching, selecting };
}
