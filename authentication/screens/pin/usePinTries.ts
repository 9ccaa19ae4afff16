import { useRef } from "react";
import { keyValueStore } from "~/platform/keyValueStore";
import { PIN_TRIES_KEY } from "../../credentials/pinCredential";

/** How often a PIN was tried since the last right one. Neither a restart nor another tab gives anybody a new try. */
export function usePinTries() {
  const count = useRef(Promise.resolve(0));

  async function addTo(former: Promise<number>) {
    const known = await former;
    let added = 0;
    const count = (stored: string | null) => {
      added = (Number.parseInt(stored ?? "", 10) || 0) + 1;
      return String(added);
    };
    return keyValueStore.updateItem(PIN_TRIES_KEY, count).then(
      () => added,
      () => known + 1, // what can't be written still counts while the screen is open
    );
  }

  return {
    /** Completes with the last try that was added. */
    count: () => count.current,
    add() {
      count.current = addTo(count.current);
    },
    forget() {
      keyValueStore.removeItem(PIN_TRIES_KEY).catch(() => {});
    },
  };
}
