/*
 * Turns points into money and follows the payout. A mutation first checks the person and the
 * company, then the wishes, and stores one redemption for each wish. Statement credits are
 * completed at once and become deeds that lower the debt; everything else stays pending until
 * enough time has passed. The travel mutation shares the check and the redeeming, after limits of
 * its own. The points themselves are never written down as a balance: storing a redemption is what
 * takes them.
 */
import { GraphQLError } from "graphql";
import type {
  RewardRedemptionFulfillmentType,
  RewardRedemptionRedemptionType,
  RewardRedemptionStatus,
  Types,
} from "~/generated/api";
import { canPay, primaryAccountOf } from "../bankAccounts/bankAccounts";
import type { Deed } from "../books/books";
import { refuseFrozen } from "../budgets/money";
import { daysAgo, now, toSeconds } from "../clock";
import { billingOfCompany } from "../company/billing";
import { isPermitted } from "../company/permissions";
import { programsOf } from "../company/programs";
import { visibilityFor } from "../company/visibility";
import { connection } from "../connection";
import type { Context, Feature, Fields } from "../features";
import { type Entity, perSandbox, type Store } from "../store";
import { centsOf, pointsOf } from "./points";

type Redemption = Entity<"RewardRedemption">;
type Kind = RewardRedemptionRedemptionType;
type Method = RewardRedemptionFulfillmentType;

/** The fewest cents that can be redeemed. */
const minimum = 2_000;

/** How each kind can be paid out. */
const methodsOf: { [kind in Kind]: Method[] } = {
  STATEMENT_CREDIT: ["STATEMENT_CREDIT"],
  CASH_BACK: ["ACH", "CHECK"],
  GIFT_CARD: ["VIRTUAL_GIFT_CARD", "PHYSICAL_GIFT_CARD"],
  CORVENA_TRAVEL: [],
  PARTNER_TRAVEL: ["ACH", "CHECK", "STATEMENT_CREDIT"],
  NON_PARTNER_TRAVEL: ["ACH", "CHECK", "STATEMENT_CREDIT"],
};

type Past = [daysAgo: number, kind: Kind, method: Method, points: number, status: RewardRedemptionStatus];

/**
 * The position in this list becomes the entity's number, so a row put in between renumbers those
 * after it.
 */
const past: Past[] = [
  [4, "CASH_BACK", "ACH", 4_000, "PENDING"],
  [31, "GIFT_CARD", "VIRTUAL_GIFT_CARD", 5_000, "COMPLETED"],
  [48, "CASH_BACK", "CHECK", 6_500, "DENIED"],
  [66, "PARTNER_TRAVEL", "ACH", 3_200, "COMPLETED"],
  [85, "STATEMENT_CREDIT", "STATEMENT_CREDIT", 3_750, "COMPLETED"],
];

/** Credits that the bills of the time have counted already. They change no balance. */
const longSettled = perSandbox(() => new Set<Redemption>());

export function seed(store: Store) {
  for (const [index, [days, redemptionType, fulfillmentType, points, status]] of past.entries()) {
    // The first row becomes redemption 1, asked for by user 1: 4,000 points of cash back at 0.007
    // dollars are 2,800 cents. Odd positions belong to user 9.
    const redemption = store.entity("RewardRedemption", index + 1, {
      company: store.entity("Company", 1),
      requestor: store.entity("User", index % 2 ? 9 : 1),
      status,
      redemptionType,
      fulfillmentType,
      points,
      valueInCents: centsOf(redemptionType, points),
      insertedAt: new Date(daysAgo(store, days, 10, 30) * 1000).toISOString(),
      giftCardEmail: redemptionType === "GIFT_CARD" ? "admin@corvena.test" : null,
    });
    // Without this mark the completed credit among them, 3,750 points or 3,000 cents, would turn
    // up in the deeds and lower the debt a second time.
    longSettled(store).add(redemption);
  }
}

/** Whoever redeems is told to wait for ten business days at most. */
const payoutSeconds = 10 * 86_400;

/** Lets what was redeemed reach the company. */
export function passTime(store: Store): void {
  for (const redemption of store.all("RewardRedemption")) {
    // These are calendar days, counted in seconds: 864,000 after the request.
    const arrival = toSeconds(new Date(redemption.insertedAt!)) + payoutSeconds;
    // Only pending ones move on, so a denied one stays denied and calling this again changes
    // nothing.
    if (redemption.status === "PENDING" && arrival <= now()) redemption.status = "COMPLETED";
  }
}

/** A credit lowers the company's debt at once. */
export const deeds = (store: Store): Deed[] =>
  store
    .all("RewardRedemption")
    .filter((redemption) => redemption.fulfillmentType === "STATEMENT_CREDIT" && redemption.status === "COMPLETED")
    .filter((redemption) => !longSettled(store).has(redemption))
    .map(({ company, valueInCents, insertedAt }) => ({
      at: toSeconds(new Date(insertedAt!)),
      program: programsOf(company).find(({ uuid }) => uuid === company?.defaultCompanyProgramUuid),
      owed: -valueInCents!,
    }));

