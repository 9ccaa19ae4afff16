/*
 * Drives the app's root navigator from outside, by user-data events and by the calls that open
 * screens, and compares the names in its navigation state with the expected stack. Events swap the
 * whole root for the splash or the tabs, which can be checked at once. The stack within a tab
 * exists only after the lazily loaded tabs have mounted, so those checks wait for it.
 */
import { CommonActions } from "@react-navigation/native";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { openSignInScreens } from "~/authentication/testing/openSignInScreens";
import { signedInUser } from "~/testing/signedInUser";
import { setFeatureFlagsService } from "../configuration/registries";
import { navigationRef } from "../core/navigation/navigationRef";
import { openInTab, openScreen } from "../core/navigation/openScreen";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { openLink } from "../links/openLink";
import { loggedInUser } from "../user/loggedInUser";

const root = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

beforeEach(async () => {
  setFeatureFlagsService({ fetchFlags: async (defaults) => defaults });
  // The registry outlives a test, so the stub is taken out again when the test ends.
  onTestFinished(() => setFeatureFlagsService({}));
  await openSignInScreens();
});

test("the splash stands alone while the user is loaded, and every load ends in new tabs", async () => {
  // The second round begins with a sheet above the tabs. If loading merely pushed the splash, or
  // the tabs, the old routes would still be listed and the round would fail.
  for (let loads = 0; loads < 2; loads += 1) {
    GlobalEventEmitter.emit(GlobalEventName.UserDataRetrieving);
    expect(root()).toEqual(["splashScreen"]); // at once: the answer may open another screen in its place
    GlobalEventEmitter.emit(GlobalEventName.UserDataSuccess, signedInUser);
    expect(root()).toEqual(["tabs"]);
    openScreen("pinTipsBottomSheet");
  }
});

/**
 * Relies on the tabs being the lowest root route. Gives undefined until the tab's own stack has
 * mounted, which the waiting checks take as "not yet".
 */
function tabInFront() {
  const tabs = navigationRef.getRootState()?.routes[0]?.state;
  return tabs?.routes[tabs.index ?? 0]?.state;
}

/** The screens of the tab in front, lowest first. */
const inTab = () => tabInFront()?.routes.map(({ name }) => name);

/**
 * The event makes the navigator show the tabs; the stored user is shared between tests and so is
 * cleared afterwards.
 */
function signIn() {
  GlobalEventEmitter.emit(GlobalEventName.UserDataSuccess, signedInUser);
  loggedInUser.set(signedInUser);
  onTestFinished(() => loggedInUser.set(null));
}

test("what opens within the tabs waits for them to load", async () => {
  signIn();
  openScreen("more");
  await vi.waitFor(() => expect(inTab()).toEqual(["home", "more"]));
});

test("a link to a screen above the tabs ends there, though they are still loading", async () => {
  signIn();
  void openLink(new URL("https://corvena.test/Alerts/transactionVerify?alertId=7"));
  await vi.waitFor(() => expect(inTab()).toEqual(["home", "alerts"]));
  // One link fills two stacks: the alerts go into the tab, and the screen to verify lies above the
  // tabs in the root.
  expect(root()).toEqual(["tabs", "transactionVerifyFlow"]);
});

test("a place that the bar has no room for opens within More, as soon as the tabs are there", async () => {
  signIn();
  openInTab("RewardsTab", ["home"]);
  await vi.waitFor(() => expect(inTab()).toEqual(["more", "home"]));
});

test("an identity check and the lock stay in front of what opens within the tabs", async () => {
  signIn();
  await vi.waitFor(() => expect(inTab()).toEqual(["home"]));
  openScreen("CalendarPicker");
  openScreen("ofacIntroduction");
  openScreen("ofacInfoCollection");
  openScreen("more");
  // The calendar doesn't bind, so opening "more" closes it. The first binding route is at index 2
  // of the four, and everything from there on is put back above the tabs.
  expect(root()).toEqual(["tabs", "ofacIntroduction", "ofacInfoCollection"]);
  await vi.waitFor(() => expect(inTab()).toEqual(["home", "more"]));
  // Aimed at the tab's own stack, as a screen within it would do it. Such an action asks for the
  // tab to be focused, which must not remove the identity check above.
  navigationRef.dispatch({ ...CommonActions.navigate("home"), target: tabInFront()?.key });
  expect(inTab()).toEqual(["home", "more", "home"]);
  // With this parameter the PIN screen counts as the lock; without it, it would be an ordinary
  // screen.
  openScreen("pinRequest", { disableHardwareBackButton: true });
  openInTab("HomeTab", ["home"]);
  expect(root()).toEqual(["tabs", "ofacIntroduction", "ofacInfoCollection", "pinRequest"]);
  await vi.waitFor(() => expect(inTab()).toEqual(["home"]));
});
