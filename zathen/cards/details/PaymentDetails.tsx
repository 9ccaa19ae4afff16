/*
 * Sets the number rows of `CardInfoFetcher` above the card holder and the billing address. The
 * card arrives already loaded, with the fetcher's fields spread into this fragment; only the
 * number itself is fetched further down.
 */
import { AddressField } from "~/app/core/addresses";
import { gql } from "~/app/core/graphql";
import { usePermittedActions } from "~/app/core/permissions";
import { useCopy } from "~/app/core/screenHooks";
import type { PaymentDetailsFragment } from "~/generated/api";
import { ListItemBlock } from "~/lumbrel/src";
import { CARD_INFO_FETCHER_FRAGMENT, CardInfoFetcher } from "./CardInfoFetcher";

/**
 * Used for the holder's address and the company's alike, so that either can be spread into
 * `AddressField`.
 */
const BILLING_ADDRESS_FRAGMENT = gql<"BillingAddressFragment">`
  fragment BillingAddressFragment on Address {
    id
    city
    state
    street1
    street2
    zipCode
  }
`;

export const PAYMENT_DETAILS_FRAGMENT = gql<"PaymentDetailsFragment">`
  fragment PaymentDetailsFragment on Card {
    id
    company {
      id
      mailingAddress {
        ...BillingAddressFragment
      }
    }
    user {
      id
      displayName
      address {
        ...BillingAddressFragment
      }
    }
    ...CardInfoFetcherFragment
  }
  ${BILLING_ADDRESS_FRAGMENT}
  ${CARD_INFO_FETCHER_FRAGMENT}
`;

type PaymentDetailsProps = { card: PaymentDetailsFragment; currentUserId: string };

/** What a shop asks for: the card's number, its holder, and where bills go. Each is copied by a press. */
export function PaymentDetails({ card, currentUserId }: PaymentDetailsProps) {
  const copy = useCopy();
  const { permittedActions } = usePermittedActions();
  const { user, company } = card;
  // One address is taken whole: the company's steps in only if the holder has none, and never
  // fills single gaps in the holder's.
  const billingAddress = user?.address ?? company?.mailingAddress;
  // Unlike the rows above it, the address also needs the permission `cardManageVirtual`.
  return (
    <>
      <CardInfoFetcher card={card} currentUserId={currentUserId} />
      <ListItemBlock.Card
        label="Card holder"
        value={user?.displayName ?? ""}
        hideNavArrow
        hideSeparator
        onPress={() => copy("Card holder", user?.displayName)}
      />
      {permittedActions?.cardManageVirtual && billingAddress && (
        <AddressField label="Billing address" {...billingAddress} zipCodeOnSeperateLine hideSeparator />
      )}
    </>
  );
}
