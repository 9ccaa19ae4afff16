import { GraphQLError } from "graphql";
import type { RoleType, Types, UserAndAmountRole } from "~/generated/api";
import { isPhysical, isVendorCard } from "../cards/cards";
import { retireCard } from "../cards/use";
import type { Context, Fields } from "../features";
import type { Entity, Store } from "../store";
import { activeAllocation, activeAllocationsOf, addAllocations, isSpendable } from "./allocations";
import { activeAllocations, allocationsIn } from "./amounts";
import { record } from "./events";
import { ownersOf } from "./members";
import { limitFor, openSeries, refuseFrozen, retireAllocation, setFunds } from "./money";
import { openPeriodsOf } from "./periods";
import { budgetPermissions } from "./rights";

type Budget = Entity<"Budget">;
type Allocation = Entity<"UserAllocation">;

/** Whether somebody with this role spends what the budget has, without an amount of their own. */
export const sharesFunds = ({ shareFunds }: Types["Budget"], role: RoleType): boolean =>
  shareFunds === "SHARE_WITH_ALL_MEMBERS" ||
  (role !== "NONE" && ["SHARE_WITH_ALL_OWNERS", "SHARE_ALL_OWNERS_BUT_MEMBERS_MANUALLY"].includes(shareFunds ?? ""));

/** Lets somebody into a budget, or back into it. It is for the company's own people, as long as they are there. */
export function addMember(store: Store, budget: Budget, user: Entity<"User">, budgetRole: RoleType): Allocation {
  if (user.company !== budget.company || user.state === "inactive") throw new GraphQLError("not_authorized");
  const holder = { budgetRole, isOwner: budgetRole === "MANAGER", shareBudgetFunds: sharesFunds(budget, budgetRole) };
  for (const period of openPeriodsOf(store, budget)) {
    const former = allocationsIn(store, period).find((one) => one.user === user && !one.isVendorCard);
    // What was given back since they left is the budget's.
    if (former) Object.assign(former, holder, { retired: false, limit: limitFor(store, former, 0) });
    else addAllocations(store, budget, { user, ...holder }, [period]);
  }
  const allocation = activeAllocation(store, budget, user)!;
  if (isSpendable(allocation)) user.activeUserAllocation ??= allocation;
  return allocation;
}

/** Takes somebody out of a budget, with the cards that spent what they had there. */
export function removeMember(store: Store, allocation: Allocation): void {
  const { budget, user } = allocation;
  const cards = store.all("Card").filter((card) => card.budget === budget && card.user === user && !card.deleted);
  for (const card of cards) if (!isPhysical(card) && !isVendorCard(card)) retireCard(store, card);
  retireAllocation(store, allocation);
  if (user?.activeUserAllocation?.budget !== budget) return;
  user!.activeUserAllocation = activeAllocationsOf(store, user).find(isSpendable) ?? null;
}

/** Those who have begun to own budgets, or have ended it, since that was last noted. */
function wronglyNoted(store: Store): Entity<"User">[] {
  const owners = new Set(
    store.reckon(activeAllocations).flatMap(({ isOwner, retired, user }) => (isOwner && !retired && user) || []),
  );
  return store
    .all("User")
    .filter((user) => Boolean(user.budgetOwner) !== (Boolean(user.companyAdmin) || owners.has(user)));
}

/** Who owns a budget may do more in the company, such as read who works there. */
export function settle(store: Store): void {
  for (const user of store.reckon(wronglyNoted)) user.budgetOwner = !user.budgetOwner;
}

/** Gives a person a role in a budget, a new one too. Gives back the one that they had. */
function changeRole(context: Context, budget: Budget, userId: string, role: UserAndAmountRole): RoleType | null {
  const { store, user: caller } = context;
  const ofCard = allocationsIn(store, budget.activeBudgetPeriod).find(({ id }) => id === userId);
  if (ofCard?.isVendorCard && role === "DELETE") {
    retireCard(store, ofCard.card as Entity<"Card">);
    return null;
  }
  const user = store.find("User", userId);
  if (user.company !== caller.company) throw new GraphQLError("not_authorized");
  const allocation = activeAllocation(store, budget, user);
  const former = allocation?.budgetRole ?? null;
  if (role === "UNSPECIFIED") return former;
  if (role === "DELETE") {
    if (allocation) removeMember(store, allocation);
  } else if (!allocation) addMember(store, budget, user, role);
  else {
    for (const part of openSeries(store, allocation))
      Object.assign(part, { budgetRole: role, isOwner: role === "MANAGER" });
    if (sharesFunds(budget, role) !== Boolean(allocation.shareBudgetFunds) && budget.shareFunds !== "SHARE_MANUALLY") {
      setFunds(store, allocation, { shareBudgetFunds: sharesFunds(budget, role) });
    }
  }
  return former;
}

const roleText = (role: RoleType | null) => (role === "NONE" ? "member" : role?.toLowerCase());

function tell(
  { store, user: by }: Context,
  budget: Budget,
  userId: string,
  role: UserAndAmountRole,
  former: RoleType | null,
) {
  const budgetUser = store.all("User").find(({ id }) => id === userId);
  const deed = { budget, by, about: [budgetUser] };
  if (!budgetUser || role === former || role === "UNSPECIFIED") return;
  if (role === "DELETE") record(store, "BudgetUserRemoved", deed, { budgetUser, priorRole: roleText(former) });
  else if (former) {
    const roles = { role: roleText(role), priorRole: roleText(former) };
    record(store, "BudgetUserRoleChange", deed, { budgetUser, ...roles });
  } else record(store, "BudgetUserAdded", deed, { budgetUser, role: roleText(role) });
}

/** All changes, or none where they would leave the budget without an owner. */
export function changeRoles(
  context: Context,
  budget: Budget,
  changes: readonly { userId: string; role: UserAndAmountRole }[],
): void {
  const { store } = context;
  const formerOwners = ownersOf(store, budget).length;
  const former = changes.map(({ userId, role }) => changeRole(context, budget, userId, role));
  if (formerOwners && !ownersOf(store, budget).length) throw new GraphQLError("A budget needs an owner");
  for (const [index, { userId, role }] of changes.entries()) tell(context, budget, userId, role, former[index]!);
}

function editableBudget(context: Context, id: string): Budget {
  refuseFrozen(context.user);
  const budget = context.store.find("Budget", id);
  if (budget.company !== context.user.company || !budgetPermissions(budget, context).changeRoles) {
    throw new GraphQLError("not_authorized");
  }
  return budget;
}

export const fields: Fields = {
  Mutation: {
    updateBudgetUser(_, { input: { budgetId, userId, role } }, context) {
      const budget = editableBudget(context, budgetId);
      changeRoles(context, budget, [{ userId, role }]);
      return { budget };
    },
    detailedUpdateUsers(_, { input: { id, users } }, context) {
      const budget = editableBudget(context, id);
      changeRoles(context, budget, users);
      return { budget };
    },
  },
};
