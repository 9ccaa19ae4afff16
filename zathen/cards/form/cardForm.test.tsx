/*
 * Drives the card form in a browser against a sandbox backend, and checks both what the screen
 * says and what the sandbox's store holds afterwards. A test signs somebody in, opens the form by
 * its route (the dispute test renders it directly), fills it in and usually saves. A colleague's
 * changes go straight to the sandbox while the form is open, and `meet` takes over the answer to a
 * named operation. Order matters there: the form must have loaded before the colleague acts, and
 * `meet` must be called before the request goes out.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { brandTexts } from "~/app/configuration/brandTexts";
import { setCustomText } from "~/app/configuration/registries";
import { openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import { balanceOf } from "~/sandbox/budgets/amounts";
import { allocationOf } from "~/sandbox/cards/cards";
import { buy } from "~/sandbox/transactions/buy";
import { button, field, shown } from "~/testing/screen";
import * as budgets from "~/zathen/budgets/routes";
import * as routes from "../routes";
import { CardForm } from "./CardForm";

/**
 * Signs in as a manager unless told otherwise, and adds the budgets' modals to the cards' own
 * routes. The phone it returns gives a test the sandbox with its store, and `meet` for answering
 * requests itself.
 */
async function openForms(email = "manager@corvena.test") {
  setCustomText(brandTexts);
  const phone = await openSignedInPhone(email);
  await openCoreApp(null, { ...routes, modals: [...routes.modals, ...budgets.modals] });
  return phone;
}

/**
 * A row's text also holds the value chosen in it, so tests match its start, as in /^Card owner/,
 * and still find the row once a person has been picked.
 */
const row = (name: string | RegExp) => page.getByRole("button", { name });
const atHome = () => vi.waitFor(() => expect(currentRoute()).toBe("screen"));

/**
 * Takes dollars, while the store counts cents. The limit is entered on top of the form, which has
 * a text box and a Save button of its own, hence `last()` for both.
 */
async function enterLimit(dollars: string) {
  await row("Limit this month").click();
  await shown("current limit");
  await page.getByRole("textbox").last().fill(dollars);
  await button("Save").last().click();
}

/**
 * Leaves the limit and the owner to the test. The budget comes before the type of card, because
 * the terms that decide which types there are get worked out from the budget.
 */
async function startVendorCard(name: string) {
  await field("Card name").fill(name);
  await row(/^Budget/).click();
  await page.getByTestId("budget").filter({ hasText: "Studio operations" }).click();
  await row(/What type of card/).click();
  await row(/^Vendor card/).click();
}

test("a vendor card is made once, however often somebody presses", async () => {
  const { sandbox } = await openForms();
  const onCardCreated = vi.fn();
  openScreen("cardCreateFlow", { screen: "cardCreateScreen", params: { onCardCreated } });
  await startVendorCard("Printing");
  await enterLimit("120");
  await row(/^Card owner/).click();
  await page.getByText("Ingrid Vale").click();
  await expect.element(button("Save")).toBeEnabled();
  // The element's own `click()` runs synchronously, so both presses land before an answer can
  // arrive. Awaited locator clicks would give the form time to react in between, and the test
  // would prove less.
  const save = button("Save").element() as HTMLElement;
  save.click();
  save.click();
  await shown("Card created successfully.");
  const made = sandbox.store.all("Card").filter(({ name }) => name === "Printing");
  expect(made).toHaveLength(1);
  expect(made[0]).toMatchObject({ user: { firstName: "Ingrid" }, type: "RECURRING" });
  expect(onCardCreated).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: made[0]!.id }));
  await atHome();
});

test("a card whose answer got lost isn't made again: the form closes", async () => {
  const { sandbox, meet } = await openForms();
  // Calling `create` first lets the sandbox really make the card, and then a 500 takes the place
  // of its answer. The form can't tell whether it worked, so it closes rather than invite a second
  // try that would make a duplicate.
  meet("CreateVirtualCardForBudgetMutation", async (create) => {
    await create();
    return new Response("", { status: 500 });
  });
  openScreen("cardCreateFlow", { screen: "cardCreateScreen", params: {} });
  await startVendorCard("Printing");
  await enterLimit("120");
  await row(/^Card owner/).click();
  await page.getByText("Ingrid Vale").click();
  await button("Save").click();
  await shown("Did that work?");
  await atHome();
  expect(sandbox.store.all("Card").filter(({ name }) => name === "Printing")).toHaveLength(1);
});

