/*
 * Drives the custom fields of a purchase through the real details screen and compares what the
 * page shows with what the sandbox backend holds. The tests cover refused and lost saves, edits by
 * a colleague that the open page doesn't know of, defaults, fields with people and the filling in
 * of recent choices. A typical test opens a purchase, changes the store or the answer of an
 * operation at a chosen moment, acts on the page and then checks both sides. The moment matters: a
 * colleague's edit makes a conflict if it lands after the page has loaded the old value.
 */
import { beforeEach, expect, onTestFinished, test } from "vitest";
import { page } from "vitest/browser";
import { setFeatureFlagsService, setProductAnalytics } from "~/app/configuration/registries";
import { navigationRef } from "~/app/core/navigation/navigationRef";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { connection } from "~/sandbox/connection";
import { closedGate } from "~/testing/gate";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";
import { TransactionDetailsScreen } from "./TransactionDetailsScreen";

// The services live in module-wide registries, so each test sets them and puts empty ones back
// when it ends; otherwise the flag would leak into other tests. The flag is spread after the
// defaults and so wins over them.
beforeEach(() => {
  const flags = { "rollout-mobile-ferraw-use-recents": true };
  setProductAnalytics({ track() {} });
  setFeatureFlagsService({ fetchFlags: async (defaults) => ({ ...defaults, ...flags }) });
  onTestFinished(() => {
    setProductAnalytics({});
    setFeatureFlagsService({});
  });
});

/** The page of a purchase of the demo company, as its spender sees it. */
async function openPurchase(number: number, email = "member@corvena.test") {
  const phone = await openSignedInPhone(email);
  const purchase = phone.sandbox.store.all("Transaction").find(({ id }) => id === btoa(`Transaction:${number}`))!;
  await openCoreApp(<TransactionDetailsScreen transactionId={purchase.id} />, routes);
  return {
    ...phone,
    /** What the backend holds. */
    stored(name: string) {
      // Looked up at each call, so it gives the state of that moment. The first of note, people
      // and values that isn't null or undefined is returned: "Business purpose" gives a string,
      // "Category" a list such as `["Meals"]`, and a cleared category an empty list.
      const tag = purchase.tags!.find(({ tagType }) => tagType?.name === name);
      const people = tag?.selectedUsers?.edges?.map(({ node }) => node?.displayName);
      return tag?.note ?? people ?? tag?.selectedTagValues?.edges?.map(({ node }) => node?.value);
    },
  };
}

/** What the page says of a field. */
const row = (label: string) => page.getByRole("button", { name: new RegExp(`^${label}`) });

/**
 * Picks a radio without waiting for a save. Picking the value that is already set clears the
 * field, which two tests below rely on. A new value can bring up a question first, about replacing
 * a colleague's choice or about future purchases, and the caller has to answer it.
 */
async function choose(field: string, value: string) {
  await row(field).click();
  await page.getByRole("radio", { name: value }).click();
}

test("a new value shows at once, and the former one comes back when the backend refuses it", async () => {
  const { meet, stored } = await openPurchase(32);
  // The gate holds the refusal back, so the test can see the new value while the save is still
  // pending. Without it the answer could come before the page is looked at.
  const refusal = closedGate();
  meet("SetValuesForTransactionMutation", async () => {
    await refusal.opened;
    return Response.json({ data: null, errors: [{ message: "not_authorized" }] });
  });
  await choose("Category", "Travel");
  // Declines to keep "Travel" as a default. Until that question is settled the value isn't sent.
  await button("No").click();
  await expect.element(row("Category")).toHaveTextContent("Travel");
  refusal.open();
  await shown("Failed to save field options.");
  await expect.element(row("Category")).toHaveTextContent("Meals");
  expect(stored("Category")).toEqual(["Meals"]);
});

test("a note that a colleague has written meanwhile is replaced only by whoever wants that", async () => {
  const { sandbox, stored } = await openPurchase(32);
  const write = async (note: string) => {
    await row("Business purpose").click();
    await page.getByTestId("note edit").fill(note);
  };
  await write("Coffee for the crew");
  // The colleague's note reaches the store after the editor was filled and before "Save". That
  // order makes the conflict: the edit started from a note which the backend no longer holds.
  const { tags } = sandbox.store.find("Transaction", btoa("Transaction:32"));
  const purpose = tags!.find(({ tagType }) => tagType?.name === "Business purpose")!;
  purpose.note = "Interview with the harbour master";
  await button("Save").click();
  await shown("Replace this note?");
  await button("Keep").click();
  await expect.element(row("Business purpose")).toHaveTextContent("Interview with the harbour master");
  // The page now shows the colleague's note, so this edit starts from the current value and is
  // saved without a question.
  await write("Both");
  await button("Save").click();
  // Polls because the save runs on after the press and this test has no message to wait for.
  await expect.poll(() => stored("Business purpose")).toBe("Both");
});

/** Somebody else fills in the category. */
function fillInElsewhere(
  { store }: Awaited<ReturnType<typeof openPurchase>>["sandbox"],
  purchase: number,
  text: string,
) {
  // Writes straight to the store, so an open page isn't told. A text that no tag value carries
  // would leave the category empty.
  const { tags } = store.find("Transaction", btoa(`Transaction:${purchase}`));
  const category = tags!.find(({ tagType }) => tagType?.name === "Category")!;
  category.selectedTagValues = connection(store.all("TagValue").filter(({ value }) => value === text));
}

