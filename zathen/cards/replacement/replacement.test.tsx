/*
 * Runs the replacement sheet and the fraud dialog against a sandbox store and checks what becomes
 * of cards, orders and purchases there. Tests first put the records into the state they need, then
 * press the buttons a user would. Screens that the flow leads to are replaced by small components
 * where a test needs them. Card order 2 matters throughout: while it is open it counts as the
 * holder's next card, so tests that want an offer for a physical card cancel it first.
 */
import { useEffect } from "react";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { featureScreens, openScreen } from "~/app/core/navigation";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";
import { FraudReportedDialog } from "./FraudReportedDialog";
import { ReplaceCardBottomSheet } from "./ReplaceCardBottomSheet";

/**
 * The state in which a confirmed fraud leaves a card. It serves both to prepare cards and to check
 * what the dialog did to one.
 */
const stop = { frozen: true, frozenReason: "CONFIRMED_FRAUD" } as const;

test.each(["CONFIRMED_FRAUD", "THREE_DS_REJECTED"] as const)(
  "a colleague's card that was stopped (%s) is replaced by one that is sent to them",
  async (frozenReason) => {
    // Signed in as somebody other than the card's holder, so that a mix-up between the two would
    // show in the order.
    const { sandbox } = await openSignedInPhone("admin@corvena.test");
    const { store } = sandbox;
    store.entity("CardOrder", 2).status = "CANCELED";
    const stolen = Object.assign(store.entity("Card", 3), { frozen: true, frozenReason });
    const overlays = featureScreens("fraud", { threeDsNewCardOrderedSheet: { Component: () => "It is on its way" } });
    await openCoreApp(<ReplaceCardBottomSheet cardId={stolen.id} />, { overlays });
    await button("Send card").click();
    await shown("It is on its way");
    // The old card is deleted after the order has gone through, hence the wait.
    await vi.waitFor(() => expect(stolen.deleted).toBe(true));
    const order = store.all("CardOrder").at(-1);
    // The new card must belong to the holder of the old one, not to the admin who ordered it.
    expect(order).toMatchObject({ user: stolen.user, addressCity: "South Portland" });
  },
);

test("nobody hears that no card was ordered when only the answer got lost", async () => {
  const { sandbox, meet } = await openSignedInPhone("member@corvena.test");
  const { store } = sandbox;
  store.entity("CardOrder", 2).status = "CANCELED";
  const stolen = Object.assign(store.entity("Card", 3), stop);
  const orders = store.all("CardOrder").length;
  // The server carries out the order before the connection fails, so the app sees an error
  // although a card was ordered.
  meet("RequestPhysicalCardMutation", async (answer) => {
    await answer();
    throw new TypeError("Failed to fetch");
  });
  await openCoreApp(null, routes);
  openScreen("replaceCardBottomSheet", { cardId: stolen.id });
  await button("Send card").click();
  await shown("Did that work?");
  // The offer must be gone by now, as ordering again could bring a second card.
  await expect.element(button("Update address")).not.toBeInTheDocument();
  await button("Ok").click();
  // A single alert is expected; a second one, with its own Ok, would contradict the first.
  await expect.element(button("Ok")).not.toBeInTheDocument();
  expect(page.getByText("We could not order a new card").elements()).toEqual([]);
  // One more order proves that the request did get through.
  expect(store.all("CardOrder")).toHaveLength(orders + 1);
});

test("whose next card is in the mail already doesn't get a third one", async () => {
  const { sandbox } = await openSignedInPhone("member@corvena.test");
  const { store } = sandbox;
  // Order 2 is left open here, which is why the sheet brings news instead of an offer.
  const stolen = Object.assign(store.entity("Card", 3), stop);
  const orders = store.all("CardOrder").length;
  await openCoreApp(<ReplaceCardBottomSheet cardId={stolen.id} />);
  await shown("Your new card is ordered");
  await button("Dismiss").click();
  // This card is physical, so it is the order on its way that makes Dismiss discard it.
  await vi.waitFor(() => expect(stolen.deleted).toBe(true));
  expect(store.all("CardOrder")).toHaveLength(orders);
});

