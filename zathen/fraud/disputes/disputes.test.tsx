/*
 * Runs whole disputes through the opened app and compares what the screen says with what the
 * sandbox store holds. openDispute prepares the purchase and opens the type dialog, answerFraud
 * presses through the fraud questions, and submit sends the result. In between, tests use `meet`
 * to refuse a named operation or lose its answer. The store shows whether a repeated submit has
 * filed, ordered or created something twice.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { fillDisputes } from "~/app/boundaries/disputes";
import { brandTexts } from "~/app/configuration/brandTexts";
import { setCustomText, setFeatureFlagsService } from "~/app/configuration/registries";
import type { OldDisputeType } from "~/app/core/appEnums";
import { openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import type { DisputeData } from "~/app/core/transactions";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { now } from "~/sandbox/clock";
import type { Entity } from "~/sandbox/store";
import { buy } from "~/sandbox/transactions/buy";
import { button, shown } from "~/testing/screen";
import * as cards from "~/zathen/cards/routes";
import * as routes from "../routes";

/** Somebody begins to dispute a purchase that was made with a card. Mina's next one may be in the mail. */
async function openDispute(
  cardNumber: number,
  email?: string,
  nextCard: "SHIPPED" | "CANCELED" = "CANCELED",
  arrange?: (card: Entity<"Card">) => void,
) {
  setCustomText(brandTexts);
  // Turns on one flag and leaves the others at their defaults.
  setFeatureFlagsService({ fetchFlags: async (defaults) => ({ ...defaults, "rollout-mobile-disputes": true }) });
  fillDisputes();
  const phone = await openSignedInPhone(email);
  const { store } = phone.sandbox;
  const card = store.entity("Card", cardNumber);
  // The default CANCELED lets card 3 start without a next card, so its holder is asked for an
  // address. SHIPPED skips that page.
  store.entity("CardOrder", 2).status = nextCard;
  const purchase = buy(store, card, { merchant: "lunch", amount: 2_400, clearedAt: now() });
  // Runs after the purchase and before the app opens, so a test can delete a card that has already
  // paid.
  arrange?.(card);
  await openCoreApp(null, {
    modals: [...routes.modals, ...cards.modals],
    overlays: [...routes.overlays, ...cards.overlays],
  });
  const onTypeSelected = (_: OldDisputeType, disputeData: DisputeData) =>
    openScreen("discrepancyList", { disputeData });
  openScreen("disputeTypeSelectDialog", { transactionId: purchase.id, onTypeSelected });
  return { ...phone, store, card, purchase };
}

const choose = (name: RegExp | string) => page.getByRole("button", { name }).last().click();
const next = () => button("Next").last().click();

/**
 * Ends one page after the last question, and that page depends on the card: a name for the new
 * card (23), an address (3 without a next card) or the page with the submit button (22).
 */
async function answerFraud(isPhysical = false) {
  await choose(/^Fraud/);
  await button("Start").click();
  if (isPhysical) {
    await choose("Yes, I have the card with me");
    await next();
  }
  for (const question of ["Do you know who", "Have you done business"]) {
    // Both questions have the same answers. Without this wait, "No" could be pressed on the page
    // before.
    await shown(question);
    await choose("No");
    await next();
  }
  await page.getByRole("textbox").fill("I was at home.");
  await next();
  await shown("Is there anything else");
  await next();
}

/**
 * An answer that arrives and says no: Response.json sends status 200, and the failure is in the
 * GraphQL `errors`.
 */
const refusal = async () => Response.json({ errors: [{ message: "refused" }] });

