/*
 * Drives the card screens in a browser against a sandboxed backend. A test signs somebody in,
 * opens a screen with `openCoreApp`, then presses and reads as a user would. Records in
 * `sandbox.store` are prepared before the screen opens, so that its first answer already holds
 * them. Requests go through a mocked `fetch`, which lets the tests count them or answer them
 * differently.
 */
import { useEffect, useState } from "react";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { setCustomerSupport, setProductAnalytics } from "~/app/configuration/registries";
import { noteRefusal } from "~/app/core/graphql/freshness";
import { featureScreens, openScreen } from "~/app/core/navigation";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { cache } from "~/authentication/graphql/cache";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { keyValueStore } from "~/platform/keyValueStore";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";
import { CardDetailsScreen } from "./CardDetailsScreen";
import { MultiCardDetailsScreen } from "./MultiCardDetailsScreen";

const member = "member@corvena.test";
/**
 * Ids are the base64 of type and number: `idOf(23)` encodes "Card:23" and gives "Q2FyZDoyMw==".
 */
const idOf = (number: number) => btoa(`Card:${number}`);

/**
 * Without `exact`, "Deleted" would also match the sentence "This card was deleted."
 */
const text = (name: string) => page.getByText(name, { exact: true });
const number = () => page.getByTestId("card number");

test("a card's number is shown, copied, and kept nowhere", async () => {
  const { sandbox } = await openSignedInPhone(member);
  // Records what is copied and spares the test the browser's question for permission.
  const copy = vi.spyOn(navigator.clipboard, "writeText").mockResolvedValue();
  await openCoreApp(<CardDetailsScreen cardId={idOf(23)} />, routes);
  // The mask ends in the same four digits, so only the digits before them prove that the number
  // has come.
  await expect.element(number()).toHaveTextContent(/\d{4} \d{4} \d{4} 8451/);
  await number().click();
  await shown("Card number copied to clipboard.");
  const [copied] = copy.mock.lastCall!;
  expect(copied).toMatch(/^\d{12}8451$/);

  // Replacing the getter fires no event, so the test has to send one itself, both here and after
  // the restore. The restore must come before the second event, or the app would still read
  // "hidden".
  const visibility = vi.spyOn(document, "visibilityState", "get").mockReturnValue("hidden");
  document.dispatchEvent(new Event("visibilitychange")); // the phone keeps a picture of the app
  await expect.element(number()).toHaveTextContent("•••• •••• •••• 8451");
  visibility.mockRestore();
  document.dispatchEvent(new Event("visibilitychange"));
  await expect.element(number()).toHaveTextContent(/\d{4} \d{4} \d{4} 8451/);

  // Picks the token out of each request's body. `flatMap` drops the empty array that stands for a
  // body without one, so the bodies {} and {"token":"a"} give just ["a"].
  const tokens = vi.mocked(fetch).mock.calls.flatMap(([, options]) => {
    const { token } = JSON.parse(String(options?.body ?? "{}"));
    return token ?? [];
  });
  // One request in all: covering the number and showing it again must not ask for it anew.
  expect(tokens).toHaveLength(1);
  const stored = await keyValueStore.multiGet(await keyValueStore.getAllKeys());
  const kept = JSON.stringify([cache.extract(), stored, { ...localStorage }]);
  // Proves that the dump really holds loaded data; otherwise the search for secrets below would
  // succeed on an empty one.
  expect(kept).toContain("Location scouting");
  for (const secret of [copied, tokens[0]]) expect(kept).not.toContain(secret);
  expect(sandbox.store.entity("Card", 23).lastFour).toBe("8451");
});

test("nobody asks for the number of a card whose kind couldn't be told: a physical one keeps it to itself", async () => {
  const { sandbox } = await openSignedInPhone(member);
  // `CardInfo` still shows the rows for such a card, so the number row is there to be read, only
  // masked.
  sandbox.store.entity("Card", 23).type = null;
  await openCoreApp(<CardDetailsScreen cardId={idOf(23)} />, routes);
  await expect.element(number()).toHaveTextContent("•••• •••• •••• 8451");
  // That something doesn't happen can't be waited for, so a late request gets 300 ms to show
  // itself.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(vi.mocked(fetch).mock.calls.filter(([address]) => String(address).endsWith("/pan"))).toEqual([]);
});

