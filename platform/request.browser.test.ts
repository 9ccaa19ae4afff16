import { afterEach, expect, test, vi } from "vitest";
import { request } from "./request";

afterEach(() => vi.unstubAllGlobals());

test("a server that can't be reached, and one lost halfway, fail alike", async () => {
  await expect(request("http://localhost:9/")).rejects.toThrow("Network request failed");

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
