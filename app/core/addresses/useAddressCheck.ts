/*
 * Turns a partial address into a deliverability query and reshapes the answer into a status with a
 * suggested address. checkAddress fills the text fields through checkVariables, sends the query
 * and resolves with the result, so callers await it instead of watching the query's data.
 */
import { useCallback } from "react";
import { ToastType } from "../alerts";
import { useLazyQuery } from "../graphql/useLazyQuery";
import type { AddressDeliverabilityStatus, SuggestedAddressAction } from "../schemaEnums";
import { type Address, formatLobAddress } from "./addressFormats";
import { ADDRESS_DELIVERABILITY_QUERY } from "./addressQueries";

/** An address that somebody has settled on after the check. */
export type CheckedAddress = Address & {
  deliverability?: AddressDeliverabilityStatus | null;
  suggestedAddress?: SuggestedAddressAction;
};

export const checkFailed = {
  text: "This address could not be checked. Please try again.",
  type: ToastType.ERROR,
};

export type AddressCheck = { deliverability?: AddressDeliverabilityStatus | null; suggestion: Address };

export const checkVariables = ({ street1, street2, city, state, zipCode }: Partial<Address>) => ({
  street1: street1 ?? "",
  street2: street2 ?? "",
  city: city ?? "",
  state: state ?? "",
  zipCode: zipCode ?? "",
});

/** Asks whether mail reaches an address, and to which one it would go. Tells nothing when there is no answer. */
export function useAddressCheck() {
  const [ask, { loading }] = useLazyQuery(ADDRESS_DELIVERABILITY_QUERY);
  const checkAddress = useCallback(
    async ({ country, googlePlaceId, ...address }: Partial<Address>): Promise<AddressCheck | undefined> => {
      // Only the five text fields get a default: { city: "Rome" } is asked with street1 "" but
      // with country undefined.
      const { data } = await ask({ variables: { ...checkVariables(address), country, googlePlaceId } });
      const { deliverability, components } = data?.validateAddressablePayload ?? {};
      // Without data the caller gets undefined. Data without a payload still gives an object,
      // whose deliverability is undefined and whose suggestion is formatted from no components.
      return data && { deliverability, suggestion: formatLobAddress(components ?? {}) };
    },
    [ask],
  );
  return [checkAddress, { loading }] as const;
}
