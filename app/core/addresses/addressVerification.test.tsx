/*
 * Exercises useAddressVerification through a small picker, opened as a modal in the running app. A
 * press starts the check; its answer comes back as hook state, and an effect passes it on to the
 * step that either takes the address or opens the question. Tests then look at which route is in
 * front and at what the order's callback received.
 */
import { useEffect } from "react";
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import { featureScreens } from "../navigation/screens";
import { currentRoute, openCoreApp } from "../testing/openCoreApp";
import { openRoute } from "../testing/openRoute";
import { type Address, AddressType, emptyAddress } from "./addressFormats";
import type { CheckedAddress } from "./useAddressCheck";
import { useAddressVerification } from "./useAddressVerification";

const millCreek = { ...emptyAddress, street1: "52 Mill Creek Rd", city: "Portland", state: "ME", zipCode: "04106" };

type PickerProps = { address: Address; onTaken(address: CheckedAddress): void };

/** Takes an address as the picker of a card's order does: a press checks it, and the answer decides what happens. */
function Picker({ address, onTaken }: PickerProps) {
  const { onPressCheckAddress, onDeliverabilityChange, lobAddressComponents } = useAddressVerification();
  // Depends on the answer alone, so it runs when a new one arrives and not on each render. The
  // first run finds undefined, meaning that nothing was checked yet, and does nothing.
  useEffect(() => {
    const isAnswered = lobAddressComponents !== undefined;
    if (isAnswered) onDeliverabilityChange(address, AddressType.USER, () => {}, onTaken, undefined, emptyAddress);
  }, [lobAddressComponents]);
  return <Text onPress={() => onPressCheckAddress(address, onTaken, () => {})}>Take</Text>;
}

/**
 * The key becomes the route name, which openRoute and the route assertions below use.
 */
const modals = featureScreens("test", { addressPicker: { Component: Picker } });

/**
 * Opens the picker but leaves the press to the test, so that it can press twice or break the
 * connection first.
 */
async function take(street1: string) {
  await openSignedInPhone();
  await openCoreApp(null, { modals });
  const taken = vi.fn();
  openRoute("addressPicker", { address: { ...millCreek, street1 }, onTaken: taken });
  const press = () => page.getByText("Take").click();
  return { taken, press };
}

/** The picker and whatever lay over it are gone, and the order knows the address. */
async function expectTaken(taken: ReturnType<typeof vi.fn>, address: Partial<CheckedAddress>) {
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  expect(taken).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(address));
}

test("an address that raises no question is taken at once", async () => {
  const { taken, press } = await take("52 Mill Creek Rd");
  await press();
  await expectTaken(taken, { deliverability: "DELIVERABLE", suggestedAddress: "NOT_PROVIDED" });
});

// Escape closes the question and leaves the picker open. The second press checks the same address,
// and the question returns only if the hook's components change again, since the effect runs on a
// change.
test("somebody takes the suggested address, also after they have left the question open once", async () => {
  const { taken, press } = await take("52 mill creek road");
  await press();
  await shown("Verify delivery address");
  await userEvent.keyboard("{Escape}");
  await vi.waitFor(() => expect(currentRoute()).toBe("addressPicker"));
  await press();
  await button("Use this address").click();
  await expectTaken(taken, { street1: "52 Mill Creek Rd", suggestedAddress: "USED" });
});

// The first answer asked for a unit. The result must carry DELIVERABLE from the check of the
// corrected address, not the status that led to the edit.
test("an address that mail doesn't reach is corrected, and the corrected one's own check counts", async () => {
  const { taken, press } = await take("9 Lantern Tower Rd");
  await press();
  await shown("missing a suite or apt number");
  await button("Edit address").click();
  await page.getByPlaceholder("Apt, suite, etc (optional)").fill("Apt 7");
  await button("Done").click();
  await expectTaken(taken, { street2: "Apt 7", deliverability: "DELIVERABLE", suggestedAddress: "NOT_PROVIDED" });
});

test("a check that fails is told, and takes nothing", async () => {
  const { taken, press } = await take("52 Mill Creek Rd");
  // Replaced after the app has opened, so the check is what fails, not the sign-in.
  vi.mocked(fetch).mockRejectedValue(new TypeError("Failed to fetch"));
  await press();
  await shown("This address could not be checked. Please try again.");
  expect(taken).not.toHaveBeenCalled();
});