test("each kind of trouble asks its own questions, and no answer goes to another form", async () => {
  const { purchase, meet } = await openDispute(23);
  await choose(/^Discrepancy/);
  await choose(/^Item never arrived/);
  await button("Start").click();
  await choose("No");
  await next();
  await shown("You'll need to contact the merchant");
  await button("Back").last().click();
  await choose("Yes");
  await next();
  await choose("Merchandise");
  await next();
  await shown("What did you order?");
  await page.getByRole("textbox").fill("A lamp");
  await button("Back").click();

  // The questions for "Service" can't be loaded at first. The page has to stay where it is, so
  // that the next press on Next can ask again.
  meet("GetDisputeForm", refusal);
  await choose("Service");
  await next();
  await shown("Could not load remaining questions");
  await expect.element(page.getByText("What specifically was not received")).toBeVisible();
  meet("", refusal);
  await next();
  await shown("What service did you order?");
  // "A lamp" was typed into the form for merchandise and must not turn up in the one for services.
  await expect.element(page.getByRole("textbox")).toHaveValue("");
  await button("Close").click();
  await button("Cancel dispute").click();
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  expect(purchase.disputeInfo?.isDisputed).toBeFalsy();
});

test("another press on the chosen answer keeps what was said about it", async () => {
  await openDispute(23);
  await choose(/^Fraud/);
  await button("Start").click();
  await choose("Yes");
  await page.getByRole("textbox").fill("A cousin");
  await choose("Yes");
  await expect.element(page.getByRole("textbox")).toHaveValue("A cousin");
});

const submit = () => button("Submit & cancel card").click();

test("a dispute goes on where it failed, and does nothing twice", async () => {
  const { store, card, purchase, meet } = await openDispute(23);
  await answerFraud();
  await next();

  // The sandbox carries out the operation, and only then is its answer lost. The app sees a failed
  // fetch although the change was made, so simply repeating it could do it twice.
  const loseAnswer = async (answer: () => Promise<Response>) => {
    await answer();
    return Promise.reject(new TypeError("Failed to fetch"));
  };
  // In the first pass the card is frozen without the app hearing of it. The second submit gets as
  // far as creating the dispute, whose answer is lost in turn.
  for (const operation of ["FreezeUnfreezeCardMutation", "CreateDisputeMutation"]) {
    meet(operation, loseAnswer);
    await submit();
    await shown("Did that work?");
    expect(card.frozen).toBe(true);
    await button("Ok").click();
  }
  meet("DeleteCardMutation", refusal);
  await submit();
  await shown("Could not cancel card.");
  // This replaces the refusal set before: the card is deleted by the time the new one is refused.
  meet("DisputeCreateMemberCardMutation", refusal);
  await submit();
  await shown("Could not create card");
  expect(card.deleted).toBe(true);
  meet("", refusal);
  await submit();
  await shown("New virtual card details");

  // Five submits have left one dispute and one card of this name. The canceled card has the same
  // name, so it must be filtered out by `deleted`.
  expect(store.all("Dispute").filter(({ transaction }) => transaction === purchase)).toHaveLength(1);
  expect(store.all("Card").filter(({ name, deleted }) => name === "Location scouting" && !deleted)).toHaveLength(1);
  await button("Done").click();
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
});

test("a colleague's dispute doesn't keep the card from being canceled, and a look back changes nothing", async () => {
  const { store, card, purchase } = await openDispute(23);
  await answerFraud();
  const name = page.getByLabelText("Card name");
  await expect.element(name).toHaveValue("Location scouting");
  await name.fill("Scouting again");
  await next();
  await button("Back").click();
  await next();
  // Changed in the store after the form was filled in, so the answers are complete when the other
  // dispute turns up.
  purchase.disputeInfo = { isDisputed: true };
  await submit();
  await shown("New virtual card details");
  await shown("Your answers were not submitted.");
  expect([card.deleted, store.all("Card").at(-1)?.name]).toEqual([true, "Scouting again"]);
});

/**
 * Unlike loseAnswer, this never calls the sandbox, so the operation has no effect.
 */
const loseConnection = () => Promise.reject(new TypeError("Failed to fetch"));

