/*
 * Checks the way of shared files from their arrival to `sharedFiles`: their order, the single
 * handing out, the refusal of what arrives in a browser tab, and the choice by type and content.
 */
import { expect, test, vi } from "vitest";
import { pdfOf } from "~/testing/pdf";
import { shareIn } from "~/testing/shareIn";
import { read } from "./files";
import { sharedFiles } from "./sharedFiles";

const receipt = pdfOf(["Total $18.40"]);
const pdf = (name: string) => new File([receipt], name, { type: "application/pdf" });

test("files shared by another app wait in their order and are handed out once, after a full disk too", async () => {
  await shareIn([pdf("Café 100%.pdf"), new File(["two"], "b.png", { type: "image/png" })]);

  // The failing write makes `sharedFiles` reject before the inbox is deleted, so the next call
  // still finds both files.
  const disk = vi.spyOn(IDBObjectStore.prototype, "put").mockImplementation(() => {
    throw new Error("full");
  });
  await expect(sharedFiles()).rejects.toThrow("full");
  disk.mockRestore();

  // Both calls ask for the same lock, so the second one starts after the first has emptied the
  // inbox.
  const [files, none] = await Promise.all([sharedFiles(), sharedFiles()]);
  expect(none).toEqual([]);
  expect(files).toMatchObject([
    { name: "Café 100%.pdf", type: "application/pdf", size: receipt.size },
    { name: "b.png", type: "image/png", size: 3 },
  ]);
  expect(await (await read(files[1]!.path)).text()).toBe("two");
});

test("what a website sends isn't taken, and leaves what was shared in its place", async () => {
  await shareIn([pdf("mine.pdf")]);
  await shareIn([pdf("theirs.pdf")], { isInstalled: false });
  expect(await sharedFiles()).toMatchObject([{ name: "mine.pdf" }]);
});

// `b.svg` and `c.png` show that a harmless name or type alone isn't enough. `e.pdf` has the right
// name and type, so its content rules it out.
test("only pictures and PDFs are taken, whatever they are called", async () => {
  await shareIn([
    new File(["<svg/>"], "a.svg", { type: "image/svg+xml" }),
    new File(["<svg/>"], "b.svg", { type: "image/png" }),
    new File(["<svg/>"], "c.png", { type: "image/svg+xml" }),
    new File(["<p>"], "d.html", { type: "text/html" }),
    new File(["<p>"], "e.pdf", { type: "application/pdf" }),
    new File(["jpeg"], "photo", { type: "image/jpeg" }),
  ]);
  expect(await sharedFiles()).toMatchObject([{ name: "photo" }]);
});
