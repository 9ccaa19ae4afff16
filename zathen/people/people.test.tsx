/*
 * Runs the people screens in a browser against a sandbox backend, from opening a form to what is
 * stored in the end. The tests play a colleague by changing the sandbox's records directly: with a
 * refetch the open form learns of it, without one the change comes to light only on saving.
 * Handlers given to meet record, delay or replace the answer to an operation. What was saved is
 * read from the same records.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "~/app/core/navigation";
import { preloadScreens } from "~/app/core/navigation/lazyScreen";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { getOstrelClient } from "~/authentication/graphql/client";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, field, shown } from "~/testing/screen";
import * as cards from "~/zathen/cards/routes";
import * as routes from "./routes";

// Their code takes a busy machine longer than a test waits for a screen.
beforeAll(() => preloadScreens(({ feature }) => feature === "people"), 60_000);

/**
 * The entity returned as mina is the stored record itself, not a copy: assigning to it changes
 * what the backend answers, and a saved form shows up in it.
 */
async function openAs(email: string) {
  const phone = await openSignedInPhone(email);
  await openCoreApp(null, { ...routes, modals: [...routes.modals, ...cards.modals] });
  return { ...phone, mina: phone.sandbox.store.entity("User", 3) };
}

/**
 * A closed flow leads back to this route, so waiting for it also means waiting until the save went
 * through.
 */
const atHome = () => vi.waitFor(() => expect(currentRoute()).toBe("screen"));
const edit = (userId: string) => openScreen("profileEditFlow", { screen: "profileEditScreen", params: { userId } });

test("what somebody types outlasts a change of the person, and it alone is saved", async () => {
  const { mina, meet } = await openAs("admin@corvena.test");
  Object.assign(mina.defaultOrMostRecentlyUpdatedAddress!, { verified: true });
  const sent = vi.fn();
  // The handler notes the input and then lets the usual answer through, so the save still takes
  // effect.
  meet("UpdateUserMutation", (answer, { input }) => {
    sent(input);
    return answer();
  });
  edit(mina.id);
  await field("Middle initial").fill("K");
  // The name changes behind the open form, in a field that nobody has touched there.
  mina.firstName = "Minna";
  await getOstrelClient().refetchQueries({ include: ["ProfileEditScreenQuery"] });
  await expect.element(field("First name")).toHaveValue("Minna");
  await expect.element(field("Middle initial")).toHaveValue("K");
  await button("Save").click();
  await atHome();
  // One call with one changed field: the new first name was shown in the form, but isn't sent back
  // as if it had been typed.
  expect(sent.mock.calls).toEqual([[{ userId: mina.id, middleInitial: "K" }]]);
});

test("a permission that was ticked and cancelled isn't granted, and needs no mailing address", async () => {
  const { mina } = await openAs("admin@corvena.test");
  mina.defaultOrMostRecentlyUpdatedAddress = null;
  edit(mina.id);
  await page.getByText("Role", { exact: true }).click();
  await page.getByRole("radio", { name: "Bookkeeper" }).click();
  // The sheet lies above the form, so last() picks its button even if the form has one with the
  // same label.
  const tick = async (leave: string) => {
    await page.getByText("Additional permissions").click();
    await page.getByRole("checkbox", { name: "Edit transaction settings" }).click();
    await button(leave).last().click();
    await vi.waitFor(() => expect(currentRoute()).toBe("profileEditScreen"));
  };
  await tick("Cancel");
  await button("Save").click();
  await atHome();
  // The role was saved, while the list of extra rights stayed empty because the tick was
  // cancelled.
  expect([mina.primaryRole, mina.roleAttributes]).toEqual(["BOOKKEEPER", []]);
  // The role is on file by now, so the field for additional permissions is there without choosing
  // the role again.
  edit(mina.id);
  await tick("Done");
  await button("Save").click();
  await atHome();
  expect(mina.roleAttributes).toEqual(["BOOKKEEPER_TRANSACTION_SETTINGS"]);
});

test("nobody takes a role away that a colleague has just given, without having seen it", async () => {
  const { mina } = await openAs("admin@corvena.test");
  edit(mina.id);
  await page.getByText("Role", { exact: true }).click();
  // The list of roles is already open and was opened with the former role, so the choice that
  // follows is made without knowledge of this one.
  Object.assign(mina, { primaryRole: "ADMIN", companyAdmin: true });
  await getOstrelClient().refetchQueries({ include: ["ProfileEditScreenQuery"] });
  await page.getByRole("radio", { name: "Bookkeeper" }).click();
  await button("Save").click();
  await shown("This person has changed");
  await button("Ok").click();
  expect(mina.primaryRole).toBe("ADMIN");
  await shown("Admin");
  // The refused choice has been dropped and the form shows what is on file, so there is nothing
  // left to save.
  await expect.element(button("Save")).toBeDisabled();
});

