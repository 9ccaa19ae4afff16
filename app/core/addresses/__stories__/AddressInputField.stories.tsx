/*
 * Shows the address form in four states: filled, empty and editable, disabled, and embedded in a
 * scrolling parent. Only the empty one holds its values in state; the others pass fixed values and
 * handlers that do nothing, so typing there isn't kept.
 */
import { useState } from "react";
import { ScrollView } from "react-native";
import { DemoCoreApp } from "../../testing/DemoCoreApp";
import { AddressInputField } from "../AddressInputField";

export default { title: "Pellion/AddressInputField" };

const sample = {
  street1: "52 Mill Creek Rd",
  street2: "",
  city: "South Portland",
  state: "Maine",
  zipCode: "04106",
  country: "USA",
};

const nothing = () => {};

/**
 * The country handler is here because the form shows the country row only when it is given.
 */
const unchanging = {
  onStreet1Changed: nothing,
  onStreet2Changed: nothing,
  onCityChanged: nothing,
  onStateChanged: nothing,
  onZipCodeChanged: nothing,
  onCountryChanged: nothing,
};

function EditableAddressInputField() {
  const [address, setAddress] = useState({ street1: "", street2: "", city: "", state: "", zipCode: "", country: "" });
  // Works from the latest state, as one picked address sets several fields in a row.
  const keep = (field: keyof typeof address) => (text: string) =>
    setAddress((before) => ({ ...before, [field]: text }));
  return (
    <DemoCoreApp>
      <AddressInputField
        {...address}
        onStreet1Changed={keep("street1")}
        onStreet2Changed={keep("street2")}
        onCityChanged={keep("city")}
        onStateChanged={keep("state")}
        onZipCodeChanged={keep("zipCode")}
        onIsValidChange={nothing}
      />
    </DemoCoreApp>
  );
}

export const Example = () => (
  <DemoCoreApp>
    <AddressInputField {...sample} {...unchanging} />
  </DemoCoreApp>
);

export const Empty = () => <EditableAddressInputField />;
export const Disabled = () => (
  <DemoCoreApp>
    <AddressInputField {...sample} {...unchanging} disableForm />
  </DemoCoreApp>
);
/**
 * An embedded form doesn't scroll by itself, so the story wraps it in a scroll view.
 */
export const Embedded = () => (
  <DemoCoreApp>
    <ScrollView>
      <AddressInputField {...sample} {...unchanging} embedded />
    </ScrollView>
  </DemoCoreApp>
);
