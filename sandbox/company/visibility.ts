/*
 * Judges whether the caller may read an entity. `visibilityFor` fetches the caller's viewer, turns
 * away what belongs to a different company, and lets the rest through if one rule for its type
 * agrees. A viewer condenses a user's allocations into sets of budgets for the rules to ask.
 * Viewers are reckoned for all users of a store together, while the rules are gathered from the
 * features on first use and kept by the module.
 */
import type { Types } from "~/generated/api";
import { activeAllocations } from "../budgets/amounts";
import { type Context, features } from "../features";
import type { Entity, Store } from "../store";
import { permittedActions } from "./permissions";

type MaybeBudget = Types["Budget"] | null | undefined;
type MaybeUser = Types["User"] | null | undefined;

/** What decides whether somebody may read something. Nothing of another company gets as far as that. */
export type Viewer = {
  store: Store;
  user: Entity<"User">;
  /** All purchases, cards and funds of the company, as administrators, bookkeepers and auditors do. */
  seesAll: boolean;
  mayManage(budget: MaybeBudget): boolean;
  isMember(budget: MaybeBudget): boolean;
  /** What each member and vendor card has of the budget, as its owners and observers do. */
  seesShares(budget: MaybeBudget): boolean;
  assists(user: MaybeUser): boolean;
};

function viewerOf(store: Store, user: Entity<"User">): Viewer {
  // Vendor cards and retired allocations give no rights over a budget, so they drop out before the
  // three sets are built.
  const own = store
    .reckon(activeAllocations)
    .filter((part) => part.user === user && !part.isVendorCard && !part.retired);
  const joined = new Set<MaybeBudget>(own.map(({ budget }) => budget));
  const owned = new Set<MaybeBudget>(own.filter(({ isOwner }) => isOwner).map(({ budget }) => budget));
  const observed = new Set<MaybeBudget>(
    own.filter(({ budgetRole }) => budgetRole === "OBSERVER").map(({ budget }) => budget),
  );
  const groupsAround = (budget: MaybeBudget) => budget?.lineage ?? [];
  // Ownership reaches down: whoever owns a group in the budget's lineage manages the budget
  // without an allocation in it.
  const mayManage = (budget: MaybeBudget) =>
    owned.has(budget) || groupsAround(budget).some((group) => owned.has(group));
  return {
    store,
    user,
    seesAll: Boolean(permittedActions(user).viewAllTransactions),
    mayManage,
    isMember: (budget) => joined.has(budget) || mayManage(budget),
    seesShares: (budget) => observed.has(budget) || mayManage(budget),
    assists: (other) => Boolean(other?.assistants?.some((assistant) => assistant === user)),
  };
}

type Owned = { company?: unknown; user?: MaybeUser; budget?: MaybeBudget; sendingAccount?: MaybeBudget };

/**
 * Takes the first company it finds, directly or through a user, budget or account. Undefined means
 * that none is known, and then the rules alone decide.
 */
function companyOf(entity: object & { __typename?: string }) {
  if (entity.__typename === "Company") return entity;
  const { company, user, budget, sendingAccount } = entity as Owned;
  return company ?? user?.company ?? budget?.company ?? sendingAccount?.company;
}

const rules = new Map<string, ((entity: never, viewer: Viewer) => boolean)[]>();

/**
 * Filled on the first call and not on import, because `features()` has no whole list until
 * everything has loaded. A type without rules gets an empty list, which lets nobody read it.
 */
function rulesOf(type: string) {
  if (!rules.size) {
    for (const { visible = {} } of features()) {
      for (const [name, rule] of Object.entries(visible)) rules.set(name, [...(rules.get(name) ?? []), rule]);
    }
  }
  return rules.get(type) ?? [];
}

const viewers = (store: Store) => new Map(store.all("User").map((user) => [user, viewerOf(store, user)]));

/**
 * The map is keyed by the user object itself, so the context must carry the very entity that the
 * store holds.
 */
export const viewerFor = ({ store, user }: Context): Viewer => store.reckon(viewers).get(user)!;

/** Tells what the caller may read, by the rules that features export as `visible`. */
export function visibilityFor(context: Context): (entity: object & { __typename?: string }) => boolean {
  const viewer = viewerFor(context);
  return (entity) => {
    const company = companyOf(entity);
    if (company && company !== viewer.user.company) return false;
    return rulesOf(entity.__typename ?? "").some((mayRead) => mayRead(entity as never, viewer));
  };
}
