/*
 * Checks how the browser's devices, permission state and answer become a status. What isn't mocked
 * needs a browser that has a camera and grants its use.
 */
import { afterEach, expect, test, vi } from "vitest";
import { checkCamera, requestCamera } from "./permissions";

afterEach(() => vi.restoreAllMocks());

const answer = (state: PermissionState) =>
  vi.spyOn(navigator.permissions, "query").mockResolvedValue({ state } as PermissionStatus);

test("a camera that is allowed is granted", async () => {
  expect(await checkCamera()).toBe("granted");
});

test("asks only while the user has not decided", async () => {
  const ask = vi.spyOn(navigator.mediaDevices, "getUserMedia");
  answer("denied");
  expect(await requestCamera()).toBe("blocked");
  expect(ask).not.toHaveBeenCalled();
  answer("prompt");
  expect(await requestCamera()).toBe("granted");
  // The state is still mocked as "prompt", so the second look after the refusal gives "denied" and
  // not "blocked".
  ask.mockRejectedValueOnce(new DOMException("", "NotAllowedError"));
  expect(await requestCamera()).toBe("denied");
});

test("a phone without a camera has none to allow", async () => {
  vi.spyOn(navigator.mediaDevices, "enumerateDevices").mockResolvedValue([]);
  expect(await requestCamera()).toBe("unavailable");
});
