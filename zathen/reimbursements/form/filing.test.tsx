/*
 * Drives the forms in a browser against a sandbox backend, and compares what the screen says with
 * what the sandbox's store holds afterwards. A test steers the backend with meet, which takes the
 * name of an operation and a function to answer it; that function can call its argument to get the
 * sandbox's usual answer, and a later meet replaces an earlier one. Two helpers do the long way
 * in: openTrip stops at the open confirmation, openDenied at a changed form that hasn't been sent.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { setProductAnalytics } from "~/app/configuration/registries";
import { FilePicker } from "~/app/core/filePicker";
import { FileUploader } from "~/app/core/fileUpload";
import { openScreen } from "~/app/core/navigation";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { connection } from "~/sandbox/connection";
import { valuesOf } from "~/sandbox/tags/tagTypes";
import { closedGate } from "~/testing/gate";
import { button, field, shown } from "~/testing/screen";
import * as routes from "../routes";
import "../details/ReimbursementDetailsScreen"; // loaded on demand, that would take the first test its time
import "./createScreens";
import { openForm } from "./start";

beforeEach(() => setProductAnalytics({ track() {} }));

/**
 * Found by test id, because the form's own button has a name that begins with "Request" too.
 */
const confirm = () => page.getByTestId("reimbursement request button confirm");

async function writePurpose(text: string) {
  await page.getByText("Business purpose").click();
  // Other textboxes of the form may come earlier in the page, so the last one is taken as the one
  // just opened.
  await userEvent.fill(page.getByRole("textbox").last(), text);
  await button("Save").click();
}

/** A trip of 10 miles, with all that has to be said about it. */
async function openTrip() {
  const phone = await openSignedInPhone("lena@fernhill.test");
  const { store } = phone.sandbox;
  // Counted before anything is filed, so that filed() can cut off the reimbursements that the
  // sandbox starts with. This relies on new ones being added at the end.
  const before = store.all("Reimbursement").length;
  await openCoreApp(null, routes);
  openForm({ type: "MILEAGE", userId: store.entity("User", 12).id }, store.entity("Budget", 12).id);
  await field("Miles").fill("10");
  await page.getByText("Transaction date").click();
  // Without exact, the text "1" would also match days such as 10 or 21.
  await page.getByText("1", { exact: true }).first().click();
  await writePurpose("Beans for the market");
  await page.getByRole("button", { name: /^Request/ }).click();
  return { ...phone, filed: () => store.all("Reimbursement").slice(before) };
}

test("when the answer is lost, the form is gone, and the trip is filed once", async () => {
  const { meet, filed } = await openTrip();
  meet("CreateReimbursementForMileageMutation", async (create) => {
    // The sandbox files the trip first, and only then does the request fail. The app can't tell
    // this from a request that never arrived, which is why it asks instead of reporting an error.
    await create();
    throw new TypeError("Failed to fetch");
  });
  // Two quick presses must not file two trips.
  await confirm().dblClick();
  await shown("Did that work?");
  await button("Ok").click();
  // The array must match in length as well, so this also proves that there is just one. The 10
  // miles give 700 cents, which is 70 cents a mile.
  expect(filed()).toMatchObject([{ mileage: 10, amount: 700 }]);
  await expect.element(field("Miles")).not.toBeInTheDocument();
});

test("a refused trip stays in the form, and can be sent again", async () => {
  const { meet, filed } = await openTrip();
  // Here an answer does arrive, and it is a clear no, so the form may stay open for another try.
  // The sandbox's own handler isn't called, so nothing is filed by this attempt.
  meet("CreateReimbursementForMileageMutation", async () =>
    Response.json({ data: null, errors: [{ message: "not_authorized" }] }),
  );
  await confirm().click();
  await shown("Error creating reimbursement");
  await button("Ok").click();
  meet("CreateReimbursementForMileageMutation", (create) => create());
  // The confirmation has to be opened again from the form, which shows that the form is still
  // there with its values.
  await page.getByRole("button", { name: /^Request/ }).click();
  await confirm().click();
  await shown("Reimbursement created successfully!");
  expect(filed()).toHaveLength(1);
});

test("a step back asks for what was only chosen, and for nothing in an untouched form", async () => {
  const { sandbox } = await openSignedInPhone("member@corvena.test");
  await openCoreApp(null, routes);
  const { store } = sandbox;
  const open = () => openForm({ type: "PURCHASE", userId: store.entity("User", 3).id }, store.entity("Budget", 3).id);
  // A new purchase already has today as its date. That must not count as a change, or this first
  // step back would ask too.
  open();
  await shown("Category");
  await button("back button").click();
  await expect.element(field("Merchant")).not.toBeInTheDocument();
  open();
  await writePurpose("Beans for the market");
  await page.getByText("Transaction date").click();
  // The date picker lies over the form and both have a back button. The last one closes the picker
  // alone; the next press reaches the form, where the purpose that was written calls for the
  // question.
  await button("back button").last().click();
  await expect.element(page.getByText("Select a date")).not.toBeInTheDocument();
  await button("back button").click();
  await shown("Discard your changes?");
  await button("Discard").click();
  await expect.element(field("Merchant")).not.toBeInTheDocument();
});

