import type { PhysicalCardParams } from "~/generated/api";
import type { CheckedAddress } from "../addresses/useAddressCheck";
import type { useAddressLimits } from "../addresses/useAddressLimits";
import { CardOrderOriginType } from "../schemaEnums";
import type { useShippingMethods } from "./useShippingMethods";

type Limits = ReturnType<typeof useAddressLimits>;
type ShippingMethod = ReturnType<typeof useShippingMethods>["shippingMethod"];

/** Why a card can't be sent to an address, in words; nothing when it can. */
export function addressProblem(address: CheckedAddress, limits: Limits): string | undefined {
  const parts: [name: string, text: string | null, least: number, most: number][] = [
    ["street address", address.street1, 3, limits.street1CharLimit],
    ["apartment or suite", address.street2, 0, limits.street2CharLimit],
    ["city", address.city, 3, limits.cityCharLimit],
    ["state", address.state, 2, 2],
    ["zip code", address.zipCode, 5, 10],
  ];
  for (const [name, text, least, most] of parts) {
    const length = text?.length ?? 0;
    if (length > most) return `The ${name} is too long for a card order. It can have ${most} characters.`;
    if (length < least) return `The ${name} is missing or too short.`;
  }
}

type Order = {
  address: CheckedAddress;
  method: ShippingMethod;
  contactName: string;
  phoneNumber: string;
  isVisa: boolean;
};

/** Where and how the card is sent. */
export const cardParamsOf = ({ address, method, contactName, phoneNumber, isVisa }: Order): PhysicalCardParams => ({
  addressLine: address.street1,
  addressSecondary: address.street2,
  city: address.city,
  state: address.state,
  zipCode: isVisa ? address.zipCode : address.zipCode?.slice(0, 5), // which is enough to find the place
  country: address.country,
  googlePlaceId: address.googlePlaceId || null,
  deliverability: address.deliverability ?? null,
  suggestedAddress: address.suggestedAddress?.toLowerCase() ?? null,
  rushOrder: method?.rushOrderType ?? null,
  orderCode: method?.orderCode || null,
  contactName,
  origin: CardOrderOriginType.MOBILE,
  shippingAlertPhoneNumber: phoneNumber || null,
});
