/*
 * Seeds time zones and changes a company's name, time zone, addresses and billing. The mutation
 * derives the permissions it needs from the fields that the input names. Addresses are merged part
 * by part, while billing parameters are left to changeBilling, which has rules of its own.
 */
import { GraphQLError } from "graphql";
import type { Arguments, Types } from "~/generated/api";
import { storeAddress } from "../addresses/addresses";
import type { Fields } from "../features";
import type { Store } from "../store";
import { actingUser } from "./actingUser";
import { changeBilling } from "./changeBilling";
import { isPermitted } from "./permissions";

type Input = Arguments["Mutation.updateCompanyWithAddresses"]["input"];
type Address = Types["Address"];

export function seed(store: Store) {
  for (const number of [1, 2, 3]) store.entity("Company", number, { timezone: "US/Eastern" });
}

const parts = {
  Street1: "street1",
  Street2: "street2",
  City: "city",
  State: "state",
  ZipCode: "zipCode",
  Country: "country",
};

/** The address that a change leads to; the same one where it names no part of it. */
function changedAddress(store: Store, kind: "billing" | "mailing", input: Input, address: Address | null | undefined) {
  // For "mailing" and "Street1" this reads mailingStreet1. A part left out is undefined and
  // skipped, but null counts as given and replaces the old value.
  const given = Object.entries(parts).flatMap(([name, part]) => {
    const value = input[`${kind}${name}` as keyof Input];
    return value === undefined ? [] : [[part, value]];
  });
  return given.length ? storeAddress(store, { ...address, ...Object.fromEntries(given) }) : address;
}

export const fields: Fields = {
  Company: {
    actingUser: ({ id }, _, { store, login }) => actingUser(store, login, id),
    billingAddress: ({ billingAddress, mailingAddress }) => billingAddress ?? mailingAddress,
  },
  Mutation: {
    updateCompanyWithAddresses(_, { input }, { store, user }) {
      const company = store.find("Company", input.id);
      const { companyBillingParams, name, timezone } = input;
      // Billing parameters alone need only paymentSettingsView; with a name beside them both
      // permissions are needed. Without billing parameters the general one is always required, so
      // the list is never empty and can't pass unchecked.
      const isOnlyBilling =
        companyBillingParams && Object.keys(input).every((field) => ["id", "companyBillingParams"].includes(field));
      const needed = [
        ...(companyBillingParams ? (["paymentSettingsView"] as const) : []),
        ...(isOnlyBilling ? [] : (["settingsEditGeneralSettings"] as const)),
      ];
      if (!needed.every((action) => isPermitted(user, company, action))) throw new GraphQLError("not_authorized");
      if (name === "") throw new GraphQLError("A company needs a name");
      // A company without a billing address starts from its old mailing address, which is then
      // stored as its own. Otherwise a new mailing address would also redirect the bills.
      const { billingAddress = company.mailingAddress, mailingAddress } = company;
      Object.assign(company, {
        name: name ?? company.name,
        timezone: timezone ?? company.timezone,
        mailingAddress: changedAddress(store, "mailing", input, mailingAddress),
        billingAddress: changedAddress(store, "billing", input, billingAddress),
      });
      if (companyBillingParams) changeBilling(store, company, companyBillingParams);
      return { company };
    },
  },
};
