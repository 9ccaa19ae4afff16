import { useEffect } from "react";
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { AlertsContext } from "../alerts";
import { navigationRef } from "../navigation/navigationRef";
import { featureScreens } from "../navigation/screens";
import { currentRoute, openCoreApp } from "../testing/openCoreApp";
import { type Address, AddressType, emptyAddress } from "./addressFormats";
import type { CheckedAddress } from "./useAddressCheck";
import { useAddressVerification } from "./useAddressVerification";

const question = featureScreens("core", { VerifyAddressPopsheet: { Component: () => null } });
const millCreek = { ...emptyAddress, street1: "52 Mill Creek Rd", city: "Portland", state: "ME", zipCode: "04106" };

/** Takes an address as the picker does: a press checks it, and the answer decides what happens. */
function Picker({ address, onTaken }: { address: Address; onTaken(address: CheckedAddress): void }) {
  const { onPressCheckAddress, onDeliverabilityChange, lobAddressComponents } = useAddressVerification();
  useEffect(() => {
    if (lobAddressComponents) onDeliverabilityChange(address, AddressType.USER, () => {}, onTaken);
  }, [lobAddressComponents]);
  return <Text onPress={() => onPressCheckAddress(address, onTaken, () => {})}>Take</Text>;
}

async function take(address: Address) {
  await openSignedInPhone();
  const taken = vi.fn();
  const showToast = vi.fn();
  await openCoreApp(
    <AlertsContext value={{ showToast } as never}>
      <Picker address={address} onTaken={taken} />
    </AlertsContext>,
    { overlays: question },
  );
  const press = () => page.getByText("Take").click();
  return { taken, showToast, press };
}

const latest = (taken: ReturnType<typeof vi.fn>) => vi.waitFor(() => taken.mock.calls[0]![0]);

test("an address that raises no question is taken at once", async () => {
  const { taken, press } = await take(millCreek);
  await press();
  expect(await latest(taken)).toMatchObject({
    street1: "52 Mill Creek Rd",
    deliverability: "DELIVERABLE",
    suggestedAddress: "NOT_PROVIDED",
  });
});

test("somebody chooses between their own address and the one suggested", async () => {
  const { taken, press } = await take({ ...millCreek, street1: "52 mill creek road" });
  await press();
  const { params } = await vi.waitFor(() => {
    const route = navigationRef.getCurrentRoute();
    expect(route?.name).toBe("VerifyAddressPopsheet");
    return route as { params: { suggestedAddress: Address; onVerify(address: Address): void } };
  });
  params.onVerify(params.suggestedAddress);
  expect(await latest(taken)).toMatchObject({ street1: "52 Mill Creek Rd", suggestedAddress: "USED" });
});

test("a check that fails is told, and takes nothing", async () => {
  const { taken, showToast, press } = await take(millCreek);
  vi.mocked(fetch).mockRejectedValue(new TypeError("Failed to fetch"));
  await press();
  await vi.waitFor(() => expect(showToast).toHaveBeenCalled());
  expect(taken).not.toHaveBeenCalled();
});

test("an address can be checked again after the question was left open", async () => {
  const { press } = await take({ ...millCreek, street1: "52 mill creek road" });
  const isAsked = () => vi.waitFor(() => expect(currentRoute()).toBe("VerifyAddressPopsheet"));
  await press();
  await isAsked();
  navigationRef.goBack();
  await press();
  await isAsked();
});
