/*
 * Writes, reads and removes files through the store's exported functions, and loads them by the
 * addresses it gives out. Nothing here empties the store between tests, so each works with names
 * of its own or with the unique paths of `copyToCaches`.
 */
import { expect, test, vi } from "vitest";
import { copyToCaches, displayUri, exists, folders, ls, read, unlink, write } from "./files";

const textOf = async (path: string) => (await read(path)).text();

test("a file is found again under its path, with and without a scheme, until it is removed", async () => {
  const path = `${folders.documents}/note.pdf`;
  await write(path, new Blob(["first, longer"]));
  // Shorter than the first content, so that bytes left over from it would show in the text.
  await write(path, new Blob(["second"]));
  expect(await textOf(`file://${path}`)).toBe("second");
  expect((await read(path)).type).toBe("application/pdf");
  expect(await ls(folders.documents)).toContain("note.pdf");

  await unlink(path);
  expect(await exists(path)).toBe(false);
  await expect(read(path)).rejects.toThrow();
});

test("a write that fails leaves the earlier file, and no empty one", async () => {
  // The blob's own `arrayBuffer` hides the inherited one. `write` awaits it before it touches the
  // store, so the rejection comes while the earlier entry is still whole.
  const broken = () => Object.assign(new Blob(), { arrayBuffer: () => Promise.reject(new Error("disk full")) });
  const [kept, fresh] = [`${folders.documents}/kept.txt`, `${folders.documents}/fresh.txt`];
  await write(kept, new Blob(["earlier"]));
  await expect(write(kept, broken())).rejects.toThrow("disk full");
  await expect(write(fresh, broken())).rejects.toThrow("disk full");
  expect(await textOf(kept)).toBe("earlier");
  expect(await exists(fresh)).toBe(false);
});

// SVG and HTML can carry scripts, so they are expected under a type that a browser saves instead
// of showing; an unknown ending gets the same.
test.each([
  ["photo.jpg", "image/jpeg"],
  ["drawing.svg", "application/octet-stream"],
  ["page.html", "application/octet-stream"],
  ["download.tesmer", "application/octet-stream"],
])("%s is given out as %s", async (name, type) => {
  expect((await read(await copyToCaches(new Blob(["x"]), name))).type).toBe(type);
});

test("copies of one name don't replace each other, and the name stays readable in the path", async () => {
  const [one, two] = await Promise.all([
    copyToCaches(new Blob(["one"]), "../50% off.jpg"),
    copyToCaches(new Blob(["two"]), "../50% off.jpg"),
  ]);
  expect(await textOf(one)).toBe("one");
  expect(await textOf(two)).toBe("two");
  // The "../" is dropped first, then the name is encoded once: "%" becomes "%25" and the space
  // "%20".
  expect(one.split("/").at(-1)).toBe("50%25%20off.jpg");
});

test("copies don't pile up", async () => {
  const old = await copyToCaches(new Blob(["old"]), "receipt.jpg");
  expect(await exists(old)).toBe(true);
  // One day more than copies are kept. The inner `Date.now()` already calls the spy, which passes
  // on the real time until it has a value to return. The next copy then clears the old one before
  // it is written.
  vi.spyOn(Date, "now").mockReturnValue(Date.now() + 31 * 24 * 60 * 60_000);
  const latest = await copyToCaches(new Blob(["latest"]), "receipt.jpg");
  vi.restoreAllMocks();
  expect(await Promise.all([old, latest].map(exists))).toEqual([false, true]);
});

test("the page can load a file, also after it changed", async () => {
  const path = `${folders.documents}/shown.txt`;
  // Asks for the address each time, since a write revokes the one given out before.
  const loaded = async () => (await fetch(await displayUri(path))).text();
  await write(path, new Blob(["before"]));
  expect(await loaded()).toBe("before");
  expect(await displayUri(path)).toBe(await displayUri(`file://${path}`));
  await write(path, new Blob(["after"]));
  expect(await loaded()).toBe("after");
  expect(await displayUri("https://files.test/a.png")).toBe("https://files.test/a.png");
});
