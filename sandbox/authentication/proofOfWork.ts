/** Whether the counter fits: the hash of the text, the nonce and the counter begins with the pattern. */
export async function isWorkDone(text: string, challenge: unknown, pattern: string): Promise<boolean> {
  const { nonce, counter } = (challenge ?? {}) as { nonce?: unknown; counter?: unknown };
  const bytes = new TextEncoder().encode(`${text}${nonce}${counter}`);
  const hash = Array.from(new Uint8Array(await crypto.subtle.digest("SHA-256", bytes)), (byte) =>
    byte.toString(16).padStart(2, "0"),
  );
  return Boolean(challenge) && hash.join("").startsWith(pattern);
}
