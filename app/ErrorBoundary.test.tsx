/*
 * Draws a component that throws inside the boundary, with a layer over the page, and presses the
 * restart button that has to appear.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import { setCodePushManager } from "./configuration/registries";
import { ErrorBoundary } from "./ErrorBoundary";

function Broken(): never {
  throw new Error("a screen that can't be drawn");
}

test("whatever fails to draw, also behind the splash, a restart is offered in its place", async () => {
  // React logs caught errors to the console, which would clutter the test output.
  vi.spyOn(console, "error").mockReturnValue(undefined);
  const restart = vi.fn();
  setCodePushManager({ restart });
  // Covers the whole page, as a splash would.
  const splash = document.createElement("div");
  Object.assign(splash, { id: "splash", style: "position: fixed; inset: 0; z-index: 1" });
  document.body.append(splash);
  render(
    <ErrorBoundary>
      <Broken />
    </ErrorBoundary>,
  );
  await page.getByRole("button", { name: "Restart" }).click();
  expect(restart).toHaveBeenCalledOnce();
  vi.restoreAllMocks();
});
