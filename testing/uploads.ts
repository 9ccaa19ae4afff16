/*
 * Swaps the global XMLHttpRequest for a class that keeps what open and setRequestHeader are given
 * until send passes it to fetch, and undoes this when the test finishes.
 */
import { onTestFinished, vi } from "vitest";

/**
 * Lets a test's backend, which stands behind `fetch`, take uploads too: they go through `XMLHttpRequest`, since only
 * that tells their progress.
 */
export function sendUploadsThroughFetch(): void {
  class Request {
    upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {};
    onload?: () => void;
    onerror?: () => void;
    onabort?: () => void;
    status = 0;
    #target: [method: string, url: string] = ["", ""];
    #headers: Record<string, string> = {};

    open(method: string, url: string) {
      this.#target = [method, url];
    }
    setRequestHeader(name: string, value: string) {
      this.#headers[name] = value;
    }
    abort() {
      this.onabort?.();
    }
    async send(body: Blob) {
      const [method, url] = this.#target;
      try {
        this.status = (await fetch(url, { method, headers: this.#headers, body })).status;
      } catch {
        // Only a fetch that rejects ends here; an answer of 500 still reaches onload, with its
        // status.
        return this.onerror?.();
      }
      // Progress comes once, after the answer: 10 bytes are told as 10 of 10.
      this.upload.onprogress?.({ loaded: body.size, total: body.size });
      this.onload?.();
    }
  }
  vi.stubGlobal("XMLHttpRequest", Request);
  onTestFinished(() => void vi.unstubAllGlobals());
}
