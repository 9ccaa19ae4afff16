/*
 * Renders both banners in a browser and checks which buttons they offer and which callbacks run,
 * above all when props ask for things that exclude each other.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { CompactBanner } from "./CompactBanner";
import { ContextualBanner } from "./ContextualBanner";

/**
 * Names the buttons in document order, by label or else by text, so "Retry" comes before "close".
 */
const buttons = () =>
  page
    .getByRole("button")
    .elements()
    .map((button) => button.ariaLabel ?? button.textContent);

test("a compact banner can be closed or leads somewhere, never both", async () => {
  const leave = vi.fn();
  const close = vi.fn();
  const banner = { text: "Frozen", onNavigationPress: leave, onClose: close };
  const { rerender } = renderThemed(<CompactBanner {...banner} />);
  await page.getByText("Frozen").click();
  await page.getByRole("button", { name: "close" }).click();
  // The click on the text called nothing, as there is no arrow yet.
  expect([leave.mock.calls.length, close.mock.calls.length]).toEqual([0, 1]);
  rerender(<CompactBanner {...banner} showNavArrow showCloseIcon />);
  await page.getByRole("button", { name: "Frozen" }).click();
  expect(buttons()).toEqual(["Frozen"]);
  // The mocks aren't reset, so the counts add up: the one close from before, and now one press on
  // the row.
  expect([leave.mock.calls.length, close.mock.calls.length]).toEqual([1, 1]);
  rerender(<CompactBanner {...banner} showCloseIcon={false} />);
  // Retries until the new render has reached the page.
  await vi.waitFor(() => expect(buttons()).toEqual([]));
});

test("an error stays, whatever its owner would do about closing", async () => {
  const banner = { text: "Something", onClose: () => {}, actionButton: { title: "Retry", onPress: () => {} } };
  const { rerender } = renderThemed(<ContextualBanner {...banner} variant="Warning" />);
  await vi.waitFor(() => expect(buttons()).toEqual(["Retry", "close"]));
  rerender(<ContextualBanner {...banner} variant="Error" />);
  await vi.waitFor(() => expect(buttons()).toEqual(["Retry"]));
});
