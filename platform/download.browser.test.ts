/*
 * Downloads from a stubbed `fetch` into real files, once with a success and once with an error
 * status.
 */
import { afterEach, expect, test, vi } from "vitest";
import { download } from "./download";
import { exists, folders, read } from "./files";

afterEach(() => vi.unstubAllGlobals());

/**
 * A response's body can be read only once, so each test sets up its own.
 */
const answerWith = (response: Response) => vi.stubGlobal("fetch", async () => response);

test("a download lands in the file that its answer chooses", async () => {
  answerWith(new Response("bytes", { headers: { "content-type": "text/plain" } }));
  const { path } = await download("https://files.test/x", (headers) =>
    headers.get("content-type") === "text/plain" ? `${folders.documents}/chosen.txt` : "/wrong",
  );
  expect(await (await read(path)).text()).toBe("bytes");
});

test("an error page is no document, and the message keeps the signature to itself", async () => {
  answerWith(new Response("<h1>Expired</h1>", { status: 403 }));
  const path = `${folders.documents}/expired.pdf`;
  // `String` turns the rejection into its text, so that both checks can search it.
  const failure = await download("https://files.test/x?signature=secret", path).catch(String);
  expect(failure).toContain("403");
  expect(failure).not.toContain("secret");
  // The status is checked before anything is written.
  expect(await exists(path)).toBe(false);
});
