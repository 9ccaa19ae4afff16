/*
 * Sends a file through the real uploader to the sandbox's storage and fetches it again by a
 * separate address for reading, to see that content, type and name survive the way there and back.
 * The sandbox's `fetch` must be in place before the upload starts.
 */
import { expect, test, vi } from "vitest";
import { copyToCaches, read } from "~/platform/files";
import type { Context } from "~/sandbox/features";
import { createSandbox } from "~/sandbox/sandbox";
import { readAddress, uploadAddress, uploadedFile } from "~/sandbox/storage/storage";
import { sendUploadsThroughFetch } from "~/testing/uploads";
import { localDocument } from "../documentCache/documentCache";
import { uploadedFileName } from "../fileSharing/receivedFileName";
import { FileUploader } from "./FileUploader";

test("what one phone uploads, another one gets back whole and under its name", async () => {
  const sandbox = createSandbox();
  vi.stubGlobal("fetch", sandbox.fetch);
  // Uploads go through `XMLHttpRequest` otherwise, which the replaced `fetch` doesn't reach.
  sendUploadsThroughFetch();
  const [login] = sandbox.store.all("AuthenticatedUser");
  const context = { store: sandbox.store, login, origin: "https://corvena.test" } as Context;

  // Quotes and a percent sign come back right only if the uploader's escaping and the reader's
  // decoding match.
  const name = 'Müller & "Söhne" 100%.pdf';
  const progress = vi.fn();
  const address = uploadAddress(context);
  await FileUploader.uploadFile(await copyToCaches(new Blob(["%PDF"]), name), address, progress);
  expect(progress).toHaveBeenCalledWith(100);

  const readable = readAddress(context, uploadedFile(context, address));
  const { headers } = await fetch(readable);
  expect(uploadedFileName(headers.get("content-disposition"))).toBe(name);
  const { uri, type } = await localDocument(readable);
  expect([type, await (await read(uri)).text()]).toEqual(["application/pdf", "%PDF"]);
});
