/*
 * Turns an address, a shipping method and a contact into the parameters of a physical card order,
 * and says in words why an address can't be used. The address check and the building are separate:
 * neither builder calls addressProblem, so a caller has to ask it first. One builder takes an
 * address as it is, even a missing one; the other starts from that result and overrides or adds
 * what a chosen address brings with it.
 */
import type { PhysicalCardParams } from "~/generated/api";
import type { CheckedAddress } from "../addresses/useAddressCheck";
import type { useAddressLimits } from "../addresses/useAddressLimits";
import { CardOrderOriginType } from "../schemaEnums";
import type { useShippingMethods } from "./useShippingMethods";

type Limits = ReturnType<typeof useAddressLimits>;
type ShippingMethod = ReturnType<typeof useShippingMethods>["shippingMethod"];

/** Why a card can't be sent to an address, in words; nothing when it can. */
export function addressProblem(address: CheckedAddress, limits: Limits): string | undefined {
  // The order matters, since only the first problem found is reported. A least length of 0 makes
  // the apartment optional, and the state has to be exactly two characters: "Maine" is too long.
  const parts: [name: string, text: string | null, least: number, most: number][] = [
    ["street address", address.street1, 3, limits.street1CharLimit],
    ["apartment or suite", address.street2, 0, limits.street2CharLimit],
    ["city", address.city, 3, limits.cityCharLimit],
    ["state", address.state, 2, 2],
    ["zip code", address.zipCode, 5, 10],
  ];
  for (const [name, text, least, most] of parts) {
    // A missing text counts as length 0, so null fails wherever at least one character is needed
    // and passes for the apartment.
    const length = text?.length ?? 0;
    if (length > most) return `The ${name} is too long for a card order. It can have ${most} characters.`;
    if (length < least) return `The ${name} is missing or too short.`;
  }
}

/**
 * Only the fields that cardParamsTo reads, so that an address without the results of a check will
 * do.
 */
type AddressOnFile = Pick<CheckedAddress, "street1" | "street2" | "city" | "state" | "zipCode" | "country">;

/** Where and how a card is sent that goes where somebody's mail goes anyway. */
export const cardParamsTo = (
  address: AddressOnFile | undefined,
  method: ShippingMethod | undefined,
  contactName: string,
): PhysicalCardParams => ({
  addressLine: address?.street1,
  addressSecondary: address?.street2,
  city: address?.city,
  state: address?.state,
  zipCode: address?.zipCode,
  country: address?.country,
  rushOrder: method?.rushOrderType ?? null,
  orderCode: method?.orderCode || null,
  contactName,
  origin: CardOrderOriginType.MOBILE,
});

/**
 * Unlike in cardParamsTo the address is required here. isVisa decides about the zip code:
 * "04106-1234" stays whole when it is true and becomes "04106" otherwise. An empty phoneNumber is
 * sent as null.
 */
type Order = {
  address: CheckedAddress;
  method: ShippingMethod;
  contactName: string;
  phoneNumber: string;
  isVisa: boolean;
};

/** The same for an address that somebody has chosen for it. */
export const cardParamsOf = ({ address, method, contactName, phoneNumber, isVisa }: Order): PhysicalCardParams => ({
  ...cardParamsTo(address, method, contactName),
  zipCode: isVisa ? address.zipCode : address.zipCode?.slice(0, 5), // which is enough to find the place
  googlePlaceId: address.googlePlaceId || null,
  deliverability: address.deliverability ?? null,
  suggestedAddress: address.suggestedAddress?.toLowerCase() ?? null,
  shippingAlertPhoneNumber: phoneNumber || null,
});
