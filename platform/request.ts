import { reports } from "./reports";

/** A server that says nothing for so long won't any more; downloads may take longer, as long as they go on. */
export const patienceMs = 30_000;

const losses = reports<void>();

/** Calls back whenever a server can't be reached, or has stopped answering. */
export const onLoss = losses.listen;

function unreachable(cause: unknown) {
  losses.tell();
  return new TypeError("Network request failed", { cause });
}

/** Waits for the server's next word, and ends what it was asked for when none comes. */
export function orGiveUp<Answer>(answer: Promise<Answer>, giveUp: () => void): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => {
      reject(unreachable(new DOMException("The server has stopped answering", "TimeoutError")));
      giveUp();
    }, patienceMs);
    answer
      // Browsers word a lost connection each in their own way, but all of them as this kind of error.
      .catch((cause) => Promise.reject(cause instanceof TypeError ? unreachable(cause) : cause))
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}

async function readInTime({ body }: Response) {
  const chunks: Uint8Array<ArrayBuffer>[] = [];
  const reader = body?.getReader();
  while (reader) {
    const { done, value } = await orGiveUp(reader.read(), () => reader.cancel());
    if (done) break;
    chunks.push(value);
  }
  return chunks;
}

/** Without a blob in between, which another process has to make: that holds up a slow phone for 20 ms. */
async function textOf(response: Response): Promise<string> {
  const decoder = new TextDecoder();
  const parts = (await readInTime(response)).map((chunk) => decoder.decode(chunk, { stream: true }));
  return parts.join("") + decoder.decode();
}

/**
 * `fetch`, whose failures to reach the server all have the message "Network request failed", also when the connection
 * is lost halfway through the answer, or when the server just stops answering.
 */
export async function request(address: string | URL, options: RequestInit = {}): Promise<Response> {
  options.signal?.throwIfAborted();
  const attempt = new AbortController();
  options.signal?.addEventListener("abort", () => attempt.abort(options.signal?.reason));
  const response = await orGiveUp(fetch(address, { ...options, signal: attempt.signal }), () => attempt.abort());
  const { headers } = response;
  const fileOf = async () => new Response(new Blob(await readInTime(response)), { headers });
  return Object.defineProperties(response, {
    text: { value: () => textOf(response) },
    json: { value: async () => JSON.parse(await textOf(response)) },
    blob: { value: async () => (await fileOf()).blob() },
    arrayBuffer: { value: async () => (await fileOf()).arrayBuffer() },
  });
}