test("a category that doesn't get into the form isn't passed over in silence", async () => {
  const { meet, sandbox } = await openSignedInPhone("member@corvena.test");
  await openCoreApp(null, routes);
  const { store } = sandbox;
  openForm({ type: "PURCHASE", userId: store.entity("User", 3).id }, store.entity("Budget", 3).id);
  await shown("Category");
  // Holds the failing answer back until the picker has closed, so that the error arrives when only
  // the form is left to show it.
  const gate = closedGate();
  meet("ReimbursementCreateQuery", async () => {
    await gate.opened;
    return Response.json({ errors: [{ message: "no" }] });
  });
  await page.getByRole("button", { name: /^Category/ }).click();
  const meals = page.getByRole("radio", { name: "Meals" });
  await meals.click();
  await expect.element(meals).not.toBeInTheDocument(); // whoever comes back to a page that has failed needs no button
  gate.open();
  await expect.element(button("Try again")).toBeVisible();
  meet("ReimbursementCreateQuery", (answer) => answer());
  await button("Try again").click();
  // The choice made before the failure has to arrive without being made a second time.
  await expect.element(page.getByRole("button", { name: /^Category/ })).toHaveTextContent("Meals");
});

test("a slip in the amount, greater than the backend can read, stops no other field", async () => {
  const { sandbox } = await openSignedInPhone("member@corvena.test");
  await openCoreApp(null, routes);
  const { store } = sandbox;
  openForm({ type: "PURCHASE", userId: store.entity("User", 3).id }, store.entity("Budget", 3).id);
  // Read as dollars this is 9,999,999,900 cents, more than the 2,147,483,647 that a GraphQL Int
  // can hold.
  await field("Amount").fill("99999999");
  await page.getByRole("button", { name: /^Category/ }).click();
  await page.getByRole("radio", { name: "Meals" }).click();
  await expect.element(page.getByRole("button", { name: /^Category/ })).toHaveTextContent("Meals");
});

test("photos that didn't get through all stay until they do", async () => {
  const { meet, sandbox } = await openSignedInPhone("member@corvena.test");
  const { store } = sandbox;
  await openCoreApp(null, routes);
  openForm({ type: "PURCHASE", userId: store.entity("User", 3).id }, store.entity("Budget", 3).id);
  const address = "GenerateReimbursementImageUploadUrlMutation";
  meet(address, async () => {
    throw new TypeError("Failed to fetch");
  });
  // The second message counts both files, so it appears only if the first photo is still waiting
  // after the second has failed.
  for (const [name, says] of [
    ["lunch.jpg", "One file wasn't sent."],
    ["taxi.jpg", "2 files weren't sent."],
  ] as const) {
    vi.spyOn(FilePicker, "getFile").mockResolvedValue({
      uri: name,
      fileCopyUri: name,
      name,
      type: "image/jpeg",
      size: 1,
    });
    await button("Add receipt").click();
    await button("Ok").click();
    await shown(says);
  }
  meet(address, (answer) => answer());
  // Set up only now, so its calls are those of the resend alone.
  const sent = vi.spyOn(FileUploader, "uploadFile").mockResolvedValue();
  await button("Send again").click();
  await expect.element(button("Send again")).not.toBeInTheDocument();
  // Both photos must go out, in the order in which they were added. The check is repeated because
  // the button may vanish before the second upload has started.
  await vi.waitFor(() => expect(sent.mock.calls.map(([file]) => file)).toEqual(["lunch.jpg", "taxi.jpg"]));
});

test("whoever is asked to agree to terms hears that they can't be opened", async () => {
  await openSignedInPhone("member@corvena.test");
  await openCoreApp(null, routes);
  vi.spyOn(window, "open").mockReturnValue(null); // as browsers do that allow no new page
  // Opened directly, without a form, since only the link inside it matters here.
  openScreen("MapsAcknowledgeDialog", { onAcknowledgePress() {} });
  await page.getByRole("link", { name: "Privacy Policy", exact: true }).click();
  await shown("There was a problem opening the link.");
});

test("a trip without a road has no miles, and says why", async () => {
  const { sandbox } = await openSignedInPhone("lena@fernhill.test");
  const { store } = sandbox;
  // Requests for directions get an empty list of routes, and everything else still reaches the
  // sandbox. Wrapping the input in a Request gives one url to look at, whichever form fetch was
  // called with.
  vi.mocked(fetch).mockImplementation(async (input, init) => {
    const request = new Request(input, init);
    return request.url.includes("/directions/") ? Response.json({ routes: [] }) : sandbox.fetch(request);
  });
  await openCoreApp(null, routes);
  const start = { type: "MILEAGE", inputMethod: "MAPS", userId: store.entity("User", 12).id } as const;
  openForm(start, store.entity("Budget", 12).id);
  // The button names are the placeholders that RouteStopsList gives to its first and last stop as
  // long as they have no address.
  for (const [stop, place] of [
    ["Start address", "Harbour Lane Studios"],
    ["End address", "Portland Jetport"],
  ] as const) {
    await button(stop).click();
    await page.getByRole("searchbox").fill(place);
    await page.getByText(place).last().click();
  }
  await shown("No route found!");
  await shown("No route could be found between the origin and destination.");
  // The field has to stay empty; a 0 would look like a measured distance.
  await expect.element(field("Miles")).toHaveValue("");
});

