import { uuid } from "./cryptography";
import { read } from "./files";
import { reports } from "./reports";
import { patienceMs } from "./request";

interface Upload {
  /** The file, whose bytes are the whole body. */
  path: string;
  url: string;
  method: string;
  headers: Record<string, string>;
}

type Progress = { id: string /** 0 to 100 */; progress: number };
type Success = { id: string };
type Failure = { id: string; error: string };

const progress = reports<Progress>();
const success = reports<Success>();
const failure = reports<Failure>();

/** Every listener hears of all uploads. */
export const onUploadProgress = progress.listen;
export const onUploadSuccess = success.listen;
export const onUploadFailure = failure.listen;

/**
 * Begins to send a file and gives the upload's id at once. Each id gets exactly one success or failure; an answer
 * other than 2xx is a failure. The first report comes in a later task, so that its listeners can be in place.
 */
export function startUpload(upload: Upload): string {
  const id = uuid();
  setTimeout(async () => {
    try {
      await send(upload, (percent) => progress.tell({ id, progress: percent }));
    } catch (error) {
      failure.tell({ id, error: error instanceof Error ? error.message : String(error) });
      return;
    }
    success.tell({ id });
  });
  return id;
}

async function send({ path, url, method, headers }: Upload, onProgress: (percent: number) => void) {
  const body = await read(path);
  // `fetch` tells nothing of the bytes already sent.
  const request = new XMLHttpRequest();
  request.open(method, url);
  for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
  let silence: ReturnType<typeof setTimeout> | undefined;
  const waitOn = () => {
    clearTimeout(silence);
    silence = setTimeout(() => request.abort(), patienceMs);
  };
  request.upload.onprogress = ({ loaded, total }) => {
    waitOn();
    onProgress(total ? (loaded / total) * 100 : 100);
  };
  await new Promise<void>((resolve, reject) => {
    request.onload = () =>
      request.status >= 200 && request.status < 300
        ? resolve()
        : reject(new Error(`The upload was answered with ${request.status}`));
    request.onerror = () => reject(new Error("The upload lost its connection"));
    request.onabort = () => reject(new Error("The storage has stopped answering"));
    request.send(body);
    waitOn();
  }).finally(() => clearTimeout(silence));
}
