/*
 * Turns the stored company into form values, and two sets of such values into the input for the
 * update mutation. The comparison serves both for the user's edits and for finding out what a
 * colleague has changed.
 */
import type { CompanyAddressesFragment } from "~/generated/api";
import { addressOf, type CompanyAddress, isSameAddress } from "./companyAddress";

/** What the form begins with. */
export const informationOf = ({ mailingAddress, billingAddress, timezone }: CompanyAddressesFragment) => ({
  mailing: addressOf(mailingAddress),
  billing: addressOf(billingAddress),
  timezone,
});

type Information = ReturnType<typeof informationOf>;

/** What is different now, as the backend is told of it. What isn't sent stays. */
export const changesOf = (before: Information, { mailing, billing, timezone }: Information) => ({
  ...(!isSameAddress(mailing, before.mailing) && mailingInput(mailing)),
  ...(!isSameAddress(billing, before.billing) && billingInput(billing)),
  ...(timezone !== before.timezone && { timezone }),
});

/**
 * Gives the whole address even if one part was edited, with streets and city trimmed. It is
 * exported because the form also sends an unchanged mailing address when the bills are to follow
 * it.
 */
export const mailingInput = ({ street1, street2, city, state, zipCode }: CompanyAddress) => ({
  mailingStreet1: street1.trim(),
  mailingStreet2: street2.trim(),
  mailingCity: city.trim(),
  mailingState: state,
  mailingZipCode: zipCode,
  mailingCountry: "US",
});

const billingInput = ({ street1, street2, city, state, zipCode }: CompanyAddress) => ({
  billingStreet1: street1.trim(),
  billingStreet2: street2.trim(),
  billingCity: city.trim(),
  billingState: state,
  billingZipCode: zipCode,
  billingCountry: "US",
});
