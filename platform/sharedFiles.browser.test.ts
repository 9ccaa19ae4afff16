import { expect, test, vi } from "vitest";
import { read } from "./files";
import { receive, sharePath } from "./serviceWorker/sharedInbox";
import { sharedFiles } from "./sharedFiles";

async function share(...files: File[]) {
  const body = new FormData();
  for (const file of files) body.append("files", file);
  return receive(new Request(sharePath, { method: "POST", body }));
}

test("files shared by another app wait in their order and are handed out once, after a full disk too", async () => {
  const opened = await share(
    new File(["one"], "Café 100%.pdf", { type: "application/pdf" }),
    new File(["two"], "b.png", { type: "image/png" }),
  );
  expect(opened.status).toBe(303); // the app opens

  const disk = vi.spyOn(FileSystemFileHandle.prototype, "createWritable").mockRejectedValue(new Error("full"));
  await expect(sharedFiles()).rejects.toThrow("full");
  disk.mockRestore();

  const [files, none] = await Promise.all([sharedFiles(), sharedFiles()]);
  expect(none).toEqual([]);
  expect(files).toMatchObject([
    { name: "Café 100%.pdf", type: "application/pdf", size: 3 },
    { name: "b.png", type: "image/png", size: 3 },
  ]);
  expect(await (await read(files[1]!.path)).text()).toBe("two");
});
