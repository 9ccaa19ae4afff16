/*
 * Writes a profile update onto the person in the store. The mutation finds the person, checks the
 * caller's rights against the whole input, and then gives that input to one function for each
 * topic: profile, role, team, address and e-mail. Each of them passes over what the input leaves
 * out and refuses what breaks its own rules. A new e-mail address is the exception to writing at
 * once, as an active person has to confirm it first.
 */
import type { Types, UpdateUserInput } from "~/generated/api";
import { storeAddress } from "../addresses/addresses";
import { addressOf, endLogin, isTaken } from "../authentication/accounts";
import { askToConfirm } from "../authentication/emailConfirmation";
import { invite } from "../authentication/invitations";
import { refuseFrozen } from "../budgets/money";
import { usersOfLogin } from "../company/actingUser";
import { permittedActions } from "../company/permissions";
import type { Context, Fields } from "../features";
import { uploadedFile } from "../storage/storage";
import type { Entity, Store } from "../store";
import {
  administratorsOf,
  checkDateOfBirth,
  checkEmail,
  checkNames,
  colleague,
  readerOf,
  refuse,
  roleOf,
} from "./personRules";
import { rightsOf } from "./rights";

type Person = Entity<"User">;

/**
 * Person and login are tied by an equal e-mail address and nothing else, so the two addresses have
 * to change together.
 */
const loginOf = ({ store }: Context, person: Types["User"]) =>
  store.all("AuthenticatedUser").find(({ email }) => email === person.email);

const mostAssistants = 10;

/** Who may change what of whom. */
function checkRights(context: Context, person: Person, input: UpdateUserInput) {
  const { user: caller } = context;
  const { updateUser, updateUserRoles } = permittedActions(caller);
  // Asked only when somebody else is changed, so a caller can still edit their own profile.
  if (person !== caller) refuseFrozen(caller);
  if (person !== caller && !(updateUser && person.company === caller.company)) refuse();
  if (person.state === "inactive") refuse();
  // Only undefined means left out. A managerId of null takes the manager away and so needs the
  // right to change roles too.
  const changesRole = [input.role, input.roleAttributes, input.managerId].some((change) => change !== undefined);
  if (changesRole && !updateUserRoles) refuse();
  if (input.assistantIds && !rightsOf(person, context).editAssistants) refuse();
}

function changeRole({ store }: Context, person: Person, { role, roleAttributes }: UpdateUserInput) {
  if (!role && !roleAttributes) return;
  // With two administrators this is false and either may step down; with one it is true for that
  // one. An empty list gives true as well, which is why companyAdmin is asked below.
  const isLast = administratorsOf(store, person.company).every((admin) => admin === person);
  if (role && role !== "ADMIN" && person.companyAdmin && isLast) refuse("A company needs an administrator");
  // Whichever of the two is left out comes from the person, so new attributes alone keep the role.
  Object.assign(person, roleOf(role ?? person.primaryRole!, roleAttributes ?? person.roleAttributes));
}

function changeTeam(context: Context, person: Person, { managerId, assistantIds }: UpdateUserInput) {
  const other = (id: string) => {
    const found = colleague(context, id);
    return found === person ? refuse() : found;
  };
  // Undefined keeps the manager, null removes them, and an id must belong to a colleague other
  // than the person.
  if (managerId !== undefined) person.manager = managerId ? other(managerId) : null;
  if (!assistantIds) return;
  if (assistantIds.length > mostAssistants) refuse("These are too many assistants");
  // Repeated ids become one assistant, though the limit above counts them as sent. An empty list
  // removes all assistants.
  person.assistants = [...new Set(assistantIds)].map(other);
}

/** Puts right where somebody is invited, who hasn't signed in yet. Whoever read the wrong address gets nothing by it. */
function correctEmail(store: Store, person: Person, email: string) {
  // Read before the next line overwrites it, because endLogin needs the former address.
  const wrong = person.email!;
  person.email = email;
  endLogin(store, wrong);
  if (person.state === "onboarding") invite(store, person);
}

/** A new address signs in once its reader has confirmed it. */
function changeEmail(context: Context, person: Person, { email, authEmail }: UpdateUserInput) {
  const { store, user: caller } = context;
  const wanted = addressOf(email ?? authEmail ?? "");
  if (!wanted || wanted === person.email) return;
  checkEmail(wanted);
  // A lookup that finds nobody falls back to the person, so both "nobody" and "the person
  // themselves" count as free.
  const isKnown = (readerOf(store, wanted, person.company) ?? person) !== person;
  if (isKnown || isTaken(store, wanted, person)) refuse("Somebody else has this e-mail address");
  if (person.state !== "active") return correctEmail(store, person, wanted);
  const login = loginOf(context, person)!;
  // A login can open several users, and somebody else may not move it for all of them. The
  // person's login replaces the caller's in the context for this count.
  if (person !== caller && usersOfLogin({ ...context, login }, login).length > 1) refuse();
  login.pendingEmail = wanted;
  askToConfirm(store, login);
}

function changeAddress({ store }: Context, person: Person, input: UpdateUserInput) {
  const { street1, street2, city, state, zipCode, country, googlePlaceId } = input;
  // The street decides whether there is an address at all; a city sent alone changes nothing.
  if (street1 == null) return;
  const address = { street1, street2, city, state, zipCode, country, googlePlaceId };
  person.defaultOrMostRecentlyUpdatedAddress = storeAddress(store, address);
}

/** The app shows what is wrong with a number under its field, and knows it by these words. */
function checkPhone(number: string | null | undefined) {
  // After an optional plus come 8 to 20 digits, spaces, brackets or hyphens: "+1 (207) 555-0100"
  // has 16 and passes.
  if (number && !/^\+?[\d ()-]{8,20}$/.test(number)) refuse("Validation Error: Phone number is invalid");
}

function changeProfile(context: Context, person: Person, input: UpdateUserInput) {
  const { avatarUrl, dateOfBirth, firstName, lastName } = input;
  if (dateOfBirth) {
    // Sending the known date again is fine, so a form may return it unchanged.
    if (person.dateOfBirth && person.dateOfBirth !== dateOfBirth) refuse("The date of birth is known already");
    checkDateOfBirth(dateOfBirth);
    person.dateOfBirth = dateOfBirth;
  }
  checkNames(firstName, lastName);
  checkPhone(input.cellPhone);
  if (avatarUrl) person.avatarUrl = uploadedFile(context, avatarUrl);
  for (const field of plainFields) if (input[field] !== undefined) Object.assign(person, { [field]: input[field] });
  // Built after the loop and from the person, so a new last name alone is joined to the stored
  // first name.
  person.displayName = `${person.firstName} ${person.lastName}`;
}

const plainFields = [
  "firstName",
  "lastName",
  "middleInitial",
  "cellPhone",
  "smsOptIn",
  "useCompanyMailingAddress",
] as const;

export const fields: Fields = {
  User: {
    hasDateOfBirth: (user) => Boolean(user.dateOfBirth),
    authenticatedUser: (user, _, context) => loginOf(context, user),
  },
  AuthenticatedUser: {
    authEmail: ({ email }) => email,
  },
  Mutation: {
    updateUser(_, { input }, context) {
      const user = context.store.find("User", input.userId);
      // Stands before the first write, so a caller without the rights changes nothing.
      checkRights(context, user, input);
      changeProfile(context, user, input);
      changeRole(context, user, input);
      changeTeam(context, user, input);
      changeAddress(context, user, input);
      changeEmail(context, user, input);
      return { user };
    },
  },
};