// Three different failures must end alike: the alert, a masked number and a button to try again.
// The second one does carry a number, but with status 201.
test.each([
  ["an answer without a number", async () => Response.json({ cvv: "123" })],
  ["another success than the one agreed on", async () => Response.json({ cardNumber: "4000" }, { status: 201 })],
  ["a lost connection", () => Promise.reject(new TypeError("Failed to fetch"))],
])("%s can be asked for again", async (_, answer) => {
  const { sandbox } = await openSignedInPhone(member);
  let isWrong = true;
  // The flag is read at each request, so clearing it later lets the retry through to the sandbox
  // without another mock. Requests for anything but the number reach the sandbox throughout.
  vi.mocked(fetch).mockImplementation((...request) =>
    isWrong && String(request[0]).endsWith("/pan") ? answer() : sandbox.fetch(...request),
  );
  await openCoreApp(<CardDetailsScreen cardId={idOf(23)} />, routes);
  await shown("Card information not available at this moment");
  await button("Ok").click();
  await expect.element(number()).toHaveTextContent("•••• •••• •••• 8451");
  isWrong = false;
  await button("Try again").click();
  await expect.element(number()).toHaveTextContent(/\d{4} \d{4} \d{4} 8451/);
});

test("whatever comes into the list, the menu is for the card in the middle", async () => {
  const { sandbox } = await openSignedInPhone(member);
  const { store } = sandbox;
  // The id is left out so that `store.add` gives each copy its own.
  const { id: _, ...model } = store.entity("Card", 23);
  // Name and digits go together: place 6 gives "Card 06" and 1006. The loop below uses this to
  // tell which card the number belongs to.
  const ids = Array.from({ length: 20 }, (_, place) => {
    const name = `Card ${String(place).padStart(2, "0")}`;
    return store.add("Card", { ...model, name, token: name, lastFour: String(1000 + place) }).id;
  });
  // The first page begins at place 10 - 3 = 7, and the swipes go back towards the start of the
  // list. Earlier cards are therefore put in front meanwhile, and the places of the loaded ones
  // shift.
  await openCoreApp(<MultiCardDetailsScreen cardId={ids[10]!} index={10} />, routes);
  await expect.element(text("Card 10")).toBeInViewport({ ratio: 0.9 });

  const cards = page.getByTestId("cards").element();
  const swipe = (distance: number) => cards.scrollBy({ left: distance * cards.clientWidth * 0.85 });
  for (const name of ["Card 09", "Card 08", "Card 07", "Card 06"]) {
    swipe(-1);
    await expect.element(text(name)).toBeInViewport({ ratio: 0.9 });
    // The number follows only after the swiping has rested, so waiting for it here makes sure that
    // each card has settled before the next swipe.
    await expect.element(number()).toHaveTextContent(new RegExp(`10${name.slice(-2)}$`));
  }
  await button("more actions").click();
  await button("Freeze card").click();
  await shown("Card frozen.");
  // The name keeps the sandbox's other cards out, which might be frozen already.
  const frozen = store.all("Card").filter((card) => card.frozen && card.name?.startsWith("Card "));
  expect(frozen.map(({ name }) => name)).toEqual(["Card 06"]);
});

test("a deleted card says so, and offers nothing but its purchases", async () => {
  const { sandbox } = await openSignedInPhone(member);
  Object.assign(sandbox.store.entity("Card", 23), { deleted: true, activationStatus: "NOT_ACTIVATED" });
  await openCoreApp(<CardDetailsScreen cardId={idOf(23)} />, routes);
  await shown("This card was deleted.");
  await expect.element(text("Deleted")).toBeVisible();
  // These come after the text about the deletion has been seen; on a screen still loading they
  // would hold for the wrong reason.
  for (const name of ["more actions", "Activate Card", "Replace card"]) {
    await expect.element(button(name)).not.toBeInTheDocument();
  }
  await expect.element(number()).not.toBeInTheDocument();
});

