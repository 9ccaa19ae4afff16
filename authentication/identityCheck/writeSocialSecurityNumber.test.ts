import { expect, test } from "vitest";
import { writeSocialSecurityNumber } from "./writeSocialSecurityNumber";

test.each([
  ["12", "123", "123-"],
  ["123-4", "123-45", "123-45-"],
  ["123-", "123", "123"], // the dash was erased
  ["123", "1234", "123-4"],
  ["123-45-678", "1923-45-678", "192-34-5678"], // a digit typed behind the first one
  ["", "123-45-6789", "123-45-6789"], // pasted
  ["", "123456789", "123-45-6789"],
  ["123-45-678", "987654321", "987-65-4321"], // pasted over all of it
  ["123-45-6789", "123-45-67890", "123-45-6789"],
  ["123-45-6789", "5", "5"], // everything was selected
])("%o that becomes %o is written as %o", (before, typed, written) => {
  expect(writeSocialSecurityNumber(typed, before)).toBe(written);
});