test("what a colleague has changed of somebody's other fields stays, and is in nobody's way", async () => {
  const { mina, sandbox } = await openAs("admin@corvena.test");
  edit(mina.id);
  await field("Last name").fill("Oseii");
  await page.getByText("Role", { exact: true }).click();
  await page.getByRole("radio", { name: "Bookkeeper" }).click();
  // This change reaches the form before the save, through the refetch below.
  mina.cellPhone = "+1 207 555 0177";
  await getOstrelClient().refetchQueries({ include: ["ProfileEditScreenQuery"] });
  await expect.element(field("Phone number")).toHaveValue("(207) 555-0177");
  // These two changes aren't refetched, so the form still holds the old values when Save is
  // pressed. They would be overwritten if it sent more than the edited fields.
  mina.assistants = [sandbox.store.entity("User", 5)];
  mina.defaultOrMostRecentlyUpdatedAddress!.city = "Bangor";
  await button("Save").click();
  await atHome();
  expect(mina).toMatchObject({
    lastName: "Oseii",
    primaryRole: "BOOKKEEPER",
    cellPhone: "+1 207 555 0177",
    assistants: [{ firstName: "Tomas" }],
    defaultOrMostRecentlyUpdatedAddress: { city: "Bangor" },
  });
});

test("whoever changes the same as a colleague sees what that is now, and keeps the rest of their own", async () => {
  const { mina } = await openAs("admin@corvena.test");
  edit(mina.id);
  await field("Middle initial").fill("K");
  await field("City").fill("Bangor");
  // Without a refetch the form can't show the conflict yet; it is found on saving.
  mina.defaultOrMostRecentlyUpdatedAddress!.city = "Orono";
  await button("Save").click();
  await shown("This person has changed");
  await button("Ok").click();
  await expect.element(field("City")).toHaveValue("Orono");
  // The first attempt saved nothing of the conflict, so the remaining edit needs a second save.
  await button("Save").click();
  await atHome();
  // The initial is the user's own edit and the city is the colleague's: only the part in conflict
  // was given up.
  expect([mina.middleInitial, mina.defaultOrMostRecentlyUpdatedAddress?.city]).toEqual(["K", "Orono"]);
});

test("nobody takes the manager whom they have just chosen for a colleague's choice", async () => {
  const { mina, meet } = await openAs("admin@corvena.test");
  const choose = async (name: string) => {
    await page.getByText("Manager", { exact: true }).click();
    await page.getByText(name).last().click();
  };
  edit(mina.id);
  // The first round puts a manager on file through the app itself, so that the second one replaces
  // a choice of one's own.
  await choose("Ingrid Vale");
  await button("Save").click();
  await atHome();
  // The empty function is replaced at once, since a promise runs its executor synchronously.
  let answerNow = () => {};
  const held = new Promise<void>((resolve) => {
    answerNow = resolve;
  });
  // The answer is held back, so the form has to open with what the app already knows, and the next
  // manager is chosen before fresh data arrive.
  meet("ProfileEditScreenQuery", (answer) => held.then(answer));
  edit(mina.id);
  await choose("Noah Castellan");
  // Now the fresh data come in under an edit that has already been made. They must not pass for a
  // colleague's change and stop the save.
  answerNow();
  await button("Save").click();
  await atHome();
  expect(mina.manager?.displayName).toBe("Noah Castellan");
});

test("an address about which there is a question is saved as it was settled, with all else", async () => {
  const { mina } = await openAs("admin@corvena.test");
  mina.defaultOrMostRecentlyUpdatedAddress!.street1 = "5 Cottage Ln"; // which has no units
  edit(mina.id);
  await field("Last name").fill("Oseii");
  await field("Apt, suite, etc").fill("Cottage 4");
  await field("City").fill("Bangor");
  await button("Save").click();
  await shown("Verify delivery address");
  // While the question about the address is open, the other changes wait as well: the last name on
  // file is still the old one.
  expect(mina.lastName).toBe("Osei");
  await button("Use this address").click();
  await atHome();
  // Both arrive together once the address is settled.
  expect([mina.lastName, mina.defaultOrMostRecentlyUpdatedAddress?.city]).toEqual(["Oseii", "Bangor"]);
});

test("who has no right to more keeps their own number, and sees what they can't change", async () => {
  const { mina } = await openAs("member@corvena.test");
  edit(mina.id);
  // A field that may not be changed is still shown, but can only be read.
  await expect.element(field("Manager")).toHaveAttribute("readonly");
  await field("Phone number").fill("4155550143");
  await button("Save").click();
  await atHome();
  // Only the end of the number is compared, which leaves its prefix open.
  expect(mina.cellPhone).toContain("555 0143");
});

