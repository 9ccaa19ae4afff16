/*
 * Checks, row by row, which changes are derived from an edited form and whether that form can be
 * saved. Each row lays a few edited fields over the same person on file, so a difference in the
 * result can come from these fields alone.
 */
import { expect, test } from "vitest";
import { canSave, changesOf, type PersonForm } from "./personForm";

/**
 * The two differ in nothing but their id, which is what managers and assistants are compared by.
 */
const lena = { id: "lena", displayName: "Lena", firstName: null, lastName: null, avatarUrl: null, email: null };
const otis = { ...lena, id: "otis" };

/**
 * The date of birth is empty here because changesOf passes one on only where none is on file.
 */
const onFile: PersonForm = {
  firstName: "José",
  middleInitial: "M",
  lastName: "Osei",
  email: "jose@corvena.test",
  cellPhone: "+1 415 555 0142",
  dateOfBirth: "",
  role: "BOOKKEEPER",
  roleAttributes: ["BOOKKEEPER_MAKE_PAYMENT"],
  manager: lena,
  assistants: [lena, otis],
  usesCompanyAddress: false,
  address: { street1: "", street2: "", city: "", state: "", zipCode: "" },
};

test.each<[what: string, edited: Partial<PersonForm>, sent: object]>([
  ["nothing", {}, {}],
  ["a number written in another way", { cellPhone: "(415) 555-0142" }, {}],
  ["another number", { cellPhone: "+1 415 555 0143" }, { cellPhone: "+1 415 555 0143" }],
  ["an erased number, of which the prefix is left", { cellPhone: "+1" }, { cellPhone: "" }],
  ["an emptied middle initial", { middleInitial: "" }, { middleInitial: "" }],
  ["no manager", { manager: null }, { managerId: null }],
  ["the same assistants in another order", { assistants: [otis, lena] }, {}],
  ["one assistant less", { assistants: [otis] }, { assistantIds: ["otis"] }],
  ["a role to which the extra rights don't belong", { role: "MEMBER" }, { role: "MEMBER", roleAttributes: [] }],
  ["a date of birth", { dateOfBirth: "07/04/1990" }, { dateOfBirth: "1990-07-04" }],
  ["a new address to sign in with", { email: "j@x.test" }, { email: "j@x.test", authEmail: "j@x.test" }],
])("after %s was entered, the backend hears of that alone", (_, edited, sent) => {
  // An unexpected key with a value fails the row, but toEqual overlooks keys that are undefined.
  expect(changesOf({ ...onFile, ...edited }, onFile)).toEqual(sent);
});

// The length counts the joined name: "José M Oseiosei Oseio" is 4 + 1 + 1 + 1 + 14 = 21
// characters, and one letter more makes 22.
test.each<[what: string, edited: Partial<PersonForm>, isSaved: boolean]>([
  ["the accent on file stays", { cellPhone: "" }, true],
  ["a new accent is refused", { firstName: "Zoë" }, false],
  ["21 characters fit", { lastName: "Oseiosei Oseio" }, true],
  ["22 don't", { lastName: "Oseiosei Oseios" }, false],
  ["blanks are no name", { lastName: " " }, false],
  ["nobody is without an e-mail address", { email: "" }, false],
])("%s", (_, edited, isSaved) => {
  expect(canSave({ ...onFile, ...edited }, onFile)).toBe(isSaved);
});
