/*
 * Checks both halves of a card order: the words that turn an address down, and the parameters
 * built from one that is accepted. The cases start from the same valid address and change at most
 * one thing, so that a failure points to a single rule.
 */
import { expect, test } from "vitest";
import type { CheckedAddress } from "../addresses/useAddressCheck";
import { addressProblem, cardParamsOf } from "./cardOrder";

const limits = { street1CharLimit: 21, street2CharLimit: 21, cityCharLimit: 12 };
/**
 * Fits with room to spare in street and city, 16 of 21 characters and 8 of 12, while the zip code
 * has exactly the 10 characters that are still accepted.
 */
const home = { street1: "52 Mill Creek Rd", street2: null, city: "Portland", state: "ME", zipCode: "04106-1234" };
const address = home as CheckedAddress;

test.each<[string, Partial<typeof home>, string | undefined]>([
  ["a whole one", {}, undefined],
  [
    "a long street",
    { street1: "52 Old Mill Creek Road" },
    "The street address is too long for a card order. It can have 21 characters.",
  ],
  ["a long city", { city: "South Portland" }, "The city is too long for a card order. It can have 12 characters."],
  ["a state by its name", { state: "Maine" }, "The state is too long for a card order. It can have 2 characters."],
  ["no zip code", { zipCode: "" }, "The zip code is missing or too short."],
])("an address says why no card can be sent there: %s", (_, changed, problem) => {
  expect(addressProblem({ ...address, ...changed }, limits)).toBe(problem);
});

test("a card's maker that takes short zip codes gets a short one", () => {
  const order = { address, method: null, contactName: "Mina", phoneNumber: "" };
  expect(cardParamsOf({ ...order, isVisa: false }).zipCode).toBe("04106");
  expect(cardParamsOf({ ...order, isVisa: true }).zipCode).toBe("04106-1234");
});
