/*
 * Fills the store with example reimbursements and replays what became of them. seed writes the
 * companies' settings and the linked accounts; history turns each Seed into a reimbursement,
 * submits it and runs its path of deeds. The settings have to be there first, since trips are
 * priced with them. The deeds go through the same decide as a user's, so a path with an approver
 * who isn't eligible, or in an impossible order, throws.
 */
import type { Types } from "~/generated/api";
import { activeAllocation } from "../budgets/allocations";
import { daysAgo, toSeconds } from "../clock";
import { connection } from "../connection";
import type { Size } from "../features";
import { type MerchantKey, merchants } from "../merchants/merchants";
import { keepSlip } from "../receipts/paper";
import type { Entity, Store } from "../store";
import { tagsForNew } from "../tags/tags";
import { valuesOf } from "../tags/tagTypes";
import { decide } from "./decisions";
import { submit } from "./filing";
import { worthOf } from "./mileage";
import { failPayment, settlePayment } from "./payouts";

type Reimbursement = Entity<"Reimbursement">;

/** Where it went, what it cost or how far it was, and why. */
type Subject = [what: MerchantKey, cents: number, note: string] | [what: "trip", miles: number, note: string];
type Deed = (reimbursement: Reimbursement, store: Store, at: number) => void;
/**
 * Whatever follows the note is the path, in the order in which it happened.
 */
type Seed = [submitter: number, budget: number, daysAgo: number, ...Subject, ...path: Deed[]];

/**
 * Only the approver's number is kept here. The user is looked up when the deed runs, because the
 * table of seeds is built before there is a store.
 */
const by =
  (approver: number, deed: Parameters<typeof decide>[1], note?: string): Deed =>
  (reimbursement, store, at) =>
    decide(store, deed, reimbursement, { actor: store.entity("User", approver), note, at });

const arrives: Deed = (reimbursement, store, at) => settlePayment(store, reimbursement, at);
const comesBack: Deed = (reimbursement, store, at) => failPayment(store, reimbursement, { pushReturnCode: "R03" }, at);

/** What people asked back, and what has become of it since, a day after another. */
const seeds: Seed[] = [
  [3, 1, 0, "taxi", 2_450, "To the printers and back"],
  [5, 1, 1, "stationery", 1_890, "Tape for the set"],
  [3, 3, 4, "trip", 24.6, "Scouting at the lighthouse", by(4, "approve")],
  [8, 4, 2, "lunch", 31_500, "Dinner for the ferry people"],
  [2, 3, 3, "rail", 6_400, "Visit to the museum"],
  [7, 7, 9, "props", 5_200, "Ship's lantern", by(4, "approve")],
  [3, 1, 12, "coffee", 1_260, "Coffee for the crew", by(2, "deny", "Please use the team's card for this.")],
  [5, 7, 60, "fuel", 4_210, "Van to the harbour", by(9, "approve")],
  [6, 8, 62, "lights", 3_800, "Bulbs for the softboxes", by(1, "approve")],
  [3, 3, 65, "trip", 12.5, "Meeting at the museum", by(4, "approve"), by(1, "approve"), comesBack],
  [3, 1, 70, "stationery", 940, "Pencils", by(2, "approve"), by(1, "approve"), arrives],
  [5, 1, 75, "taxi", 1_775, "To the shoot", by(2, "approve"), by(1, "approve"), by(1, "markPaid")],
  // Fernhill pays by hand.
  [12, 12, 1, "beans", 1_840, "Beans for a tasting"],
  [12, 12, 2, "fuel", 3_150, "Delivery van"],
  [12, 12, 3, "stationery", 620, "Chalk for the board"],
  [12, 12, 5, "trip", 8.2, "Delivery to the market"],
  [12, 12, 6, "taxi", 1_100, "Home after the late shift"],
];

/** Who has linked an account, with the last digits of its number. */
const accounts: [user: number, lastFour: string][] = [
  [3, "5306"],
  [6, "0075"],
  [12, "6634"],
];

/**
 * The month has to be given, even though it is 0: Date would take a single number for
 * milliseconds, not for a year.
 */
const yearFrom = (years: number) => toSeconds(new Date(new Date().getFullYear() + years, 0));

