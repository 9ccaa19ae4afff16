/*
 * Takes in requests for reimbursement, changes them, sends them again and withdraws them. For a
 * new request as for a change, purchase or trip makes the part that differs by kind, and fill
 * checks it and adds the images and tags. submit then opens a round of approval, for new requests,
 * denied ones sent again and the demo data. A change alone doesn't submit: a denied request stays
 * denied until resubmitReimbursement is called.
 */
import { GraphQLError } from "graphql";
import type { ReimbursementImageInput, TagValueAssignment, Types, WaypointInput } from "~/generated/api";
import { activeAllocation, availableFunds, isSpendable, seriesWith } from "../budgets/allocations";
import { record } from "../budgets/events";
import { refuseFrozen } from "../budgets/money";
import { now } from "../clock";
import { isPermitted } from "../company/permissions";
import type { Context, Fields } from "../features";
import { describeFile, uploadAddress, uploadedFile } from "../storage/storage";
import type { Entity, Store } from "../store";
import { changeTags } from "../tags/assignments";
import { isCompleted, tagsForNew } from "../tags/tags";
import { addStep } from "./approvers";
import { rightsOn, seenReimbursement } from "./decisions";
import { lackOf } from "./funds";
import { worthOf } from "./mileage";

type Reimbursement = Entity<"Reimbursement">;
type Allocation = Entity<"UserAllocation">;

/**
 * Its type is never, so it can stand where a value is expected, as in partOf, without widening the
 * result.
 */
const refuse = (reason = "not_authorized"): never => {
  throw new GraphQLError(reason);
};

/** What both kinds of inputs have in common. */
type Input = {
  note: string;
  occurredAt: number;
  images?: readonly ReimbursementImageInput[] | null;
  tagValueAssignments?: readonly TagValueAssignment[] | null;
};

type PurchaseInput = { amount: number; merchantName: string };
type MileageInput = {
  mileage: number;
  waypoints?: readonly WaypointInput[] | null;
  calculatedMileage?: number | null;
  overrideNote?: string | null;
};

/** How much a company's people may ask for in one day. */
const dailyLimit = 1_000_000;

/**
 * The reimbursement being changed is left out, or its old amount would count beside the new one.
 * When others asked for 500,000 and one goes from 300,000 to 400,000, the day comes to 900,000 and
 * not to 1,200,000. Denied requests count, retired ones don't.
 */
function askedToday(store: Store, company: Types["Company"] | null | undefined, except: Reimbursement | null) {
  // The clock counts in seconds and Date in milliseconds, hence the factors. The day begins at
  // midnight in the server's time zone.
  const today = new Date(now() * 1000).setHours(0, 0, 0, 0) / 1000;
  return store
    .all("Reimbursement")
    .filter((one) => one !== except && !one.retiredAt && one.insertedAt! >= today && one.user?.company === company)
    .reduce((sum, { amount }) => sum + amount!, 0);
}

/** An image belongs to one reimbursement: whoever sends a request again, whose answer was lost, doesn't get it twice. */
function takeImages(context: Context, reimbursement: Reimbursement | null, images: Input["images"]) {
  const { store } = context;
  const own = reimbursement?.images ?? [];
  // The list replaces the former one: an image that isn't named again, by its id or its address,
  // is dropped from the reimbursement.
  return (images ?? []).map(({ id, url, filename }) => {
    const known = own.find((image) => image.id === id);
    if (known) return known;
    const path = uploadedFile(context, url);
    // Retired reimbursements don't count as owners, so an image of a deleted request can be used
    // for a new one.
    const owner = store
      .all("Reimbursement")
      .find((one) => !one.retiredAt && one.images?.some((image) => image.url === path));
    if (owner && owner !== reimbursement) refuse("Validation Error: this image is on another reimbursement");
    // The same upload sent again without its id finds the record it already has, instead of
    // getting a second one.
    const again = own.find((image) => image.url === path);
    return (
      again ?? store.add("ReimbursementImage", { url: path, filename: filename || describeFile(store, path).name })
    );
  });
}

