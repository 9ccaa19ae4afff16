/*
 * Calls `setStatusBar` twice and expects one theme-color element with the later colour; the root's
 * style would outlast the test, so it is removed at the end.
 */
import { expect, onTestFinished, test } from "vitest";
import { setStatusBar } from "./statusBar";

test("the latest theme colours the bar and the browser's own controls", () => {
  const page = document.documentElement;
  onTestFinished(() => page.removeAttribute("style"));
  setStatusBar("#ffffff", "light");
  setStatusBar("#101010", "dark");
  const colours = document.querySelectorAll<HTMLMetaElement>('meta[name="theme-color"]');
  expect(Array.from(colours, ({ content }) => content)).toEqual(["#101010"]);
  expect(getComputedStyle(page).colorScheme).toBe("dark");
});
