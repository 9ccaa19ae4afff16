/*
 * Mounts the address screens, the pickers and the read-only address field, one story apiece, with
 * fixed sample data. The screens stand inside DemoCoreApp, whereas the last story renders plain
 * address fields without it. The entered and the suggested address share one base object, so the
 * comparison sheet has a known difference to show. The callbacks passed in do nothing, so a choice
 * made in a story goes no further.
 */
import { DemoCoreApp } from "../../testing/DemoCoreApp";
import { AddressAutocompleteScreen } from "../AddressAutocompleteScreen";
import { AddressField } from "../AddressField";
import { emptyAddress } from "../addressFormats";
import { ShippingAddressForm } from "../ShippingAddressForm";
import { ShippingCountrySelector } from "../ShippingCountrySelector";
import { StateRegionSelector } from "../StateRegionSelector";
import { VerifyAddressPopsheet } from "../VerifyAddressPopsheet";

export default { title: "Pellion/Addresses" };

/**
 * Spread over emptyAddress so that the fields not named here, such as the country and the place
 * id, are present too.
 */
const address = {
  ...emptyAddress,
  street1: "52 mill creek road",
  street2: "Apt 3",
  city: "South Portland",
  state: "ME",
  zipCode: "04016",
};
/**
 * Differs in street1 and zipCode, which addressesAreDifferent compares, and in street2, which it
 * doesn't.
 */
const suggested = { ...address, street1: "52 Mill Creek Rd", street2: "", zipCode: "04106" };
const nothing = () => {};
const member = btoa("User:3");

export const Form = () => (
  <DemoCoreApp>
    <ShippingAddressForm userIdToSaveAddressTo={member} />
  </DemoCoreApp>
);

export const Search = () => (
  <DemoCoreApp>
    <AddressAutocompleteScreen />
  </DemoCoreApp>
);

export const SearchAgain = () => (
  <DemoCoreApp>
    <AddressAutocompleteScreen
      initialAddress={{
        street1: "7 Quarry St",
        city: "Portland",
        state: "ME",
        zipCode: "04102",
        googlePlaceId: "place-3",
      }}
    />
  </DemoCoreApp>
);

export const States = () => (
  <DemoCoreApp>
    <StateRegionSelector initialRegion="AZ" onChange={nothing} />
  </DemoCoreApp>
);

export const Countries = () => (
  <DemoCoreApp>
    <ShippingCountrySelector onChange={nothing} />
  </DemoCoreApp>
);

export const Suggestion = () => (
  <DemoCoreApp>
    <VerifyAddressPopsheet
      address={address}
      deliverability="DELIVERABLE"
      suggestedAddress={suggested}
      selectedAddressType="user"
      userIdToSaveAddressTo={member}
      onVerify={nothing}
    />
  </DemoCoreApp>
);

/**
 * The unit is blanked to agree with the deliverability that is passed in.
 */
export const MissingUnit = () => (
  <DemoCoreApp>
    <VerifyAddressPopsheet
      address={{ ...address, street2: "" }}
      deliverability="DELIVERABLE_MISSING_UNIT"
      suggestedAddress={suggested}
      onVerify={nothing}
    />
  </DemoCoreApp>
);

export const ToRead = () => (
  <>
    <AddressField label="Mailing address" name="Mina Osei" {...suggested} showIcon />
    <AddressField {...address} italics disabled zipCodeOnSeperateLine />
  </>
);
