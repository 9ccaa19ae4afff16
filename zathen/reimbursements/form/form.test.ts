/*
 * Checks the form's plain functions directly, with nothing rendered and nothing sent. Rates and
 * rounding come first, then what may be typed as miles, then whether a draft can be requested, and
 * last what changes when stops or the budget change. The drafts and terms below are shared between
 * tests, so each case spreads them into a new object instead of changing them.
 */
import { expect, test } from "vitest";
import { canRequest, inBudget, newDraft, type ReimbursementDraft, type Terms, withRoute } from "./draft";
import { getMileageRate, isMilesText, worthOf } from "./mileage";
import { createDefaultWaypoints, createWaypointInputs, type Waypoint } from "./waypoints";

/**
 * Both bounds are whole seconds in UTC and both belong to the year. The end is one second before
 * the next year begins, so 2023 ends at 1704067199 and 2024 starts at 1704067200, with no second
 * in both or in neither.
 */
const day = (year: number) => ({ start: Date.UTC(year, 0) / 1000, end: Date.UTC(year + 1, 0) / 1000 - 1 });
const rates = {
  mileageRate: null,
  mileageRateDefault: 700,
  mileageRateByRange: [
    { ...day(2023), rate: 655 },
    { ...day(2024), rate: 670 },
  ],
};

// A date without a time is read as UTC, like the bounds. The second case falls exactly on the end
// of 2023, which must still count. In 2022 no range fits, so the default of 700 is used, and a
// company rate of 575 wins over the 670 of 2024.
test.each([
  ["of its year", rates, "2023-06-15", 655],
  ["in the last second of a year", rates, "2023-12-31T23:59:59Z", 655],
  ["outside all years", rates, "2022-06-15", 700],
  ["of the company's own, on each day", { ...rates, mileageRate: 575 }, "2024-06-15", 575],
])("a mile has the rate %s", (_, info, date, rate) => expect(getMileageRate(info, new Date(date))).toBe(rate));

// The first case runs 1250 hundredths times 655, which is 818750, and a thousandth of that is
// 818.75, rounded to 819. An empty text counts as zero miles.
test.each([
  ["12.5", 655, 819],
  ["15", 585, 878], // 877.5, which is less in fractions
  ["0.75", 655, 49],
  ["", 655, 0],
])("%s miles at %i are worth %i cents", (miles, rate, cents) => expect(worthOf(miles, rate)).toBe(cents));

test("miles are typed with two decimals at most", () => {
  // Unfinished input such as "12." has to pass, or nobody could type on to "12.34".
  expect(["", "12", "12.", "12.34", ".5"].every(isMilesText)).toBe(true);
  expect(["12.345", "1.2.3", "12a", "-1"].some(isMilesText)).toBe(false);
});

const stop = (id: string, lat: number): Waypoint => ({ id, address: id, coordinates: { lat, lng: -70 } });

/**
 * Complete as it stands, so a refusal in the table below comes from what its row changes.
 */
const taxi: ReimbursementDraft = {
  ...newDraft("PURCHASE", "studio"),
  merchantName: "Hopalong Cabs",
  note: "To the shoot",
  receipts: [{ url: "a", shownUrl: "a", filename: "a" }],
};
const trip: ReimbursementDraft = { ...newDraft("MILEAGE", "studio"), miles: "12", date: new Date(), note: "Museum" };
/**
 * Undefined miles mean that the route decides; the stops stand in place of a typed distance.
 */
const routed: ReimbursementDraft = { ...trip, miles: undefined, waypoints: [stop("home", 43), stop("museum", 44)] };
const terms: Terms = {
  miles: "12",
  amount: 2_000,
  hasOpenField: false,
  needsAccount: false,
  hasAllocation: true,
  isOverFunds: false,
};

// The last column replaces single terms. Rows with other miles set them both in the draft, as
// typed, and in the terms, as reckoned, since canRequest gets the two separately.
test.each<[string, boolean, ReimbursementDraft, Partial<Terms>]>([
  ["a purchase with its receipt", true, taxi, {}],
  ["without a receipt", false, { ...taxi, receipts: [] }, {}],
  ["from a merchant of blanks", false, { ...taxi, merchantName: "  " }, {}],
  ["without a purpose", false, { ...taxi, note: "" }, {}],
  ["for nothing", false, taxi, { amount: 0 }],
  ["with an open field", false, taxi, { hasOpenField: true }],
  ["without an account to pay to", false, taxi, { needsAccount: true }],
  ["in a budget that isn't the submitter's", false, taxi, { hasAllocation: false }],
  ["a trip without a picture", true, trip, {}],
  ["a trip without a day", false, { ...trip, date: undefined }, {}],
  ["a trip whose route isn't known yet", false, routed, { miles: "" }],
  ["a trip by its route", true, routed, {}],
  ["a trip with other miles, unexplained", false, { ...routed, miles: "14" }, { miles: "14" }],
  ["a trip with other miles, explained", true, { ...routed, miles: "14", overrideNote: "A detour" }, { miles: "14" }],
])("%s can be asked for: %s", (_, isAllowed, draft, others) =>
  expect(canRequest(draft, { ...terms, ...others })).toBe(isAllowed),
);

test("other stops and another budget drop what was said of the former ones alone", () => {
  const explained = { ...routed, miles: "14", overrideNote: "A detour" };
  const stops = explained.waypoints ?? [];
  const typed = { miles: "14", overrideNote: "A detour" };
  // Added stops that are still blank don't alter the route, so the typed miles stay.
  expect(withRoute(explained, [...stops, ...createDefaultWaypoints()])).toMatchObject(typed);
  // The same places in reverse are another route: the typed miles go, but the explanation is kept.
  expect(withRoute(explained, stops.toReversed())).toMatchObject({ ...typed, miles: undefined });
  const filled = { ...taxi, tags: [{ tagTypeId: "project", tagValueIds: ["film"] }] };
  expect(inBudget(filled, "travel")).toMatchObject({ tags: [], merchantName: "Hopalong Cabs" });
  // Choosing the same budget gives back the very same object, not an equal copy, so its tags
  // survive.
  expect(inBudget(filled, "studio")).toBe(filled);
});

test("stops keep their order, also where the way leads through a place twice, and empty ones are left out", () => {
  const [home, client, shop] = [stop("home", 43), stop("client", 44), stop("shop", 45)];
  // The blank third stop leaves no gap in the numbers: the second visit to home gets 2, not 3.
  const inputs = createWaypointInputs([home, client, createDefaultWaypoints()[0]!, { ...home, id: "again" }, shop]);
  expect(inputs.map(({ address, order }) => `${order} ${address}`)).toEqual(["0 home", "1 client", "2 home", "3 shop"]);
});