test("a colleague's choice is replaced only by whoever wants that", async () => {
  const { sandbox, stored } = await openPurchase(32);
  // Makes sure that the page has loaded "Meals" before the store changes. If "Software" were there
  // from the start, the choice would meet no conflict.
  await expect.element(row("Category")).toHaveTextContent("Meals");
  fillInElsewhere(sandbox, 32, "Software");
  await choose("Category", "Travel");
  await shown("Replace this choice?");
  await expect.element(page.getByText(/"Software"/)).toBeVisible();
  await button("Keep").click();
  await expect.element(row("Category")).toHaveTextContent("Software");
  // After "Keep" the page knows of "Software", so choosing again replaces it knowingly. The
  // question that follows is the one about future purchases, answered with "No".
  await choose("Category", "Travel");
  await button("No").click();
  await expect.poll(() => stored("Category")).toEqual(["Travel"]);
});

test("recent choices leave what a colleague has filled in meanwhile", async () => {
  const { sandbox, meet, stored } = await openPurchase(28);
  await choose("Category", "Travel");
  await button("No").click();
  await expect.poll(() => stored("Category")).toEqual(["Travel"]);
  // Choosing "Travel" once more clears the field but leaves it among the recent choices. The field
  // has to be empty in the page's eyes, as recents fill nothing else.
  await choose("Category", "Travel");
  await expect.poll(() => stored("Category")).toEqual([]);
  // The colleague fills the category at the last moment, when the field values are asked for after
  // "Use recents" is pressed. The fresh answer then holds "Software", and the recent "Travel" must
  // not overwrite it.
  meet("TransactionFieldValuesQuery", (answer) => {
    fillInElsewhere(sandbox, 28, "Software"); // just before
    return answer();
  });
  await button("Use recents").click();
  await expect.element(row("Category")).toHaveTextContent("Software");
  expect(stored("Category")).toEqual(["Software"]);
});

test("when the answer is lost, the page tells what was saved", async () => {
  const { meet, stored } = await openPurchase(32);
  // The backend carries out the save and then the answer fails as `fetch` does when the network
  // breaks. The page can't tell this from a save that didn't arrive.
  meet("SetValuesForTransactionMutation", async (save) => {
    await save();
    throw new TypeError("Failed to fetch");
  });
  await row("Business purpose").click();
  await page.getByTestId("note edit").fill("Coffee for the crew");
  await button("Save").click();
  await shown("Did that work?");
  expect(stored("Business purpose")).toBe("Coffee for the crew");
  await button("Ok").click();
  await expect.element(row("Business purpose")).toHaveTextContent("Coffee for the crew");
  // Checked last, when the saved note is on the page, so that a false report of failure would have
  // had time to show.
  expect(page.getByText("Failed to update note").elements()).toEqual([]);
});

test("whoever goes back from the question about future purchases keeps the value for this one", async () => {
  const { stored } = await openPurchase(32);
  await choose("Category", "Travel");
  await shown("Always use Travel in future transactions?");
  // Leaves the question without pressing any of its buttons. The value must be saved even so,
  // since the question concerns later purchases and not this one.
  navigationRef.goBack();
  await expect.poll(() => stored("Category")).toEqual(["Travel"]);
  await expect.element(row("Category")).toHaveTextContent("Travel");
});

test("the people of a field stay when another one joins them", async () => {
  const { stored } = await openPurchase(39, "manager@corvena.test");
  // The row names the first person and counts the rest: two people read "Marcus Feld, +1", three
  // read "Marcus Feld, +2".
  await expect.element(row("Attendees")).toHaveTextContent(/Marcus Feld, \+1/);
  await row("Attendees").click();
  await expect.element(button("Save")).toBeDisabled();
  await page.getByRole("searchbox").fill("Samuel");
  await page.getByRole("checkbox", { name: "Samuel Oduya" }).click();
  // The double press must not save twice or take the new person out again. The expected list also
  // shows that the former people keep their places and the new one comes last.
  await button("Save").dblClick();
  await shown("Fields Saved.");
  expect(stored("Attendees")).toEqual(["Marcus Feld", "Noah Castellan", "Samuel Oduya"]);
  await expect.element(row("Attendees")).toHaveTextContent(/Marcus Feld, \+2/);
});

test("recent choices fill what is empty and nothing else, and then aren't offered any more", async () => {
  const { stored } = await openPurchase(28);
  await choose("Category", "Travel");
  await button("No").click();
  await expect.poll(() => stored("Category")).toEqual(["Travel"]);
  await choose("Category", "Travel"); // a second press takes it back
  await button("Use recents").click();
  await shown("Recents applied.");
  // The category comes back as "Travel" because it was chosen a moment ago, although it was taken
  // back.
  expect(["Category", "Project", "Business purpose"].map(stored)).toEqual([
    ["Travel"],
    ["Lighthouse film"],
    "To the shoot and back",
  ]);
  await expect.element(button("Use recents")).not.toBeInTheDocument();
});
