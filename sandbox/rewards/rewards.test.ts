/*
 * Runs the rewards through the sandbox's queries and mutations, as a client would. Most tests read
 * a set of figures, redeem something, and read the figures again, so they check both the answer
 * and what it does to balances. One moves the clock to see a payout arrive, and others check that
 * a refusal changes nothing. The last compares the daily graph with the pending total.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { change, read } from "../ask";
import { createSandbox, type Sandbox } from "../sandbox";

const admin = "admin@corvena.test";
const companyId = btoa("Company:1");

const travel = "amountInPointsAvailable amountInCentsAvailable";
/**
 * One query for everything that a redemption could touch, so that a comparison of two readings
 * notices any side effect.
 */
const figures = `redeemablePoints billingInfo { accruedBalance balanceDue } rewardRedemptions { totalCount }
  travelRewardsInfo { partner { ${travel} } nonPartner { ${travel} } }`;

const figuresOf = async (sandbox: Sandbox) =>
  (await read(sandbox, admin, `{ currentUser { company { ${figures} } } }`)).currentUser.company;

/**
 * A valid request: 4,000 points at 0.008 dollars make 3,200 cents, above the minimum of 2,000.
 * Tests override only the part they are about.
 */
const credit = { companyId, points: 4_000, redemptionType: "STATEMENT_CREDIT", fulfillmentType: "STATEMENT_CREDIT" };
const redeem = (sandbox: Sandbox, input: object, email = admin) =>
  change(sandbox, email, "redeemRewards", { ...credit, ...input }, "rewardRedemption { status valueInCents }");

test("a statement credit takes its points and lowers the debt by what they are worth", async () => {
  const sandbox = createSandbox();
  const before = await figuresOf(sandbox);
  expect(await redeem(sandbox, {})).toEqual({ rewardRedemption: { status: "COMPLETED", valueInCents: 3_200 } });
  const after = await figuresOf(sandbox);
  expect(before.redeemablePoints - after.redeemablePoints).toBe(4_000);
  // The credit must reach the running balance and the bill that is due alike.
  expect(before.billingInfo.accruedBalance - after.billingInfo.accruedBalance).toBe(3_200);
  expect(before.billingInfo.balanceDue - after.billingInfo.balanceDue).toBe(3_200);
});

test("what is paid out arrives within ten business days", async () => {
  const sandbox = createSandbox();
  // Registered before the clock is faked, so that the real one returns even when an expectation
  // fails.
  onTestFinished(() => void vi.useRealTimers());
  const asked = { points: 4_000, redemptionType: "CASH_BACK", fulfillmentType: "ACH" };
  expect((await redeem(sandbox, asked)).rewardRedemption.status).toBe("PENDING");
  // Fourteen days are past the ten that a payout takes. Only Date is faked, so timers that
  // asynchronous code may wait for still run.
  vi.useFakeTimers({ now: Date.now() + 14 * 86_400_000, toFake: ["Date"] });
  // Redemptions come newest first, so the first one is the one just made.
  const query = "{ currentUser { company { rewardRedemptions(first: 1) { edges { node { status } } } } } }";
  const { edges } = (await read(sandbox, admin, query)).currentUser.company.rewardRedemptions;
  expect(edges[0].node.status).toBe("COMPLETED");
});

test("two people can't redeem the same points", async () => {
  const sandbox = createSandbox();
  const { redeemablePoints: points } = await figuresOf(sandbox);
  // Takes the whole balance while the payout is still pending. The second person's request is the
  // same, so only the missing points can stop it.
  const all = { points, redemptionType: "CASH_BACK", fulfillmentType: "ACH" };
  await redeem(sandbox, all);
  await expect(redeem(sandbox, all, "beatriz@harbourlane.test")).rejects.toThrow("fewer points");
  expect((await figuresOf(sandbox)).redeemablePoints).toBe(0);
});

/**
 * Leaves no account marked as primary, so that a deposit has nowhere to go.
 */
const hide = ({ store }: Sandbox) => {
  for (const { paymentBankAccount } of store.all("BankAccount")) {
    if (paymentBankAccount) paymentBankAccount.isPrimary = false;
  }
};

