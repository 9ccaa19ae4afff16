/*
 * Builds the two forms in which the backend's errors arrive and checks what `demandsOf` reads from
 * each. The order of the errors matters, since an earlier demand can hide a later one.
 */
import { CombinedGraphQLErrors, ServerError } from "@apollo/client/errors";
import { expect, test } from "vitest";
import { demandsOf } from "./graphQLErrors";
import { updateDemand } from "./updateDemand";

const update = { response: { status: 400, body: { message: updateDemand } } };
const unauthorized = { response: { status: 401 } };
const identity = { ofacStatus: "FAILED" };

const answered = (...extensions: Record<string, unknown>[]) =>
  new CombinedGraphQLErrors({ data: null, errors: extensions.map((each) => ({ message: "", extensions: each })) });
/**
 * Here the errors are text in the body of a refused request and have to be parsed first. Without
 * extensions the list is empty and only the status speaks.
 */
const refused = (status: number, ...extensions: object[]) => {
  const bodyText = JSON.stringify({ errors: extensions.map((each) => ({ extensions: each })) });
  return new ServerError("", { response: new Response(null, { status }), bodyText });
};

/**
 * `ofacStatus` is left out because `toEqual` treats a missing field and an undefined one alike.
 */
const nothing = { needsUpdate: false, isUnauthorized: false };

// An update doesn't end the search, so a token demanded after it counts too. An identity check or
// a token does: `{}`, 401, "FAILED" yields only `isUnauthorized`.
test.each([
  ["an expired token", answered(unauthorized), { ...nothing, isUnauthorized: true }],
  ["a newer app, and then a new token", answered(update, unauthorized), { needsUpdate: true, isUnauthorized: true }],
  ["an identity check before a new token", answered(identity, unauthorized), { ...nothing, ofacStatus: "FAILED" }],
  ["the first demand alone", answered({}, unauthorized, identity), { ...nothing, isUnauthorized: true }],
  ["a refused request", refused(401), { ...nothing, isUnauthorized: true }],
  ["errors in a refused request", refused(400, update), { ...nothing, needsUpdate: true }],
  ["nothing, without a connection", new TypeError("Network request failed"), nothing],
])("the backend demands %s", (_, error, demands) => expect(demandsOf(error)).toEqual(demands));
