const closings = new Set<() => void>();

/** Says how something that lies above the screens is closed without an answer. Returns the function that ends this. */
export function onCloseOverlays(close: () => void): () => void {
  closings.add(close);
  return () => void closings.delete(close);
}

/** For a lock or another person's login, which nothing may lie above. What wasn't answered doesn't happen. */
export function closeOverlays(): void {
  for (const close of [...closings]) close();
}
