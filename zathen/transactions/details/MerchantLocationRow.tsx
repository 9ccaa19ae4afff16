/*
 * Flattens a transaction's merchant data into a model and shows it as a row with city and state,
 * or as not available. The model replaces gaps with empty strings and an empty list, so the row
 * has no nulls to handle. A press opens the location sheet in both cases and hands it the whole
 * model, along with whether the card was present.
 */
import { View } from "react-native";
import { gql } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import type { TransactionLocationFragment } from "~/generated/api";
import { OrvaneIcons, PickerInputField, StyledText } from "~/lumbrel/src";

export const TRANSACTION_LOCATION_FRAGMENT = gql<"TransactionLocationFragment">`
  fragment TransactionLocationFragment on Transaction {
    id
    merchantName
    cleanedMerchantName
    merchantData {
      id
      cardPresent
      merchantLocationData {
        merchantCoordinates {
          lat
          lng
        }
        merchantStreet1
        merchantStreet2
        merchantCity
        merchantState
        merchantPostalCode
      }
    }
  }
`;

export type TransactionLocationModel = ReturnType<typeof TransactionLocationFragmentToModel>;

/**
 * Accepts null and undefined too, and then gives empty strings, no coordinates and false for both
 * flags.
 */
export function TransactionLocationFragmentToModel(transaction?: TransactionLocationFragment | null) {
  const { cardPresent, merchantLocationData: place } = transaction?.merchantData ?? {};
  // Returning an empty array from flatMap drops a point that lacks a coordinate. Of two points,
  // one with lat 43.6 and lng -70.3 and one with lng null, only the first is left.
  const merchantCoordinates = (place?.merchantCoordinates ?? []).flatMap((point) =>
    point?.lat && point.lng ? [{ lat: point.lat, lng: point.lng }] : [],
  );
  const address = {
    merchantStreet1: place?.merchantStreet1 ?? "",
    merchantStreet2: place?.merchantStreet2 ?? "",
    merchantCity: place?.merchantCity ?? "",
    merchantState: place?.merchantState ?? "",
    merchantPostalCode: place?.merchantPostalCode ?? "",
  };
  const { merchantCity, merchantState, merchantPostalCode } = address;
  // A street alone isn't enough; one of city, state or postal code is.
  const isAddressed = !!(merchantCity || merchantState || merchantPostalCode);
  // A location needs all three: a card that was present, at least one point and part of an
  // address. A purchase without the card present therefore shows as not available even if its
  // address and coordinates are known. The cleaned merchant name goes before the raw one, and an
  // empty cleaned name falls through to it.
  return {
    ...address,
    merchantName: transaction?.cleanedMerchantName || transaction?.merchantName || "",
    merchantCoordinates,
    cardPresent: !!cardPresent,
    hasLocationData: !!cardPresent && merchantCoordinates.length > 0 && isAddressed,
  };
}

/** Card networks write "SOUTH PORTLAND". */
export const withCapitals = (name: string) =>
  name.toLowerCase().replace(/(^|[\s-])\p{L}/gu, (start) => start.toUpperCase());

/** Where somebody stood when they paid. A place that isn't known can be asked why. */
export function MerchantLocationRow({ location }: { location: TransactionLocationModel }) {
  const { hasLocationData, cardPresent, merchantCity, merchantState } = location;
  // The city SOUTH PORTLAND with the state ME becomes "South Portland, ME": only the city is
  // recased, as a state's code has to keep its capitals. Filtering out empty parts avoids a stray
  // comma when one of the two is missing.
  const place = [withCapitals(merchantCity), merchantState].filter(Boolean).join(", ");
  return (
    <PickerInputField
      label="Merchant location"
      value={
        hasLocationData ? (
          place
        ) : (
          <View style={{ flexDirection: "row", alignItems: "center", gap: 4 }}>
            <StyledText.BodyMedium>Not available</StyledText.BodyMedium>
            <OrvaneIcons.Information size={16} />
          </View>
        )
      }
      hideNavArrow={!hasLocationData}
      hideSeparator
      onPress={() => openScreen("transactionLocationBottomSheet", { cardPresent, transactionLocationData: location })}
    />
  );
}
