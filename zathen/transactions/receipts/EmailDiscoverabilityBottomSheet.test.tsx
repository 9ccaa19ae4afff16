/*
 * Checks both outcomes of copying the address on one open sheet: a refused clipboard leaves the
 * sheet standing, and a second try that succeeds closes it.
 */
import { expect, test, vi } from "vitest";
import { openScreen } from "~/app/core/navigation";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";

test("whoever couldn't copy the address for receipts is told so, and still sees it", async () => {
  await openCoreApp(null, routes);
  // Refuses as a browser does when the page may not write to the clipboard. It stays refused until
  // the mock is told otherwise below.
  const write = vi.spyOn(navigator.clipboard, "writeText").mockRejectedValue(new DOMException("", "NotAllowedError"));
  openScreen("emailDiscoverabilityBottomSheet");
  await button("Copy email address").click();
  await shown("The email address could not be copied.");
  await expect.element(button("Copy email address")).toBeVisible();

  write.mockResolvedValue();
  await button("Copy email address").click();
  await shown("Email copied to clipboard.");
  await expect.element(button("Copy email address")).not.toBeInTheDocument();
});
