/*
 * Checks when the app calls for another try after a request got no answer, with `fetch` stubbed
 * and the timers moved by hand. `Connection` puts on the screen what the hook says, while a mock
 * listener counts the calls.
 */
import { Text } from "react-native";
import { expect, onTestFinished, test, vi } from "vitest";
import { render } from "~/testing/render";
import { shown } from "~/testing/screen";
import { onNetworkReturn, useIsConnected } from "./connection";
import { request } from "./request";

const Connection = () => <Text>{useIsConnected() ? "There" : "Gone"}</Text>;

test.each([
  { loss: "in a tunnel, where the phone keeps its network", isWayOpen: false, meanwhile: "Gone" },
  { loss: "of a moment, or of another server", isWayOpen: true, meanwhile: "There" },
])("a loss $loss ends with a call to try again", async ({ isWayOpen, meanwhile }) => {
  const server = vi.fn(async () => new Response("{}"));
  vi.stubGlobal("fetch", server);
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  onTestFinished(() => void vi.unstubAllGlobals());
  const returned = vi.fn();
  onTestFinished(onNetworkReturn(returned));
  // Somebody has to be subscribed to the hook, or a loss sets off nothing.
  render(<Connection />);
  await shown("There");

  // This refusal meets the request itself, the next one the look at `/version.json` that follows:
  // only when that fails too does the app count as cut off.
  server.mockRejectedValueOnce(new TypeError("Failed to fetch"));
  if (!isWayOpen) server.mockRejectedValueOnce(new TypeError("Failed to fetch"));
  await expect(request("/gw/graphql")).rejects.toThrow();
  await shown(meanwhile);
  expect(returned).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(5000);
  await shown("There");
  expect(returned).toHaveBeenCalledOnce();
});

test("a server that can't be reached for long is asked less and less often", async () => {
  vi.stubGlobal("fetch", async (address: string) => {
    if (address === "/version.json") return new Response("{}");
    throw new TypeError("Failed to fetch");
  });
  // The clock starts an hour ahead, so that the call left over from the test above lies far back
  // and the first pause is 5 s again.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "Date"], now: Date.now() + 3_600_000 });
  onTestFinished(() => void vi.useRealTimers());
  onTestFinished(() => void vi.unstubAllGlobals());
  const tryAgain = vi.fn(() => void request("/gw/graphql").catch(() => {}));
  onTestFinished(onNetworkReturn(tryAgain));
  render(<Connection />);
  await shown("There");

  tryAgain();
  await vi.advanceTimersByTimeAsync(5000);
  expect(tryAgain).toHaveBeenCalledTimes(2);
  await vi.advanceTimersByTimeAsync(600_000);
  // The pauses double up to a minute: 10, 20, 40, 60, 60 s and so on make about 11 more calls in
  // these ten minutes, where a steady 5 s would make 120.
  expect(tryAgain.mock.calls.length).toBeLessThan(20);
});
