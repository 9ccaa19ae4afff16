import { formatAddress } from "~/app/core/addresses";
import type { shippingStatusOf } from "~/app/core/cards";

type Order = Partial<ReturnType<typeof shippingStatusOf>>;

/** Where a card is sent, as it stands on the letter. */
export const destinationOf = ({ addressLine1, addressLine2, addressCity, addressState, addressPostalCode }: Order) =>
  formatAddress({
    street1: addressLine1,
    street2: addressLine2,
    city: addressCity,
    state: addressState,
    zipCode: addressPostalCode,
  });
