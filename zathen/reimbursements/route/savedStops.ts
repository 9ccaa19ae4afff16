import { sortBy } from "es-toolkit";
import type { ReimbursementDetail } from "../details/detailQuery";
import type { MapPoint } from "./directions";

type Stops = NonNullable<ReimbursementDetail["waypoints"]>;

/** The stops of a trip in the order in which they were driven to. Nothing as soon as one of them has no place. */
export function savedStops(waypoints: Stops | null): MapPoint[] | undefined {
  const places = sortBy(waypoints ?? [], [({ order }) => order ?? 0]).map(({ coordinates }) => coordinates);
  const points = places.flatMap((place) =>
    place?.latitude && place.longitude ? { latitude: place.latitude, longitude: place.longitude } : [],
  );
  return points.length > 0 && points.length === places.length ? points : undefined;
}
