/*
 * Checks the signed storage addresses from end to end: ask for an upload address, send bytes to
 * it, turn it into a path, then read that path through a new address. The second test tries the
 * same steps with the wrong person, method, signature or time. Each test starts a sandbox of its
 * own, so no permits or files carry over.
 */
import { afterEach, expect, test, vi } from "vitest";
import type { Context } from "../features";
import { createSandbox } from "../sandbox";
import { readAddress, uploadAddress, uploadedFile } from "./storage";

// Fake timers set by a test would otherwise stay on for those after it.
afterEach(() => void vi.useRealTimers());

function start() {
  const { store, fetch } = createSandbox();
  const [login, other] = store.all("AuthenticatedUser");
  const contextOf = (login: unknown) => ({ store, login, origin: "http://corvena.test" }) as Context;
  const put = (address: string, body = "bytes") =>
    fetch(address, { method: "PUT", body, headers: { "content-type": "text/plain", "content-disposition": "inline" } });
  return { context: contextOf(login), stranger: contextOf(other), put, get: fetch };
}

test("an uploaded file is read under its own path, with the headers it came with", async () => {
  const { context, put, get } = start();
  const address = uploadAddress(context);
  expect((await put(address)).status).toBe(200);

  const path = uploadedFile(context, address.split("?")[0]!);
  const response = await get(readAddress(context, path));
  expect(await response.text()).toBe("bytes");
  expect(response.headers.get("content-disposition")).toBe("inline");
  expect(readAddress(context, path).split("?")[0]).toBe(address.split("?")[0]);
});

test("an address allows one thing, to one person, for a while", async () => {
  const { context, stranger, put, get } = start();
  const address = uploadAddress(context);
  expect(() => uploadedFile(context, address)).toThrow("Validation Error"); // nothing was sent
  await put(address);
  expect(() => uploadedFile(stranger, address)).toThrow("Validation Error");
  // The signature was given for PUT on this path, so a GET with it is refused although the file
  // exists.
  expect((await get(address)).status).toBe(403);
  expect((await get(address.split("?")[0]!)).status).toBe(403);

  const readable = readAddress(context, uploadedFile(context, address));
  expect((await put(readable)).status).toBe(403);
  // Permits last 15 minutes, so 16 minutes on this one has run out.
  vi.useFakeTimers({ now: Date.now() + 16 * 60_000 });
  expect((await get(readable)).status).toBe(403);
});
