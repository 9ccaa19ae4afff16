/*
 * Adds people to a company and invites them. `createUser` checks the caller and the input first,
 * then stores the person, puts them into the common budgets and orders a card if one is wanted. An
 * invitation is a separate step, open until the person is active.
 */
import type { CreateUserInput } from "~/generated/api";
import { addressOf } from "../authentication/accounts";
import { invite } from "../authentication/invitations";
import { refuseFrozen } from "../budgets/money";
import { addMember } from "../budgets/roles";
import { order } from "../cards/cardOrders";
import { now } from "../clock";
import { isPermitted, permittedActions } from "../company/permissions";
import type { Context, Fields } from "../features";
import type { Entity } from "../store";
import { checkDateOfBirth, checkEmail, checkNames, colleague, readerOf, refuse, roleOf } from "./personRules";

/**
 * Returns nothing and throws at the first rule that is broken. Rights come before the input, and a
 * card needs a right of its own.
 */
function checkNewPerson({ store, user: caller }: Context, input: CreateUserInput, address: string) {
  const company = store.find("Company", input.companyId);
  if (!isPermitted(caller, company, "createUsers")) refuse();
  if (input.requestPhysicalCard && !permittedActions(caller).cardManagePhysical) refuse();
  checkNames(input.firstName, input.lastName);
  checkEmail(address);
  if (input.dateOfBirth) checkDateOfBirth(input.dateOfBirth);
  if (readerOf(store, address, company)) refuse("user already exists");
}

/** Lets somebody into the budgets that all people of their company share. */
function joinCommonBudgets({ store }: Context, person: Entity<"User">) {
  const { company } = person;
  // Retired budgets are skipped. The default budget counts even when it doesn't add people by
  // itself.
  const common = store
    .all("Budget")
    .filter((budget) => budget.company === company && !budget.retired)
    .filter((budget) => budget.autoAddUsers || budget === company?.defaultBudget);
  for (const budget of common) addMember(store, budget, person, "NONE");
}

export const fields: Fields = {
  Mutation: {
    createUser(_, { input }, context) {
      refuseFrozen(context.user);
      // The same form of the address is checked and stored, so the search for an existing user
      // compares like with like.
      const email = addressOf(input.email);
      checkNewPerson(context, input, email);
      const { firstName, lastName, middleInitial, dateOfBirth, cellPhone, workPhone } = input;
      // `roleOf` and `colleague` can still refuse here, but they run before `add` is called, so no
      // half-made person is left in the store.
      const user = context.store.add("User", {
        ...roleOf(input.role, input.roleAttributes),
        company: context.user.company,
        firstName,
        lastName,
        middleInitial,
        displayName: `${firstName} ${lastName}`,
        email,
        dateOfBirth,
        cellPhone,
        workPhone,
        manager: input.managerId ? colleague(context, input.managerId) : null,
        userUuid: crypto.randomUUID(),
        state: "created",
        insertedAt: now(),
      });
      joinCommonBudgets(context, user);
      if (input.requestPhysicalCard) order(context, user, { cardParams: input.cardParams ?? {} });
      return { user };
    },

    sendInvitation(_, { input }, context) {
      const user = colleague(context, input.userId);
      const { createUsers, updateUser } = permittedActions(context.user);
      // Either right is enough.
      if (!(createUsers || updateUser) || user.state === "active") refuse();
      invite(context.store, user);
      return { user };
    },
  },
};