test("nobody orders a second card when a colleague has just ordered one", async () => {
  const { sandbox } = await openSignedInPhone("member@corvena.test");
  const { store } = sandbox;
  // Canceled for now, so that the sheet loads with an offer.
  const next = Object.assign(store.entity("CardOrder", 2), { status: "CANCELED" });
  const stolen = Object.assign(store.entity("Card", 3), stop);
  const orders = store.all("CardOrder").length;
  await openCoreApp(<ReplaceCardBottomSheet cardId={stolen.id} />);
  await expect.element(button("Send card")).toBeVisible();
  // Changed in the store after the sheet has loaded, which therefore still shows Send card. Done
  // before the button is visible, this could reach the sheet's first load and no offer would
  // appear.
  next.status = "PENDING";
  await button("Send card").click();
  await shown("Another card was ordered already");
  await button("Ok").click();
  // After the alert the sheet has caught up and shows the news in place of the offer.
  await shown("Your new card is ordered");
  expect(store.all("CardOrder")).toHaveLength(orders);
});

test("a reported card is stopped before anybody decides about another one", async () => {
  const { sandbox } = await openSignedInPhone("member@corvena.test");
  // Left unfrozen by the test, so the state checked at the end must come from the dialog.
  const reported = sandbox.store.entity("Card", 3);
  sandbox.store.entity("CardOrder", 2).status = "CANCELED";
  await openCoreApp(<FraudReportedDialog cardId={reported.id} />);
  // The address button is missing while the dialog waits, so its presence shows that the offer is
  // open.
  await expect.element(button("Update my address")).toBeVisible();
  expect(reported).toMatchObject(stop);
});

test("without an address no card is sent", async () => {
  const { sandbox } = await openSignedInPhone("member@corvena.test");
  const { store } = sandbox;
  store.entity("CardOrder", 2).status = "CANCELED";
  // The holder's own address and the company's are both removed, since a card could go to either.
  Object.assign(store.entity("User", 3), { defaultOrMostRecentlyUpdatedAddress: null });
  Object.assign(store.entity("Company", 1), { mailingAddress: null });
  const modals = featureScreens("cards", { cardOrderScreen: { Component: () => null } });
  await openCoreApp(<ReplaceCardBottomSheet cardId={store.entity("Card", 3).id} />, { modals });
  // Changing the address remains possible, as it is the way out of this state.
  await expect.element(button("Update address")).toBeVisible();
  await expect.element(button("Send card")).not.toBeInTheDocument();
});

/** Stands in for the form that makes a card like another one. */
type FormParameters = { cardToCloneId: string; onCardCreated(card: { id: string }): void };
function CardForm({ params }: { params: FormParameters }) {
  // Reports a finished card as soon as it is mounted, so the flow goes on without a form to fill
  // in. The id is the Base64 form of "Card:22", another card than the stolen one.
  useEffect(() => params.onCardCreated({ id: btoa("Card:22") }), [params]);
  return null;
}

test.each([true, false])(
  "a virtual card goes once there is another one (for a reported purchase: %s)",
  async (isReported) => {
    const { sandbox } = await openSignedInPhone("member@corvena.test");
    const { store } = sandbox;
    const stolen = Object.assign(store.entity("Card", 23), stop);
    // Must be a purchase by the card's holder; the exclamation mark relies on the sandbox having
    // one.
    const purchase = store.all("Transaction").find(({ user }) => user === stolen.user)!;
    const modals = featureScreens("cards", {
      cardCreateFlow: { Component: CardForm },
      cardDetailsScreen: { Component: () => "The new card" },
    });
    const transactionId = isReported ? purchase.id : "";
    await openCoreApp(<ReplaceCardBottomSheet cardId={stolen.id} transactionId={transactionId} />, { modals });
    await button("Replace").click();
    await expect.element(page.getByText("The new card")).toBeVisible();
    // Card 23 goes after the new one exists, so the holder isn't left without a card if creating
    // one fails.
    await vi.waitFor(() => expect(stolen.deleted).toBe(true));
    // A purchase is marked as fraud when its id was handed to the sheet, and stays unmarked
    // otherwise. Boolean turns a missing review into false.
    expect(Boolean(purchase.fraudReview?.isFraud)).toBe(isReported);
  },
);
