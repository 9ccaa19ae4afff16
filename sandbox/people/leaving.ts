/*
 * Lets a person go: retires their cards, takes them out of budgets and away from colleagues, then
 * ends their login. The entity stays in the store as inactive, so older records can still refer to
 * it.
 */
import { endLogin } from "../authentication/accounts";
import { activeAllocationsOf } from "../budgets/allocations";
import { ownersOf } from "../budgets/members";
import { refuseFrozen } from "../budgets/money";
import { changeRoles } from "../budgets/roles";
import { retireCard } from "../cards/use";
import type { Context, Fields } from "../features";
import type { Entity } from "../store";
import { colleague, refuse } from "./personRules";
import { rightsOf } from "./rights";

/** Takes somebody out of all budgets. One that they owned alone goes to whoever lets them go. */
function leaveBudgets(context: Context, person: Entity<"User">) {
  const { store, user: caller } = context;
  for (const { budget, retired } of activeAllocationsOf(store, person)) {
    if (retired) continue;
    const owned = budget as Entity<"Budget">;
    const owners = ownersOf(store, owned);
    // With two owners the other one simply remains, and the caller gets no role.
    const isLastOwner = owners.length === 1 && owners[0] === person;
    // The caller comes before the removal in the list, so the budget has a new owner by the time
    // the last one goes.
    changeRoles(context, owned, [
      ...(isLastOwner ? [{ userId: caller.id, role: "MANAGER" as const }] : []),
      { userId: person.id, role: "DELETE" },
    ]);
  }
}

/** Nobody is managed or assisted by somebody who has gone. */
function leaveColleagues({ store }: Context, person: Entity<"User">) {
  for (const other of store.all("User")) {
    if (other.manager === person) other.manager = null;
    // Assigns a filtered copy and leaves the former array untouched.
    if (other.assistants?.includes(person)) other.assistants = other.assistants.filter((one) => one !== person);
  }
}

export const fields: Fields = {
  Mutation: {
    deleteUser(_, { input }, context) {
      const { store, user: caller } = context;
      refuseFrozen(caller);
      const person = colleague(context, input.userId);
      if (!rightsOf(person, context).delete) refuse();
      for (const card of store.all("Card")) if (card.user === person && !card.deleted) retireCard(store, card);
      leaveBudgets(context, person);
      leaveColleagues(context, person);
      Object.assign(person, {
        state: "inactive",
        companyAdmin: false,
        budgetOwner: false,
        activeUserAllocation: null,
        registrationToken: null,
      });
      endLogin(store, person.email!);
      return { id: person.id };
    },
  },
};
