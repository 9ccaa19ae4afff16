/*
 * Holds back people whose identity check is open, and lets them through once it has ended. The
 * guard refuses requests that reach beyond the few fields of the check itself. Giving valid data
 * sets the status to REVIEWING and starts a timed check, and passTime later turns that status into
 * CLEAR. The status on the user is what links these steps.
 */
import { GraphQLError } from "graphql";
import { now, taking } from "../clock";
import { addPerson } from "../company/company";
import type { Feature, Fields } from "../features";
import type { Store } from "../store";

export function seed(store: Store) {
  const failed = addPerson(store, [110, 1, "member", "Felix", "Amberg", "identity-failed@corvena.test"]);
  const positive = addPerson(store, [111, 1, "member", "Petra", "Solis", "identity-positive@corvena.test"]);
  Object.assign(failed, { ofacStatus: "FAILED", dateOfBirth: null });
  Object.assign(positive, { ofacStatus: "POSITIVE", dateOfBirth: "1990-04-12" });
  for (const { email } of [failed, positive]) store.add("AuthenticatedUser", { email });
}

const ofChecked = ["id", "firstName", "lastName", "ofacStatus", "dateOfBirth"];
/**
 * A field that the check's own screen needs must be listed here, or the guard refuses the whole
 * request.
 */
const identityCheck = [
  "Query.ofacCurrentUser",
  "Mutation.provideOfacInfo",
  "ProvideOfacInfoPayload.ofacUser",
  ...ofChecked.map((field) => `User.${field}`),
];

/** Whoever hasn't passed the identity check is served nothing else. */
export const guard: Feature["guard"] = (asksOnlyFor, { user: { ofacStatus } }) => {
  // No status at all counts as passed, as do CLEAR and NO_DOB. REVIEWING doesn't, so sending the
  // data opens nothing by itself.
  if (!ofacStatus || ["CLEAR", "NO_DOB"].includes(ofacStatus) || asksOnlyFor(identityCheck)) return;
  throw new GraphQLError("The identity check is open", { extensions: { ofacStatus } });
};

/** Somebody looks at the data that a person has given. */
const check = taking(1);

/** The data were right. */
export function passTime(store: Store) {
  for (const user of store.all("User")) {
    if (user.ofacStatus === "REVIEWING" && check.endOf(store, user) <= now()) user.ofacStatus = "CLEAR";
  }
}

function checkInput(input: {
  dateOfBirth: string;
  socialSecurityNumber?: string | null;
  passportNumber?: string | null;
  passportCountry?: string | null;
}) {
  const hasNumber = /^\d{3}-\d{2}-\d{4}$/.test(input.socialSecurityNumber ?? "");
  const hasPassport = Boolean(input.passportNumber) && /^[A-Z]{2}$/.test(input.passportCountry ?? "");
  // Exactly one proof is wanted: equal flags mean neither or both. A number like 123-45-6789
  // without a passport gives true and false, and passes.
  if (!/^\d{4}-\d{2}-\d{2}$/.test(input.dateOfBirth) || hasNumber === hasPassport) {
    throw new GraphQLError("The personal data are incomplete");
  }
}

export const fields: Fields = {
  Query: { ofacCurrentUser: (_, __, { user }) => user },
  Mutation: {
    provideOfacInfo(_, { input }, { store, user }) {
      if (input.userId !== user.id) throw new GraphQLError("not_authorized");
      checkInput(input);
      Object.assign(user, { ofacStatus: "REVIEWING", dateOfBirth: input.dateOfBirth });
      check.begin(store, user);
      return { ofacUser: user };
    },
  },
};
