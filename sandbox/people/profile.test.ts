/*
 * Checks who may change and read a person's address, and which of the people a sandbox starts with
 * still owe their terms or date of birth. Each test makes its own sandbox, so a change in one
 * can't show in another.
 */
import { expect, test } from "vitest";
import { ask, change, read } from "../ask";
import { createSandbox } from "../sandbox";

const minaMovesTo = (street1: string) => `mutation {
  updateUser(input: { userId: "${btoa("User:3")}", street1: "${street1}", city: "Bath", state: "ME", zipCode: "04530" }) {
    user { displayName address: defaultOrMostRecentlyUpdatedAddress { street1 verified } }
  }
}`;

test.each([
  ["they themselves", "member@corvena.test", { street1: "5 Elm St", verified: true }],
  ["an administrator", "admin@corvena.test", { street1: "5 Elm St", verified: true }],
  ["a colleague", "tomas@harbourlane.test", undefined],
  ["another company", "lena@fernhill.test", undefined],
])("somebody's address is changed by %s, or not at all", async (_, email, address) => {
  const answer = await (await ask(createSandbox(), email, minaMovesTo("5 Elm St"))).json();
  // A refused mutation carries no updateUser, so the left side is undefined, just as the right
  // side is in the rows without an address.
  expect(answer.data.updateUser?.user).toEqual(address && { displayName: "Mina Osei", address });
});

test.each([
  ["member@corvena.test", "52 Mill Creek Rd"],
  ["admin@corvena.test", "52 Mill Creek Rd"],
  ["manager@corvena.test", undefined],
])("where Mina lives is read by those who may change it: %s reads %s", async (email, street) => {
  const query = `{ node(id: "${btoa("User:3")}") { ... on User { address { street1 } } } }`;
  expect((await read(createSandbox(), email, query)).node.address?.street1).toBe(street);
});

test("everybody but the new employee has accepted the terms and told their date of birth, and so do they", async () => {
  const sandbox = createSandbox();
  // Reads the store anew at each call, so the same function serves before and after the changes.
  // An ofacStatus counts in place of a date of birth.
  const unsettled = () =>
    sandbox.store
      .all("User")
      .filter(({ termsAcceptedAt, dateOfBirth, ofacStatus }) => !termsAcceptedAt || !(dateOfBirth || ofacStatus));
  const [juno, ...others] = unsettled();
  // The empty list matters as much as the name: a second unsettled person would land in others.
  expect([juno?.email, others]).toEqual(["new@corvena.test", []]);
  await change(sandbox, juno!.email!, "acceptTermsOfService", { entity: "CORVENA_V1" }, "user { termsAcceptedAt }");
  const born = { userId: juno!.id, dateOfBirth: "1998-02-03" };
  await change(sandbox, juno!.email!, "updateUser", born, "user { hasDateOfBirth }");
  expect(unsettled()).toEqual([]);
});
