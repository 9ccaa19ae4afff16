/*
 * Plays a logout with real listeners, files and storage, and checks what is left for the next
 * person. The persistence code registers its listeners once for all tests, and each test then
 * emits the logout events by hand. One test follows files and stored keys, the other the restart
 * that makes an embedded page forget its user.
 */
import { createElement } from "react";
import { beforeAll, expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import AuthStore from "~/authentication/session/AuthStore";
import { copyToCaches, folders, ls, read } from "~/platform/files";
import { keyValueStore } from "~/platform/keyValueStore";
import { sharedFiles } from "~/platform/sharedFiles";
import { WebView } from "~/platform/WebView";
import { closedGate } from "~/testing/gate";
import { pdfOf } from "~/testing/pdf";
import { render } from "~/testing/render";
import { shareIn } from "~/testing/shareIn";
import { setCodePushManager } from "../configuration/registries";
import { localDocument } from "../core/documentCache/documentCache";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { initPersistence } from "./storedData";

beforeAll(initPersistence);

test("a logout leaves no file to the next person, and none that was still on its way", async () => {
  // Holds back the answer to the second address, so that its download is still running when the
  // logout begins.
  const gate = closedGate();
  vi.stubGlobal("fetch", async (address: string) => {
    if (address.endsWith("late")) await gate.opened;
    return new Response("%PDF");
  });
  await localDocument("https://files.test/statement?signature=1");
  const copy = await copyToCaches(new Blob(["jpeg"]), "receipt.jpg");
  await shareIn([new File([pdfOf(["Total $18.40"])], "invoice.pdf", { type: "application/pdf" })]); // over the lock
  // Not awaited: the promise stays pending until the gate opens.
  const late = localDocument("https://files.test/late");

  AuthStore.reset();
  GlobalEventEmitter.emit(GlobalEventName.AuthLogoutInProgress);
  // The listener first imports the code that removes documents and nobody waits for it, so the
  // folder is polled.
  await vi.waitFor(async () => expect(await ls(folders.documents)).toEqual([]));
  await expect(read(copy)).rejects.toThrow();
  // Opened only once the folder is empty: a late answer that was still stored would show up as a
  // new file.
  gate.open();
  await expect(late).rejects.toThrow();
  expect(await ls(folders.documents)).toEqual([]);
  expect((await keyValueStore.getAllKeys()).join()).not.toContain("files.test");
  expect(await sharedFiles()).toEqual([]);
});

test.each([
  { who: "logs in after a logout", end: "auth/loggedOut" },
  { who: "has logged in over somebody else's lock", end: GlobalEventName.AuthLoadingApp },
] as const)("a bank that was open in the app has forgotten its user when another person $who", async ({ end }) => {
  const restart = vi.fn();
  setCodePushManager({ restart });
  onTestFinished(() => setCodePushManager({}));
  render(createElement(WebView, { uri: "about:blank", title: "Bank" }));
  await expect.element(page.getByTitle("Bank")).toBeInTheDocument();

  const alert = Object.assign(document.createElement("div"), { role: "alertdialog" });
  document.body.append(alert);
  // This event must come first, as it notes whether a restart is needed; the second one only acts
  // on that note.
  GlobalEventEmitter.emit(GlobalEventName.AuthLogoutInProgress);
  GlobalEventEmitter.emit(end);
  // Longer than the 500 ms before the first check, which has then found the dialog and set a new
  // timer.
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(restart).not.toHaveBeenCalled(); // it says why somebody was logged out
  alert.remove();
  await vi.waitFor(() => expect(restart).toHaveBeenCalledOnce());
});
