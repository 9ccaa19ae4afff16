import { minBy, partition } from "es-toolkit";
import { uuid } from "~/platform/cryptography";
import { observable } from "~/platform/observable";
import { sealedFiles } from "~/platform/sealedFiles";
import { secureStore } from "~/platform/secureStore";
import { sharedFiles } from "~/platform/sharedFiles";
import { APM } from "../APM";
import { localPath, type PickerFile, pickerFile } from "../filePicker/PickerFile";

/** A file that somebody has taken, picked or shared, and that isn't on a purchase yet. */
export interface UnfiledReceipt {
  id: string;
  file: PickerFile;
  /** The same for files that came together. */
  arrival: number;
  /** The purchase that it was meant for from the beginning. */
  transactionId?: string;
  /** It is on its way. */
  isSending?: boolean;
  /** Where it was stored, if nobody knows whether it has reached its purchase. */
  storedAt?: string;
}

type Note = UnfiledReceipt & { owner: string };

const ownerRecord = "CORVENA_RECEIPTS_OWNER";

/** Nobody is asked about the same files at every start of the app. */
const restTime = 12 * 60 * 60_000;

/** What its owner hasn't come back for by then leaves the phone. */
const keptForOthers = 90 * 24 * 60 * 60_000;

/**
 * What there is to file, until it is filed or its owner doesn't want it: whatever happens to the connection, the app or the
 * session. A person finds their own files again when they next sign in on this phone, and nobody else does.
 */
class UnfiledReceipts {
  readonly list = observable<readonly UnfiledReceipt[]>([]);
  #owner = "";
  #lastChange: Promise<unknown> = Promise.resolve();

  async open(owner: string): Promise<void> {
    this.close();
    this.#owner = owner;
    await this.#inTurn(async () => {
      await secureStore.write(ownerRecord, "owner", owner);
      const notes = (await sealedFiles.notes()).map(([, note]): Note => JSON.parse(note));
      const [own, others] = partition(notes, (note) => note.owner === owner);
      for (const { id, arrival } of others) if (arrival < Date.now() - keptForOthers) await sealedFiles.remove(id);
      for (const { id, file } of own) await sealedFiles.restore(id, localPath(file));
      // Something may have come meanwhile.
      if (this.#owner === owner) this.list.set([...own.map(({ owner, ...receipt }) => receipt), ...this.list.get()]);
    });
  }

  close(): void {
    this.#owner = "";
    this.list.set([]);
  }

  keep(files: readonly PickerFile[], details: Partial<Pick<UnfiledReceipt, "transactionId" | "arrival">> = {}): void {
    const arrival = Date.now();
    const added = files
      .filter((file) => !this.#find(file))
      .map((file): UnfiledReceipt => ({ arrival, ...details, id: uuid(), file }));
    this.list.set([...this.list.get(), ...added]);
    for (const receipt of added) void this.#write(receipt, this.#owner);
  }

  /** They are filed, or not wanted. */
  settle(files: readonly PickerFile[]): void {
    const settled = files.flatMap((file) => this.#find(file) ?? []);
    this.list.set(this.list.get().filter((receipt) => !settled.includes(receipt)));
    for (const { id } of settled) void this.#inTurn(() => sealedFiles.remove(id));
  }

  /** Lets them rest, and the others go first. */
  postpone(files: readonly PickerFile[]): void {
    this.settle(files);
    this.keep(files, { arrival: Date.now() + restTime });
  }

  setSending(file: PickerFile, isSending: boolean): void {
    this.#change(file, { isSending });
  }

  /** Its purchase may have it. Whoever sees that it does settles it. */
  noteStored(file: PickerFile, storedAt: string): void {
    const changed = this.#change(file, { storedAt });
    if (changed) void this.#write(changed, this.#owner);
  }

  /** The files that have waited longest for somebody to say what they belong to. */
  next(): PickerFile[] {
    const waiting = this.list
      .get()
      .filter(({ transactionId, isSending, arrival }) => !transactionId && !isSending && arrival <= Date.now());
    const first = minBy(waiting, ({ arrival }) => arrival);
    return waiting.filter(({ arrival }) => arrival === first?.arrival).map(({ file }) => file);
  }

  /**
   * Resolves once the app's folders may be emptied. What was shared over the lock is the person's whose lock it is, and not
   * the next one's.
   */
  async prepareLogout(): Promise<void> {
    const record = await secureStore.read(ownerRecord);
    const shared = record ? (await sharedFiles()).map(pickerFile) : [];
    for (const file of shared) void this.#write({ id: uuid(), file, arrival: Date.now() }, record!.secret);
    await this.#inTurn(() => secureStore.remove(ownerRecord));
  }

  #change(file: PickerFile, details: Partial<UnfiledReceipt>): UnfiledReceipt | undefined {
    const former = this.#find(file);
    const changed = former && { ...former, ...details };
    if (changed) this.list.set(this.list.get().map((receipt) => (receipt === former ? changed : receipt)));
    return changed;
  }

  #find(file: PickerFile) {
    return this.list.get().find((receipt) => localPath(receipt.file) === localPath(file));
  }

  async #write({ isSending, ...receipt }: UnfiledReceipt, owner: string) {
    if (!owner) return;
    const note: Note = { ...receipt, owner };
    await this.#inTurn(() => sealedFiles.add(receipt.id, localPath(receipt.file), JSON.stringify(note)));
  }

  /** A file may be filed before its copy is made. */
  #inTurn(change: () => Promise<unknown>) {
    this.#lastChange = this.#lastChange.then(change).catch((error) => {
      void APM.forFeature("core").log.error("An unfiled receipt could not be kept", { error });
    });
    return this.#lastChange;
  }
}

export const unfiledReceipts = new UnfiledReceipts();