// Each row breaks one rule, on top of the valid request. 2,000 points are worth only 1,600 cents;
// the gift card's 4,000 points are worth enough, so what it lacks is a recipient. A row without an
// email address is sent by the administrator, since undefined selects the default.
test.each<[string, object, string?, ((sandbox: Sandbox) => void)?]>([
  ["too little", { points: 2_000 }],
  ["points below 0", { points: -5_000 }],
  ["a deposit without an account", { redemptionType: "CASH_BACK", fulfillmentType: "ACH" }, admin, hide],
  ["a gift card for nobody", { redemptionType: "GIFT_CARD", fulfillmentType: "VIRTUAL_GIFT_CARD" }],
  ["a credit by cheque", { fulfillmentType: "CHECK" }],
  ["another company", { companyId: btoa("Company:3") }],
  ["a member", {}, "member@corvena.test"],
  ["a company that is past due", { companyId: btoa("Company:3") }, "overdue@corvena.test"],
])("nothing is redeemed for %s", async (_, input, email, prepare) => {
  const sandbox = createSandbox();
  prepare?.(sandbox);
  const before = await figuresOf(sandbox);
  await expect(redeem(sandbox, input, email)).rejects.toThrow();
  // Comparing all figures shows that nothing was taken before the refusal.
  expect(await figuresOf(sandbox)).toEqual(before);
});

test("travel is paid back as far as there is any, all of a request or none of it", async () => {
  const sandbox = createSandbox();
  const { travelRewardsInfo, redeemablePoints } = await figuresOf(sandbox);
  const { partner, nonPartner } = travelRewardsInfo;
  // Both kinds draw on the same points, so together they can't offer more than there are.
  expect(partner.amountInPointsAvailable + nonPartner.amountInPointsAvailable).toBeLessThanOrEqual(redeemablePoints);
  const wish = (redemptionType: string, points: number) => ({
    companyId,
    fulfillmentType: "ACH",
    redemptionType,
    points,
  });
  const send = (...travelRewardRedemptions: object[]) =>
    change(
      sandbox,
      admin,
      "redeemTravelRewards",
      { travelRewardRedemptions },
      "travelRewardsInfo { partner { redemptionRate } }",
    );
  const ofPartner = wish("PARTNER_TRAVEL", partner.amountInPointsAvailable);
  // One point more than is left, while the wish before it fits. The refusal must come before
  // either is stored.
  const tooMuch = wish("NON_PARTNER_TRAVEL", nonPartner.amountInPointsAvailable + 1);
  await expect(send(ofPartner, tooMuch)).rejects.toThrow("less travel");
  // Without arguments the list of wishes is empty.
  await expect(send()).rejects.toThrow("Nothing");
  expect((await figuresOf(sandbox)).redeemablePoints).toBe(redeemablePoints);
  await send(ofPartner);
  // A partner point is worth exactly one cent, so redeeming all that is available leaves no
  // fraction behind.
  expect((await figuresOf(sandbox)).travelRewardsInfo.partner.amountInCentsAvailable).toBe(0);
});

test("the month's graph adds up to the points that are pending", async () => {
  const sandbox = createSandbox();
  const today = new Date();
  // Day 0 of the next month is the last day of this one. The dates are built in UTC because
  // toISOString writes UTC, and the graph reads the day from that text.
  const monthEnd = new Date(Date.UTC(today.getFullYear(), today.getMonth() + 1, 0, 23, 59));
  const monthStart = new Date(Date.UTC(today.getFullYear(), today.getMonth()));
  const days = `datetimeStart: "${monthStart.toISOString()}", datetimeEnd: "${monthEnd.toISOString()}"`;
  const { unredeemablePoints, graph } = (
    await read(
      sandbox,
      admin,
      `{ currentUser { company { unredeemablePoints
        graph: timeAggregatedRewardPointsEarned(${days}) { edges { node { date totalPointsEarned } } } } } }`,
    )
  ).currentUser.company;
  const points = graph.edges.map(({ node }: { node: { totalPointsEarned: number } }) => node.totalPointsEarned);
  // The last day's number is the length of the month: days without purchases must be there too.
  expect(points).toHaveLength(monthEnd.getUTCDate());
  // Holds exactly because points are rounded for each purchase, not for each day.
  expect(points.reduce((sum: number, one: number) => sum + one, 0)).toBe(unredeemablePoints);
});
