/*
 * Walks through the gallery as a visitor would, in a real browser: search, choose, switch the
 * theme, leave and come back.
 */
import { beforeEach, expect, test } from "vitest";
import { page } from "vitest/browser";
import { keyValueStore } from "~/platform/keyValueStore";
import { render } from "~/testing/render";
import { StorybookUIRoot } from "./StorybookUIRoot";

// Vitest runs the returned function after each test. It puts back the page's own styles and
// removes the stored choice, which would otherwise open a story in the next test.
beforeEach(() => {
  const { style } = document.documentElement;
  const before = { colorScheme: style.colorScheme, backgroundColor: style.backgroundColor };
  return async () => {
    Object.assign(style, before);
    await keyValueStore.removeItem("gallery");
  };
});

/**
 * Climbs from the text to the nearest ancestor whose ground is not transparent, and gives null if
 * there is none.
 */
const backgroundOf = (label: string) => {
  let element: HTMLElement | null = page.getByText(label, { exact: true }).first().element() as HTMLElement;
  while (element && getComputedStyle(element).backgroundColor === "rgba(0, 0, 0, 0)") element = element.parentElement;
  return element && getComputedStyle(element).backgroundColor;
};

test("a story is found by its name, recoloured by the theme's button, and shown again at the next visit", async () => {
  const first = render(<StorybookUIRoot />);
  await page.getByPlaceholder("Search stories").fill("WELCOME");
  await page.getByRole("button", { name: "- Welcome -" }).click();
  await expect.element(page.getByText("Welcome to the")).toBeVisible();

  const switchTheme = page.getByRole("button", { name: /theme/ });
  await switchTheme.click();
  const chosen = backgroundOf("Welcome to the");
  await switchTheme.click();
  expect(backgroundOf("Welcome to the")).not.toBe(chosen);

  // The second gallery shares no React state with the first, so the story can only come from the
  // store.
  first.unmount();
  render(<StorybookUIRoot />);
  await expect.element(page.getByText("Welcome to the")).toBeVisible();
});
