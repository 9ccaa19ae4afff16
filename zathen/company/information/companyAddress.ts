/*
 * Defines which address parts are loaded, how a stored address becomes plain strings for a form,
 * and when two addresses count as equal.
 */
import { gql } from "~/app/core/graphql";

export const COMPANY_ADDRESSES_FRAGMENT = gql<"CompanyAddressesFragment">`
  fragment CompanyAddressesFragment on Company {
    id
    name
    timezone
    mailingAddress {
      id
      street1
      street2
      city
      state
      zipCode
    }
    billingAddress {
      id
      street1
      street2
      city
      state
      zipCode
    }
  }
`;

/**
 * Both the type and the comparison derive from this list, so a part added here is compared too,
 * but the fragment and addressOf need it as well.
 */
const parts = ["street1", "street2", "city", "state", "zipCode"] as const;

export type CompanyAddress = { [part in (typeof parts)[number]]: string };

/** What a form begins with. */
export const addressOf = (stored?: { [part in keyof CompanyAddress]?: string | null } | null): CompanyAddress => ({
  street1: stored?.street1 ?? "",
  street2: stored?.street2 ?? "",
  city: stored?.city ?? "",
  state: stored?.state ?? "",
  zipCode: stored?.zipCode ?? "",
});

/**
 * Spaces at either end are ignored, so "Suite 14 " equals "Suite 14", but a difference in upper
 * and lower case counts.
 */
export const isSameAddress = (one: CompanyAddress, other: CompanyAddress): boolean =>
  parts.every((part) => one[part].trim() === other[part].trim());
