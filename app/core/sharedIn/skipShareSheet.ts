import { keyValueStore } from "~/platform/keyValueStore";
import { Strings } from "../../configuration/registries";

/**
 * "true" makes the next sign-in leave files alone that other apps have shared, once: they have been dealt with. What
 * arrives later sets it back.
 */
export const saveSkipShareSheetFlag = (flag: "true" | "false"): Promise<void> =>
  keyValueStore.setItem(Strings.SKIP_SHARESHEET_KEY, flag);

export const getSkipShareSheetFlagValue = () => keyValueStore.getItem(Strings.SKIP_SHARESHEET_KEY);
