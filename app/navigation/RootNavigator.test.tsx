import { expect, onTestFinished, test } from "vitest";
import { openSignInScreens } from "~/authentication/testing/openSignInScreens";
import { signedInUser } from "~/testing/signedInUser";
import { setFeatureFlagsService } from "../configuration/registries";
import { navigationRef } from "../core/navigation/navigationRef";
import { openScreen } from "../core/navigation/openScreen";
import { GlobalEventEmitter, GlobalEventName } from "../events";

const root = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

test("the splash stands alone while the user is loaded, and every load ends in new tabs", async () => {
  setFeatureFlagsService({ fetchFlags: async (defaults) => defaults });
  onTestFinished(() => setFeatureFlagsService({}));
  await openSignInScreens();
  for (let loads = 0; loads < 2; loads += 1) {
    GlobalEventEmitter.emit(GlobalEventName.UserDataRetrieving);
    expect(root()).toEqual(["splashScreen"]); // at once: the answer may open another screen in its place
    GlobalEventEmitter.emit(GlobalEventName.UserDataSuccess, signedInUser);
    expect(root()).toEqual(["tabs"]);
    openScreen("pinTipsBottomSheet");
  }
});
