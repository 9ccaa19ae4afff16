/*
 * Drives the address form, the search and the verification sheet in a browser, with a sandbox
 * backend behind the mocked fetch. The open functions sign in, start the app, push one screen and
 * return the phone: a mock that receives what the screen hands back, and a reader for the home
 * address in the sandbox's store. Tests then compare three things: what is shown, what was handed
 * back and what was stored. Failures and delays are made by wrapping the fetch mock, which has to
 * happen after the phone is open.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { closedGate } from "~/testing/gate";
import { button, field, shown } from "~/testing/screen";
import { openScreen } from "../navigation/openScreen";
import { currentRoute, openCoreApp } from "../testing/openCoreApp";
import { emptyAddress } from "./addressFormats";
import type { ShippingAddressFormParams } from "./ShippingAddressForm";
import type { VerifyAddressParams } from "./VerifyAddressPopsheet";

/**
 * Base64 of type and number, the form of id under which the sandbox's store is asked for this
 * user.
 */
const mina = btoa("User:3");
const quarry = {
  ...emptyAddress,
  street1: "7 Quarry St",
  street2: "",
  city: "Portland",
  state: "ME",
  zipCode: "04102",
  googlePlaceId: "place-3",
};

/**
 * Signs in before the app opens, since the sandbox that answers its requests comes from that step.
 */
async function openPhone() {
  const { sandbox } = await openSignedInPhone();
  await openCoreApp();
  return {
    /** Gets what the screen hands back. */
    handedBack: vi.fn(),
    // Looks in the store at the moment of the call, so a test sees what was really saved and not
    // what a screen claims.
    homeOf: (id: string) => sandbox.store.find("User", id).defaultOrMostRecentlyUpdatedAddress,
  };
}

/**
 * onDone comes after the spread, so params can't displace the mock that the tests inspect.
 */
async function openForm(params: ShippingAddressFormParams = {}) {
  const phone = await openPhone();
  openScreen("ShippingAddressForm", { ...params, onDone: phone.handedBack });
  return phone;
}

async function openSearch() {
  const phone = await openPhone();
  openScreen("AddressAutocomplete", { initialAddress: quarry, onChange: phone.handedBack });
  return phone;
}

/**
 * Without params the suggestion equals the entered address and mail reaches it; a test overrides
 * just what its case needs. onVerify comes last and stays the mock.
 */
async function openSheet(params: Partial<VerifyAddressParams>) {
  const phone = await openPhone();
  const question = { address: quarry, deliverability: "DELIVERABLE", suggestedAddress: quarry } as const;
  openScreen("VerifyAddressPopsheet", { ...question, ...params, onVerify: phone.handedBack });
  return phone;
}

/**
 * The screens open above the route "screen", so its return means that the form, and any sheet or
 * search over it, has gone.
 */
const closed = () => vi.waitFor(() => expect(currentRoute()).toBe("screen"));
const searchFor = (text: string) => page.getByRole("searchbox").fill(text);

/** The backend answers so until the returned function is called. */
function backendAnswers(other: (body: string) => Response | undefined | Promise<undefined>) {
  // Keeps the implementation in place at this moment, both to fall back on and to restore. It must
  // therefore run after openPhone, and nested replacements have to be undone in reverse order.
  const answer = vi.mocked(fetch).getMockImplementation()!;
  // An undefined result passes the request on to the former implementation. A request without a
  // body arrives as the text "undefined", so callers can use string methods on it.
  vi.mocked(fetch).mockImplementation(
    async (url, options) => (await other(String(options?.body))) ?? answer(url, options),
  );
  return () => void vi.mocked(fetch).mockImplementation(answer);
}

const loseConnection = () =>
  backendAnswers(() => {
    // Thrown inside the async mock, this becomes a rejected promise, which is how fetch reports a
    // lost connection.
    throw new TypeError("Failed to fetch");
  });

/**
 * A GraphQL refusal arrives as a successful HTTP response with an errors list. Just the saving
 * mutation is refused; the address check before it still gets its normal answer.
 */
const refuseChanges = () =>
  backendAnswers((body) =>
    body.includes("UpdateUserMutation")
      ? Response.json({ data: { updateUser: null }, errors: [{ message: "no" }] })
      : undefined,
  );

