/*
 * Halves the visual viewport by mocks, as a keyboard would, and checks that followKeyboard scrolls
 * the focused input into what is left, in one scroller and in two nested ones.
 */
import { afterEach, expect, test, vi } from "vitest";
import { followKeyboard } from "./appHeight";
import { setPlatformVariant } from "./device";

afterEach(() => {
  vi.restoreAllMocks();
  setPlatformVariant();
});

test.each([
  ["a form", '<div style="height: 80vh"></div><input>'],
  [
    "a list below something that scrolls away",
    '<div style="height: 40vh"></div><div style="height: 40vh; overflow-y: auto"><div style="height: 20vh"></div><input></div>',
  ],
])("the field that somebody types in stays in sight when the keyboard takes the room of %s", async (_, content) => {
  document.body.innerHTML = `
    <div id="root" style="display: flex; height: 100dvh">
      <div style="flex: 1; overflow-y: auto">${content}</div>
    </div>`;
  setPlatformVariant("android");
  followKeyboard();
  const input = document.querySelector("input")!;
  // showTypedField looks at the active element, so the focus has to come before the resize.
  input.focus();
  vi.spyOn(visualViewport!, "scale", "get").mockReturnValue(1);
  vi.spyOn(visualViewport!, "height", "get").mockReturnValue(innerHeight / 2);
  visualViewport!.dispatchEvent(new Event("resize"));
  // The input starts 80vh or 60vh down, below the visible half, so it has to be scrolled.
  await expect.poll(() => input.getBoundingClientRect().bottom).toBeLessThan(innerHeight / 2 + 1);
});
