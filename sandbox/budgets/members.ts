/*
 * Tells who belongs to a budget, who owns it, and who in the company could still be added.
 * Membership is not stored as such: it is read from the allocations of the budget's active period.
 * Managers of the groups around a budget count as implied members in some answers and not in
 * others, so check whether a resolver starts from membersOf, which adds them, or from ownMembers,
 * which does not. The resolvers filter these people and turn them into connections sorted by name.
 */
import type { RoleType, Types } from "~/generated/api";
import { connection } from "../connection";
import type { Context, Fields } from "../features";
import type { Entity, Store } from "../store";
import { isFound } from "./allocations";
import { allocationsIn, withInner } from "./amounts";

/**
 * isImplied marks somebody who is there only as a manager of a group around the budget. The role
 * is null for people outside the budget, whom the picker lists too.
 */
type Person = { user: Entity<"User">; role: RoleType | null; isImplied: boolean };

/**
 * Vendor cards have allocations too but are no members, and retired allocations no longer count. A
 * missing role is read as NONE.
 */
const ownMembers = (store: Store, budget: Types["Budget"]): Person[] =>
  allocationsIn(store, budget.activeBudgetPeriod)
    .filter(({ isVendorCard, retired }) => !isVendorCard && !retired)
    .map(({ user, budgetRole }) => ({ user: user as Entity<"User">, role: budgetRole ?? "NONE", isImplied: false }));

/** The members of a budget, and the owners of the groups around it. */
export function membersOf(store: Store, budget: Types["Budget"]): Person[] {
  // Keyed by user, so the budget's own entry comes first and stays. Somebody with NONE here and
  // MANAGER in the group around it remains NONE in this list, while ownersOf does count them as an
  // owner.
  const people = new Map(ownMembers(store, budget).map((person) => [person.user, person]));
  for (const group of budget.lineage ?? []) {
    for (const person of ownMembers(store, group)) {
      if (person.role === "MANAGER" && !people.has(person.user))
        people.set(person.user, { ...person, isImplied: true });
    }
  }
  return [...people.values()];
}

/** Those who own a budget, or a group around it, whatever they are in the budget itself. */
export const ownersOf = (store: Store, budget: Types["Budget"]): Entity<"User">[] => [
  ...new Set(
    [budget, ...(budget.lineage ?? [])]
      .flatMap((around) => ownMembers(store, around))
      .flatMap(({ role, user }) => (role === "MANAGER" ? user : [])),
  ),
];

/**
 * Inactive users are left out here, but ownMembers does not look at the state, so the two can
 * differ on who is listed.
 */
const companyPeople = ({ store, user }: Context) =>
  store.all("User").filter(({ company, state }) => company === user.company && state !== "inactive");

/**
 * The id settles the order between people with the same name.
 */
const byName = ({ displayName, id }: Entity<"User">) => [displayName ?? "", id];

/** Who can spend from a budget, or from those in a group, without owning it. */
const membersInside = (store: Store, budget: Types["Budget"]) =>
  new Set(
    withInner(store, budget as Entity<"Budget">)
      .filter((inner) => inner === budget || !inner.retired)
      .flatMap((inner) => ownMembers(store, inner))
      .flatMap(({ role, user }) => (role === "NONE" ? user : [])),
  );

type Page = Parameters<typeof connection>[1];

function peopleConnection(people: (Person & { inBudget: boolean })[], page: Page) {
  const listed = connection(people, page, ({ user }) => byName(user));
  // The user becomes the node, while role and inBudget go on the edge, because they hold for this
  // budget and not for the user as such.
  const edges = listed.edges.map(({ cursor, node: { user, role, inBudget } }) => ({
    cursor,
    node: user,
    role,
    inBudget,
  }));
  return { ...listed, edges };
}

/**
 * Builds the set once and returns a test to run on many people. Implied members are not in it.
 */
const isIn = (store: Store, budget: Types["Budget"]) => {
  const members = new Set(ownMembers(store, budget).map(({ user }) => user));
  return (user: Entity<"User">) => members.has(user);
};

export const fields: Fields = {
  Budget: {
    users(budget, { search, role, excludeImplied, ...page }, { store }) {
      const people = membersOf(store, budget).filter(
        (person) =>
          isFound(person.user.displayName, search) &&
          (!role || person.role === role) &&
          !(excludeImplied && person.isImplied),
      );
      return peopleConnection(
        people.map((person) => ({ ...person, inBudget: true })),
        page,
      );
    },
    // Counts from the same list as users, so the two agree when excludeImplied is the same and no
    // search or role is given.
    budgetUsersCount: (budget, { excludeImplied }, { store }) =>
      membersOf(store, budget).filter(({ isImplied }) => !(excludeImplied && isImplied)).length,
    // For a group this takes in the budgets inside it that are not retired. The set counts a
    // person once, however many of them they are in.
    budgetMembersCount: (budget, _, { store }) => membersInside(store, budget).size,
    // Counts the budget's own managers only; those of the groups around it are not added.
    budgetOwnersCount: (budget, _, { store }) => ownMembers(store, budget).filter(({ role }) => role !== "NONE").length,
    // A manager of a surrounding group who has no allocation here is still listed as unassigned.
    unassignedUsers(budget, { search, ...page }, context) {
      const isMember = isIn(context.store, budget);
      const people = companyPeople(context).filter((user) => !isMember(user) && isFound(user.displayName, search));
      return connection(people, page, byName);
    },
    // Its people are found from the budget that it comes with.
    budgetPeoplePicker: (budget) => ({ id: btoa(`BudgetPeoplePicker:${budget.id}`), budget }),
  },
  BudgetPeoplePicker: {
    // Starts from the company's people, so an inactive member is not counted. Together with
    // notInBudgetUserCount it adds up to everybody in companyPeople.
    inBudgetUserCount: (picker, _, context) =>
      companyPeople(context).filter(isIn(context.store, budgetOf(picker))).length,
    notInBudgetUserCount(picker, _, context) {
      const isMember = isIn(context.store, budgetOf(picker));
      return companyPeople(context).filter((user) => !isMember(user)).length;
    },
    users(picker, { searchFirstAndLastName, inBudget, role, excludeImplied, ...page }, context) {
      // Unlike the two counts above, this takes implied members as being in the budget, unless
      // excludeImplied is set.
      const members = new Map(membersOf(context.store, budgetOf(picker)).map((person) => [person.user, person]));
      const people = companyPeople(context)
        .map((user) => {
          const person = members.get(user);
          const isMember = Boolean(person && !(excludeImplied && person.isImplied));
          // People outside the budget get a null role, so asking for a role also shuts them out.
          // isImplied is there only to fit Person; peopleConnection does not pass it on.
          return { user, role: (isMember && person?.role) || null, isImplied: false, inBudget: isMember };
        })
        .filter(
          (person) =>
            isFound(`${person.user.firstName} ${person.user.lastName}`, searchFirstAndLastName) &&
            (inBudget == null || person.inBudget === inBudget) &&
            (!role || person.role === role),
        );
      return peopleConnection(people, page);
    },
  },
};

/**
 * The generated type has no budget, hence the cast. It holds only for pickers made by
 * budgetPeoplePicker, which puts the budget on the object. Standing below fields does no harm,
 * since the resolvers call it only after the module has loaded.
 */
const budgetOf = (picker: Types["BudgetPeoplePicker"]) => (picker as { budget: Types["Budget"] }).budget;
