import { useEffect, useRef, useState } from "react";
import { useFeatureAPM } from "../APMProvider";
import { type AddressAutoCompleteVariant, type FoundPlace, findPlaces } from "./placeSearch";

const pauseMs = 600;
const shortestSearch = 3;

/**
 * What somebody types, and the places that it finds. The first letters after a pause are searched for at once; during
 * faster typing each search waits for the next letter.
 */
export function usePlaceSearch(initialText: string, variant: AddressAutoCompleteVariant) {
  const { APM } = useFeatureAPM();
  const [text, setText] = useState(initialText);
  const [places, setPlaces] = useState<FoundPlace[]>([]);
  const lastChange = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useRef("");
  useEffect(() => () => clearTimeout(timer.current), []);

  async function find(searched: string) {
    latest.current = searched;
    try {
      const found = await findPlaces(searched, variant);
      if (latest.current === searched) setPlaces(found); // otherwise the answer to an earlier text
    } catch (error) {
      void APM.log.error("Failed to fetch address for autocomplete", { error });
    }
  }

  function change(next: string) {
    setText(next);
    const now = Date.now();
    const gap = Math.min(now - lastChange.current, pauseMs);
    lastChange.current = now;
    if (next.length < shortestSearch) {
      clearTimeout(timer.current);
      latest.current = "";
      setPlaces([]);
    } else if (!next.endsWith(" ")) {
      clearTimeout(timer.current);
      timer.current = setTimeout(find, pauseMs - gap, next);
    }
  }

  return { text, places, change };
}
