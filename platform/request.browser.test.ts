/*
 * Replaces `fetch` with answers that break, stay silent or trickle, and checks which failures
 * `request` words as its own and which pass through unchanged. The timed cases move a fake clock
 * by `patienceMs` instead of waiting.
 */
import { afterEach, expect, test, vi } from "vitest";
import { patienceMs, request } from "./request";

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test("a server that can't be reached, and one lost halfway, fail alike", async () => {
  await expect(request("http://localhost:9/")).rejects.toThrow("Network request failed");

  // The headers arrive and the body fails at its first read, so `request` itself resolves and only
  // `json()` rejects.
  const half = new ReadableStream({ pull: (body) => body.error(new TypeError("network error")) });
  vi.stubGlobal("fetch", async () => new Response(half));
  const response = await request("/gw/graphql");
  await expect(response.json()).rejects.toThrow("Network request failed");
});

test("what isn't the connection's fault keeps its own error", async () => {
  await expect(request("/", { signal: AbortSignal.abort() })).rejects.toThrow(/abort/);
  vi.stubGlobal("fetch", async () => new Response("<html>"));
  await expect((await request("/")).json()).rejects.toThrow(SyntaxError);
});

test("a server that stops answering is given up, and a slow one isn't", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  const asked = vi.fn((_address: string, _options: RequestInit) => new Promise<Response>(() => {}));
  vi.stubGlobal("fetch", asked);
  // The expectation is attached before the clock moves, or the rejection would come with nobody
  // handling it.
  const unanswered = expect(request("/")).rejects.toThrow("Network request failed");
  await vi.advanceTimersByTimeAsync(patienceMs);
  await unanswered;
  expect(asked.mock.calls[0]?.[1].signal?.aborted).toBe(true); // or it would hold up the requests after it

  const { readable, writable } = new TransformStream<Uint8Array, Uint8Array>();
  const server = writable.getWriter();
  vi.stubGlobal("fetch", async () => new Response(readable));
  const text = (await request("/")).text();
  for (const part of ["slow", "ly"]) {
    // Each part comes 1 ms before the limit. Together they take 59,998 ms, which passes only
    // because each read starts a timer of its own.
    await vi.advanceTimersByTimeAsync(patienceMs - 1);
    void server.write(new TextEncoder().encode(part));
  }
  void server.close();
  expect(await text).toBe("slowly");

  // Headers without any body data: the wait for the first chunk has to end too.
  vi.stubGlobal("fetch", async () => new Response(new ReadableStream()));
  const halfway = expect((await request("/")).text()).rejects.toThrow("Network request failed");
  await vi.advanceTimersByTimeAsync(patienceMs);
  await halfway;
});