test("what couldn't be saved stays in the form, and a card never gets more than its budget has", async () => {
  const { meet } = await openForms();
  // Here `create` is never called and the answer is a GraphQL error: a clear refusal with nothing
  // made. So the form can stay open with its values for another try.
  meet("CreateVirtualCardForBudgetMutation", async () => Response.json({ errors: [{ message: "refused" }] }));
  openScreen("cardCreateFlow", { screen: "cardCreateScreen", params: {} });
  await startVendorCard("Printing");
  await row("Limit this month").click();
  // One cent too many: 20,001 cents are more than the budget has for this card, while the 20,000
  // entered next are accepted, so the bound itself is allowed.
  await page.getByRole("textbox").last().fill("200.01");
  await shown("Card limit exceeds budget available");
  await expect.element(button("Save").last()).toBeDisabled();
  await page.getByRole("textbox").last().fill("200");
  await button("Save").last().click();
  await row(/^Card owner/).click();
  await page.getByText("Ingrid Vale").click();
  await button("Save").click();
  await shown("Error creating card");
  await button("Ok").click();
  await expect.element(field("Card name")).toHaveValue("Printing");
  await expect.element(row(/^Card owner/)).toHaveTextContent("Ingrid Vale");
});

test("a card in use changes hands after somebody has agreed to what that means", async () => {
  const { sandbox } = await openForms("admin@corvena.test");
  const card = sandbox.store.entity("Card", 22);
  const onChangeCardHolder = vi.fn();
  openScreen("cardEditFlow", { screen: "cardEditScreen", params: { cardId: card.id, onChangeCardHolder } });
  // Nothing has been changed yet, and `canSave` refuses a draft that equals the saved card.
  await expect.element(button("Save")).toBeDisabled();
  await row(/^Card owner/).click();
  await page.getByPlaceholder("Search").fill("Tomas");
  await page.getByText("Tomas Reyk").click();
  await expect.element(button("I agree")).toBeVisible();
  // Cancelling the agreement leads back to the list of people, still narrowed by the search, so
  // the same person can be picked again without typing.
  await button("Cancel").last().click();
  await page.getByText("Tomas Reyk").click();
  await button("I agree").click();
  await expect.element(row(/^Card owner/)).toHaveTextContent("Tomas Reyk");
  await button("Save").click();
  await shown("Card edited successfully.");
  expect(card.user).toMatchObject({ firstName: "Tomas" });
  expect(onChangeCardHolder).toHaveBeenCalledOnce();
});

test("a new name gives a card back to nobody from whom a colleague has just taken it, and two new holders meet", async () => {
  const { sandbox } = await openForms("admin@corvena.test");
  const card = sandbox.store.entity("Card", 22);
  // Plays the colleague: the change goes to the sandbox directly, so the open form still holds the
  // owner it loaded.
  const giveTo = (user: number) =>
    change(
      sandbox,
      "admin@corvena.test",
      "updateCard",
      { cardId: card.id, ownerId: btoa(`User:${user}`) },
      "card { id }",
    );
  const edit = () => openScreen("cardEditFlow", { screen: "cardEditScreen", params: { cardId: card.id } });
  edit();
  // Filling in the name waits for the form to load. Were `giveTo` called earlier, the form might
  // load Otis as the owner and there would be nothing to put at risk. Since just the name was
  // changed here, the owner must not be sent back.
  await field("Card name").fill("Footage");
  await giveTo(14);
  await button("Save").click();
  await shown("Card edited successfully.");
  expect(card).toMatchObject({ name: "Footage", user: { firstName: "Otis" } });

  edit();
  await row(/^Card owner/).click();
  await page.getByPlaceholder("Search").fill("Tomas");
  await page.getByText("Tomas Reyk").click();
  await button("I agree").click();
  // Now both sides change the same thing: the form wants Tomas, the colleague has given the card
  // to Mina. The form reports it, and Mina keeps the card.
  await giveTo(3);
  await button("Save").click();
  await shown("This card has changed");
  expect(card.user).toMatchObject({ firstName: "Mina" });
});

test("a limit is saved although the card has just paid", async () => {
  const { store } = (await openForms("admin@corvena.test")).sandbox;
  const card = store.entity("Card", 22);
  openScreen("cardEditFlow", { screen: "cardEditScreen", params: { cardId: card.id } });
  await row(/^Left to spend/).click();
  await page.getByRole("textbox").last().fill("60");
  await button("Save").last().click();
  // The purchase falls between entering the limit and saving the form. What was typed is the
  // amount to be left, so the balance ends at 6,000 cents whatever was just spent, and the
  // purchase doesn't count as a conflicting change.
  buy(store, card, { amount: 100 });
  await button("Save").click();
  await shown("Card edited successfully.");
  expect(balanceOf(store, allocationOf(store, card)!)).toBe(6_000);
});

