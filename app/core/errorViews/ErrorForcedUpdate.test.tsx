/*
 * Checks that the view looks for a new version once when it appears and again when its button is
 * pressed, even though the first look fails.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { openCoreApp } from "../testing/openCoreApp";
import { ErrorForcedUpdate } from "./ErrorForcedUpdate";

test("whoever must update can look for the new version again, which no store has", async () => {
  const update = vi.fn().mockRejectedValueOnce(new TypeError("Failed to fetch")).mockResolvedValue(undefined);
  vi.spyOn(navigator.serviceWorker, "getRegistration").mockResolvedValue({ update } as never);
  vi.spyOn(window, "open").mockReturnValue(null);
  await openSignedInPhone();
  await openCoreApp(<ErrorForcedUpdate />);
  // The view doesn't wait for its look, so the test does; the second call can then only come from
  // the press.
  await vi.waitFor(() => expect(update).toHaveBeenCalledOnce());
  await page.getByRole("button", { name: /^To / }).click();
  await vi.waitFor(() => expect(update).toHaveBeenCalledTimes(2));
});
