/*
 * Drives the bulk edit screen in a browser against the sandbox's store and checks what the
 * purchases hold afterwards. openEdit signs in, picks suitable purchases, counts their receipts,
 * opens the screen and chooses a project. The tests that save start from there and read the
 * outcome through held, which boils the purchases down to their distinct contents. They use meet
 * to watch or break the mutation, so it has to be called before Save is tapped.
 */
import { isEqual, uniqWith } from "es-toolkit";
import { beforeEach, expect, onTestFinished, test } from "vitest";
import { page } from "vitest/browser";
import { setProductAnalytics } from "~/app/configuration/registries";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { partsOf } from "~/sandbox/transactions/completeness";
import { chooseInBrowser } from "~/testing/chooseInBrowser";
import { button, shown } from "~/testing/screen";
import { sendUploadsThroughFetch } from "~/testing/uploads";
import * as routes from "../routes";
import { MultiTransactionDetails } from "./MultiTransactionDetails";

const row = (name: RegExp) => page.getByRole("button", { name });

// The tracker swallows events, and the registry is emptied again when the test ends, so nothing
// carries over into the next one.
beforeEach(() => {
  setProductAnalytics({ track() {} });
  onTestFinished(() => setProductAnalytics({}));
});

/** An administrator edits what an employee has bought, and has chosen a project for all of it. */
async function openEdit() {
  const phone = await openSignedInPhone("admin@corvena.test");
  sendUploadsThroughFetch();
  const { store } = phone.sandbox;
  // Takes purchases that are neither part of a split nor split themselves, have cleared, are not
  // locked and belong to one person.
  const purchases = store.all("Transaction").filter((purchase) => {
    const { user, type, isLocked, parentTransaction } = purchase;
    const isWhole = !parentTransaction && partsOf(store, purchase).length === 0;
    return isWhole && type === "CLEAR" && !isLocked && user?.displayName === "Mina Osei";
  });
  // Guards the tests below: with few or no purchases left by the filter, "all hold the same" would
  // prove little.
  expect(purchases.length).toBeGreaterThan(5);
  // Kept by position, and held looks the counts up by the same index, so the order of purchases
  // must not change.
  const receiptsBefore = purchases.map(({ receipts }) => receipts?.length ?? 0);
  await openCoreApp(<MultiTransactionDetails transactionIds={purchases.map(({ id }) => id)} />, routes);
  // Opening the screen alone gives nothing to save. The project chosen next is the first change.
  await expect.element(button("Save")).toBeDisabled();
  await row(/^Project/).click();
  await page.getByText("Lighthouse film").click();
  await expect.element(row(/^Project\s*Lighthouse film/)).toBeVisible();
  return {
    ...phone,
    /** The different things that the purchases hold now: one, when all have got the same. */
    held() {
      // Reads the very objects picked before the save, so a save has to show on them. A purchase
      // with 2 receipts before and 3 now counts as 1 new. String turns a list with one project
      // into its plain name.
      const all = purchases.map(({ tags, receipts }, index) => {
        const tag = (name: string) => tags?.find(({ tagType }) => tagType?.name === name);
        const project = tag("Project")?.selectedTagValues?.edges?.map((edge) => edge?.node?.value);
        const newReceipts = (receipts?.length ?? 0) - receiptsBefore[index]!;
        return { project: String(project), note: tag("Business purpose")?.note, newReceipts };
      });
      // The objects are built afresh on each call, so they are compared by content and not by
      // identity.
      return uniqWith(all, isEqual);
    },
  };
}

test("where nothing can be edited, nothing is asked for", async () => {
  const { sandbox } = await openSignedInPhone("assistant@corvena.test");
  const declined = sandbox.store
    .all("Transaction")
    .filter(({ type, user }) => type === "DECLINE" && user?.email === "assistant@corvena.test");
  await openCoreApp(<MultiTransactionDetails transactionIds={declined.map(({ id }) => id)} />, routes);
  // Waits for the count first: on a screen that is still loading, the missing receipt row below
  // would pass for the wrong reason.
  await shown(`Excluded transactions (${declined.length})`);
  await expect.element(row(/Add receipt$/)).not.toBeInTheDocument();
});

async function addReceipt(name: string) {
  const photo = new OffscreenCanvas(8, 8);
  // Nothing is drawn, but a browser may refuse to turn a canvas into a blob while it has no
  // rendering context.
  photo.getContext("2d");
  // The file is lined up before the taps that ask for one.
  chooseInBrowser(new File([await photo.convertToBlob()], name, { type: "image/png" }));
  await row(/Add receipt$/).click();
  await button("Choose from Files...").click();
  await expect.element(button(name)).toBeVisible();
}

test("many purchases get the same project, note and receipt, once", async () => {
  const { meet, held } = await openEdit();
  await row(/^Business purpose/).click();
  await page.getByRole("textbox", { name: "Note" }).fill("Scouting by the harbour");
  await button("Done").click();
  await addReceipt("taxi.jpg");
  await addReceipt("bus.jpg");
  // Of the two receipts added, one is removed again, so only the other may reach the purchases.
  await button("taxi.jpg").click();
  await button("more actions").click();
  await button("Delete file").click();
  await button("close button").click();
  await expect.element(button("taxi.jpg")).not.toBeInTheDocument();

  const sent: string[][] = [];
  // Notes the receipts that each request carries, then lets the sandbox answer as usual.
  meet("BulkTransactionUpdateTagValues", (answer, { input }) => {
    sent.push(input.receiptUrls);
    return answer();
  });
  // A double tap must send one request: sent has to hold exactly one list, with one address in it
  // for the receipt that was left.
  await button("Save").dblClick();
  await shown("Transactions saved.");
  expect(sent).toEqual([[expect.any(String)]]);
  expect(held()).toEqual([{ project: "Lighthouse film", note: "Scouting by the harbour", newReceipts: 1 }]);
});

test("whoever only looks into a field leaves what the purchases hold", async () => {
  const { held } = await openEdit();
  // The notes may differ between purchases, and at least one must be filled in, or there would be
  // nothing that a save could wipe out.
  const notes = held().map(({ note }) => note);
  expect(notes.filter(Boolean)).not.toEqual([]);
  await row(/^Business purpose/).click();
  await button("Done").click();
  await button("Save").click();
  await shown("Transactions saved.");
  // Compared as sets, because the save evens out the projects: entries that differed only there
  // merge, and the same note may turn up fewer times.
  expect(new Set(held().map(({ note }) => note))).toEqual(new Set(notes));
});

test("what could not be saved is still there to be sent again", async () => {
  const { meet, held } = await openEdit();
  // A GraphQL failure arrives with HTTP status 200 and an errors list, not as a failed request.
  meet("BulkTransactionUpdateTagValues", async () => Response.json({ data: null, errors: [{ message: "broken" }] }));
  await button("Save").click();
  await shown("Error saving transaction");
  await button("Ok").click();
  // The choice has to outlive the failure, since the second Save sends it without anything being
  // entered again.
  await expect.element(row(/^Project\s*Lighthouse film/)).toBeVisible();
  meet("BulkTransactionUpdateTagValues", (answer) => answer());
  await button("Save").click();
  await shown("Transactions saved.");
  expect(new Set(held().map(({ project }) => project))).toEqual(new Set(["Lighthouse film"]));
});
