/*
 * Lets the user choose between the company's mailing address and one of their own, with the input
 * fields shown only for the latter. It keeps no state: the values come from the form, and changes,
 * the picked place and the validity go back through the callbacks.
 */
import { AddressInputField, type PickedPlace, useAddressLimits } from "~/app/core/addresses";
import { FieldSection, ToggleInputField } from "~/lumbrel/src";
import type { PersonAddress, PersonForm } from "./personForm";

type AddressSectionProps = {
  form: Pick<PersonForm, "address" | "usesCompanyAddress">;
  onToggle(usesCompanyAddress: boolean): void;
  /**
   * Gets just the field that was edited, such as { city }, so the receiver has to merge it into
   * the address.
   */
  onAddressChange(changed: Partial<PersonAddress>): void;
  onPlaceChange(place: PickedPlace): void;
  /**
   * Comes from the input fields, which aren't rendered while the company's address is used.
   */
  onValidChange(isValid: boolean): void;
};

/** Where somebody's cards are sent. */
export function AddressSection(props: AddressSectionProps) {
  const { onAddressChange: change } = props;
  const limits = useAddressLimits();
  const { address, usesCompanyAddress } = props.form;
  const place = usesCompanyAddress ? "your company's address" : "the address you define below";
  return (
    <FieldSection title="Physical card mailing address">
      <ToggleInputField
        label="Use company's mailing address"
        helpMessage={`Correspondence such as new cards will be mailed to ${place}`}
        value={usesCompanyAddress}
        onToggle={props.onToggle}
        hideSeparator={usesCompanyAddress}
      />
      {!usesCompanyAddress && (
        <AddressInputField
          {...address}
          {...limits}
          embedded
          onStreet1Changed={(street1) => change({ street1 })}
          onStreet2Changed={(street2) => change({ street2 })}
          onCityChanged={(city) => change({ city })}
          onStateChanged={(state) => change({ state })}
          onZipCodeChanged={(zipCode) => change({ zipCode })}
          onGooglePlaceIdChanged={props.onPlaceChange}
          onIsValidChange={props.onValidChange}
        />
      )}
    </FieldSection>
  );
}