test("only the address that was verified is called so", async () => {
  const { mina } = await openAs("member@corvena.test");
  edit(mina.id);
  await shown("Verified");
  // It is the e-mail address that was verified. As soon as another is typed, the mark must go,
  // before anything is saved.
  await field("Email").fill("mina.osei@corvena.test");
  await expect.element(page.getByText("Verified")).not.toBeInTheDocument();
});

test("a person is added once, with their card, and the form tells what is missing", async () => {
  const { sandbox, meet } = await openAs("admin@corvena.test");
  const { store } = sandbox;
  // Without a mailing address of the company the form names what is missing and keeps Save
  // disabled, although all the names are filled in.
  store.entity("Company", 1).mailingAddress = null;
  const created = vi.fn();
  meet("CreateUserMutation", (answer) => {
    created();
    return answer();
  });
  openScreen("addPersonFlow", { screen: "addPersonScreen" });
  await field("First name").fill("Wren");
  await field("Last name").fill("Castle");
  // This address belongs to an existing user, so the first attempt is meant to be refused.
  await field("Email").fill("member@corvena.test");
  await shown("The address is missing.");
  await expect.element(button("Save")).toBeDisabled();
  store.entity("Company", 1).mailingAddress = store.entity("Address", 1);
  // The open form learns of the company's new address through this refetch, without losing what
  // was typed.
  await getOstrelClient().refetchQueries({ include: ["CurrentUserCompanyMailingAddressQuery"] });
  await button("Save").click();
  await shown("A user with this email already exists.");
  await button("Ok").click();
  await field("Email").fill("wren@corvena.test");
  // The second click must not create the person again.
  await button("Save").dblClick();
  await shown("Wren Castle");
  // One call was refused for the known e-mail address and one succeeded; a third would come from
  // the double click.
  expect(created).toHaveBeenCalledTimes(2);
  const wren = store.all("User").find(({ email }) => email === "wren@corvena.test");
  // Exactly one card order belongs to the new person, so neither the refused attempt nor the
  // double click left another.
  expect([wren?.state, store.all("CardOrder").filter(({ user }) => user === wren).length]).toEqual(["onboarding", 1]);
});

test("a new employee tells their date of birth, and no other day is taken for it", async () => {
  const { sandbox, meet } = await openAs("new@corvena.test");
  const juno = sandbox.store.entity("User", 16);
  const onSubmit = vi.fn();
  openScreen("completeUserSetupScreen", { onSubmit });
  await expect.element(button("Submit")).toBeDisabled();
  await field("Date of birth").fill("07/04/1990");
  // The first submission meets an error, to show that the date can be sent again without being
  // typed anew.
  meet("UpdateUserMutation", async () => Response.json({ errors: [{ message: "refused" }] }));
  await button("Submit").click();
  await shown("Failed to update date of birth");
  meet("", (answer) => answer());
  await button("Try again").click();
  await atHome();
  // The month comes first in what is typed, so 07/04/1990 is the fourth of July. onSubmit has run
  // once in spite of two attempts.
  expect([juno.dateOfBirth, onSubmit.mock.calls.length]).toEqual(["1990-07-04", 1]);
});

test.each([
  ["one's own", "", "Account", []],
  ["a colleague's", btoa("User:9"), "Person details", ["Overview", "Reimbursements", "Budgets", "Wallet"]],
])("%s profile has its own title and pages", async (_, userId, title, pages) => {
  await openAs("member@corvena.test");
  openScreen("profileDetailsScreen", { userId });
  await shown(title);
  await expect.element(page.getByText("Date of birth")).toBeVisible();
  // The texts are compared as a whole list, so order and number of the tabs count too; one's own
  // profile has none.
  expect(
    page
      .getByRole("tab")
      .elements()
      .map((tab) => tab.textContent),
  ).toEqual(pages);
});

test("nothing is offered for a colleague whom another administrator has let go", async () => {
  const { mina } = await openAs("admin@corvena.test");
  openScreen("profileDetailsScreen", { userId: mina.id });
  // The menu is opened once beforehand to prove that the button was offered while the person was
  // active.
  await button("more actions").click();
  await shown("Add to budget as member");
  await button("Cancel").click();
  mina.state = "inactive";
  // The button has to vanish on the screen that is already open, once its own query has heard of
  // the new state.
  await getOstrelClient().refetchQueries({ include: ["ProfileMoreButtonQuery"] });
  await expect.element(button("more actions")).not.toBeInTheDocument();
});