test("an address is found while it is typed, checked and handed back", async () => {
  const { handedBack } = await openForm();
  await page.getByText("Enter street address").click();
  await searchFor("mill creek");
  await expect.element(page.getByText("Mill Creek Rd", { exact: true })).not.toBeInTheDocument(); // a street has no mailbox
  await page.getByText("54 Mill Creek Rd").click();
  await expect.element(field("City")).toHaveValue("South Portland");
  await button("Done").click();
  await closed();
  // The ZIP code and the place id come from the place that was picked, since the form was opened
  // without an address. NOT_PROVIDED shows that the check led to no question about a suggestion.
  const found = { street1: "54 Mill Creek Rd", zipCode: "04106", googlePlaceId: "place-1" };
  expect(handedBack.mock.calls).toEqual([[expect.objectContaining({ ...found, suggestedAddress: "NOT_PROVIDED" })]]);
});

// Both halves begin from one opened form: the building's address brings up the unit message, then
// typing "new" narrows the states by name although the form shows the two-letter code.
test("a building of many flats is said to need a unit number, and a state is found by its name", async () => {
  await openForm({ initialAddress: { ...quarry, street1: "9 Lantern Tower Rd", state: "MA" } });
  await shown("Enter a valid unit number");
  await page.getByText("MA", { exact: true }).click();
  await searchFor("new");
  await page.getByText("New Jersey - NJ").click();
  await shown("NJ");
});

// The former 04102 has to vanish when the picked place brings no ZIP code. Otherwise the new
// street would be paired with the old code, and Done would be enabled for an address that doesn't
// exist.
test("a place without a ZIP code leaves none of the former address", async () => {
  await openForm({ initialAddress: quarry });
  await page.getByText("7 Quarry St").click();
  await searchFor("nowhere");
  await page.getByText("3 Nowhere Trail").click();
  await expect.element(field("City")).toHaveValue("Rangeley");
  await expect.element(field("Zip code")).toHaveValue("");
  await expect.element(button("Done")).toBeDisabled();
});

test("letters make no ZIP code, where no card would arrive", async () => {
  await openForm({ initialAddress: { ...quarry, zipCode: "" } });
  await field("Zip code").fill("abcde");
  await expect.element(button("Done")).toBeDisabled();
  // Begins with the letter O, not a zero. The letter is dropped and four digits remain, too few to
  // enable Done.
  await field("Zip code").fill("O4102");
  await expect.element(field("Zip code")).toHaveValue("4102");
  await expect.element(button("Done")).toBeDisabled();
});

// Text taken through "+ Add" comes with no place details, so it replaces street1 and the city
// stays Portland.
test("what was typed is taken as a street line alone", async () => {
  await openForm({ initialAddress: quarry });
  await page.getByText("7 Quarry St").click();
  await searchFor("7b Quarry St");
  await page.getByText("+ Add").click();
  await shown("7b Quarry St");
  await expect.element(field("City")).toHaveValue("Portland");
});

// Typing "52" doesn't discard the address the search was opened with; pressing it hands back 7
// Quarry St and not the typed text.
test("a search that is given up leaves the address that it shows", async () => {
  const { handedBack } = await openSearch();
  await searchFor("52");
  await page.getByText("Portland, ME 04102").click();
  await closed();
  expect(handedBack).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ street1: "7 Quarry St" }));
});

test("a place that can't be read is told, and the search goes on", async () => {
  const { handedBack } = await openSearch();
  await searchFor("A&B #4");
  await searchFor("fernhill");
  const place = page.getByText("18 Fernhill Rd");
  await expect.element(place).toBeVisible();
  // Reads the input parameter back out of the requested URLs; requests without one, such as
  // GraphQL calls, give null and are filtered out. If the text weren't encoded, "A&B #4" would be
  // read back as "A".
  const searched = vi.mocked(fetch).mock.calls.map(([url]) => new URL(String(url)).searchParams.get("input"));
  expect(searched.filter(Boolean)).toEqual(["A&B #4", "fernhill"]);

  // The connection goes after the suggestions have arrived, so it is the reading of the chosen
  // place that fails. The list stays, and the same row works once the connection is back.
  const reconnect = loseConnection();
  await place.click();
  await shown("This address could not be loaded. Please try again.");
  expect(handedBack).not.toHaveBeenCalled();
  reconnect();
  await place.click();
  await closed();
  expect(handedBack).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ street1: "18 Fernhill Rd" }));
});

// The connection is lost after the form is open, so the check is the first thing to fail. The
// entered street has to survive for another try.
test("an address that couldn't be checked is told, and stays in the form", async () => {
  const { handedBack } = await openForm({ initialAddress: quarry });
  loseConnection();
  await button("Done").click();
  await shown("This address could not be checked. Please try again.");
  await shown("7 Quarry St");
  expect(handedBack).not.toHaveBeenCalled();
});

