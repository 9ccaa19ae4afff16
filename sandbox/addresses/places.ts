import type { Routes } from "../features";

/** One without a number is a whole street, one with a name a business. */
type Place = [number: string, street: string, city: string, state: string, zipCode: string, name?: string];

const places: Place[] = [
  ["52", "Mill Creek Rd", "South Portland", "ME", "04106"],
  ["54", "Mill Creek Rd", "South Portland", "ME", "04106"],
  ["", "Mill Creek Rd", "South Portland", "ME", "04106"],
  ["7", "Quarry St", "Portland", "ME", "04102"],
  ["9", "Lantern Tower Rd", "Boston", "MA", "02110"],
  ["18", "Fernhill Rd", "Burlington", "VT", "05401"],
  ["3", "Nowhere Trail", "Rangeley", "ME", ""],
  ["400", "Harbour Ln", "Portland", "ME", "04101", "Harbour Lane Studios"],
  ["1001", "Westbrook St", "Portland", "ME", "04102", "Portland Jetport"],
];

const lineOf = ([number, street]: Place) => `${number} ${street}`.trim();

function typesOf([number, , , , , name]: Place) {
  if (name) return ["establishment", "point_of_interest"];
  return number ? ["street_address", "geocode"] : ["route", "geocode"];
}

function predictionOf(place: Place) {
  const [, , city, state, , name] = place;
  const area = `${city}, ${state}, USA`;
  return {
    place_id: `place-${places.indexOf(place)}`,
    types: typesOf(place),
    structured_formatting: {
      main_text: name ?? lineOf(place),
      secondary_text: name ? `${lineOf(place)}, ${area}` : area,
    },
  };
}

const component = (type: string, name: string) => (name ? [{ types: [type], short_name: name, long_name: name }] : []);

/** The search service for places, whose answers the app gets from an address of its own. */
export const routes: Routes = {
  "GET /maps/api/place/autocomplete/json"(request) {
    const { searchParams } = new URL(request.url);
    const words = (searchParams.get("input") ?? "").toLowerCase().split(/\s+/);
    const found = places.filter((place) => {
      const [, , city, , , name = ""] = place;
      const text = `${name} ${lineOf(place)} ${city}`.toLowerCase();
      return words.every((word) => text.includes(word)) && !(name && searchParams.get("types") === "address");
    });
    return Response.json({ status: found.length ? "OK" : "ZERO_RESULTS", predictions: found.map(predictionOf) });
  },
  "GET /maps/api/place/details/json"(request) {
    const index = Number(new URL(request.url).searchParams.get("place_id")?.split("-")[1]);
    const place = places[index];
    if (!place) return Response.json({ status: "NOT_FOUND" });
    const [number, street, city, state, zipCode] = place;
    const address_components = [
      ...component("street_number", number),
      ...component("route", street),
      ...component("locality", city),
      ...component("administrative_area_level_1", state),
      ...component("postal_code", zipCode),
    ];
    const location = { lat: 43.6 + index / 100, lng: -70.3 + index / 100 };
    return Response.json({ status: "OK", result: { address_components, geometry: { location } } });
  },
};
