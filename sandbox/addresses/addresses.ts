import type { Types } from "~/generated/api";
import type { Fields } from "../features";
import type { Store } from "../store";

const shippingMethods: Types["ShippingMethod"][] = [
  {
    carrier: "FedEx",
    carrierShipmentType: "overnight",
    orderCode: "MQ_OVERNIGHT",
    feeInCents: 5000,
    forPoBox: false,
    shipTimeBusinessDaysMin: 1,
    shipTimeBusinessDaysMax: 2,
  },
  {
    carrier: "USPS",
    carrierShipmentType: "standard",
    orderCode: "MQ_STANDARD",
    feeInCents: 0,
    forPoBox: true,
    shipTimeBusinessDaysMin: 7,
    shipTimeBusinessDaysMax: 10,
  },
  {
    carrier: "FedEx",
    carrierShipmentType: "expedite",
    orderCode: "MQ_EXPEDITE",
    feeInCents: 2500,
    forPoBox: false,
    shipTimeBusinessDaysMin: 3,
    shipTimeBusinessDaysMax: 5,
  },
];

type Seed = [number: number, street1: string, street2: string | null, city: string, state: string, zipCode: string];

const addresses: Seed[] = [
  [1, "400 Harbour Ln", "Suite 12", "Portland", "ME", "04101"],
  [2, "18 Fernhill Rd", null, "Burlington", "VT", "05401"],
  [3, "7 Quarry St", "Apt 3", "Portland", "ME", "04102"],
  [4, "52 Mill Creek Rd", null, "South Portland", "ME", "04106"],
  [5, "9 Tidal Way", null, "Rockland", "ME", "04841"],
];

export function seed(store: Store) {
  for (const [number, street1, street2, city, state, zipCode] of addresses) {
    store.entity("Address", number, { street1, street2, city, state, zipCode, country: "USA", verified: number !== 4 });
  }
  store.entity("Company", 1, { mailingAddress: store.entity("Address", 1), defaultNetwork: "visa", shippingMethods });
  store.entity("Company", 2, {
    mailingAddress: store.entity("Address", 2),
    defaultNetwork: "mastercard",
    shippingMethods: shippingMethods.slice(1, 2),
  });
  store.entity("Company", 3, { mailingAddress: store.entity("Address", 5), defaultNetwork: "visa", shippingMethods });
  store.entity("User", 1, { defaultOrMostRecentlyUpdatedAddress: store.entity("Address", 3) });
  store.entity("User", 2, { useCompanyMailingAddress: true });
  store.entity("User", 3, { defaultOrMostRecentlyUpdatedAddress: store.entity("Address", 4) });
}

/** Fixed rules, so that every answer can be had: nothing reaches "Nowhere", and each "Tower" has its units 1 to 99. */
function deliverability(street: string, unit: string): Types["AddressCheck"]["deliverability"] {
  if (!/^\d+ /.test(street) || /nowhere/i.test(street)) return "UNDELIVERABLE";
  const hasUnits = /tower/i.test(street);
  if (unit && !hasUnits && /cottage/i.test(street)) return "DELIVERABLE_UNNECESSARY_UNIT";
  if (hasUnits && !unit) return "DELIVERABLE_MISSING_UNIT";
  return hasUnits && !/\b\d{1,2}$/.test(unit) ? "DELIVERABLE_INCORRECT_UNIT" : "DELIVERABLE";
}

/** Keeps a new address. Whether mail reaches it is for the backend to say, whatever the caller believes. */
export function storeAddress(store: Store, { id: _, ...address }: Partial<Types["Address"]>) {
  const verified = deliverability(address.street1 ?? "", address.street2 ?? "") === "DELIVERABLE";
  return store.add("Address", { ...address, verified });
}

const longSuffixes: { [long: string]: string } = { STREET: "ST", ROAD: "RD", LANE: "LN", AVENUE: "AVE" };

export const fields: Fields = {
  Query: {
    validateAddressablePayload(_, { street1, street2, city, state, zipCode }) {
      const [primaryNumber, ...street] = (street1 ?? "").trim().toUpperCase().split(/\s+/);
      const suffix = street.pop() ?? "";
      const [secondaryDesignator, secondaryNumber] = (street2 ?? "").toUpperCase().split(" ");
      return {
        deliverability: deliverability(street1 ?? "", street2 ?? ""),
        components: {
          primaryNumber,
          streetName: street.join(" "),
          streetSuffix: longSuffixes[suffix] ?? suffix,
          secondaryDesignator,
          secondaryNumber,
          city: city?.toUpperCase(),
          state: state?.toUpperCase(),
          zipCode: zipCode?.slice(0, 5),
        },
      };
    },
  },
};
