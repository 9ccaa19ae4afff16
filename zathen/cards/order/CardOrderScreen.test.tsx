/*
 * Drives the card order screen in a browser against a sandbox store and checks what the visitor
 * reads as well as which records result. A test signs somebody in, optionally changes the store,
 * opens the screen, then goes through people, address and submit by their accessible names. Orders
 * are counted against a snapshot taken once the screen is open, so seeded ones don't disturb the
 * result. Since submitting is asynchronous, the tests wait for a text, a route or a record before
 * they judge the store.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { setProductAnalytics } from "~/app/configuration/registries";
import { CardReorderType } from "~/app/core/appEnums";
import { openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import type { Store } from "~/sandbox/store";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";

/**
 * Taken from the second parameter of openScreen, so a change to the screen's props shows up here
 * as a type error.
 */
type Order = Parameters<typeof openScreen<"cardOrderScreen">>[1];

async function openOrder(email: string, order: Order, arrange?: (store: Store) => void) {
  setProductAnalytics({ track() {} });
  // Registered before the first await, so the analytics stub is replaced even when signing in or
  // opening the app fails.
  onTestFinished(() => setProductAnalytics({}));
  const phone = await openSignedInPhone(email);
  // Runs before the app opens, so that the screen's first queries already see the arranged
  // records.
  arrange?.(phone.sandbox.store);
  await openCoreApp(null, routes);
  openScreen("cardOrderScreen", order);
  const { store } = phone.sandbox;
  // Orders are told apart by object identity, which relies on the store handing out the same
  // objects on every call. newOrders filters anew each time, so it can be polled.
  const known = store.all("CardOrder");
  return { ...phone, newOrders: () => store.all("CardOrder").filter((order) => !known.includes(order)) };
}

/**
 * A pattern such as /^People/ matches the start of the accessible name, so a row is still found
 * when more text follows its label.
 */
const row = (name: string | RegExp) => page.getByRole("button", { name });
const submit = button("Submit order");

async function choosePeople(...names: string[]) {
  await row(/^People/).click();
  for (const name of names) await page.getByRole("checkbox", { name }).click();
  await button("Save").click();
}

async function chooseAddress(owner: string) {
  await row(/^Shipping address/).click();
  await page.getByRole("radio", { name: owner }).click();
  // Waits until the row names the chosen owner, so that a later press on submit can't run ahead of
  // the choice.
  await expect.element(row(/^Shipping address/)).toHaveTextContent(owner);
}

test("two people get one card each, however often somebody presses", async () => {
  const { newOrders } = await openOrder("admin@corvena.test", { type: CardReorderType.MANAGER });
  await choosePeople("Boris Lind", "Enzo Laurin");
  await chooseAddress("Harbour Lane Studios");
  await expect.element(submit).toBeEnabled();
  // Two clicks on the bare element follow each other in the same tick. The locator's own click is
  // awaited and waits for the button to be ready, so it couldn't press twice this fast.
  const element = submit.element() as HTMLElement;
  element.click();
  element.click();
  await shown("Card order successful!");
  // Two people and two presses must give two orders. If the second press counted as well, there
  // would be four names here.
  expect(newOrders().map(({ user }) => user?.firstName)).toEqual(["Boris", "Enzo"]);
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
});

test("nobody's card goes to the home of the person chosen before them", async () => {
  await openOrder("admin@corvena.test", { type: CardReorderType.MANAGER });
  await choosePeople("Mina Osei");
  await chooseAddress("Mina Osei");
  await choosePeople("Mina Osei", "Otis Brandt");
  // Mina's home suited an order for Mina alone. With Otis added the choice has to fall back to the
  // placeholder, and submit stays disabled until somebody chooses again.
  await expect.element(row(/^Shipping address/)).toHaveTextContent("Select an address");
  await expect.element(submit).toBeDisabled();
});

test("whoever orders cards hears who has one in the mail, and can order all the same", async () => {
  const { newOrders } = await openOrder("admin@corvena.test", { type: CardReorderType.MANAGER });
  await choosePeople("Mina Osei", "Otis Brandt");
  await shown("A new card was already ordered for Mina Osei");
  // Checked after Mina's note is shown, because before the answer arrives the absence of a note
  // for Otis would prove nothing.
  await expect.element(page.getByText("already ordered for Otis")).not.toBeInTheDocument();
  await chooseAddress("Harbour Lane Studios");
  await submit.click();
  await vi.waitFor(() => expect(newOrders()).toHaveLength(2));
});

