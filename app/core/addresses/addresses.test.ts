/*
 * Checks the pure address functions with plain values, without rendering anything. The post-office
 * box tables pin down both sides of one large pattern: spellings it must catch and streets that
 * resemble them. The rest covers formatting, comparison and the naming of a choice.
 */
import { expect, test } from "vitest";
import { addressActionString, addressesAreDifferent, formatAddress, formatLobAddress } from "./addressFormats";
import { checkIsPoBox } from "./poBox";

test.each([
  ...["PO Box 123", "  p.o. box 5", "Post Office Box 9", "Box 12", "#12", "12 Main, PO-Box 3", "P O B 44", "PO 5"],
  ...["POB 7", "Number 5 Main St", "post off 8"],
])("%s is a post-office box", (street) => expect(checkIsPoBox(street)).toBe(true));

// "Shop 05" has a p, a space, a zero and a digit, but the letter before the p rules it out. In "5
// P O Brien Way" the B is followed by a letter, so it doesn't count as short for box.
test.each([
  ...["123 Main St", "Apt 4", "PMB 44", "12 Box St", "1 Hippo Blvd", "20 Expo Blvd", "9 Campo Bello Dr"],
  ...["Shop 05 Main St", "5 P O Brien Way", "1 post office box", ""],
])("%s is a street", (street) => expect(checkIsPoBox(street)).toBe(false));

/**
 * "5th" keeps its small letters because they follow a digit, and NW stays in capitals as a
 * direction.
 */
const typed = { street1: "123 NW Saint-Ives 5th St", city: "New York", state: "NY", zipCode: "10001" };

test("an address typed in ordinary capitals is the one that the post office writes in capitals", () => {
  const suggested = formatLobAddress({
    primaryNumber: "123",
    streetPredirection: "NW",
    streetName: "SAINT-IVES 5TH",
    streetSuffix: "ST",
    secondaryDesignator: "APT",
    secondaryNumber: "4",
    city: "NEW YORK",
    state: "NY",
    zipCode: "10001",
    zipCodePlusFour: "1234",
  });
  // The unit stays "APT 4", since just street and city are recapitalised. The typed address has no
  // unit, yet counts as the same because street2 isn't compared.
  expect(suggested).toMatchObject({ ...typed, street2: "APT 4" });
  expect(addressesAreDifferent(typed, suggested)).toBe(false);
  expect(addressesAreDifferent({ ...typed, zipCode: "10002" }, suggested)).toBe(true);
});

test("an address is shown with the short ZIP code", () => {
  const address = { ...typed, street2: "Apt 4", zipCode: "10001-1234" };
  expect(formatAddress(address)).toBe("123 NW Saint-Ives 5th St Apt 4\nNew York, NY 10001");
  // A missing unit leaves its space before the comma, and a missing ZIP code leaves one at the
  // end.
  expect(formatAddress({ street1: "1 Main St", city: "Utica", state: "NY" }, 1)).toBe("1 Main St , Utica, NY ");
});

// Undefined means that there was no choice, whereas null counts as a choice against the
// suggestion.
test("a suggestion that nobody made isn't one that was turned down", () => {
  expect([addressActionString(), addressActionString(null), addressActionString(true)]).toEqual([
    "not_provided",
    "not_used",
    "used",
  ]);
});