/** A member who is about to ask again for what was denied. */
async function openDenied() {
  const phone = await openSignedInPhone("member@corvena.test");
  // This is the store's own object and not a copy: tests change it to act as somebody else at the
  // backend, and read from it what was saved.
  const denied = phone.sandbox.store.entity("Reimbursement", 7);
  await openCoreApp(null, routes);
  openScreen("ReimbursementDetailFlow", {
    screen: "ReimbursementDetailsScreen",
    params: { reimbursementId: denied.id },
  });
  await button("Try Again").click();
  await field("Amount").fill("10.00");
  return { ...phone, denied };
}

test("a denied purchase is changed and asked for again, with all that it had", async () => {
  const { denied } = await openDenied();
  // Taken before the request is sent, because denied itself changes when the sandbox saves.
  const { images, tags, note } = denied;
  await button("Request $10.00").click();
  await confirm().click();
  await shown("Reimbursement updated successfully.");
  await shown("Awaiting approval");
  expect(denied).toMatchObject({ status: "AWAITING_APPROVAL", amount: 1_000, note });
  expect(denied.images).toHaveLength(images!.length);
  expect(denied.tags).toHaveLength(tags!.length);
});

test("what an administrator has opened again meanwhile is saved, and asked for once", async () => {
  const { denied, meet } = await openDenied();
  // The form was opened while the purchase was still denied, so it will try to resubmit something
  // that already waits for approval.
  denied.status = "AWAITING_APPROVAL";
  // The refusal must not surface as an error, since the purchase has already reached the state
  // that resubmitting would bring. The amount of 1,000 cents shows that the edit was saved all the
  // same.
  meet("ResubmitReimbursementMutation", async () => Response.json({ errors: [{ message: "It waits already" }] }));
  await button("Request $10.00").click();
  await confirm().click();
  await shown("Reimbursement updated successfully.");
  expect(denied.amount).toBe(1_000);
});

test("whoever links their account on the way isn't told that their request has changed", async () => {
  const { sandbox } = await openSignedInPhone("member@corvena.test");
  const asked = sandbox.store.entity("Reimbursement", 1);
  // Takes the account away before the app opens, so that the form offers to link one.
  sandbox.store.entity("User", 3, { activeReimbursementBankAccount: null });
  await openCoreApp(null, routes);
  const params = { reimbursementId: asked.id };
  openScreen("ReimbursementDetailFlow", { screen: "ReimbursementDetailsScreen", params });
  await button("more actions").click();
  await button("Edit Reimbursement").click();
  await button("Link bank").click();
  await button("Checking").click();
  await button("Next").click();
  await page.getByPlaceholder("Enter routing number").fill("011000015");
  await button("Next").click();
  await page.getByPlaceholder("Enter account number").fill("123456789");
  await page.getByPlaceholder("Confirm account number").fill("123456789");
  await button("Link").click();
  await button("Done").click();
  await field("Amount").fill("10.00");
  await button("Request $10.00").click();
  await confirm().click();
  // Linking changes the member's account while the edit is open. That must not be taken for a
  // change to the request itself, which would stop the save.
  await shown("Reimbursement updated successfully.");
  expect(asked.amount).toBe(1_000);
});

test("a denied purchase that can't be asked for again yet is sent once more from the form", async () => {
  const { denied, meet } = await openDenied();
  // The same failure as for a purchase opened again meanwhile, but this one is still denied, so
  // here it has to be reported.
  meet("ResubmitReimbursementMutation", async () => Response.json({ errors: [{ message: "no" }] }));
  await button("Request $10.00").click();
  await confirm().click();
  await shown("Error updating reimbursement");
  await button("Ok").click();
  meet("ResubmitReimbursementMutation", (answer) => answer());
  // Nothing is typed again: the form must still hold the changes and be able to finish what the
  // first attempt left undone.
  await button("Request $10.00").click();
  await confirm().click();
  await shown("Reimbursement updated successfully.");
  expect(denied.status).toBe("AWAITING_APPROVAL");
});

test("a category that an administrator has just corrected in a denied purchase stays", async () => {
  const { denied, sandbox } = await openDenied();
  const category = denied.tags!.find(({ isRequired }) => isRequired)!;
  const corrected = connection(valuesOf(sandbox.store, category.tagType).slice(1, 2));
  // Changed after the form was opened, so the form still holds the former category. Sending that
  // would undo the correction, hence the request is expected to stop with a message.
  category.selectedTagValues = corrected;
  await button("Request $10.00").click();
  await confirm().click();
  await shown("This request has changed");
  expect(category.selectedTagValues).toEqual(corrected);
});
