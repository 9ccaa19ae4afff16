import type { AddressDeliverabilityQuery, AddressFragment } from "~/generated/api";

/** Lower case, unlike the API contract's enum of the same name. */
export enum AddressDeliverabilityStatus {
  DELIVERABLE_MISSING_UNIT = "deliverable_missing_unit",
  DELIVERABLE_UNNECESSARY_UNIT = "deliverable_unnecessary_unit",
  DELIVERABLE_INCORRECT_UNIT = "deliverable_incorrect_unit",
  DELIVERABLE = "deliverable",
  UNDELIVERABLE = "undeliverable",
}

/** Lower case, unlike the API contract's enum of the same name. */
export enum SuggestedAddressAction {
  USED = "used",
  NOT_USED = "not_used",
  NOT_PROVIDED = "not_provided",
}

export enum AddressType {
  USER = "user",
  COMPANY = "company",
}

export type Address = Omit<AddressFragment, "__typename"> & { __typename?: "Address" };

export const emptyAddress: Address = {
  __typename: "Address",
  id: "",
  zipCode: null,
  street2: null,
  street1: null,
  state: null,
  country: "USA",
  city: null,
  googlePlaceId: null,
  verified: null,
};

/** On two lines, or on one when `lines` is 1. */
export function formatAddress(address?: Partial<Address> | null, lines = 2): string {
  if (!address) return "";
  const { street1, street2, city, state, zipCode } = address;
  const street = `${street1 ?? ""} ${street2 ?? ""}`;
  return `${street}${lines === 1 ? ", " : "\n"}${city ?? ""}, ${state ?? ""} ${zipCode?.slice(0, 5) ?? ""}`;
}

const comparedFields = ["street1", "city", "state", "zipCode"] as const;

export const addressesAreDifferent = (entered: Partial<Address> | null | undefined, other: Partial<Address>) =>
  comparedFields.some((field) => entered?.[field] !== other[field]);

/** What became of a suggestion; without a choice there was none. */
export function addressActionString(choice?: boolean | null): SuggestedAddressAction {
  if (choice === undefined) return SuggestedAddressAction.NOT_PROVIDED;
  return choice ? SuggestedAddressAction.USED : SuggestedAddressAction.NOT_USED;
}

type Check = NonNullable<AddressDeliverabilityQuery["validateAddressablePayload"]>;
type AddressComponents = NonNullable<Check["components"]>;

const joined = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(" ");

const directions = ["N", "S", "E", "W", "NE", "NW", "SE", "SW"];

/** Post offices write in capitals. An address typed as people do should count as the same. */
const inOrdinaryCapitals = (text: string) =>
  text.toLowerCase().replace(/(^|[\s-])(\p{L}+)/gu, (_, before, word) => {
    const capitals = word.toUpperCase();
    return before + (directions.includes(capitals) ? capitals : capitals[0] + word.slice(1));
  });

/** The address to which the backend would deliver. */
export function formatLobAddress(components: Partial<AddressComponents> = {}): Address {
  const { primaryNumber, streetPredirection, streetName, streetSuffix, streetPostdirection } = components;
  const { secondaryDesignator, secondaryNumber, extraSecondaryDesignator, extraSecondaryNumber } = components;
  return {
    ...emptyAddress,
    street1: inOrdinaryCapitals(
      joined(primaryNumber, streetPredirection, streetName, streetSuffix, streetPostdirection),
    ),
    street2: joined(
      secondaryDesignator,
      secondaryNumber,
      extraSecondaryDesignator,
      extraSecondaryNumber,
      components.pmbDesignator,
      components.pmbNumber,
    ),
    city: inOrdinaryCapitals(components.city ?? ""),
    state: components.state ?? "",
    zipCode: components.zipCode ?? "",
    googlePlaceId: "",
  };
}
