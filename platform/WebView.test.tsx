/*
 * Loads small blob pages into the frame and watches what reaches `onMessage`. A blob address
 * carries the app's own origin, so both tests take the branch where the sandbox lacks
 * `allow-same-origin` and messages come from the origin "null".
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { WebView } from "./WebView";

test("only the page itself is heard, not what else posts to the app's window", async () => {
  const html = `<script>parent.postMessage("from the page", "*"); parent.postMessage({ no: "text" }, "*")</script>`;
  const uri = URL.createObjectURL(new Blob([html], { type: "text/html" }));
  onTestFinished(() => URL.revokeObjectURL(uri));
  const onMessage = vi.fn();
  renderThemed(<WebView uri={uri} title="Bank" onMessage={onMessage} />);
  await expect.element(page.getByTitle("Bank")).toBeVisible();
  window.postMessage("from somebody else", "*");
  await vi.waitFor(() => expect(onMessage).toHaveBeenCalled());
  // The exact list leaves room neither for the object that the page posts nor for the text from
  // this window.
  expect(onMessage.mock.calls).toEqual([["from the page"]]);
});

test("a page from where the app comes reads nothing that the app keeps", async () => {
  // Touching `localStorage` from an opaque origin throws, so the page tells "nothing". A readable
  // storage would tell of "0 entries" even when empty.
  const html = `<script>
    const tell = (text) => parent.postMessage(text, "*");
    try { tell(parent.localStorage.length + " entries") } catch { tell("nothing") }
  </script>`;
  const uri = URL.createObjectURL(new Blob([html], { type: "text/html" }));
  onTestFinished(() => URL.revokeObjectURL(uri));
  const onMessage = vi.fn();
  renderThemed(<WebView uri={uri} title="Bank" onMessage={onMessage} />);
  await vi.waitFor(() => expect(onMessage).toHaveBeenCalledWith("nothing"));
});
