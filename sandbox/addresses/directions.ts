import type { Routes } from "../features";

type Place = [latitude: number, longitude: number];

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Roads are longer than the way of a crow. */
function metresBetween([fromLatitude, fromLongitude]: Place, [latitude, longitude]: Place) {
  const [north, east] = [radians(latitude - fromLatitude), radians(longitude - fromLongitude)];
  const chord =
    Math.sin(north / 2) ** 2 + Math.cos(radians(fromLatitude)) * Math.cos(radians(latitude)) * Math.sin(east / 2) ** 2;
  return Math.round(2 * 6_371_000 * Math.asin(Math.sqrt(chord)) * 1.3);
}

/** A difference in groups of five bits, the lowest first, as letters. */
function lettersOf(difference: number): string {
  let rest = difference < 0 ? ~(difference * 2) : difference * 2;
  let letters = "";
  for (; rest >= 32; rest = Math.floor(rest / 32)) letters += String.fromCharCode((rest % 32) + 32 + 63);
  return letters + String.fromCharCode(rest + 63);
}

/** A line over places, each as far as it lies from the one before it. */
function polylineOf(places: Place[]): string {
  let last = [0, 0];
  return places
    .map((place) => {
      const next = place.map((degrees) => Math.round(degrees * 1e5));
      const letters = next.map((value, axis) => lettersOf(value - last[axis]!)).join("");
      last = next;
      return letters;
    })
    .join("");
}

/** The service for driving directions, whose answers the app gets from an address of its own. */
export const routes: Routes = {
  "GET /maps/api/directions/json"(request) {
    const { searchParams } = new URL(request.url);
    const stops = (searchParams.get("waypoints") || null)?.split("|") ?? [];
    const places = [searchParams.get("origin"), ...stops, searchParams.get("destination")].map(
      (place) => (place ?? "").split(",").map(Number) as Place,
    );
    // No road leads over the sea.
    if (places.some(([latitude, longitude]) => !latitude || !longitude || longitude > -60)) {
      return Response.json({ status: "ZERO_RESULTS", routes: [] });
    }
    const legs = places.slice(1).map((place, index) => ({ distance: { value: metresBetween(places[index]!, place) } }));
    return Response.json({ status: "OK", routes: [{ legs, overview_polyline: { points: polylineOf(places) } }] });
  },
};