test("whoever can't hear what became of their dispute or new card is told what is known", async () => {
  const { card, meet } = await openDispute(3);
  await answerFraud(true);
  await page.getByText("Select an address").click();
  await page.getByText("400 Harbour Ln").first().click();
  await next();
  meet("DeleteCardMutation", loseConnection);
  await submit();
  await button("Ok").click();
  // With the deletion unanswered and the progress query lost too, closing the form can only say
  // that the outcome is unknown.
  meet("DisputeProgressQuery", loseConnection);
  await button("Close").click();
  await shown("We can't tell whether your dispute was submitted.");
  await button("Continue dispute").click();
  // Now the deletion goes through and the order for the new card is lost, so the card is surely
  // gone while its replacement stays uncertain.
  meet("RequestPhysicalCardMutation", loseConnection);
  await submit();
  await button("Ok").click();
  await shown("We can't tell whether there is a new card yet.");
  expect(card.deleted).toBe(true);
});

test("nobody is sent a third card whose next one is in the mail already", async () => {
  const { store, card } = await openDispute(3, undefined, "SHIPPED");
  const orders = store.all("CardOrder").length;
  await answerFraud(true);
  await submit();
  await shown("A new card is on its way already.");
  expect([card.deleted, store.all("CardOrder").length]).toEqual([true, orders]);
});

test("nobody is sent a second card who has ordered one while an administrator disputes a fraud for them", async () => {
  const { store, card } = await openDispute(3, "admin@corvena.test");
  await answerFraud(true);
  await page.getByText("Select an address").click();
  await page.getByText("400 Harbour Ln").first().click();
  await next();
  const orders = store.all("CardOrder").length;
  // The order appears after the address was chosen, when the form still expects to send a card.
  // Only a look at the time of submitting can find it.
  store.entity("CardOrder", 2).status = "PENDING";
  await submit();
  await shown("A new card is on its way already.");
  expect([card.deleted, store.all("CardOrder").length]).toEqual([true, orders]);
});

test("a vendor card is canceled, but still there for its holder to replace", async () => {
  const { card } = await openDispute(22);
  await answerFraud();
  await submit();
  await shown("To replace it, open it among your virtual cards.");
  // This card is canceled by freezing it as confirmed fraud. `deleted` stays undefined, so its
  // holder can still open it.
  expect([card.frozenReason, card.deleted]).toEqual(["CONFIRMED_FRAUD", undefined]);
});

test("whoever disputes what an earlier card has paid for isn't told to wait for a new one", async () => {
  await openDispute(3, undefined, "CANCELED", (card) => {
    card.deleted = true;
  });
  await answerFraud(true);
  await button("Submit").click();
  await shown("Dispute submitted successfully");
  // A deleted card gives canCancel false, which hides the passage about the canceled card.
  await expect.element(page.getByText("What happened to the physical card?")).not.toBeInTheDocument();
});

test("who may dispute a purchase, but not cancel its card, hears that it still pays", async () => {
  const { card, purchase } = await openDispute(3, "manager@corvena.test");
  await answerFraud(true);
  await shown(`The card ending in ${card.lastFour} still pays`);
  await button("Submit").click();
  await shown("Dispute submitted successfully");
  expect([purchase.disputeInfo?.isDisputed, card.deleted]).toEqual([true, undefined]);
});

test("whoever loses the connection before anything is sent is told to try again, and that files it", async () => {
  const { purchase, meet } = await openDispute(3, "manager@corvena.test");
  await answerFraud(true);
  // This query is lost before the dispute is sent, so the message can plainly ask for another try
  // instead of "Did that work?".
  meet("DisputeProgressQuery", loseConnection);
  await button("Submit").click();
  await shown("Unable to submit dispute. Please try again.");
  meet("", refusal);
  await button("Submit").click();
  await shown("Dispute submitted successfully");
  expect(purchase.disputeInfo?.isDisputed).toBe(true);
});
