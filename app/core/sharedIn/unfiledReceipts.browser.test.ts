/*
 * Takes receipts through sign-ins and sign-outs of two people on one phone and checks who is
 * offered which files, and when. Signing out empties the list and the app's folders, so what a
 * later sign-in offers has to come from the sealed copies. `open()` must be awaited before the
 * list is read, since it restores those copies first.
 */
import { afterEach, expect, test, vi } from "vitest";
import { copyToCaches, read } from "~/platform/files";
import { pdfOf } from "~/testing/pdf";
import { shareIn } from "~/testing/shareIn";
import { removeDocuments } from "../documentCache/clearLRUCacheVictims";
import { localPath, type PickerFile } from "../filePicker/PickerFile";
import { unfiledReceipts } from "./unfiledReceipts";

afterEach(async () => {
  // `open()` loads only the files of the person it is given, so each one has to be opened to
  // settle what they have left.
  for (const person of ["ada", "ben"]) {
    await unfiledReceipts.open(person);
    unfiledReceipts.settle(unfiledReceipts.list.get().map(({ file }) => file));
  }
});

async function photo(name: string): Promise<PickerFile> {
  // The content is the name itself, so reading a file back tells which one it was.
  const path = await copyToCaches(new Blob([name]), name);
  return { uri: path, fileCopyUri: path, type: "image/jpeg", name, size: name.length };
}

async function logOut() {
  unfiledReceipts.close();
  await removeDocuments();
}

async function waitingFor(person: string) {
  await unfiledReceipts.open(person);
  const files = unfiledReceipts.next();
  return Promise.all(files.map(async (file) => (await read(localPath(file))).text()));
}

test("what somebody hasn't filed waits for them, and for nobody else, until it is filed", async () => {
  await unfiledReceipts.open("ada");
  const [lunch, taxi, tea] = [await photo("lunch.jpg"), await photo("taxi.jpg"), await photo("tea.jpg")];
  unfiledReceipts.keep([lunch, taxi]);
  unfiledReceipts.keep([tea], { transactionId: "tea" }); // which its purchase shows
  unfiledReceipts.settle([taxi]); // before its copy is made
  await logOut();
  expect(await waitingFor("ben")).toEqual([]);
  await logOut();
  await expect(read(localPath(lunch))).rejects.toThrow();
  expect(await waitingFor("ada")).toEqual(["lunch.jpg"]);
  // The lunch and the tea: `next()` passes over a receipt that has a `transactionId`, but the list
  // keeps it. The taxi is gone, as its removal was queued behind the making of its copy.
  expect(unfiledReceipts.list.get()).toHaveLength(2);
});

test("what was postponed rests for a while, and lets the others go first", async () => {
  await unfiledReceipts.open("ada");
  const now = vi.spyOn(Date, "now");
  const [old, recent] = [await photo("old.jpg"), await photo("recent.jpg")];
  now.mockReturnValue(1);
  unfiledReceipts.keep([old]);
  now.mockReturnValue(2);
  unfiledReceipts.keep([recent]);
  expect(unfiledReceipts.next()).toEqual([old]);
  now.mockReturnValue(3);
  // Its arrival becomes 3 + 43,200,000 ms, twelve hours ahead, and `next()` skips arrivals in the
  // future. At 86,400,000 below, that time has passed and it is offered again.
  unfiledReceipts.postpone([old]);
  expect(unfiledReceipts.next()).toEqual([recent]);
  unfiledReceipts.settle([recent]);
  expect(unfiledReceipts.next()).toEqual([]); // not again at every start
  now.mockReturnValue(24 * 60 * 60_000);
  expect(unfiledReceipts.next()).toEqual([old]);
  now.mockRestore();
});

test("what was shared over somebody's lock is theirs, although another person signs in then", async () => {
  await unfiledReceipts.open("ada");
  const invoice = pdfOf(["Total $18.40"]);
  await shareIn([new File([invoice], "invoice.pdf", { type: "application/pdf" })]);
  // `close()` forgets the owner in memory but not the stored owner record, from which
  // `prepareLogout()` learns whose files these are.
  await logOut();
  expect(await waitingFor("ben")).toEqual([]);
  expect(await waitingFor("ada")).toEqual([await invoice.text()]);
});
