import type { Types } from "~/generated/api";
import type { Context } from "../features";
import { permittedActions } from "./permissions";

type Owned = { __typename?: string; company?: unknown; user?: Types["User"] | null; budget?: Types["Budget"] | null };

/**
 * Tells what the caller may see: nothing of other companies, and of their own what is theirs or belongs
 * to a budget that they manage. Administrators and bookkeepers see all of it. What names no owner, such as
 * a receipt, can only be reached through what it belongs to.
 */
export function visibilityFor({ store, user }: Context): (entity: object) => boolean {
  const seesAll = permittedActions(user).viewAllTransactions;
  const allocations = store.all("UserAllocation").filter((allocation) => allocation.user === user);
  const joined = new Set<unknown>(allocations.map(({ budget }) => budget));
  const managed = new Set<unknown>(allocations.filter(({ isOwner }) => isOwner).map(({ budget }) => budget));
  return (entity) => {
    const { __typename, company: named, user: owner, budget }: Owned = entity;
    const company = __typename === "Company" ? entity : (named ?? owner?.company ?? budget?.company);
    if (company !== user.company) return false;
    if (seesAll) return true;
    if (owner) return owner === user || managed.has(budget);
    const shared = __typename === "Budget" ? entity : budget;
    return !shared || joined.has(shared);
  };
}