test("with two cards in the mail, the one that was activated is shown", async () => {
  // Gives both registries functions that do nothing, so that reports made along the way end here.
  setCustomerSupport({ logEvent: async () => {}, updateUser: async () => {} });
  setProductAnalytics({ track: () => {} });
  const { store } = (await openSignedInPhone(member)).sandbox;
  // A copy of card 14 under another name and with other last digits makes two cards wait for the
  // same person.
  const { id: _, ...mailed } = store.entity("Card", 14);
  store.add("Card", { ...mailed, name: "The later one", lastFour: "2468" });
  await openCoreApp(<CardDetailsScreen cardId={idOf(3)} />, routes);
  await button("Activate new card").click();
  await page.getByRole("textbox").first().click();
  // The typed digits belong to the later card, so that one is activated, and its id must come back
  // through `onSuccess` to replace card 3 on the screen.
  await userEvent.keyboard("2468");
  await button("Activate").click();
  await shown("Card activated successfully.");
  await expect.element(number()).toHaveTextContent("2468");
});

/** Stands in for the list of budgets, and picks one that somebody isn't in. */
function ForeignBudget({ onPress }: { onPress(budget: object): Promise<void> }) {
  const [isOpen, setIsOpen] = useState(true);
  // Picks the budget as soon as it is mounted. It closes if the promise resolves and stays open if
  // it rejects, which is what the test reads. `void` keeps the promise from being returned to
  // React as a cleanup.
  useEffect(
    () =>
      void onPress({ myUserAllocations: { edges: [] } }).then(
        () => setIsOpen(false),
        () => {},
      ),
    [onPress],
  );
  return isOpen && "Budgets";
}

// The title takes the first two values of a row; `isOwn` is what the test expects to differ.
test.each([
  ["their own", 1, true],
  ["a colleague's", 3, false],
])("an administrator chooses the budget for %s card: %s", async (_, card, isOwn) => {
  setCustomerSupport({ logEvent: async () => {} });
  await openSignedInPhone("admin@corvena.test");
  const modals = featureScreens("budgets", { budgetSelector: { Component: ForeignBudget } });
  await openCoreApp(<CardDetailsScreen cardId={idOf(card)} />, { ...routes, modals });
  await text("Active Budget").click();
  // The chosen budget has no allocation of the administrator's. For their own card that ends in
  // this message, while for a colleague's the list closes.
  if (isOwn) await shown("We could not activate your budget at this time.");
  // The list stays open for another choice.
  await vi.waitFor(() => expect(text("Budgets").query() !== null).toBe(isOwn));
});

test("whoever comes from a fraud alert is offered another card once, and not above another screen", async () => {
  const { sandbox } = await openSignedInPhone(member);
  const info = JSON.stringify({ card_id: idOf(23), fraud_confidence: "medium" });
  const alert = sandbox.store.add("Alert", { user: sandbox.store.entity("User", 3), info });
  // No `cardId` is given, so the screen has to find card 23 through the alert.
  await openCoreApp(<CardDetailsScreen alertId={alert.id} isFromFraudAlert />, routes);
  await shown("Replace this card?");
  await button("Dismiss").click();
  await expect.element(text("Replace this card?")).not.toBeInTheDocument();
  // Opening and closing another screen brings the user back to the card, the moment at which a
  // second offer could appear. The wait below gives it time to.
  openScreen("userRestrictedPermissionsDialog");
  await button("Dismiss").click();
  await new Promise((resolve) => setTimeout(resolve, 400));
  await expect.element(text("Replace this card?")).not.toBeInTheDocument();
});

test("once a change is refused, the cards side by side are asked for whole", async () => {
  const { meet } = await openSignedInPhone(member);
  await openCoreApp(<MultiCardDetailsScreen cardId={idOf(23)} index={0} />, routes);
  await expect.element(number()).toHaveTextContent(/8451/);
  const errors = vi.fn();
  // Set up after the first load, so only a later query is seen. The answer is cloned because a
  // body can be read just once and the app still needs it.
  meet("MultiCardDetailsScreenQuery", async (answer) => {
    const response = await answer();
    errors((await response.clone().json()).errors);
    return response;
  });
  noteRefusal();
  // An undefined `errors` means that the list was asked for again and the backend accepted the
  // query.
  await vi.waitFor(() => expect(errors).toHaveBeenCalledWith(undefined));
});
