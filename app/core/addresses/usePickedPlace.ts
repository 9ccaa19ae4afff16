/*
 * Loads the details of a chosen place and reports them only while that choice is still awaited.
 * Each pick puts its id in a ref before the read and compares the two afterwards; unmounting
 * clears the ref, so a pending read then ends without callback or toast.
 */
import { useEffect, useRef, useState } from "react";
import { useFeatureAPM } from "../APMProvider";
import { ToastType, useShowToast } from "../alerts";
import { type PlaceDetails, readPlace } from "./placeSearch";

/** Reads the place that somebody picked last. An earlier pick is forgotten, and so is one whose screen was left. */
export function usePickedPlace(initialId: string | undefined, onRead: (id: string, place: PlaceDetails) => void) {
  const { APM } = useFeatureAPM();
  const showToast = useShowToast();
  const [pickedId, setPickedId] = useState(initialId);
  const [isReading, setReading] = useState(false);
  const awaitedId = useRef<string>(undefined);
  useEffect(
    () => () => {
      awaitedId.current = undefined;
    },
    [],
  );

  async function pick(id: string) {
    awaitedId.current = id;
    setPickedId(id);
    setReading(true);
    let place: PlaceDetails | undefined;
    try {
      place = await readPlace(id);
    } catch (error) {
      void APM.log.error("Failed to fetch address for autocomplete", { error });
    }
    // After picks A and B, A's answer finds B here and stops, leaving isReading true until B's own
    // answer.
    if (awaitedId.current !== id) return;
    awaitedId.current = undefined;
    setReading(false);
    if (place) onRead(id, place);
    else showToast({ text: "This address could not be loaded. Please try again.", type: ToastType.ERROR });
  }

  return { pickedId, isReading, pick };
}
