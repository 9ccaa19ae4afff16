import type { WaypointInput } from "~/generated/api";
import type { MapPoint } from "../route/directions";

/** A stop of a route. */
export type Waypoint = {
  /** Of the row in which it is chosen. */
  id: string;
  address?: string;
  coordinates?: { lat: number; lng: number };
  googlePlaceId?: string;
};

let lastNumber = 0;

export function createDefaultWaypoint(): Waypoint {
  lastNumber += 1;
  return { id: String(lastNumber) };
}

/** Where it begins, and where it ends. */
export const createDefaultWaypoints = (): Waypoint[] => [createDefaultWaypoint(), createDefaultWaypoint()];

const completed = (waypoints: readonly Waypoint[]) =>
  waypoints.flatMap(({ address, coordinates }) => (coordinates ? { address, coordinates } : []));

export const pointsOf = (waypoints: readonly Waypoint[]): MapPoint[] =>
  completed(waypoints).map(({ coordinates: { lat, lng } }) => ({ latitude: lat, longitude: lng }));

/** Those that were chosen, in their order. */
export const createWaypointInputs = (waypoints: readonly Waypoint[]): WaypointInput[] =>
  completed(waypoints).map(({ address, coordinates: { lat, lng } }, order) => ({
    address,
    order,
    coordinates: { latitude: lat, longitude: lng },
  }));
