let holdsSecret = false;

// The clipboard may get something else, which isn't ours to remove.
for (const type of ["copy", "cut"]) {
  globalThis.document?.addEventListener(type, () => {
    holdsSecret = false;
  });
}

/** Rejects when the browser refuses, as it does when nothing was tapped. */
export async function copyToClipboard(text: string): Promise<void> {
  await navigator.clipboard.writeText(text);
  holdsSecret = false;
}

/** The same for what nobody else may paste, such as a card's number. */
export async function copySecret(secret: string): Promise<void> {
  await copyToClipboard(secret);
  holdsSecret = true;
}

const empty = () => navigator.clipboard.writeText("");

/** Removes a copied secret: at once, or with the next touch where the browser waits for one. */
export function forgetCopiedSecret(): void {
  if (!holdsSecret) return;
  holdsSecret = false;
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
}