test("a card that moves to another budget leaves its money, and what filled in its purchases, behind", async () => {
  const { sandbox } = await openForms("admin@corvena.test");
  const card = sandbox.store.entity("Card", 22);
  // The card first gets a value for its purchases; otherwise the check for none at the end would
  // pass without the move having removed anything.
  const project = { tagTypeId: btoa("TagType:2"), tagValueIds: [btoa("TagValue:1")] };
  const prefill = { cardId: card.id, tagValueAssignments: [project] };
  await change(sandbox, "admin@corvena.test", "updateCard", prefill, "card { id }");
  openScreen("cardEditFlow", { screen: "cardEditScreen", params: { cardId: card.id } });
  await row(/^Budget/).click();
  await page.getByTestId("budget").filter({ hasText: "Studio operations" }).click();
  await row(/^Left to spend/).click();
  await page.getByRole("textbox").last().fill("50");
  await button("Save").last().click();
  await button("Save").click();
  await shown("Card edited successfully.");
  expect(card.budget?.name).toBe("Studio operations");
  // One entry of $50 sets both amounts: a moved draft has no limits yet, so `withLimit` lets the
  // later one follow the first.
  expect(allocationOf(sandbox.store, card)).toMatchObject({ limit: 5_000, recurringAmount: 5_000 });
  expect(card.tags?.flatMap(({ selectedTagValues }) => selectedTagValues?.edges ?? [])).toEqual([]);
});

test("whoever gives a card nothing more in later months hears that a colleague has just raised that amount", async () => {
  const { sandbox } = await openForms("admin@corvena.test");
  const card = sandbox.store.entity("Card", 22);
  openScreen("cardEditFlow", { screen: "cardEditScreen", params: { cardId: card.id } });
  // Switching this off makes the later amount 0, which differs from the loaded one and so counts
  // as changed. Saved blindly, it would wipe out the colleague's raise to 21,000, which has to
  // survive.
  await page.getByTestId("ongoing limit_switch").click();
  const raise = { cardId: card.id, recurringAmount: 21_000 };
  await change(sandbox, "admin@corvena.test", "updateCard", raise, "card { id }");
  await button("Save").click();
  await shown("This card has changed");
  expect(allocationOf(sandbox.store, card)).toMatchObject({ recurringAmount: 21_000 });
});

test("as a step of a dispute, the form tells of each change what would be made", async () => {
  const phone = await openSignedInPhone("admin@corvena.test");
  const onUpdateCardInput = vi.fn();
  const cardToCloneId = btoa("Card:22");
  await openCoreApp(<CardForm isDispute cardToCloneId={cardToCloneId} onUpdateCardInput={onUpdateCardInput} />, {
    ...routes,
    modals: [...routes.modals, ...budgets.modals],
  });
  // Waits until the latest report matches, since typing may cause several. Amount and owner come
  // from the copied card and stay the same while the name changes; an empty name is still
  // reported, marked as invalid.
  const lastReport = (name: string, isFormValid: boolean) =>
    vi.waitFor(() =>
      expect(onUpdateCardInput).toHaveBeenLastCalledWith({
        cardInput: expect.objectContaining({ name, amount: 12_100, ownerId: btoa("User:3") }),
        isBudgetCard: true,
        isFormValid,
      }),
    );
  await lastReport("Stock footage", true);
  await field("Card name").fill("");
  await lastReport("", false);
  await field("Card name").fill("Footage");
  await lastReport("Footage", true);
  // Set up after the first budget has loaded, so that just the query for the newly picked one
  // fails. The report must then carry no card input, or the dispute would go on with that of the
  // former budget.
  phone.meet("CardFormCardCreateQuery", async () => new Response(null, { status: 500 }));
  await row(/^Budget/).click();
  await page.getByTestId("budget").filter({ hasText: "Studio operations" }).click();
  await vi.waitFor(() =>
    expect(onUpdateCardInput).toHaveBeenLastCalledWith({ isBudgetCard: false, isFormValid: false }),
  );
});

test("who gets another card that shares a budget's funds isn't told that there are none", async () => {
  await openForms("member@corvena.test");
  openScreen("cardCreateFlow", { screen: "cardCreateScreen", params: { cardToCloneId: btoa("Card:21") } });
  // Waiting for this sentence first matters: the check for absence below would also pass on a form
  // that hasn't loaded. A card without a limit of its own has an amount of 0, which doesn't mean
  // that there is no money.
  await shown("This card has full funds access and can spend any available budget funds.");
  await expect.element(page.getByText("$0.00 available")).not.toBeInTheDocument();
});
