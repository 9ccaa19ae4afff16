/*
 * Plays through what a cardholder can answer to a suspicious purchase, in a real browser page
 * against a sandbox store. Each test calls openFraud first, which signs in, makes the purchase and
 * freezes the card, then changes the store to fit its case and opens a screen by name. After the
 * presses it looks at the text shown, the current route and the same store objects, which the
 * sandbox's backend changes in place. Changes made between two presses stand for what colleagues
 * do meanwhile.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { brandTexts } from "~/app/configuration/brandTexts";
import { setCustomerSupport, setCustomText } from "~/app/configuration/registries";
import { featureScreens, openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { reviewFraud } from "~/sandbox/fraud/fraud";
import { challenge } from "~/sandbox/fraud/threeDs";
import { buy } from "~/sandbox/transactions/buy";
import { button, shown } from "~/testing/screen";
import * as routes from "./routes";

/**
 * Stands in for screens of the cards feature: it renders nothing, but its route can be opened, so
 * the tests can tell that the app went there.
 */
const nothing = { Component: () => null };
const ofCards = featureScreens("cards", { cardDetailsScreen: nothing });
const cardOverlays = featureScreens("cards", { replaceCardDialog: nothing });

/** Mina's "Location scouting", with which somebody has just bought something odd. */
async function openFraud(cardNumber = 23) {
  setCustomText(brandTexts);
  setCustomerSupport({ updateUser: async () => {} });
  const phone = await openSignedInPhone();
  const { store } = phone.sandbox;
  const card = store.entity("Card", cardNumber);
  const purchase = buy(store, card, { merchant: "flights", amount: 18_900, threeDsStatus: null });
  reviewFraud(store, purchase, { fraudConfidence: "MEDIUM" });
  // The starting point of the tests: stopped on suspicion, not by its holder. Tests that need
  // another state overwrite this after openFraud, before they open a screen.
  Object.assign(card, { frozen: true, frozenReason: "SUSPICIOUS_ACTIVITY" });
  const { tabScreens, modals, overlays } = routes;
  // The tab screens are passed along with the modals, so they can be opened by name without any
  // tabs around them.
  const screens = { modals: [...modals, ...tabScreens, ...ofCards], overlays: [...overlays, ...cardOverlays] };
  await openCoreApp(null, screens);
  return { ...phone, store, card, purchase };
}

/**
 * A refusal is still an answer: a regular response with an error in it, unlike the lost connection
 * further down, where the request itself rejects.
 */
const refusal = async () => Response.json({ errors: [{ message: "refused" }] });
const atHome = () => vi.waitFor(() => expect(currentRoute()).toBe("screen"));

// Only the first case leaves the card as openFraud made it. Each of the others adds one reason to
// keep it frozen, and the yes must not undo that.
test.each([
  { when: "nothing else speaks against it", paysAgain: true },
  { when: "its holder had frozen it", frozenReason: "FROZEN_BY_OWNER", paysAgain: false },
  { when: "somebody has canceled it", frozenReason: "CONFIRMED_FRAUD", paysAgain: false, isCanceled: true },
  { when: "another purchase of it was reported", hasReported: true, paysAgain: false },
] as const)("after a yes, the card pays again or not: $when", async ({ paysAgain, ...past }) => {
  const { store, card, purchase } = await openFraud();
  if ("frozenReason" in past) card.frozenReason = past.frozenReason;
  // The second purchase is reported as a fraud, so a yes to the first one doesn't clear the card.
  if ("hasReported" in past) reviewFraud(store, buy(store, card, { amount: 100 }), { isFraud: true });
  const params = { transactionId: purchase.id, fraudConfidenceLevel: "medium" };
  openScreen("transactionVerifyTodoFlow", { screen: "transactionVerifyTodo", params });
  await button("Yes, It's Me").click();
  const stopped = "isCanceled" in past ? "Your card stays canceled." : "Your card is still frozen.";
  await shown(paysAgain ? "We unfroze your card." : stopped);
  expect(card.frozen).toBe(!paysAgain);
  await button("Dismiss").last().click();
  await atHome();
});

// Here the yes alone doesn't unfreeze the card: it is still frozen after the first press, and only
// the second one, on "Unfreeze card", makes it pay again.
test("whoever gets a new card, since theirs expires soon, can pay with the old one again after a yes", async () => {
  const { card, purchase } = await openFraud(3);
  const params = { transactionId: purchase.id, fraudConfidenceLevel: "medium" };
  openScreen("transactionVerifyTodoFlow", { screen: "transactionVerifyTodo", params });
  await button("Yes, It's Me").click();
  await shown("Unfreeze it only if it isn't lost or stolen.");
  expect(card.frozen).toBe(true);
  await button("Unfreeze card").click();
  await shown("We unfroze your card.");
  expect(card.frozen).toBe(false);
  await button("Dismiss").last().click();
  await atHome();
});

