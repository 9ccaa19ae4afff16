/*
 * Sends a checked address to the user update and reports the outcome through the caller's
 * callbacks. Saving also switches the user off the company's mailing address, and an empty
 * googlePlaceId goes out as null.
 */
import { useUpdateUser } from "../people/useUpdateUser";
import type { CheckedAddress } from "./useAddressCheck";

type Outcome = { onSaved(address: CheckedAddress): void; onFailure(): void };

/** Makes a checked address the one at which mail reaches somebody, in place of their company's. */
export function useSaveAddress() {
  const [updateUser, { loading }] = useUpdateUser();

  function saveAddress(userId: string, address: CheckedAddress, { onSaved, onFailure }: Outcome) {
    const { street1, street2, city, state, zipCode, country, googlePlaceId, deliverability, suggestedAddress } =
      address;
    updateUser(
      {
        userId,
        useCompanyMailingAddress: false,
        street1,
        street2: street2 ?? "",
        city,
        state,
        zipCode,
        country,
        googlePlaceId: googlePlaceId || null,
        deliverability,
        suggestedAddressAction: suggestedAddress,
      },
      {
        // The server's fields are spread last and so replace those sent; an answer without an
        // address hands back what the caller passed in.
        onSuccess({ data }) {
          const saved = data?.updateUser?.user?.address;
          onSaved({ ...address, ...saved });
        },
        onFailure,
      },
    );
  }

  return [saveAddress, { isSaving: loading }] as const;
}
