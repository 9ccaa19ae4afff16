let holdsSecret = false;

/** Changes by the app itself of which the browser is still to tell. */
let ownChanges = 0;

// The clipboard may get something else, which isn't ours to remove.
for (const type of ["copy", "cut"]) {
  globalThis.document?.addEventListener(type, () => {
    holdsSecret = false;
  });
}

// Chromium alone tells what other apps copy, as soon as somebody is back from them.
globalThis.navigator?.clipboard?.addEventListener("clipboardchange", () => {
  if (ownChanges) ownChanges -= 1;
  else holdsSecret = false;
});

async function write(text: string) {
  ownChanges += 1;
  try {
    await navigator.clipboard.writeText(text);
  } catch (error) {
    ownChanges -= 1;
    throw error;
  }
}

/** Rejects when the browser refuses, as it does when nothing was tapped. */
export async function copyToClipboard(text: string): Promise<void> {
  await write(text);
  holdsSecret = false;
}

/** The same for what nobody else may paste, such as a card's number. */
export async function copySecret(secret: string): Promise<void> {
  await copyToClipboard(secret);
  holdsSecret = true;
}

async function empty() {
  if (holdsSecret) await write("");
  holdsSecret = false;
}

/** In milliseconds. By then the browser has told whoever comes back from another app what was copied there. */
const untilNews = 200;

/**
 * Removes a copied secret: at once, or with the next touch where the browser waits for one. A browser that doesn't tell what
 * was copied since loses that, too: it can be copied again, but a card's number that somebody else has pasted is out.
 */
export function forgetCopiedSecret(): void {
  if (!holdsSecret) return;
  const emptyNow = () =>
    empty().catch(() => {
      const touched = new AbortController();
      for (const touch of ["pointerup", "keydown"]) {
        const emptyOnce = () => {
          touched.abort();
          empty().catch(() => {});
        };
        addEventListener(touch, emptyOnce, { signal: touched.signal, capture: true });
      }
    });
  setTimeout(emptyNow, untilNews);
}
