import { expect } from "vitest";
import { page } from "vitest/browser";

// How a person finds their way on a screen. Names are whole ones.

export const button = (name: string) => page.getByRole("button", { name, exact: true });
export const field = (name: string) => page.getByLabelText(name, { exact: true });

/** Waits until the text can be seen. */
export const shown = (text: string) => expect.element(page.getByText(text)).toBeVisible();

/** Scrolls as a finger does: `scrollIntoView` would also move what nobody can. */
export function scrollTo(element: Element) {
  for (let place = element.parentElement; place; place = place.parentElement) {
    if (!/auto|scroll/.test(getComputedStyle(place).overflowY)) continue;
    place.scrollTop += element.getBoundingClientRect().top - place.getBoundingClientRect().top;
  }
}