test.each([
  { answer: ["Yes, It's Me"], since: { frozen: true, frozenReason: "FROZEN_BY_OWNER" } },
  { answer: ["No, It's Not Me", /^Keep my card frozen/], since: { frozen: false, frozenReason: null } },
] as const)("$answer.0 is no answer once the card was changed elsewhere", async ({ answer, since }) => {
  const { card, purchase } = await openFraud();
  const params = { transactionId: purchase.id, fraudConfidenceLevel: "medium" };
  openScreen("transactionVerifyTodoFlow", { screen: "transactionVerifyTodo", params });
  for (const name of answer) {
    const next = page.getByRole("button", { name });
    // Waiting for the button makes sure that the screen has rendered with the old card before the
    // next line changes it.
    await expect.element(next).toBeVisible();
    // Only the last press sends the answer, so the card changes right before it. The comparison
    // works for a pattern too, as name is the very object from the list.
    if (name === answer.at(-1)) Object.assign(card, since);
    await next.click();
  }
  await shown("This card has changed");
  expect(card).toMatchObject(since);
  // Neither true nor false: the purchase stays without a verdict, so the question is still open.
  expect(purchase.fraudReview?.isFraud).toBeUndefined();
});

test.each([
  { answer: ["No, It's Not Me", /^Cancel my card/], isFraud: true },
  { answer: ["No, It's Not Me", /^Keep my card frozen/], isFraud: true },
  { answer: ["No, It's Not Me", /^Cancel my card/], isFraud: true, wasFaster: true },
  { answer: ["No, It's Not Me", /^Keep my card frozen/], isFraud: true, wasFaster: true },
  { answer: ["Yes, It's Me", "Dismiss"], isFraud: false },
])(
  "$answer.0, $answer.1: all that counts once the card is gone (a colleague deletes it meanwhile: $wasFaster)",
  async ({ answer, isFraud, wasFaster = false }) => {
    const { card, purchase } = await openFraud();
    // Without wasFaster the card is gone before the screen opens. With it, the card is there until
    // right before the last press, so the screen has offered its choices for a card that no longer
    // exists.
    card.deleted = !wasFaster;
    const params = { transactionId: purchase.id, fraudConfidenceLevel: "medium" };
    openScreen("transactionVerifyTodoFlow", { screen: "transactionVerifyTodo", params });
    for (const name of answer) {
      const next = page.getByRole("button", { name }).last();
      await expect.element(next).toBeVisible();
      if (name === answer.at(-1)) card.deleted = true;
      await next.click();
    }
    await atHome();
    expect(purchase.fraudReview?.isFraud).toBe(isFraud);
  },
);

// Both cases change the store between the dialog and its button. Card order 2 is canceled at
// first; in the second case it turns to PENDING at the last moment.
test.each([
  { deed: "deleted its card", deleted: true },
  { deed: "ordered another card", status: "PENDING" },
] as const)(
  "a fraud is disputed, and one new card comes, when a colleague has just $deed",
  async ({ deleted, status }) => {
    // Keeps a real window from opening and returns an object, as a browser does when it opens one.
    // The call is counted at the end.
    vi.spyOn(window, "open").mockReturnValue({} as Window);
    const { store, card, purchase } = await openFraud(3);
    const next = Object.assign(store.entity("CardOrder", 2), { status: "CANCELED" });
    const orders = store.all("CardOrder").length;
    const params = { transactionId: purchase.id, fraudConfidenceLevel: "lowest" };
    openScreen("transactionVerifyTodoFlow", { screen: "transactionVerifyTodo", params });
    await button("No, It's Not Me").click();
    await page.getByRole("button", { name: /^Dispute transaction/ }).click();
    await expect.element(button("Cancel card and continue dispute")).toBeVisible();
    if (deleted) card.deleted = true;
    if (status) next.status = status;
    await button("Cancel card and continue dispute").click();
    await vi.waitFor(() => expect(purchase.fraudReview?.isFraud).toBe(true));
    expect(card.deleted).toBe(true);
    expect(window.open).toHaveBeenCalledOnce();
    // The count was taken before the dialog opened, and no order may be added to it in either
    // case.
    expect(store.all("CardOrder")).toHaveLength(orders);
  },
);