export function seed(store: Store) {
  // Index 0 gives last year the rate 670, index 1 gives this year 700. A range ends one second
  // before the next begins, so no moment belongs to two.
  const mileageRateByRange = [670, 700].map((rate, index) => ({
    start: yearFrom(index - 1),
    end: yearFrom(index) - 1,
    rate,
  }));
  const info = { active: true, hasUsedReimbursements: true, mileageRateDefault: 700, mileageRateByRange };
  store.entity("ReimbursementsInfo", 1, {
    ...info,
    achIsActive: true,
    achIsFrozen: false,
    reimbursementLimit: 250_000,
  });
  const ofFernhill = store.entity("ReimbursementsInfo", 2, { ...info, achIsActive: false });
  store.entity("Company", 2, { reimbursementsInfo: ofFernhill });
  for (const [number, lastFour] of accounts) {
    const account = { isActive: true, lastFour, routingNumber: "011000015" };
    // The account gets the number of its user, so a user can have one of these at most.
    const linked = store.entity("ReimbursementBankAccount", number, account);
    store.entity("User", number, { activeReimbursementBankAccount: linked });
  }
}

const stops = ["400 Harbour Ln, Portland, ME 04101", "7 Quarry St, Portland, ME 04102", "52 Mill Creek Rd, ME 04106"];

function subjectOf(
  store: Store,
  number: number,
  [what, size]: Subject,
  user: Types["User"],
  at: number,
): Types["Reimbursement"] {
  if (what === "trip") {
    const waypoints = stops.map((address, order) => {
      // Each stop lies 0.02 degrees further on both axes: 43.6 and -70.3, then 43.62 and -70.28,
      // then 43.64 and -70.26.
      const coordinates = { latitude: 43.6 + order / 50, longitude: -70.3 + order / 50 };
      return store.add("ReimbursementWaypoint", { address, order, coordinates });
    });
    // Priced for the day of the trip and not for today, as the rate depends on the year.
    const amount = worthOf(size, user.company?.reimbursementsInfo, at);
    return { type: "MILEAGE", mileage: size, calculatedMileage: size, amount, waypoints };
  }
  const { name } = merchants[what];
  // The number keeps the slips apart, since several seeds name the same merchant.
  const filename = `reimbursement-${number}.pdf`;
  const image = store.add("ReimbursementImage", { filename, url: keepSlip(store, filename, name, size, at) });
  return { type: "PURCHASE", merchantName: name, amount: size, images: [image] };
}

/** The required ones at least. */
function filledTags(store: Store, budget: Types["Budget"]) {
  const tags = tagsForNew(store, budget);
  // Takes the first value of the tag's type, or leaves the tag empty if the type has none.
  // Optional tags stay as they are.
  for (const tag of tags)
    if (tag.isRequired) tag.selectedTagValues = connection(valuesOf(store, tag.tagType).slice(0, 1));
  return tags;
}

function ask(store: Store, number: number, [userNumber, budgetNumber, days, what, size, note, ...path]: Seed) {
  const user = store.entity("User", userNumber);
  const budget = store.entity("Budget", budgetNumber);
  // For today no hour is given, because half past nine may still be to come.
  const insertedAt = days ? daysAgo(store, days, 9, 30) : daysAgo(store, 0);
  const reimbursement = store.entity("Reimbursement", number, {
    ...subjectOf(store, number, [what, size, note] as Subject, user, insertedAt),
    user,
    budget,
    userAllocation: activeAllocation(store, budget, user),
    note,
    tags: filledTags(store, budget),
    occurredAt: insertedAt,
    insertedAt,
  });
  // Comes after the reimbursement is filled in, since submit reads its budget, user, amount and
  // note, and before the path, whose decisions need something that waits.
  submit(store, reimbursement, insertedAt);
  // The first deed falls on the day after the request. With 65 days and three deeds they are 64,
  // 63 and 62 days ago, at ten o'clock. A path may have no more deeds than days, or its last ones
  // would lie in the future.
  for (const [step, deed] of path.entries()) deed(reimbursement, store, daysAgo(store, days - 1 - step, 10));
}

/** One of many more, spread over the last months. */
function further(index: number): Seed {
  // Repeats the first three seeds in turn and leaves their path behind, so these all wait for
  // approval. Index 3 is the first seed again, 4 days ago; the days run from 1 to 150 and then
  // start over.
  const [submitter, budget, , what, size, note] = seeds[index % 3]!;
  return [submitter, budget, 1 + (index % 150), what, size, note] as Seed;
}

export function history(store: Store, { reimbursements = 0 }: Size) {
  // The written seeds come first and so keep the numbers 1 to 17, however many more are asked for.
  const all = [...seeds, ...Array.from({ length: reimbursements }, (_, index) => further(index))];
  for (const [index, seed] of all.entries()) ask(store, index + 1, seed);
}
