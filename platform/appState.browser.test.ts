/*
 * Plays visibility changes to the page and checks what a listener hears before and after it
 * unsubscribes.
 */
import { afterEach, expect, test, vi } from "vitest";
import { currentAppState, onAppStateChange } from "./appState";

afterEach(() => vi.restoreAllMocks());

test("follows the app to the background and back, until the subscription ends", () => {
  const heard: string[] = [];
  const end = onAppStateChange((state) => heard.push(state));
  const visibility = vi.spyOn(document, "visibilityState", "get");
  for (const state of ["hidden", "visible"] as const) {
    // The mock changes only what is read, so the event has to be dispatched by hand.
    visibility.mockReturnValue(state);
    document.dispatchEvent(new Event("visibilitychange"));
  }
  expect(heard).toEqual(["background", "active"]);
  end();
  visibility.mockReturnValue("hidden");
  document.dispatchEvent(new Event("visibilitychange"));
  expect(heard).toHaveLength(2);
  // This reads the document anew and needs no subscription.
  expect(currentAppState()).toBe("background");
});
