import type { Types } from "~/generated/api";
import { activeAllocation, isFound } from "../budgets/allocations";
import { ownersOf } from "../budgets/members";
import { daysAgo } from "../clock";
import { permittedActions } from "../company/permissions";
import { visibilityFor } from "../company/visibility";
import { connection, type Rank } from "../connection";
import type { Context, Feature, Fields } from "../features";
import type { Entity, Store } from "../store";

type Request = Entity<"UserAllocationRequest">;
type Seed = [
  number: number,
  requester: number,
  budget: number,
  amount: number,
  daysAgo: number,
  note: string,
  decided?: Types["UserAllocationRequest"],
];

const requests: Seed[] = [
  [1, 3, 1, 15_000, 1, "Shelves for the prop room"],
  [2, 8, 4, 6_000, 2, "Dinner with the lighthouse keepers"],
  [3, 5, 1, 90_000, 9, "A second sofa", { resolution: "DENIED", resolutionNote: "One is enough for now." }],
  [4, 3, 3, 22_000, 16, "Night train to the shoot", { resolution: "APPROVED" }],
];

/** What people asked for, once they are in their budgets. */
export function history(store: Store) {
  for (const [number, userNumber, budgetNumber, amount, days, note, decided] of requests) {
    const requester = store.entity("User", userNumber);
    const sendingAccount = store.entity("Budget", budgetNumber);
    store.entity("UserAllocationRequest", number, {
      requester,
      sendingAccount,
      receivingAccount: activeAllocation(store, sendingAccount, requester),
      amount,
      note,
      requestedAt: daysAgo(store, days, 10, 40),
      resolution: "PENDING",
      resolver: decided ? ownersOf(store, sendingAccount)[0] : null,
      resolvedAt: decided ? daysAgo(store, days - 1, 9, 15) : null,
      ...decided,
    });
  }
}

const isPending = ({ resolution }: Request) => resolution === "PENDING";

const pendingFirst = (request: Request): Rank => [Number(!isPending(request)), -request.requestedAt!, request.id];

const isFor = (store: Store, user: Types["User"], { sendingAccount, requester }: Request) =>
  requester !== user && ownersOf(store, sendingAccount!).some((owner) => owner === user);

/** The requests that somebody is to decide. */
export const requestsFor = (store: Store, user: Types["User"]): Request[] =>
  store.all("UserAllocationRequest").filter((request) => isPending(request) && isFor(store, user, request));

type Filters = {
  search?: string | null;
  budgetIds?: readonly (string | null)[] | null;
  requesterIds?: readonly (string | null)[] | null;
  resolution?: readonly unknown[] | null;
  first?: number | null;
  after?: string | null;
};

/** Empty filters restrict nothing. */
function listed(
  context: Context,
  { search, budgetIds, requesterIds, resolution, ...page }: Filters,
  belongs: (request: Request) => boolean,
) {
  const canSee = visibilityFor(context);
  const isAmong = (list: readonly unknown[] | null | undefined, value: unknown) =>
    !list?.length || list.includes(value);
  const found = context.store
    .all("UserAllocationRequest")
    .filter(
      (request) =>
        canSee(request) &&
        belongs(request) &&
        isAmong(budgetIds, request.sendingAccount?.id) &&
        isAmong(requesterIds, request.requester?.id) &&
        isAmong(resolution, request.resolution) &&
        isFound([request.requester?.displayName, request.sendingAccount?.name, request.note].join(" "), search),
    );
  return connection(found, page, pendingFirst);
}

export const fields: Fields = {
  User: {
    sentUserAllocationRequests: (user, filters, context) =>
      listed(context, filters, ({ requester }) => requester === user),
    receivedUserAllocationRequests: (user, filters, context) =>
      listed(context, filters, (request) => isFor(context.store, user, request)),
  },
  Company: {
    userAllocationRequests: (company, filters, context) =>
      listed(context, filters, ({ sendingAccount }) => sendingAccount?.company === company),
  },
};

export const visible: Feature["visible"] = {
  UserAllocationRequest: ({ requester, sendingAccount }, viewer) =>
    requester === viewer.user ||
    viewer.mayManage(sendingAccount) ||
    Boolean(permittedActions(viewer.user).viewAllAllocationRequests),
};
