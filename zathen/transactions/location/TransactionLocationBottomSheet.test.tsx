/*
 * Opens the sheet with three kinds of purchase and checks what it says of the place. The places go
 * through the same conversion as real answers of the backend, so the tests also cover how an
 * address is tidied.
 */
import { beforeAll, expect, test } from "vitest";
import { page } from "vitest/browser";
import { configuration, urls } from "~/app/configuration/environment";
import { setStrings } from "~/app/configuration/registries";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import type { TransactionLocationFragment } from "~/generated/api";
import { TransactionLocationFragmentToModel } from "../details/MerchantLocationRow";
import { TransactionLocationBottomSheet } from "./TransactionLocationBottomSheet";

beforeAll(() => setStrings(configuration, urls)); // which name the map's pictures

/**
 * Each further argument adds one point to the merchant; the address stays the same. City and
 * postal code are given raw, in capitals and with nine digits, so that the expected text proves
 * the tidying.
 */
const placeOf = (cardPresent: boolean, ...points: [lat: number, lng: number][]) =>
  TransactionLocationFragmentToModel({
    id: "purchase",
    merchantName: "COPPER GULL 17",
    cleanedMerchantName: "Copper Gull Coffee",
    merchantData: {
      id: "merchant",
      cardPresent,
      merchantLocationData: {
        merchantCoordinates: points.map(([lat, lng]) => ({ lat, lng })),
        merchantStreet1: "12 Main Street",
        merchantStreet2: null,
        merchantCity: "SOUTH PORTLAND",
        merchantState: "ME",
        merchantPostalCode: "04106-1234",
      },
    },
  } satisfies TransactionLocationFragment);

const exact = [43.64, -70.25] as [number, number];
const near = [43.65, -70.26] as [number, number];

// One point and a present card give the bare address, a second point makes the place approximate,
// and an absent card hides even a known point.
test.each([
  ["a point", placeOf(true, exact), "12 Main Street South Portland, ME 04106"],
  ["two points", placeOf(true, exact, near), "*This is an approximate location."],
  ["an online purchase", placeOf(false, exact), "location details aren't available for online purchases"],
])("%s is told as what it is", async (_, place, text) => {
  await openCoreApp(<TransactionLocationBottomSheet cardPresent={place.cardPresent} transactionLocationData={place} />);
  // White space is evened out before the comparison, so the line break between street and city
  // reads as a space here.
  await expect.element(page.getByRole("dialog")).toHaveTextContent(text);
  // Guards the other way too: the remark about an approximate place must be absent unless the row
  // expects it.
  expect(page.getByText("approximate").elements()).toHaveLength(text.includes("approximate") ? 1 : 0);
});
