/*
 * Works out what a person may do and what the caller may do with them, and hides personal fields
 * accordingly. rightsOf draws on two sources: the person's own allocations, role and cards, and
 * the permitted actions of the caller. The field resolvers ask it, or seesContacts, at each read
 * and give null where the caller may not look, so the rest of the answer still arrives.
 */
import type { Types } from "~/generated/api";
import { activeAllocationsOf } from "../budgets/allocations";
import { isPhysical } from "../cards/cards";
import { usersOfLogin } from "../company/actingUser";
import { permittedActions } from "../company/permissions";
import { connection } from "../connection";
import type { Context, Fields } from "../features";
import type { Store } from "../store";

/**
 * A deleted card doesn't count, so somebody whose only physical card is deleted may order a first
 * one again.
 */
const hasPhysicalCard = (store: Store, user: Types["User"]) =>
  store.all("Card").some((card) => card.user === user && isPhysical(card) && !card.deleted);

/** What this person may do; what the caller may do with this person. */
export function rightsOf(person: Types["User"], { store, user: caller }: Context): Types["UserPermittedActions"] {
  // One allocation is enough, if neither it nor its budget is retired. An allocation without a
  // budget passes.
  const isMember = activeAllocationsOf(store, person).some(({ retired, budget }) => !retired && !budget?.retired);
  const ofCaller = permittedActions(caller);
  // All three must hold: a MEMBER who owns a budget isn't plain and so sees the spend report.
  const isPlain = !person.companyAdmin && !person.budgetOwner && person.primaryRole === "MEMBER";
  return {
    cardCreate: isMember,
    createVendorCard: Boolean(person.companyAdmin || person.budgetOwner),
    cardOrderCanOrderOwnFirstPhysicalCard: isMember && !hasPhysicalCard(store, person),
    haveVirtualCard: hasPhysicalCard(store, person),
    viewBudgetOwnerUserRestrictions: Boolean(person.budgetOwner),
    viewSpendReport: !isPlain,
    editAssistants: Boolean(ofCaller.updateUser),
    updatePersonalInformation: person === caller || Boolean(ofCaller.updateUser),
    delete: person !== caller && Boolean(ofCaller.updateUserRoles),
  };
}

/** A field that nobody reads but the person and those who may change it. */
const personal =
  (field: "dateOfBirth" | "defaultOrMostRecentlyUpdatedAddress") =>
  (person: Types["User"], _: unknown, context: Context) =>
    rightsOf(person, context).updatePersonalInformation ? person[field] : null;

/** Phone numbers, and what an identity check has found, are for those who can look people up. */
const seesContacts = (person: Types["User"], { user: caller }: Context) =>
  person === caller || Boolean(permittedActions(caller).userList);

export const fields: Fields = {
  User: {
    cellPhone: (person, _, context) => (seesContacts(person, context) ? person.cellPhone : null),
    workPhone: (person, _, context) => (seesContacts(person, context) ? person.workPhone : null),
    ofacStatus: (person, _, context) => (seesContacts(person, context) ? person.ofacStatus : null),
    dateOfBirth: personal("dateOfBirth"),
    defaultOrMostRecentlyUpdatedAddress: personal("defaultOrMostRecentlyUpdatedAddress"),
    permittedActions: (person, _, context) => rightsOf(person, context),
    // Goes through all users because the link is held by the one who has assistants, not by the
    // assistant.
    isAssistant: (person, _, { store }) =>
      store.all("User").some(({ assistants }) => assistants?.some((assistant) => assistant === person)),
    // Mina Osei gives "MO"; a missing name adds nothing, so somebody without a last name gets one
    // letter.
    avatarFallback: ({ firstName, lastName }) => `${firstName?.[0] ?? ""}${lastName?.[0] ?? ""}`,
    address: (person, _, context) =>
      person.useCompanyMailingAddress
        ? person.company?.mailingAddress
        : personal("defaultOrMostRecentlyUpdatedAddress")(person, _, context),
  },
  AuthenticatedUser: {
    // Users without a company are dropped before paging, so they take up no place on a page.
    companies: (login, page, context) =>
      connection(
        usersOfLogin(context, login).flatMap(({ company }) => company ?? []),
        page,
      ),
  },
  Mutation: {
    acceptTermsOfService(_, { input }, { user }) {
      // For another entity the time stays as it was, and the user is returned all the same.
      if (input.entity === "CORVENA_V1") user.termsAcceptedAt = new Date().toISOString();
      return { user };
    },
  },
};