const purchase = ({ amount, merchantName }: PurchaseInput): Types["Reimbursement"] => {
  if (!merchantName.trim()) refuse("Validation Error: the merchant is missing");
  return { type: "PURCHASE", amount, merchantName: merchantName.trim() };
};

const trip = (
  { store, user }: Context,
  { mileage, waypoints, calculatedMileage, overrideNote }: MileageInput,
  at: number,
): Types["Reimbursement"] => ({
  type: "MILEAGE",
  mileage,
  amount: worthOf(mileage, user.company?.reimbursementsInfo, at),
  calculatedMileage,
  overrideNote: overrideNote?.trim() || null,
  waypoints: (waypoints ?? []).map((waypoint) => store.add("ReimbursementWaypoint", waypoint)),
});

/** Fills in a reimbursement, a new one too, or refuses what a company wouldn't pay for. */
function fill(
  context: Context,
  known: Reimbursement | null,
  { budget, user }: Allocation,
  subject: Types["Reimbursement"],
  { note, occurredAt, images, tagValueAssignments }: Input,
): Types["Reimbursement"] {
  const { store } = context;
  const amount = subject.amount!;
  const company = user?.company;
  const { reimbursementLimit } = company?.reimbursementsInfo ?? {};
  if (amount <= 0) refuse("Validation Error: nothing is asked for");
  if (!note.trim()) refuse("Validation Error: the business purpose is missing");
  // Leaves a day's margin, 86,400 seconds, as the date may have begun already in another time
  // zone.
  if (occurredAt > now() + 86_400) refuse("Validation Error: the day is still to come");
  // Without a limit, or with 0, any amount passes. An amount equal to the limit passes too.
  if (reimbursementLimit && amount > reimbursementLimit) refuse("The amount exceeds reimbursement limit");
  // Exactly the limit is still allowed: after 960,000, another 40,000 passes and 40,001 doesn't.
  if (askedToday(store, company, known) + amount > dailyLimit) refuse("The company exceeds daily limit");
  // The checks above only read. From here on records may be added to the store, so a new check
  // that needs neither images nor tags belongs above.
  const taken = takeImages(context, known, images);
  if (subject.type === "PURCHASE" && !taken.length) refuse("Validation Error: the receipt is missing");
  // While the budget stays the same, the tags keep their values. Another budget brings its own
  // set, in which the required ones have to be filled in anew.
  const tags = known?.budget === budget ? known!.tags! : tagsForNew(store, budget);
  // Comes before the check for required tags, so that values sent with this very request count.
  changeTags(store, tags, tagValueAssignments ?? []);
  if (tags.some((tag) => tag.isRequired && !isCompleted(tag))) refuse("Validation Error: a required field is empty");
  return { ...subject, user, budget, note: note.trim(), occurredAt, images: taken, tags };
}

/** Somebody's own part of a budget, as it is now. Who names it may have seen it before the present period began. */
function partOf(store: Store, user: Types["User"], id: string): Allocation {
  const named = store.find("UserAllocation", id);
  // The answer is the present part, not the one that was named. An id from an earlier period
  // passes because it is in the same series; somebody else's id in the same budget isn't, and is
  // refused.
  const part = activeAllocation(store, named.budget, user);
  return part && isSpendable(part) && seriesWith(store, part).includes(named) ? part : refuse();
}

function create(context: Context, subject: Types["Reimbursement"], allocationId: string, input: Input) {
  const { store, user } = context;
  refuseFrozen(user);
  const { company } = user;
  if (!company?.reimbursementsInfo?.active || !isPermitted(user, company, "reimbursementCreate")) refuse();
  const userAllocation = partOf(store, user, allocationId);
  const reimbursement = store.add("Reimbursement", {
    ...fill(context, null, userAllocation, subject, input),
    userAllocation,
    status: "AWAITING_APPROVAL",
    insertedAt: now(),
  });
  submit(store, reimbursement);
  return { reimbursement };
}

