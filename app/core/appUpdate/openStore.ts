/*
 * Knows the store of the platform the app runs on: its name, its link and how to open it.
 */
import { getErrorMessage } from "~/authentication/errors/errorText";
import { platformVariant } from "~/platform/device";
import { canOpen, open } from "~/platform/links";
import { Strings } from "../../configuration/registries";

/**
 * The links are functions so that `Strings` is read when a link is needed, not when this module
 * loads.
 */
const stores = {
  ios: { name: "the App Store", link: () => Strings.APP_STORE_LINK },
  android: { name: "Google Play", link: () => Strings.PLAY_STORE_LINK },
};

export const storeName = () => stores[platformVariant()].name;
export const storeLink = () => stores[platformVariant()].link();

/** Opens the app's page in the phone's store. Where nothing can open it, nothing happens. */
export async function openStore(showFailure: (title: string, message: string) => void): Promise<void> {
  const link = storeLink();
  try {
    // Only a failing `canOpen` is reported through `showFailure`; a rejection of `open` is
    // swallowed, and nobody waits for it.
    if (await canOpen(link)) open(link).catch(() => undefined);
  } catch (error) {
    showFailure("Error", `Unable to redirect${getErrorMessage(error)}`);
  }
}
