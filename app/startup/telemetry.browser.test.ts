/*
 * Drives telemetry through the app's events and compares the calls that reach the monitoring
 * service. The module is started once, so its user, its flag and its connection carry over from
 * one test to the next. A test that turns monitoring off therefore has to turn it on again.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { takeRecorded } from "~/testing/recorded";
import { signedInUser } from "~/testing/signedInUser";
import { configuration, urls } from "../configuration/environment";
import { setFeatureFlagsService, setStrings } from "../configuration/registries";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { datadogAPM, initTelemetry } from "./telemetry";

/**
 * The flag service reads this object at each fetch, so changing it here changes the next answer.
 */
const flags = { mobileAPMEnabled: true };
const navigation = { addListener: () => () => {}, getCurrentRoute: () => ({ name: "home" }) };

beforeAll(async () => {
  setStrings(configuration, urls);
  setFeatureFlagsService({ fetchFlags: async (defaults) => ({ ...defaults, ...flags }) });
  initTelemetry();
  // Nothing has been awaited since the start, so the connection can't have been noted yet.
  expect(await datadogAPM.startSpan("too early")).toBe("APM disabled");
  await vi.waitFor(async () => expect(await datadogAPM.startSpan("ready")).not.toBe("APM disabled"));
});

beforeEach(() => void takeRecorded("monitoring"));

/**
 * Emits both events, because views start or stop only when flags and navigation are known. The
 * probe then waits for the answer to take effect; while monitoring is on, it leaves spans of its
 * own among the records.
 */
async function setKillSwitch(isOn: boolean) {
  flags.mobileAPMEnabled = isOn;
  GlobalEventEmitter.emit(GlobalEventName.FeatureFlagInitSuccess);
  GlobalEventEmitter.emit(GlobalEventName.NavReady, navigation as never);
  await vi.waitFor(async () => expect((await datadogAPM.startSpan("probe")) !== "APM disabled").toBe(isOn));
}

test("a span tells who and how connected, also after the logout; what the caller says of itself holds", async () => {
  GlobalEventEmitter.emit(GlobalEventName.UserDataSuccess, signedInUser);
  GlobalEventEmitter.emit(GlobalEventName.AuthLogoutInProgress);
  const id = await datadogAPM.startSpan("Upload File", { companyId: "other", connectionType: "pigeon" });
  const calls = takeRecorded("monitoring");
  expect(calls).toContainEqual(["setUser", { id: "user" }]);
  // The service has already forgotten the user here, yet the span that follows still carries the
  // id.
  expect(calls.at(-2)).toEqual(["setUser", {}]);
  expect(calls.at(-1)).toEqual([
    "startSpan",
    id,
    "Upload File",
    expect.objectContaining({
      userId: "user",
      companyId: "other",
      connectionType: expect.not.stringMatching("pigeon"),
    }),
  ]);
});

test("released builds send no debug entries", async () => {
  await datadogAPM.log.debug("detail");
  await datadogAPM.log.info("fact");
  expect(takeRecorded("monitoring")).toEqual([["log", "info", "fact", {}]]);
});

test("the flag silences logs and views; requests are measured all the same", async () => {
  await setKillSwitch(true);
  expect(takeRecorded("monitoring")).toContainEqual(["startView", "home"]);
  await setKillSwitch(false);
  // Drops the probes and the end of the view, so that only the calls below count.
  takeRecorded("monitoring");
  await datadogAPM.log.error("lost");
  const key = datadogAPM.startTrackResource("CardsQuery", {});
  datadogAPM.stopTrackResource(key, 200, 10);
  // Collects over all attempts, since records taken in a failed attempt don't come back in the
  // next.
  const calls: unknown[] = [];
  await vi.waitFor(() => {
    // The device's attributes come whenever they are known.
    calls.push(...takeRecorded("monitoring").filter(([operation]) => operation !== "setAttributes"));
    expect(calls).toEqual([
      ["startResource", key, "xhr", "CardsQuery", {}],
      ["stopResource", key, 200, 10, {}],
    ]);
  });
  await setKillSwitch(true);
});
