/** How long a person should wait at most; the login then goes out without the answer. */
const patience = 30_000;

let ready: Worker | undefined;

function startWorker() {
  const worker = new Worker(new URL("./proofOfWork.worker.ts", import.meta.url), { type: "module" });
  worker.onerror = () => {
    ready = undefined; // another one may find a connection
  };
  return worker;
}

/** Loads ahead what the next search needs. */
export function prepareHash() {
  ready ??= startWorker();
}

/**
 * Finds the smallest counter for which the SHA-256 hex text of `text` and the counter begins with `pattern`.
 * The search runs beside the app, so that the screen stays live. Rejects when it takes too long.
 */
export function calculateHash(text: string, pattern: string, timeout = patience): Promise<number> {
  const worker = ready ?? startWorker();
  ready = undefined;
  let timer: ReturnType<typeof setTimeout>;
  return new Promise<number>((resolve, reject) => {
    timer = setTimeout(() => reject(new Error("The proof of work took too long")), timeout);
    worker.onmessage = ({ data }: MessageEvent<number>) => resolve(data);
    worker.onerror = () => reject(new Error("The proof of work could not start"));
    worker.postMessage({ text, pattern });
  }).finally(() => {
    clearTimeout(timer);
    worker.terminate();
  });
}
