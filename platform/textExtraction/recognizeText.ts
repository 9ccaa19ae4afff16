import language from "@tesseract.js-data/eng/4.0.0_best_int/eng.traineddata.gz?url";
import type { Worker } from "tesseract.js";
import workerAddress from "tesseract.js/dist/worker.min.js?url";
import core from "tesseract.js-core/tesseract-core-simd-lstm.wasm.js?url";

/** The recognizer holds much memory, so it ends when nobody has needed it for this long. */
const idleTime = 60_000;

let running: Promise<Worker> | undefined;
let ending: ReturnType<typeof setTimeout> | undefined;
/** The pictures that it hasn't read yet. */
let awaited = 0;

/** Makes the recognizer ready: some megabytes the first time, from the app's own origin, and kept for offline use. */
export function prepareRecognizer(): Promise<Worker> {
  running ??= start().catch((error) => {
    running = undefined;
    throw error;
  });
  endWhenIdle();
  return running;
}

export async function recognizeText(picture: Blob): Promise<string> {
  awaited++;
  try {
    const { data } = await (await prepareRecognizer()).recognize(picture);
    return data.text;
  } finally {
    awaited--;
    endWhenIdle();
  }
}

async function start(): Promise<Worker> {
  const { createWorker, OEM } = await import("tesseract.js");
  return createWorker("eng", OEM.LSTM_ONLY, {
    workerPath: whole(workerAddress),
    corePath: whole(core),
    // The library adds a file name of its own to this address; behind the "?" it does no harm.
    langPath: `${whole(language)}?`,
    workerBlobURL: false,
    cacheMethod: "none",
    errorHandler: () => undefined, // each failure also rejects the call it belongs to
  });
}

const whole = (address: string) => new URL(address, location.href).href;

/** Amid a picture it must not end: nobody would ever hear of that one. */
function endWhenIdle() {
  clearTimeout(ending);
  if (!awaited) ending = setTimeout(end, idleTime);
}

function end() {
  void running?.then((worker) => worker.terminate());
  running = undefined;
}
