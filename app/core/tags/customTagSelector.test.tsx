/*
 * Drives the screen for choosing values in a real browser page, against the sandbox of a signed-in
 * demo member. `openSelector` opens the screen with a mocked callback and returns `saved`, which
 * reads from that mock what was chosen. Tests that need a failing lookup replace the answer to
 * `CheckTagValue` through `meet`, or mark the value as deleted in the store.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import { openScreen } from "../navigation/openScreen";
import { currentRoute, openCoreApp } from "../testing/openCoreApp";
import { type TagCallback, TagFieldVariant } from "./tagCallback";

/**
 * Texts of values, not ids. Each must exist in the sandbox's store, or looking up its id throws.
 */
type Choice = { selected?: string[]; suggested?: string[] };

/** Opens the values of one of the demo company's fields, as for a purchase that holds some of them. */
async function openSelector(field: string, { selected = [], suggested = [] }: Choice = {}) {
  const { sandbox, meet } = await openSignedInPhone("member@corvena.test");
  const values = sandbox.store.all("TagValue");
  const modelOf = (text: string) => ({ id: values.find(({ value }) => value === text)!.id, value: text });
  const save = vi.fn<TagCallback>(async () => true);
  await openCoreApp();
  openScreen("CustomTagSelector", {
    tagTypeId: sandbox.store.all("TagType").find(({ name }) => name === field)!.id,
    transactionId: "purchase",
    currentTagValues: selected.map(modelOf),
    suggestedTagValues: suggested.map(modelOf),
    callback: save,
  });
  // There is one inner list per call of the callback, so `[["Travel"]]` proves both what was saved
  // and that it was saved once.
  return {
    sandbox,
    meet,
    /** The values that were saved, each time. */
    saved: () => save.mock.calls.map(([, chosen]) => chosen?.map(({ value }) => value)),
  };
}

/**
 * Finds a value whichever of the two roles its field gives it.
 */
const value = (name: string) => page.getByRole("radio", { name }).or(page.getByRole("checkbox", { name }));
const search = (text: string) => page.getByRole("searchbox").fill(text);

// "Reusable" is chosen from the start and "Client pays" is added before the search hides the
// former. Waiting until it is gone makes sure that "Insured" is clicked in the filtered list. All
// three must then be saved, in the order of choosing.
test("a search loses nothing of what was chosen", async () => {
  const { saved } = await openSelector("Labels", { selected: ["Reusable"] });
  await value("Client pays").click();
  await search("insu");
  await expect.element(value("Reusable")).not.toBeInTheDocument();
  await value("Insured").click();
  await button("Save").click();
  await expect.poll(saved).toEqual([["Reusable", "Client pays", "Insured"]]);
});

// The double click tries to add twice. One save and one stored value show that the second click
// made nothing.
test("a value of one's own is made once, however often it is added, and saved", async () => {
  const { sandbox, saved } = await openSelector("Project");
  await search("Winter fair");
  await button("+ Add").dblClick();
  await expect.poll(saved).toEqual([["Winter fair"]]);
  expect(sandbox.store.all("TagValue").filter(({ value }) => value === "Winter fair")).toHaveLength(1);
});

// "tra" matches "Travel" despite the capital letter, and the results come without the heading for
// suggestions.
test("a search finds what was suggested, too", async () => {
  await openSelector("Category", { suggested: ["Travel"] });
  await shown("Suggested");
  await search("tra");
  await expect.element(value("Travel")).toBeVisible();
  await expect.element(page.getByText("Suggested")).not.toBeInTheDocument();
});

// Each case gives the end of the test's name, the answer to the lookup, and the message expected.
// The first answers with a deleted value, the second fails like a lost connection.
test.each<[string, (answer: () => Promise<Response>) => Promise<Response>, string]>([
  [
    "is no longer there",
    async () => Response.json({ data: { tagValue: { __typename: "TagValue", id: "x", deleted: true } } }),
    "The value selected is no longer valid, please make another selection.",
  ],
  ["can't be looked up", () => Promise.reject(new TypeError("Failed to fetch")), "Failed to save field options."],
])("a suggested value that %s isn't saved, and the former one is chosen again", async (_, happening, message) => {
  // After the failed lookup "Meals" must be checked again and nothing saved. Then `meet` lets the
  // real answer through, and the same click saves "Travel", so a failure doesn't block another
  // try.
  const { saved, meet } = await openSelector("Category", { selected: ["Meals"], suggested: ["Travel"] });
  meet("CheckTagValue", happening);
  await value("Travel").click();
  await shown(message);
  await expect.element(value("Meals")).toBeChecked();
  await expect.element(value("Travel")).not.toBeChecked();
  expect(saved()).toEqual([]);
  meet("CheckTagValue", (answer) => answer());
  await value("Travel").click();
  await expect.poll(saved).toEqual([["Travel"]]);
  expect(currentRoute()).toBe("screen");
});

// The value is deleted in the store but still passed as a suggestion, so only the lookup on
// choosing can find out that it is gone.
test("a rule gets no value that is gone", async () => {
  const { sandbox } = await openSelector("Category");
  const [travel] = sandbox.store.all("TagValue").filter(({ value }) => value === "Travel");
  const choose = vi.fn();
  travel!.deleted = true;
  openScreen("CustomTagSelector", {
    tagTypeId: travel!.tagType!.id!,
    suggestedTagValues: [{ id: travel!.id, value: "Travel" }],
    variant: TagFieldVariant.AUTOMATION_RULES,
    automationRulesTagValuesSelected: choose,
  });
  // A selector for the same field was opened before, so the name can match more than once; `last`
  // takes the later match.
  await value("Travel").last().click();
  await shown("The value selected is no longer valid, please make another selection.");
  expect(choose).not.toHaveBeenCalled();
});
