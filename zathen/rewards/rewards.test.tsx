/*
 * Runs the redemption of reward points in a browser page, from the dashboard through the sheet and
 * the form to what is told at the end. Each test signs in to a sandbox, opens the dashboard, and
 * may take over the answer to the RedeemRewards request to delay it, lose it or refuse it. What
 * happened is then read from the page, from the sandbox's store, or from both.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "~/app/core/navigation";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, field, shown } from "~/testing/screen";
import { RewardsDashboard } from "./points/RewardsDashboard";
import * as routes from "./routes";

type Phone = Awaited<ReturnType<typeof openSignedInPhone>>;

async function openRewards() {
  const phone = await openSignedInPhone("admin@corvena.test");
  await openCoreApp(<RewardsDashboard />, routes);
  return phone;
}

const redemptionsOf = ({ sandbox }: Phone) => sandbox.store.all("RewardRedemption");

/** On the sheet, which lies over the list of what was redeemed before. */
const chooseReward = (reward: string) =>
  page
    .getByRole("dialog")
    .getByRole("button", { name: new RegExp(`^${reward}`) })
    .click();

/**
 * Reads the first text on the page that consists of digits and commas alone, so "12,345" gives
 * 12345. The page has to show its points before this is called, since it doesn't wait.
 */
const pointsLeft = () =>
  Number(
    page
      .getByText(/^[\d,]+$/)
      .first()
      .element()
      .textContent?.replace(",", ""),
  );

/**
 * Stops at the review step, with nothing redeemed yet, so that a test can look at it before it
 * presses Redeem. The dashboard has to be in front.
 */
async function review(reward: string, dollars: string) {
  await button("Redeem rewards").click();
  await chooseReward(reward);
  await field("Amount to redeem").fill(dollars);
  await button("Review").click();
}

test("points become a statement credit, once for two presses, and are offered nowhere meanwhile", async () => {
  const phone = await openRewards();
  const before = redemptionsOf(phone).length;
  // Does nothing until the request arrives and the promise below puts its own resolve here. The
  // request then hangs for as long as the test wants.
  let answerNow = () => {};
  phone.meet("RedeemRewards", async (answer) => {
    await new Promise<void>((resolve) => {
      answerNow = resolve;
    });
    return answer();
  });
  await review("Statement credit", "25.01");
  await shown("3,126 points");
  await button("Redeem").dblClick();
  await expect.element(button("Redeem rewards")).not.toBeInTheDocument();
  // Opens the popup directly, because the dashboard's own button is gone while the redemption is
  // pending. It must not offer the rewards either.
  openScreen("redeemRewardsPopup", { setOnSuccess() {} });
  await expect.element(button("Cancel")).toBeVisible();
  await expect.element(page.getByText("Money back in your pocket.")).not.toBeInTheDocument();
  await button("Cancel").click();

  answerNow();
  await shown("Rewards redeemed!");
  // Counts from where the list ended before, so redemptions that the sandbox starts with don't
  // matter. A second press that got through would make the length before + 2.
  const [latest] = redemptionsOf(phone).slice(before);
  expect(redemptionsOf(phone)).toHaveLength(before + 1);
  expect(latest).toMatchObject({ points: 3_126, valueInCents: 2_501, fulfillmentType: "STATEMENT_CREDIT" });
});

test("after a lost answer nothing says that it failed, and the page tells what is left", async () => {
  const phone = await openRewards();
  // The sandbox carries out the redemption first, and only then does the request fail. The points
  // are spent although the app never hears of it.
  phone.meet("RedeemRewards", async (answer) => {
    await answer();
    throw new TypeError("Failed to fetch");
  });
  await shown("Points available");
  const before = pointsLeft();
  await review("Cash back", "35");
  await button("Redeem").click();
  await shown("Did that work?");
  await button("Ok").click();
  // The 35 dollars cost 5,000 points, 0.7 cents for each. The page has to fetch its points again
  // to show this, hence the waiting.
  await vi.waitFor(() => expect(pointsLeft()).toBe(before - 5_000));
  await expect.element(page.getByText("Please try to redeem again.")).not.toBeInTheDocument();
});

test("a gift card goes to the whole address that was typed", async () => {
  const phone = await openRewards();
  const email = "accounts.payable@the-longest-studio-in-harbour-lane.example.com";
  await button("Redeem rewards").click();
  await chooseReward("Gift card");
  await field("Amount to redeem").fill("20");
  await field("Send gift card link to").fill(email);
  await button("Review").click();
  await shown(email);
  await button("Redeem").click();
  await vi.waitFor(() => expect(redemptionsOf(phone).at(-1)?.giftCardEmail).toBe(email));
});

test("a refusal is told, and a deposit needs an account", async () => {
  const phone = await openRewards();
  // Never calls for the sandbox's own answer, so nothing is redeemed here.
  phone.meet("RedeemRewards", async () => Response.json({ errors: [{ message: "refused" }] }));
  await review("Cash back", "35");
  await button("Redeem").click();
  await shown("Please try to redeem again.");
  await button("Try again").click();

  // Leaves the company without a primary account. This has to come after the refusal above, whose
  // cash back needed one to get past Review.
  for (const { paymentBankAccount: role } of phone.sandbox.store.all("BankAccount")) if (role) role.isPrimary = false;
  await button("Redeem rewards").click();
  await chooseReward("Cash back");
  await field("Amount to redeem").fill("35");
  await shown("Your company needs a primary bank account first.");
  await expect.element(button("Review")).toBeDisabled();
  await page.getByText("ACH deposit").click();
  await button("Mailed check").click();
  await expect.element(button("Review")).toBeEnabled();
});
