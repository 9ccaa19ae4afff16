import { vi } from "vitest";

/** Somebody looks into another app, and comes back. */
export function visitAnotherApp() {
  const visibility = vi.spyOn(document, "visibilityState", "get");
  for (const state of ["hidden", "visible"] as const) {
    visibility.mockReturnValue(state);
    document.dispatchEvent(new Event("visibilitychange"));
  }
  visibility.mockRestore();
}