/** Puts it before its approvers. */
export function submit(store: Store, reimbursement: Reimbursement, at?: number): void {
  const { budget, user, amount, note } = reimbursement;
  reimbursement.status = "AWAITING_APPROVAL";
  // On a request sent again this step begins a new round, so the earlier denial no longer fills a
  // slot in reviewersOf. Without a time, addStep takes the present one.
  addStep(store, reimbursement, { actor: user!, status: "AWAITING_APPROVAL", at });
  record(
    store,
    "ReimbursementRequested",
    { budget: budget!, by: user, at, about: [user] },
    { amount, note, forUser: user },
  );
}

type Change = Input & { id: string; userAllocationId?: string | null; fundsTransferRequest?: boolean | null };

function update(
  context: Context,
  type: Reimbursement["type"],
  input: Change,
  makeSubject: () => Types["Reimbursement"],
) {
  const { store } = context;
  const reimbursement = editable(context, input.id);
  // Object.assign below would leave the fields of the former kind in place, such as the waypoints
  // of a trip that became a purchase.
  if (reimbursement.type !== type) refuse("Validation Error: it is of another kind");
  const { budget, user } = reimbursement;
  const present = activeAllocation(store, budget, user) ?? refuse();
  // Looks for a part of the submitter's, not the caller's, since an administrator may be the one
  // who edits.
  const userAllocation = input.userAllocationId ? partOf(store, user!, input.userAllocationId) : present;
  // makeSubject is called only now, after the rights and the kind are checked, because trip adds
  // waypoints to the store.
  Object.assign(reimbursement, fill(context, reimbursement, userAllocation, makeSubject(), input), { userAllocation });
  // Comes after the new values are assigned, as lackOf is given just the reimbursement. Where the
  // budget's funds are shared, the amount is held against what is available, unless the budget is
  // limitless.
  const isBeyond = userAllocation.shareBudgetFunds
    ? !userAllocation.budget?.limitless && reimbursement.amount! > availableFunds(store, userAllocation)
    : lackOf(store, reimbursement) > 0;
  // With fundsTransferRequest the change goes through although the funds don't cover it.
  if (isBeyond && !input.fundsTransferRequest) refuse("Insufficient funds");
  return { reimbursement };
}

function editable(context: Context, id: string): Reimbursement {
  refuseFrozen(context.user);
  const reimbursement = seenReimbursement(context, id);
  return rightsOn(context, reimbursement).edit ? reimbursement : refuse();
}

export const fields: Fields = {
  Mutation: {
    generateReimbursementImageUploadUrl: (_, __, context) => ({ url: uploadAddress(context) }),
    createReimbursementForPurchase: (_, { input }, context) =>
      create(context, purchase(input), input.userAllocationId, input),
    createReimbursementForMileage: (_, { input }, context) =>
      create(context, trip(context, input, input.occurredAt), input.userAllocationId, input),
    updateReimbursementForPurchase: (_, { input }, context) =>
      update(context, "PURCHASE", input, () => purchase(input)),
    updateReimbursementForMileage: (_, { input }, context) =>
      update(context, "MILEAGE", input, () => trip(context, input, input.occurredAt)),
    resubmitReimbursement(_, { input }, context) {
      const reimbursement = editable(context, input.id);
      // editable also lets through a request that still waits. Sent again, it would get a second
      // AWAITING_APPROVAL step and another event.
      if (reimbursement.status !== "DENIED") refuse("It waits for its approval already");
      submit(context.store, reimbursement);
      return { reimbursement };
    },
    deleteReimbursement(_, { input }, context) {
      refuseFrozen(context.user);
      const reimbursement = seenReimbursement(context, input.id);
      // Has to be asked before retiredAt is set, since a retired reimbursement gives nobody the
      // right to delete it.
      if (!rightsOn(context, reimbursement).delete) refuse();
      // The record stays in the store. Being retired takes it out of the alerts and the day's sum,
      // and closes all decisions on it.
      Object.assign(reimbursement, { status: "DELETED", retiredAt: now() });
      const { budget, user, amount } = reimbursement;
      const deed = { budget: budget!, by: user, about: [user] };
      record(context.store, "ReimbursementRequestWithdrawn", deed, { amount, forUser: user });
      return { reimbursement };
    },
  },
};
