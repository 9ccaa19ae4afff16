/*
 * Fetches the driving route through a list of stops and reduces the answer's first route to miles
 * and drawable points. One function sends the request and adds up the legs, and leaves the encoded
 * line to the decoder.
 */
import { Strings, Urls } from "~/app/configuration/registries";
import { request } from "~/platform/request";

/** A place on earth, in degrees. */
export type MapPoint = { latitude: number; longitude: number };

export type DrivingRoute = { miles: number; points: MapPoint[] };

type Answer = {
  routes: { legs: { distance: { value: number } }[]; overview_polyline: { points: string } }[];
};

const milesPerMetre = 0.000621371;

/** The service writes a line as the differences between its points, each in groups of five bits. */
export function pointsOf(polyline: string): MapPoint[] {
  const values: number[] = [];
  let value = 0;
  let factor = 1;
  for (const letter of polyline) {
    const bits = letter.charCodeAt(0) - 63;
    value += (bits % 32) * factor;
    factor *= 32;
    // A value of 32 or more means that further groups of the same number follow, lowest group
    // first.
    if (bits >= 32) continue;
    // The lowest bit carries the sign: 7700000 is even and gives 3850000, or 38.5 degrees, while 1
    // gives -1.
    values.push(value % 2 ? -(value + 1) / 2 : value / 2);
    [value, factor] = [0, 1];
  }
  const points: MapPoint[] = [];
  let [latitude, longitude] = [0, 0];
  for (let index = 0; index + 1 < values.length; index += 2) {
    latitude += values[index]!;
    longitude += values[index + 1]!;
    points.push({ latitude: latitude / 1e5, longitude: longitude / 1e5 });
  }
  return points;
}

const textOf = ({ latitude, longitude }: MapPoint) => `${latitude},${longitude}`;

/** The way by car through all stops in their order. Nothing when there is none. */
export async function findRoute(stops: readonly MapPoint[], signal?: AbortSignal): Promise<DrivingRoute | undefined> {
  // An empty list rejects the promise, as there is no first stop to read.
  const query = new URLSearchParams({
    key: Strings.GOOGLE_PLACES_API_KEY,
    mode: "driving",
    origin: textOf(stops[0]!),
    destination: textOf(stops.at(-1)!),
    waypoints: stops.slice(1, -1).map(textOf).join("|"),
  });
  const response = await request(`${Urls.PLACES_URL()}/maps/api/directions/json?${query}`, { signal });
  const [route] = ((await response.json()) as Answer).routes;
  if (!route) return undefined;
  const metres = route.legs.reduce((sum, { distance }) => sum + distance.value, 0);
  // Rounded to tenths: 16093 metres give 10 miles.
  return { miles: Math.round(metres * milesPerMetre * 10) / 10, points: pointsOf(route.overview_polyline.points) };
}
