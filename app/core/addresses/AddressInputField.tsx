/*
 * Edits an address whose values live in the caller: every change goes out through a callback and
 * comes back as a prop. Street and state are chosen on other screens, while city, zip code and the
 * optional second street line are typed here. A picked address is spread over the separate
 * callbacks, one for each part, followed by one for the place as a whole. Validity is worked out
 * anew on each render and reported only when it flips.
 */
import { useEffect, useRef } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { FieldSeparator } from "~/lumbrel/src/vessra/fields/FieldSeparator";
import { SelectionField } from "~/lumbrel/src/vessra/fields/SelectionField";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { FormScreen } from "../components/FormScreen";
import { openScreen } from "../navigation/openScreen";
import type { PickedAddress } from "./AddressAutocomplete";
import { cardCountryTypeToString } from "./regions";
import { useUnitHint } from "./useUnitHint";

/** The place that was picked last, by which its id can be told to belong to what the form holds. */
export type PickedPlace = { street1: string; city: string; state: string; zipCode: string; googlePlaceId: string };

type AddressInputFieldProps = {
  street1?: string;
  street2?: string;
  city?: string;
  state?: string;
  zipCode?: string;
  country?: string;
  googlePlaceId?: string;
  onStreet1Changed(street1: string): void;
  /** Without it there is no second street line, and nobody asks about the unit number. */
  onStreet2Changed?(street2: string): void;
  onCityChanged(city: string): void;
  onStateChanged(state: string): void;
  onZipCodeChanged(zipCode: string): void;
  /** Shows the country. It can't be changed. */
  onCountryChanged?(country: string): void;
  /** Hears of each change; an address that nobody has told of counts as invalid. */
  onIsValidChange?(isValid: boolean): void;
  /** Gets empty texts when a street line was taken as typed. */
  onGooglePlaceIdChanged?(place: PickedPlace): void;
  street1CharLimit?: number;
  street2CharLimit?: number;
  cityCharLimit?: number;
  /** For a form that scrolls by itself. */
  embedded?: boolean;
  addressInline?: boolean;
  disableForm?: boolean;
};

