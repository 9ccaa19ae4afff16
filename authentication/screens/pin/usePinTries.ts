import { useEffect, useRef } from "react";
import { keyValueStore } from "~/platform/keyValueStore";
import { PIN_TRIES_KEY } from "../../credentials/pinCredential";

const ignore = () => {};

/** How often a PIN was tried since the last right one. Restarting the app gives nobody a new try. */
export function usePinTries() {
  const count = useRef(0);

  useEffect(() => {
    keyValueStore.getItem(PIN_TRIES_KEY).then((stored) => {
      count.current = Number.parseInt(stored ?? "", 10) || count.current;
    }, ignore);
  }, []);

  return {
    count,
    add() {
      count.current += 1;
      keyValueStore.setItem(PIN_TRIES_KEY, String(count.current)).catch(ignore);
    },
    forget() {
      count.current = 0;
      keyValueStore.removeItem(PIN_TRIES_KEY).catch(ignore);
    },
  };
}
