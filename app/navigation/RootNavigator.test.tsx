import { expect, onTestFinished, test, vi } from "vitest";
import { openSignInScreens } from "~/authentication/testing/openSignInScreens";
import { signedInUser } from "~/testing/signedInUser";
import { setFeatureFlagsService } from "../configuration/registries";
import { navigationRef } from "../core/navigation/navigationRef";
import { GlobalEventEmitter, GlobalEventName } from "../events";

const rootIs = (...names: string[]) =>
  vi.waitFor(() => expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(names));

const beginLoading = () => GlobalEventEmitter.emit(GlobalEventName.UserDataRetrieving);
const finishLoading = () => GlobalEventEmitter.emit(GlobalEventName.UserDataSuccess, signedInUser);

test("the splash stands alone while the user is loaded, and every load ends in new tabs", async () => {
  setFeatureFlagsService({ fetchFlags: async (defaults) => defaults });
  onTestFinished(() => setFeatureFlagsService({}));
  await openSignInScreens();
  beginLoading();
  await rootIs("splashScreen");
  finishLoading();
  await rootIs("tabs");

  navigationRef.navigate("pinTipsBottomSheet");
  await rootIs("tabs", "pinTipsBottomSheet");
  beginLoading(); // answered from the cache, before the splash is drawn
  finishLoading();
  await rootIs("tabs");
});