/** The form for a postal address in the United States. Its caller holds what is typed. */
export function AddressInputField(props: AddressInputFieldProps) {
  const { street1 = "", street2, city = "", state = "", zipCode = "", country = "USA", googlePlaceId } = props;
  const { street1CharLimit = 100, street2CharLimit = 100, cityCharLimit = 40 } = props;
  const { addressInline = true, disableForm } = props;
  const { colors, spacing } = useTheme();
  const hasStreet2 = !!props.onStreet2Changed;
  // The hint is wanted only by a form that has a unit line and also listens for validity.
  const unitHint = useUnitHint({ street1, street2, city, state, zipCode }, hasStreet2 && !!props.onIsValidChange);

  // The limits are inclusive: with the default of 100, a street of 100 characters passes and one
  // of 101 doesn't. A missing second line counts as empty.
  const isValid =
    street1.length >= 3 &&
    street1.length <= street1CharLimit &&
    (!hasStreet2 || (street2 ?? "").length <= street2CharLimit) &&
    city.length >= 3 &&
    city.length <= cityCharLimit &&
    state !== "" &&
    zipCode.length >= 5;
  // Holds what the caller was last told. It starts as false, so a form that opens invalid reports
  // nothing, while one that opens with a complete address reports true after its first render.
  const toldValid = useRef(false);
  useEffect(() => {
    if (isValid === toldValid.current) return;
    // Noted before the call, so the same value isn't reported twice.
    toldValid.current = isValid;
    props.onIsValidChange?.(isValid);
  }, [isValid]);

  /** A place replaces the whole address, or parts of two would make a third one. */
  function take(picked: PickedAddress) {
    // These names hide the form's own values of the same name: inside this function they mean the
    // picked address.
    const { street1 = "", city = "", state = "", zipCode = "", googlePlaceId = "" } = picked;
    // A place id marks a real place, whose missing parts are cleared in the form. Without an id
    // only the parts that were given are written: a typed "12 Oak St" changes the street and
    // leaves city, state and zip code as they were.
    const isPlace = googlePlaceId !== "";
    if (isPlace || street1) props.onStreet1Changed(street1);
    if (isPlace || city) props.onCityChanged(city);
    if (isPlace || state) props.onStateChanged(state);
    if (isPlace || zipCode) props.onZipCodeChanged(zipCode);
    // The id is empty whenever this is used, so the caller also drops the id of a place picked
    // earlier.
    const none = { street1: "", city: "", state: "", zipCode: "", googlePlaceId };
    props.onGooglePlaceIdChanged?.(isPlace ? { street1, city, state, zipCode, googlePlaceId } : none);
  }

  // The search starts from the current address only if there is a street; a city or state alone
  // isn't handed over.
  const search = () =>
    openScreen("AddressAutocomplete", {
      initialAddress: street1 ? { street1, city, state, zipCode, googlePlaceId } : undefined,
      onChange: take,
    });

  const chooseState = () => {
    // The city or zip code field may still have the focus, and its keyboard would stay up over the
    // list.
    Keyboard.dismiss();
    openScreen("StateRegionSelector", { initialRegion: state, country, onChange: props.onStateChanged });
  };

  // The street is picked rather than typed here, so nothing stops it at the limit. The count below
  // makes that visible: 104 characters show as "104/100 characters", and a red separator takes the
  // place of the field's own.
  const isStreet1TooLong = street1.length > street1CharLimit;
  const fields = (
    <>
      <SelectionField
        label="Street address"
        placeholder="Enter street address"
        value={street1}
        locked={disableForm}
        hideSeparator={isStreet1TooLong}
        onPress={search}
      />
      {isStreet1TooLong && (
        <View style={{ backgroundColor: colors.background }}>
          <Text.Caption color={colors.danger} style={styles.count}>
            {`${street1.length}/${street1CharLimit} characters`}
          </Text.Caption>
          <FieldSeparator color={colors.danger} inset={spacing.spacing2x} />
        </View>
      )}
      {hasStreet2 && street2 !== undefined && (
        <TextInputField.NoLabel
          accessibilityLabel="Apt, suite, etc"
          placeholder="Apt, suite, etc (optional)"
          value={street2}
          onChangeText={props.onStreet2Changed}
          charLimit={street2CharLimit}
          inline={addressInline}
          inlineFlex={!addressInline}
          locked={disableForm}
          validationMessage={unitHint}
        />
      )}
      {props.onCountryChanged && <SelectionField label="Country" value={cardCountryTypeToString(country)} locked />}
      <TextInputField.Standard
        label="City"
        placeholder="Enter city"
        value={city}
        onChangeText={props.onCityChanged}
        charLimit={cityCharLimit}
        maxLength={cityCharLimit + 4} // what is too much is seen
        inline
        locked={disableForm}
      />
      <SelectionField
        label="State/region"
        placeholder="Select state or region"
        value={state}
        testID="state"
        locked={disableForm}
        onPress={chooseState}
      />
      <TextInputField.Standard
        label="Zip code"
        placeholder="Enter zip"
        value={zipCode}
        onChangeText={(typed) => props.onZipCodeChanged(typed.replace(/\D/g, ""))}
        keyboardType="numeric"
        maxLength={5}
        inline
        hideSeparator
        locked={disableForm}
      />
    </>
  );
  // An embedded form brings neither scrolling nor a background, so its surroundings have to supply
  // both.
  if (props.embedded) return fields;
  return (
    <View style={[styles.fill, { backgroundColor: colors.alternateBackground }]}>
      <FormScreen>{fields}</FormScreen>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  count: { textAlign: "right", paddingHorizontal: 24, paddingBottom: 12 },
});
