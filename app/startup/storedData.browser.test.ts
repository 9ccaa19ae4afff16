import { beforeAll, expect, test, vi } from "vitest";
import AuthStore from "~/authentication/session/AuthStore";
import { copyToCaches, folders, ls, read } from "~/platform/files";
import { keyValueStore } from "~/platform/keyValueStore";
import { sharedFiles } from "~/platform/sharedFiles";
import { closedGate } from "~/testing/gate";
import { pdfOf } from "~/testing/pdf";
import { shareIn } from "~/testing/shareIn";
import { localDocument } from "../core/documentCache/documentCache";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { initPersistence } from "./storedData";

beforeAll(initPersistence);

test("a logout leaves no file to the next person, and none that was still on its way", async () => {
  const gate = closedGate();
  vi.stubGlobal("fetch", async (address: string) => {
    if (address.endsWith("late")) await gate.opened;
    return new Response("%PDF");
  });
  await localDocument("https://files.test/statement?signature=1");
  const copy = await copyToCaches(new Blob(["jpeg"]), "receipt.jpg");
  await shareIn([new File([pdfOf(["Total $18.40"])], "invoice.pdf", { type: "application/pdf" })]); // over the lock
  const late = localDocument("https://files.test/late");

  AuthStore.reset();
  GlobalEventEmitter.emit(GlobalEventName.AuthLogoutInProgress);
  await vi.waitFor(async () => expect(await ls(folders.documents)).toEqual([]));
  await expect(read(copy)).rejects.toThrow();
  gate.open();
  await expect(late).rejects.toThrow();
  expect(await ls(folders.documents)).toEqual([]);
  expect((await keyValueStore.getAllKeys()).join()).not.toContain("files.test");
  expect(await sharedFiles()).toEqual([]);
});
