/*
 * Looks up the driving route for a list of stops and keeps the outcome with a key made from those
 * stops. Rendering uses the outcome only while its key matches, so changed stops count as loading
 * at once.
 */
import { useEffect, useState } from "react";
import { useRetryOnReturn } from "~/platform/useRetryOnReturn";
import { type DrivingRoute, findRoute, type MapPoint } from "./directions";

type Found = { key: string; route?: DrivingRoute; problem?: "noRoute" | "unreachable" };

export type RouteState = Omit<Found, "key"> & { isLoading: boolean; tryAgain(): void };

/** The route through these stops, once it is known. What was found for others counts no more as soon as they change. */
export function useDrivingRoute(stops: readonly MapPoint[]): RouteState {
  // Serialized, so that a new array with equal stops starts no new search.
  const key = JSON.stringify(stops);
  const [found, setFound] = useState<Found>({ key: "" });
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    if (stops.length < 2) return;
    const search = new AbortController();
    findRoute(stops, search.signal).then(
      (route) => search.signal.aborted || setFound({ key, route, problem: route ? undefined : "noRoute" }),
      () => search.signal.aborted || setFound({ key, problem: "unreachable" }),
    );
    return () => search.abort();
  }, [key, attempt]);
  const { route, problem } = found.key === key ? found : ({} as Found);
  const tryAgain = () => {
    // Dropping the old outcome clears the problem at once, and the raised attempt runs the effect
    // again.
    setFound({ key: "" });
    setAttempt(attempt + 1);
  };
  useRetryOnReturn(problem === "unreachable" && tryAgain);
  return { route, problem, isLoading: stops.length > 1 && !route && !problem, tryAgain };
}
