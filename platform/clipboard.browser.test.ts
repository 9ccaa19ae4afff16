/*
 * Checks that a copied secret is removed on demand and that whatever was copied since stays.
 * Writes go to a `phone` object instead of the real clipboard, and `clipboardchange` events are
 * sent by hand, so that the module's count of its own changes rises and falls as it would in a
 * browser.
 */
import { afterEach, expect, test, vi } from "vitest";
import { copySecret, forgetCopiedSecret } from "./clipboard";

afterEach(() => void vi.restoreAllMocks());

const tellChange = () => navigator.clipboard.dispatchEvent(new Event("clipboardchange"));

/** A clipboard that may only be written to after a touch, once `needsTouch` says so. */
function openClipboard() {
  const phone = { text: "", needsTouch: false };
  vi.spyOn(navigator.clipboard, "writeText").mockImplementation(async (text) => {
    if (phone.needsTouch) throw new DOMException("Nothing was touched", "NotAllowedError");
    phone.text = text;
    // The module expects one such event for each write of its own; without it, the next foreign
    // change would pass for its own.
    tellChange();
  });
  return phone;
}

/**
 * Longer than the 200 ms that the module waits before it empties the clipboard.
 */
const untilForgotten = () => new Promise((resolve) => setTimeout(resolve, 300));

test("a copied secret goes with the session, with the next touch where the browser waits for one", async () => {
  const phone = openClipboard();
  await copySecret("4000123412348451");
  forgetCopiedSecret();
  await vi.waitFor(() => expect(phone.text).toBe(""));

  await copySecret("4000123412348451");
  phone.needsTouch = true;
  forgetCopiedSecret();
  await untilForgotten();
  expect(phone.text).toBe("4000123412348451");
  phone.needsTouch = false;
  dispatchEvent(new Event("pointerup"));
  await vi.waitFor(() => expect(phone.text).toBe(""));
});

test.each(["before", "after"])(
  "what another app has copied stays, also when the browser tells of it %s the lock",
  async (moment) => {
    const phone = openClipboard();
    await copySecret("4000123412348451");
    phone.text = "Invoice 77";
    // Told before, `forgetCopiedSecret` returns at once; told after, its timer finds no secret
    // left to remove.
    if (moment === "before") tellChange();
    forgetCopiedSecret();
    if (moment === "after") tellChange();
    await untilForgotten();
    dispatchEvent(new Event("pointerup"));
    expect(phone.text).toBe("Invoice 77");
  },
);
