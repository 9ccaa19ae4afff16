/*
 * Lets points pay back travel that was bought with the company's cards. What can be paid back is
 * the recent spending on a kind of travel less what was redeemed for it, limited by the points at
 * hand. The mutation checks every wish against these figures before it hands them all to the
 * shared redeeming code, then reckons the figures anew for its answer.
 */
import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { daysAgo } from "../clock";
import type { Fields } from "../features";
import { merchants } from "../merchants/merchants";
import type { Store } from "../store";
import { dateOf } from "../transactions/lists";
import { centsOf, pointsOf, worthOf } from "./points";
import { settledPurchases, sumOfAmounts } from "./purchases";
import { checkRedeemer, redeem } from "./redemptions";

type Kind = "PARTNER_TRAVEL" | "NON_PARTNER_TRAVEL";

/** Flights are booked with the travel partner; all other travel isn't. */
const merchantsOf: { [kind in Kind]: string[] } = {
  PARTNER_TRAVEL: [merchants.flights.name],
  NON_PARTNER_TRAVEL: [merchants.hotel.name, merchants.rail.name, merchants.taxi.name],
};

/**
 * In cents, not points, as it is set against purchases. Pending payouts count, so the same trip
 * isn't paid back twice.
 */
const redeemedOf = (store: Store, company: Types["Company"], kind: Kind) =>
  store
    .all("RewardRedemption")
    .filter((one) => one.company === company && one.redemptionType === kind && one.status !== "DENIED")
    .reduce((sum, { valueInCents }) => sum + valueInCents!, 0);

/** The travel of the last half year that points haven't paid back yet, as far as these points go. */
function openTravel(store: Store, company: Types["Company"], kind: Kind, points: number) {
  const purchases = settledPurchases(store, company).filter(
    (purchase) =>
      merchantsOf[kind].includes(purchase.cleanedMerchantName ?? "") && dateOf(purchase) >= daysAgo(store, 180),
  );
  // Redemptions can exceed the purchases still within the half year, hence the floor of 0.
  const open = Math.max(0, sumOfAmounts(purchases) - redeemedOf(store, company, kind));
  const rate = Math.round(worthOf(kind) * 10_000);
  // Rounded down, so that points never pay back more than was spent. With 1,005 cents open at a
  // rate of 80 hundredths of a cent, 1,256.25 becomes 1,256 points.
  const amountInPointsAvailable = Math.min(points, Math.floor((open * 100) / rate));
  return {
    amountInPointsAvailable,
    amountInCentsAvailable: Math.min(open, centsOf(kind, amountInPointsAvailable)),
    redemptionRate: worthOf(kind),
  };
}

function travelInfo(store: Store, company: Types["Company"]) {
  const points = pointsOf(store, company);
  const partner = openTravel(store, company, "PARTNER_TRAVEL", points);
  // Partner travel is served first and the rest gets what remains, or the same points would be
  // offered twice. With 10,000 points and 6,000 taken by flights, 4,000 are left.
  const left = points - partner.amountInPointsAvailable;
  return { partner, nonPartner: openTravel(store, company, "NON_PARTNER_TRAVEL", left) };
}

export const fields: Fields = {
  Company: {
    hasRedeemedForTravel: (company, _, { store }) =>
      redeemedOf(store, company, "PARTNER_TRAVEL") + redeemedOf(store, company, "NON_PARTNER_TRAVEL") > 0,
    travelRewardsInfo: (company, _, { store }) => travelInfo(store, company),
  },
  Mutation: {
    redeemTravelRewards(_, { input: { travelRewardRedemptions: wishes } }, context) {
      const [first] = wishes;
      if (!first) throw new GraphQLError("Nothing to redeem");
      // The first wish names the company; the loop below holds the others to it.
      const company = checkRedeemer(context, first.companyId);
      const { partner, nonPartner } = travelInfo(context.store, company);
      const available: { [kind: string]: number } = {
        PARTNER_TRAVEL: partner.amountInPointsAvailable,
        NON_PARTNER_TRAVEL: nonPartner.amountInPointsAvailable,
      };
      for (const { companyId, redemptionType, points } of wishes) {
        if (companyId !== company.id) throw new GraphQLError("not_authorized");
        // Wishes of one kind share what is available: of 3,000 points, a wish for 2,000 leaves
        // 1,000, and a second for 1,500 is refused. An unknown kind starts at 0.
        available[redemptionType] = (available[redemptionType] ?? 0) - points;
        if (available[redemptionType]! < 0) throw new GraphQLError("There is less travel to pay back");
      }
      redeem(context, company, wishes);
      return { travelRewardsInfo: travelInfo(context.store, company) };
    },
  },
};