/** Refuses whoever may not redeem now. */
export function checkRedeemer({ store, user }: Context, companyId: string): Entity<"Company"> {
  refuseFrozen(user);
  const { company } = user;
  // A permission counts only together with the user's own company; the id that was sent merely has
  // to agree with it.
  const isOwn = company?.id === companyId && isPermitted(user, company, "rewardsRedemptionRedeem");
  if (!isOwn || !company.rewardsPolicy?.isPointsActive) throw new GraphQLError("not_authorized");
  // A policy without a date lets points be redeemed right away.
  if ((company.rewardsPolicy.redeemableAfter ?? 0) > now()) throw new GraphQLError("Points can't be redeemed yet");
  // Comes after the checks of the person, so that an outsider learns nothing about the company's
  // debts.
  if (billingOfCompany(store, company).balancePastDue > 0) throw new GraphQLError("A payment is past due");
  return company as Entity<"Company">;
}

/** Whether the money would reach anybody. */
function hasTarget(store: Store, company: Types["Company"], method: Method): boolean {
  const account = primaryAccountOf(store, company);
  if (method === "ACH") return account !== undefined && canPay(account);
  // A check needs a mailing address. Credits and gift cards pass, as they need neither account nor
  // address; the card's recipient is looked at while redeeming.
  return method !== "CHECK" || Boolean(company.mailingAddress);
}

type Wish = { points: number; redemptionType: Kind; fulfillmentType: Method; giftCardEmail?: string | null };

/** Takes the points, and lets somebody see to the rest. */
export function redeem({ store, user }: Context, company: Entity<"Company">, wishes: readonly Wish[]): Redemption[] {
  // The minimum and the balance are held against the whole request. Two gift cards of 1,500 points
  // each are worth 3,000 cents together and pass, though neither would alone.
  const total = wishes.reduce((sum, { points }) => sum + points, 0);
  const value = wishes.reduce((sum, { redemptionType, points }) => sum + centsOf(redemptionType, points), 0);
  // Each wish must be above 0 by itself, or a negative one could offset another in the total. As
  // for the minimum, 2,000 points of statement credit are worth 1,600 cents and are refused.
  if (wishes.some(({ points }) => points <= 0) || value < minimum) throw new GraphQLError("Too little to redeem");
  // Taking exactly all the points is allowed.
  if (total > pointsOf(store, company)) throw new GraphQLError("There are fewer points");
  return wishes.map((wish) => {
    const { redemptionType, fulfillmentType, points, giftCardEmail } = wish;
    // A kind with an empty list of methods, such as CORVENA_TRAVEL, is refused here whatever
    // method is asked for.
    if (!methodsOf[redemptionType].includes(fulfillmentType) || !hasTarget(store, company, fulfillmentType)) {
      throw new GraphQLError("This can't be paid out so");
    }
    const isGift = redemptionType === "GIFT_CARD";
    if (isGift && !/^\S+@\S+\.\S+$/.test(giftCardEmail ?? "")) throw new GraphQLError("Nobody to send the card to");
    // The store's redemptions are what pointsOf subtracts, so adding one takes the points. A
    // credit must start as completed, since the deeds skip anything else.
    return store.add("RewardRedemption", {
      company,
      requestor: user,
      status: fulfillmentType === "STATEMENT_CREDIT" ? "COMPLETED" : "PENDING",
      redemptionType,
      fulfillmentType,
      points,
      valueInCents: centsOf(redemptionType, points),
      insertedAt: new Date().toISOString(),
      giftCardEmail: isGift ? giftCardEmail : null,
    });
  });
}

/**
 * CORVENA_TRAVEL isn't among them; it fails later for want of a payout method.
 */
const isTravel = (kind: Kind) => kind === "PARTNER_TRAVEL" || kind === "NON_PARTNER_TRAVEL";

export const fields: Fields = {
  Company: {
    rewardRedemptions(company, { statuses, ...page }, context) {
      // Without statuses the redemptions of every status are found.
      const found = context.store
        .all("RewardRedemption")
        .filter((redemption) => redemption.company === company && (!statuses || statuses.includes(redemption.status!)));
      // The negative time puts the newest first, and the id settles the order of those from the
      // same moment.
      return connection(found.filter(visibilityFor(context)), page, ({ insertedAt, id }) => [
        -new Date(insertedAt!).getTime(),
        id,
      ]);
    },
  },
  Mutation: {
    redeemRewards(_, { input: { companyId, ...wish } }, context) {
      const company = checkRedeemer(context, companyId);
      // Travel may only be paid back up to what was spent on it, and that limit is checked in the
      // other mutation alone.
      if (isTravel(wish.redemptionType)) throw new GraphQLError("Travel is redeemed with redeemTravelRewards");
      const [rewardRedemption] = redeem(context, company, [wish]);
      return { rewardRedemption };
    },
  },
};

export const visible: Feature["visible"] = {
  RewardRedemption: ({ company }, { user }) => isPermitted(user, company, "rewardsRedemptionRedeem"),
};