test("a card that is ordered for somebody reaches them at the company under their own name", async () => {
  // The id is the base64 form of type and number, so "User:3" becomes "VXNlcjoz". With a person
  // preselected, the test goes straight to the address.
  const order = { type: CardReorderType.MANAGER, preselectedPersonId: btoa("User:3") };
  const { meet } = await openOrder("admin@corvena.test", order);
  // Passes the request on to the sandbox's own answer and merely records it, so the order still
  // succeeds while its input can be inspected.
  const send = vi.fn((answer: () => Promise<Response>) => answer());
  meet("RequestPhysicalCardForUsersMutation", send);
  await chooseAddress("Harbour Lane Studios");
  await submit.click();
  await shown("Card order successful!");
  // Just the name and the city are compared; objectContaining lets the remaining address fields be
  // anything.
  const cardParams = expect.objectContaining({ contactName: "Mina Osei", city: "Portland" });
  expect(send).toHaveBeenCalledWith(expect.anything(), { input: expect.objectContaining({ cardParams }) });
});

// In the first case the server answers with an error, so the freeze is known to have failed. In
// the second the request itself breaks off and the outcome is unknown, which is why the expected
// text is a question. Both must still end in one new order.
test.each([
  ["couldn't be stopped", "Error freezing card", async () => Response.json({ errors: [{ message: "refused" }] })],
  ["may not be stopped", "Is the lost card frozen?", () => Promise.reject(new TypeError("Failed to fetch"))],
])("of a lost card that %s somebody is told, and the new one comes all the same", async (_, told, answer) => {
  const { meet, newOrders } = await openOrder("member@corvena.test", {});
  meet("FreezeUnfreezeCardMutation", answer);
  await page.getByRole("switch", { name: "Card lost or stolen" }).click();
  await chooseAddress("Mina Osei");
  await submit.click();
  await shown(told);
  await vi.waitFor(() => expect(newOrders()).toHaveLength(1));
});

test("the lost card is the one in use, not the new one in the mail", async () => {
  // Reads the store anew on each call, so the same helper serves for arranging the cards and for
  // checking them afterwards.
  const physical = (store: Store) =>
    store.all("Card").filter(({ user, type }) => user === store.entity("User", 3) && type === "PHYSICAL");
  const { sandbox } = await openOrder("member@corvena.test", {}, (store) => {
    // The copy leaves out the id so it doesn't claim that of the card in use. It keeps user and
    // type, so physical() finds both cards.
    const { id: _, ...used } = physical(store)[0]!;
    store.add("Card", { ...used, name: "", activationStatus: "NOT_ACTIVATED" });
  });
  await shown("A new card was already ordered for you");
  await page.getByRole("switch", { name: "Card lost or stolen" }).click();
  await chooseAddress("Mina Osei");
  await submit.click();
  // Exactly one of the two cards may be frozen, and the next line makes sure it is the activated
  // one.
  await vi.waitFor(() => expect(physical(sandbox.store).filter(({ frozen }) => frozen)).toHaveLength(1));
  expect(physical(sandbox.store).find(({ frozen }) => frozen)?.activationStatus).toBe("ACTIVATED");
});

test("a lost card that was stopped for a suspicion stays under it", async () => {
  const { sandbox, newOrders } = await openOrder("member@corvena.test", {}, (store) => {
    // The card is frozen before the screen opens, so reporting it lost meets an existing reason
    // that must not be overwritten.
    Object.assign(store.entity("Card", 3), { frozen: true, frozenReason: "SUSPICIOUS_ACTIVITY" });
  });
  await page.getByRole("switch", { name: "Card lost or stolen" }).click();
  await chooseAddress("Mina Osei");
  await submit.click();
  // The reason is read once the order exists; read earlier, it would be unchanged simply because
  // nothing had been sent yet.
  await vi.waitFor(() => expect(newOrders()).toHaveLength(1));
  expect(sandbox.store.entity("Card", 3).frozenReason).toBe("SUSPICIOUS_ACTIVITY");
});

test("nobody is asked whether a card is lost that was canceled for fraud", async () => {
  await openOrder("member@corvena.test", {}, (store) => {
    Object.assign(store.entity("Card", 3), { frozen: true, frozenReason: "CONFIRMED_FRAUD" });
  });
  // The title has to be there first, since a screen that is still loading has no switch either.
  await shown("Replace card");
  await expect.element(page.getByRole("switch", { name: "Card lost or stolen" })).not.toBeInTheDocument();
});

// The street alone decides between the cases: "7 Quarry St" expects MQ_EXPEDITE and "PO Box 12"
// expects MQ_STANDARD, without anybody choosing a method.
test.each([
  ["to a home comes fast", "7 Quarry St", "MQ_EXPEDITE"],
  ["to a post-office box goes the way that reaches it", "PO Box 12", "MQ_STANDARD"],
])("the card after a fraud %s, and can't be ordered twice", async (_, street1, orderCode) => {
  const { sandbox, newOrders } = await openOrder("admin@corvena.test", { isFraud: true });
  // Has to happen before the address is chosen, so that the order is made with this street.
  sandbox.store.entity("Address", 3).street1 = street1;
  await chooseAddress("Ada Quillen");
  await submit.click();
  // Leaving the screen is what rules out a second order, and the list with a single code below
  // confirms that one was made.
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  expect(newOrders().map(({ shippingMethod }) => shippingMethod?.orderCode)).toEqual([orderCode]);
});