test("a card is canceled although its purchase can't be reported, which can be tried again", async () => {
  const { meet, card, purchase } = await openFraud();
  meet("MarkAsFraud", refusal);
  const params = { transactionId: purchase.id, fraudConfidenceLevel: "high" };
  openScreen("transactionVerifyTodoFlow", { screen: "transactionVerifyTodo", params });
  await button("No, It's Not Me").click();
  const cancel = page.getByRole("button", { name: /^Cancel my card/ });
  await cancel.click();
  await shown("There was a problem reporting fraud.");
  // The cancellation went through before the report was refused, and the refusal doesn't take it
  // back.
  expect(card.frozenReason).toBe("CONFIRMED_FRAUD");
  meet("", refusal);
  // The same button again, with the card canceled already: what was missing is the report, and it
  // has to arrive this time.
  await cancel.click();
  await vi.waitFor(() => expect(currentRoute()).toBe("cardDetailsScreen"));
  expect(purchase.fraudReview?.isFraud).toBe(true);
});

test("whoever loses the connection to a waiting shop answers again", async () => {
  const { meet, store, card } = await openFraud();
  Object.assign(card, { frozen: false, frozenReason: null });
  const { id, acsTransactionId = "" } = challenge(store, card, "fonts", 4_900);
  const alert = store.all("Alert").find(({ type }) => type === "THREE_DS_CHALLENGE")!;
  // The backend handles the denial first, and only then is its response replaced by a network
  // failure. So the challenge is settled while the app can't know it, which is why it asks "Did
  // that work?".
  meet("ThreeDsChallenge", async (answer) => {
    await answer();
    return Promise.reject(new TypeError("Failed to fetch"));
  });
  openScreen("transactionVerify3dsScreen", { acsTransactionId: acsTransactionId!, alertId: alert.id });
  // A function, so the button is looked up anew for each press, and only within the dialog.
  const deny = () => page.getByRole("dialog").getByRole("button", { name: "No, It's Fraud" }).click();
  await deny();
  await shown("Did that work?");
  await button("Ok").click();
  meet("", refusal);
  await deny();
  await shown("Payment unverified");
  expect(currentRoute()).toBe("replaceCardDialog");
  expect(store.find("ThreeDsChallenge", id).corvenaStatus).toBe("REJECTED");
  expect(card.frozenReason).toBe("THREE_DS_REJECTED");
});

test("whoever answers when the shop has stopped waiting hears that their card still works", async () => {
  const { store, card } = await openFraud();
  const asked = challenge(store, card, "fonts", 4_900);
  const alert = store.all("Alert").find(({ type }) => type === "THREE_DS_CHALLENGE")!;
  openScreen("transactionVerify3dsBottomSheet", { acsTransactionId: asked.acsTransactionId!, alertId: alert.id });
  await expect.element(button("No, It's Fraud")).toBeVisible();
  // Moved back only once the button is visible: the screen opens on a challenge that still waits,
  // and the answer comes too late.
  asked.occurredAt! -= 3_600;
  await button("No, It's Fraud").click();
  await shown("Your card still works");
  await button("Ok").click();
  await atHome();
});

test("an alert that is gone asks nothing", async () => {
  const { meet } = await openFraud();
  meet("AlertQuery", async () => Response.json({ data: { alert: null } }));
  openScreen("transactionVerifyFlow", { screen: "transactionVerify", params: { alertId: btoa("Alert:gone") } });
  // This has to come before the check for the missing button, which would also pass while nothing
  // has rendered yet.
  await shown("We can't show you this");
  await expect.element(button("Yes, It's Me")).not.toBeInTheDocument();
});

test("text messages are switched on along with the number that they go to", async () => {
  const { store } = await openFraud();
  const mina = store.entity("User", 3);
  openScreen("suspiciousActivityDetails");
  const toggle = page.getByRole("switch");
  await toggle.click();
  await page.getByRole("textbox").fill("(207) 555-0199");
  await button("Save").click();
  await shown("Success!");
  // One save sets both fields. Only the area code is compared, which leaves open how the number is
  // formatted in the store.
  expect(mina).toMatchObject({ cellPhone: expect.stringContaining("207"), smsOptIn: true });
  await expect.element(toggle).toBeChecked();
});

test("whoever has deleted their number is told that no text message warns them any more", async () => {
  const { store } = await openFraud();
  // The consent is still there, but without a number the switch must show off: it depends on both.
  Object.assign(store.entity("User", 3), { cellPhone: null, smsOptIn: true });
  openScreen("suspiciousActivityDetails");
  await expect.element(page.getByRole("switch")).not.toBeChecked();
});
