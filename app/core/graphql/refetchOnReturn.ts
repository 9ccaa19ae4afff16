import { useScreenReturn } from "../screenHooks/screenFocus";

/** Loads a screen's data anew for whoever comes back to it: much may have changed on the way. */
export const useRefetchOnReturn = (refetch: () => Promise<unknown>): void =>
  useScreenReturn(() => void refetch().catch(() => {})); // what is there stays
