import { useScreenReturn } from "../screenHooks/screenFocus";

/** Loads a screen's data anew for whoever comes back to it: much may have changed on the way. */
export const useRefetchOnReturn = (reload: () => Promise<unknown>): void =>
  useScreenReturn(() => void reload().catch(() => {})); // what is there stays
