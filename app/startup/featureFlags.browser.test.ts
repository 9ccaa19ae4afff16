/*
 * Checks how flags fall back to their defaults and that they wait for a sign-in to be identified.
 * Flag values are put straight into `localFlags`, and a mocked monitor shows when identification
 * has ended. The service is started once for all tests.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { localFlags } from "~/platform/featureFlags";
import { signedInUser } from "~/testing/signedInUser";
import { FeatureFlagsService } from "../configuration/registries";
import { type Monitor, setAPM } from "../core/APM";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { initFeatureFlags } from "./featureFlags";

const trackAction = vi.fn(async () => {});

beforeAll(() => {
  // The page is shared: services that other tests have started may log meanwhile.
  const log = async () => {};
  setAPM({ trackAction, log: { debug: log, info: log, warn: log, error: log } } as Partial<Monitor> as Monitor);
  // The listener has to be there before `initFeatureFlags` runs, because the event is emitted
  // within that call and would otherwise be missed.
  const announced = new Promise<void>((resolve) => {
    const subscription = GlobalEventEmitter.addListener(GlobalEventName.FeatureFlagInitSuccess, () => {
      subscription.remove();
      resolve();
    });
  });
  initFeatureFlags();
  return announced;
});

// `void` matters: `mockClear` returns the mock, and Vitest would take a returned function for a
// cleanup and call it after the test.
beforeEach(() => void trackAction.mockClear());

test("a flag has the service's value where it knows one of the default's type", async () => {
  // `label` is 7 here but its default is a string, so "none" stays. `unknown` is not set at all
  // and keeps 5.
  Object.assign(localFlags, { on: true, label: 7, limits: { daily: 3 } });
  const defaults = { on: false, label: "none", limits: {}, unknown: 5 };
  expect(await FeatureFlagsService.fetchFlags(defaults)).toEqual({
    on: true,
    label: "none",
    limits: { daily: 3 },
    unknown: 5,
  });
});

test("flags wait for the user who has just signed in", async () => {
  GlobalEventEmitter.emit(GlobalEventName.UserDataSuccess, signedInUser);
  expect(trackAction).not.toHaveBeenCalled();
  // No flag is asked for; the call serves only to wait for the identification that the event
  // began.
  await FeatureFlagsService.fetchFlags({});
  expect(trackAction).toHaveBeenCalledWith(
    "Launch Darkly Identify Timer",
    expect.objectContaining({
      wasSuccessfull: true,
      startTimer: expect.stringMatching(/^\d{1,2}:\d{1,2}:\d\d\.\d{3}$/),
    }),
    undefined,
  );
});
