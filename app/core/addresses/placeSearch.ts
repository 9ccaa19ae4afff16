/*
 * Asks the Google Places web service for suggestions while somebody types, and for the parts of
 * the place they pick. findPlaces returns ids with two lines of text; readPlace takes such an id
 * and turns the service's tagged components into named fields. The variant decides both what the
 * service is asked for and which of its answers are kept. Nothing is caught here, so a failed
 * request reaches the caller.
 */
import { request } from "~/platform/request";
import { Strings, Urls } from "../../configuration/registries";

export enum AddressAutoCompleteVariant {
  /** A postal address in the United States. */
  DEFAULT,
  /** Any place to which somebody drives. */
  REIMBURSEMENT,
}

/** Where a place lies, as the search service tells it. */
export type Coordinates = { lat: number; lng: number };

export type FoundPlace = { id: string; name: string; area: string };

type Prediction = {
  place_id: string;
  types: string[];
  structured_formatting: { main_text: string; secondary_text?: string };
};

type AddressComponent = { types: string[]; long_name: string; short_name: string };

type Details = { result: { address_components: AddressComponent[]; geometry: { location: Coordinates } } };

/**
 * The query narrows the search at the service, and isShown then filters what comes back. A new
 * variant needs both.
 */
const kinds = {
  [AddressAutoCompleteVariant.DEFAULT]: {
    query: "types=address&components=country:us",
    // Drops predictions for a whole street, which have no house number to deliver to.
    isShown: ({ types }: Prediction) => types.includes("premise") || types.includes("street_address"),
  },
  [AddressAutoCompleteVariant.REIMBURSEMENT]: {
    query: "types=geocode|establishment",
    isShown: ({ structured_formatting }: Prediction) => Boolean(structured_formatting.secondary_text),
  },
};

/**
 * Answer is the caller's claim about the JSON; it isn't checked when the program runs.
 */
async function ask<Answer>(kind: "autocomplete" | "details", query: string): Promise<Answer> {
  return (await request(`${Urls.PLACES_URL()}/maps/api/place/${kind}/json?${query}`)).json();
}

const key = () => `key=${Strings.GOOGLE_PLACES_API_KEY}`;

export async function findPlaces(text: string, variant: AddressAutoCompleteVariant): Promise<FoundPlace[]> {
  const { query, isShown } = kinds[variant];
  // Encoding keeps typed characters inside the parameter: "A&B #4" becomes "A%26B%20%234".
  const found = `${query}&${key()}&input=${encodeURIComponent(text)}`;
  const { predictions } = await ask<{ predictions: Prediction[] }>("autocomplete", found);
  // The country is cut from the second line, so "Portland, ME, USA" is shown as "Portland, ME".
  return predictions.filter(isShown).map(({ place_id, structured_formatting: { main_text, secondary_text = "" } }) => ({
    id: place_id,
    name: main_text,
    area: secondary_text.replace(", USA", ""),
  }));
}

export type PlaceDetails = {
  streetNumber?: string;
  route?: string;
  city?: string;
  state?: string;
  zipCode?: string;
  coordinates: Coordinates;
};

export async function readPlace(placeId: string): Promise<PlaceDetails> {
  const { result } = await ask<Details>("details", `${key()}&place_id=${encodeURIComponent(placeId)}`);
  // Returns the first component with any of the given types. Where both a locality and a
  // sublocality exist, their order in the answer decides, not the order of the arguments.
  const part = (...types: string[]) =>
    result.address_components.find((component) => types.some((type) => component.types.includes(type)));
  // Short names give "Rd" and "ME" instead of "Road" and "Maine". A part the place lacks stays
  // undefined, as the ZIP code may.
  return {
    streetNumber: part("street_number")?.long_name,
    route: part("route")?.short_name,
    city: part("locality", "sublocality")?.long_name,
    state: part("administrative_area_level_1")?.short_name,
    zipCode: part("postal_code")?.short_name,
    coordinates: result.geometry.location,
  };
}

/** A stop of a mileage route on one line. */
export function formatReimbursementRouteAddress(
  city?: string,
  state?: string,
  streetNumber?: string,
  route?: string,
  zipCode?: string,
): string {
  // A missing part takes its separator with it. With all five the result reads "54 Mill Creek Rd
  // South Portland, ME 04106"; without a street it begins at the city.
  const followedBy = (text: string | undefined, end: string) => (text ? text + end : "");
  return (
    followedBy(streetNumber, " ") +
    followedBy(route, " ") +
    followedBy(city, ", ") +
    followedBy(state, " ") +
    (zipCode ?? "")
  );
}
