/*
 * Lets somebody search for an address and hands the choice to one of two callbacks, picked by the
 * variant. Typed text goes to `usePlaceSearch`, whose places fill the list; tapping one goes
 * through `usePickedPlace`, which supplies the place's details before the callback runs. Typed
 * text taken as it stands and the initial address need no such lookup and go through `handBack`.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, type TextInput, View } from "react-native";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";
import { SearchBar } from "~/lumbrel/src/orvane/patterns/input-fields/search-bar/SearchBar";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { InfiniteFlatList } from "~/lumbrel/src/vessra/lists/InfiniteFlatList";
import { ItemSeparator } from "~/lumbrel/src/vessra/lists/ItemSeparator";
import { SimpleSelectorCell } from "~/lumbrel/src/vessra/lists/SimpleSelectorCell";
import {
  AddressAutoCompleteVariant,
  type Coordinates,
  type FoundPlace,
  formatReimbursementRouteAddress,
} from "./placeSearch";
import { usePickedPlace } from "./usePickedPlace";
import { usePlaceSearch } from "./usePlaceSearch";

type AddressTexts = { street1?: string; city?: string; state?: string; zipCode?: string; googlePlaceId?: string };

/** What was typed and taken as it stands has a street line alone. */
export type PickedAddress = AddressTexts & { coordinates?: Coordinates };

/** A stop of a mileage route. */
export type PickedStop = { address: string; googlePlaceId?: string; coordinates?: Coordinates };

/**
 * Both callbacks are optional: if the one that belongs to the variant is missing, a pick is
 * dropped silently.
 */
export type AddressAutocompleteProps = {
  initialAddress?: AddressTexts;
  /** Is given what was picked in the `DEFAULT` variant. */
  onChange?(address: PickedAddress): void;
  /** Is given what was picked in the `REIMBURSEMENT` variant. */
  onChangeForReimbursement?(stop: PickedStop): void;
  /** Offers to take what was typed as it stands. */
  canManuallyAddAddress?: boolean;
  variant?: AddressAutoCompleteVariant;
};

/**
 * Austin, TX and 78701 give "Austin, TX 78701"; without the state the comma goes too, giving
 * "Austin 78701".
 */
const areaOf = ({ city, state, zipCode }: AddressTexts) =>
  [city && state ? `${city},` : city, state, zipCode].filter(Boolean).join(" ");

/** Finds addresses while somebody types, and hands back the one that they pick. */
export function AddressAutocomplete({
  initialAddress,
  onChange,
  onChangeForReimbursement,
  canManuallyAddAddress = true,
  variant = AddressAutoCompleteVariant.DEFAULT,
}: AddressAutocompleteProps) {
  const { colors } = useTheme();
  const { text, places, change } = usePlaceSearch(initialAddress?.street1 ?? "", variant);
  const searchBar = useRef<TextInput>(null);
  // Runs on mount alone, so a later change of `initialAddress` doesn't repeat it. An initial
  // address without a place id is searched for at once; one with an id is not, and its own row can
  // show as selected until places are found.
  useEffect(() => {
    if (!initialAddress?.googlePlaceId) change(text);
    searchBar.current?.focus();
  }, []);

  // For addresses already at hand. A missing street becomes an empty text, so the callbacks always
  // get a string. A route stop gets the street line as its whole address, without coordinates.
  function handBack({ street1 = "", ...address }: PickedAddress) {
    if (variant === AddressAutoCompleteVariant.DEFAULT) onChange?.({ street1, ...address });
    else onChangeForReimbursement?.({ address: street1, googlePlaceId: address.googlePlaceId });
  }

  const { pickedId, isReading, pick } = usePickedPlace(initialAddress?.googlePlaceId, (googlePlaceId, place) => {
    const { streetNumber, route, city, state, zipCode, coordinates } = place;
    if (variant === AddressAutoCompleteVariant.DEFAULT) {
      // Number "12" and route "Main St" give "12 Main St"; a missing part leaves no stray space.
      const street1 = [streetNumber, route].filter(Boolean).join(" ");
      onChange?.({ street1, city, state, zipCode, googlePlaceId, coordinates });
    } else {
      // A route stop has a single text, so city, state and zip code must go into it here. The
      // arguments go by position, city and state before the street.
      const address = formatReimbursementRouteAddress(city, state, streetNumber, route, zipCode);
      onChangeForReimbursement?.({ address, googlePlaceId, coordinates });
    }
  });

  // The indicator needs both conditions: `isReading` alone would show it on every row while one
  // place is being read.
  const renderPlace = ({ item: { id, name, area } }: { item: FoundPlace }) => (
    <PressableHighlight onPress={() => void pick(id)} style={styles.row}>
      <View style={styles.cell}>
        <SimpleSelectorCell text={name} subtitleText={area} isSelected={id === pickedId} />
      </View>
      {isReading && id === pickedId && <LoadingIndicator size="small" style={styles.indicator} />}
    </PressableHighlight>
  );

  // The "+ Add" row is left out while the text is empty or still the initial street, as there is
  // nothing new to take. It hands back empty city, state and zip code, not those of the initial
  // address. The initial address has a row only while no places are listed.
  return (
    <>
      <SearchBar ref={searchBar} searchText={text} onChangeSearchText={change} />
      {canManuallyAddAddress && text !== "" && text !== initialAddress?.street1 && (
        <PressableHighlight
          onPress={() => handBack({ street1: text, city: "", state: "", zipCode: "" })}
          style={styles.row}
        >
          <View style={styles.cell}>
            <SimpleSelectorCell text={text} />
          </View>
          <StyledText.LabelMedium color={colors.interactiveForegroundActionNormal} style={styles.add}>
            + Add
          </StyledText.LabelMedium>
        </PressableHighlight>
      )}
      {places.length > 0 && <ItemSeparator />}
      {places.length === 0 && initialAddress && (
        <PressableHighlight onPress={() => handBack(initialAddress)}>
          <SimpleSelectorCell text={initialAddress.street1} subtitleText={areaOf(initialAddress)} isSelected />
        </PressableHighlight>
      )}
      <InfiniteFlatList data={places} renderItem={renderPlace} />
    </>
  );
}

/**
 * The cell takes the width that is left, which keeps "+ Add" and the indicator at the row's end.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  cell: { flex: 1 },
  add: { paddingHorizontal: 24 },
  indicator: { flexGrow: 0, paddingRight: 16 },
});