test("whoever cancels during the check has chosen no address", async () => {
  const { handedBack } = await openForm({ initialAddress: quarry });
  const check = closedGate();
  // Holds back requests until the gate opens and then lets the ordinary answer through, so the
  // check succeeds, but after the form was cancelled.
  backendAnswers(() => check.opened.then(() => undefined));
  await button("Done").click();
  await expect.element(page.getByRole("progressbar")).toBeVisible();
  await button("Cancel").click();
  await closed();
  // Collected before the gate opens, so the held check is among them and Promise.all waits for its
  // late answer.
  const answers = vi.mocked(fetch).mock.results.map(({ value }) => value);
  check.open();
  await Promise.all(answers);
  await new Promise((resolve) => setTimeout(resolve, 50)); // the answer finds its way through the client
  // Compares both at once: the late answer may neither hand back an address nor open the sheet
  // over the screen that is now in front.
  expect([handedBack.mock.calls, currentRoute()]).toEqual([[], "screen"]);
});

// "7 quarry street" and "7 Quarry St" are different strings, so the check leads to the sheet with
// both options. The chosen row decides which street is handed back and whether the suggestion
// counts as USED or NOT_USED.
test.each([
  ["Suggested address", { street1: "7 Quarry St", suggestedAddress: "USED" }],
  ["Entered address", { street1: "7 quarry street", suggestedAddress: "NOT_USED" }],
])("the %s is handed back to whoever chose it, and replaces nobody's home unasked", async (option, result) => {
  const { handedBack, homeOf } = await openForm({
    initialAddress: { ...quarry, street1: "7 quarry street" },
    userIdToSaveAddressTo: mina,
  });
  await button("Done").click();
  await page.getByText(option).click();
  await button("Use this address").click();
  await closed();
  expect(handedBack).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(result));
  // A user id alone doesn't permit saving: the switch was left untouched, so the stored home is
  // still the old one.
  expect(homeOf(mina)?.street1).toBe("52 Mill Creek Rd");
});

test("an address to keep is saved before the form closes; until that succeeds, it stays", async () => {
  const { handedBack, homeOf } = await openForm({ initialAddress: quarry, userIdToSaveAddressTo: mina });
  await page.getByRole("switch", { name: "Save address" }).click();
  // Refusal begins just before Done, and allow restores the backend for the second attempt in the
  // same form.
  const allow = refuseChanges();
  await button("Done").click();
  await shown("Failed to save changes");
  await button("Ok").click();
  await shown("7 Quarry St");
  expect(handedBack).not.toHaveBeenCalled();

  allow();
  await button("Done").click();
  await closed();
  expect(homeOf(mina)).toMatchObject({ street1: "7 Quarry St", verified: true });
  // The id handed back is the stored address's own, which ties the result to the saved record and
  // not to the typed copy.
  expect(handedBack).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: homeOf(mina)?.id }));
});

const atHome = { selectedAddressType: "user", userIdToSaveAddressTo: mina } as const;
/**
 * Only the ZIP code differs from the entered address, so 04101 in the result proves that the
 * suggestion was taken, although neither test case picks an option.
 */
const suggestedAddress = { ...quarry, zipCode: "04101" };

// The middle column is the step taken before confirming: nothing, or a press on the switch. The
// last column is the home expected in the store afterwards.
test.each([
  ["left alone", async () => {}, "52 Mill Creek Rd"],
  ["replaced", () => page.getByRole("switch", { name: "Update current address" }).click(), "7 Quarry St"],
])("somebody's home is %s as the switch says", async (_, decide, home) => {
  const { handedBack, homeOf } = await openSheet({ ...atHome, suggestedAddress });
  await decide();
  await button("Use this address").click();
  await closed();
  expect(handedBack).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ zipCode: "04101" }));
  expect(homeOf(mina)?.street1).toBe(home);
});

// With userChooseAddress false, confirming also saves, without a switch being pressed. The refused
// attempt must leave the mock uncalled; the second hands back the address with the id it got in
// the store.
test("the form for somebody's own address hears of it once it is saved, and of no failure", async () => {
  const { handedBack, homeOf } = await openSheet({
    ...atHome,
    userChooseAddress: false,
    deliverability: "UNDELIVERABLE",
  });
  const allow = refuseChanges();
  await button("Use this address").click();
  await shown("Failed to verify your address");
  expect(handedBack).not.toHaveBeenCalled();
  allow();
  await button("Ok").click();
  await button("Use this address").click();
  await closed();
  expect(handedBack).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ id: homeOf(mina)?.id, street1: "7 Quarry St" }),
  );
});
