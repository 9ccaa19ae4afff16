/*
 * Lists reimbursements for a company, a person, an allocation or a budget period, and says who may
 * read one or its tags. The lists go through `listed`, which drops retired records and those that
 * belong elsewhere, are hidden from the caller or miss the filter; `connection` then gets the rest
 * with the page arguments. Waiting lists and totals go by the stage that `stageOf` derives, while
 * the filter accepts the stored status as well.
 */
import type { ReimbursementStatus, ReimbursementsFilter, Types } from "~/generated/api";
import { countsIn } from "../budgets/amounts";
import { permittedActions } from "../company/permissions";
import { type Viewer, visibilityFor } from "../company/visibility";
import { connection, nodesOf, type Rank } from "../connection";
import type { Context, Feature, Fields } from "../features";
import { readAddress } from "../storage/storage";
import type { Entity, Store } from "../store";
import { reviewersOf, rolesOn } from "./approvers";
import { accountOf } from "./personalAccounts";
import { stageOf } from "./stages";

type Reimbursement = Entity<"Reimbursement">;
type Belongs = (reimbursement: Reimbursement) => boolean;

/**
 * A later time gives a lower number, 200 becoming -200 and 100 becoming -100, and the id parts two
 * of the same instant.
 */
export const latestFirst = ({ insertedAt, id }: Types["Reimbursement"]): Rank => [-insertedAt!, id!];

/**
 * No list and an empty one both mean no restriction. With `ids` in `matches` it is different: an
 * empty list there lets nothing through.
 */
const holds = (list: readonly unknown[] | null | undefined, value: unknown) => !list?.length || list.includes(value);

function matches(reimbursement: Reimbursement, { search, ids, budgetIds, statuses }: ReimbursementsFilter): boolean {
  const { id, merchantName, note, user, budget, status } = reimbursement;
  // Without a search this is empty text, which every text includes. A search may run across
  // fields, as they are joined by spaces: "cabs to" finds the merchant "Hopalong Cabs" with the
  // note "To the shoot".
  const words = (search ?? "").trim().toLowerCase();
  return (
    (!ids || ids.includes(id)) &&
    holds(budgetIds, budget?.id) &&
    (holds(statuses, stageOf(reimbursement)) || holds(statuses, status)) &&
    [merchantName, note, user?.displayName, budget?.name].join(" ").toLowerCase().includes(words)
  );
}

/** What the caller may see of those that pass the filter. */
function listed(context: Context, filter: ReimbursementsFilter | null | undefined, belongs: Belongs): Reimbursement[] {
  const canSee = visibilityFor(context);
  return context.store
    .all("Reimbursement")
    .filter((one) => !one.retiredAt && belongs(one) && canSee(one) && matches(one, filter ?? {}));
}

/** Those that wait for somebody's decision, and for nobody's before them. */
export const reimbursementsFor = (store: Store, user: Entity<"User">): Reimbursement[] =>
  store.all("Reimbursement").filter((reimbursement) => {
    const stage = stageOf(reimbursement);
    if (reimbursement.user?.company !== user.company || !["BUDGET_APPROVAL", "ADMIN_APPROVAL"].includes(stage)) {
      return false;
    }
    const { canApprove, canApproveTierTwo } = rolesOn(store, reimbursement, user);
    // Whoever decides only on the second tier doesn't get it while the budget's approval is still
    // open.
    return stage === "BUDGET_APPROVAL" ? canApprove : canApproveTierTwo;
  });

export const fields: Fields = {
  Company: {
    reimbursements: (company, { filter, ...page }, context) =>
      connection(
        listed(context, filter, ({ user }) => user?.company === company),
        page,
        latestFirst,
      ),
  },
  User: {
    reimbursements: (person, { filter, ...page }, context) =>
      connection(
        listed(context, filter, ({ user }) => user === person),
        page,
        latestFirst,
      ),
  },
  UserAllocation: {
    // Goes by person and budget, not by the allocation stored on the reimbursement.
    reimbursements: ({ user, budget }, { search, ...page }, context) =>
      connection(
        listed(context, { search }, (one) => one.user === user && one.budget === budget),
        page,
        latestFirst,
      ),
  },
  BudgetPeriod: {
    reimbursementsInfo(period, _, context) {
      // Only what the caller may see is summed, so two viewers can read different totals for one
      // period.
      const found = listed(context, {}, ({ userAllocation }) => countsIn(context.store, userAllocation, period));
      const total = (stage: ReimbursementStatus) =>
        found.filter((one) => stageOf(one) === stage).reduce((sum, { amount }) => sum + amount!, 0);
      return {
        needsApprovalTotal: total("BUDGET_APPROVAL"),
        readyForAdminTotal: total("ADMIN_APPROVAL"),
        readyToPayTotal: total("READY_TO_PAY"),
        paymentPendingTotal: total("PAYMENT_PENDING"),
        paidTotal: total("PAID"),
      };
    },
  },
  Reimbursement: {
    submitterHasLinkedBankAccount: ({ user }) => Boolean(accountOf(user!)),
    reviewers: (reimbursement, _, { store }) => reviewersOf(store, reimbursement),
    statusHistory: ({ statusHistory }, page) => connection(nodesOf(statusHistory), page),
  },
  ReimbursementImage: {
    url: ({ url }, _, context) => readAddress(context, url!),
  },
};

const mayRead = ({ user, budget }: Types["Reimbursement"], viewer: Viewer) =>
  user === viewer.user || viewer.mayManage(budget) || Boolean(permittedActions(viewer.user).viewAllReimbursements);

const ownersOfTags = (store: Store) =>
  new Map(store.all("Reimbursement").flatMap((one) => (one.tags ?? []).map((tag) => [tag, one] as const)));

export const visible: Feature["visible"] = {
  Reimbursement: mayRead,
  TransactionTag(tag, viewer) {
    const owner = viewer.store.reckon(ownersOfTags).get(tag);
    // For a viewer with a company, a tag without an owner fails the comparison, so `mayRead` is
    // not reached with nothing to take apart.
    return owner?.user?.company === viewer.user.company && mayRead(owner!, viewer);
  },
};
