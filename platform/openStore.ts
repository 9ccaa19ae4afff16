import { promisifyRequest, type UseStore } from "idb-keyval";

/** In milliseconds: opening takes a moment, and some iPhones never end it. */
const patience = 4_000;

let databases: () => IDBFactory = () => indexedDB;

function tryToOpen(database: string, name: string) {
  const request = databases().open(database);
  request.onupgradeneeded = () => request.result.createObjectStore(name);
  return promisifyRequest(request);
}

const silence = () =>
  new Promise<never>((_, reject) => {
    setTimeout(() => reject(new DOMException("The database doesn't open", "UnknownError")), patience);
  });

/**
 * A phone that is short of memory ends the process of its browser's databases while nobody looks at the app. WebKit
 * never gives them back to the page that had them open, but a frame that is new gets them.
 */
async function openDatabase(database: string, name: string) {
  const lost = databases;
  try {
    return await Promise.race([tryToOpen(database, name), silence()]);
  } catch (error) {
    if ((error as DOMException | undefined)?.name !== "UnknownError") throw error;
    if (databases === lost) {
      const frame = document.createElement("iframe");
      frame.hidden = true;
      document.body.append(frame);
      const { indexedDB } = frame.contentWindow as unknown as typeof globalThis;
      databases = () => indexedDB;
    }
    return tryToOpen(database, name); // for as long as it takes: a slow phone mustn't lose its sign-in
  }
}

const running = new Set<IDBTransaction>();
const interrupted = new WeakSet<IDBTransaction>();

function follow(transaction: IDBTransaction) {
  running.add(transaction);
  for (const end of ["complete", "abort"]) transaction.addEventListener(end, () => running.delete(transaction));
}

/** Settles when somebody is back on a page that they had left. */
let back: Promise<void> | undefined;

// The browser keeps a page that is left, as it is, for the way back. In WebKit that holds for its transactions too: the
// app, opened anew, would wait for them for good and show neither the PIN nor the login.
globalThis.addEventListener?.("pagehide", (event) => {
  if (!(event as PageTransitionEvent).persisted) return;
  back = new Promise((resolve) => {
    const goOn = () => {
      back = undefined;
      resolve();
    };
    addEventListener("pageshow", goOn, { once: true });
  });
  for (const transaction of running) {
    try {
      transaction.abort();
      interrupted.add(transaction);
    } catch {} // it is being completed
  }
});

/**
 * One of the browser's databases, for the functions of idb-keyval. What leaving the page interrupts is done anew when
 * somebody comes back to it, so that `work` may run more than once.
 */
export function openStore(database: string, name: string): UseStore {
  let connection: Promise<IDBDatabase> | undefined;

  return async function use<T>(
    mode: IDBTransactionMode,
    work: (records: IDBObjectStore) => T | PromiseLike<T>,
    isSecondTry = false,
  ): Promise<T> {
    await back;
    connection ??= openDatabase(database, name);
    const used = connection;
    let transaction: IDBTransaction | undefined;
    try {
      transaction = (await used).transaction(name, mode);
      follow(transaction);
      return await work(transaction.objectStore(name));
    } catch (error) {
      if (transaction && interrupted.has(transaction)) return use(mode, work);
      // The connection may have been lost since it was last used. What may have been written isn't written again.
      if (isSecondTry || (transaction && mode !== "readonly")) throw error;
      if (connection === used) connection = undefined;
      return use(mode, work, true);
    }
  };
}
