/*
 * Counts up from 0 to the first number that, written after the text, gives a hash starting with
 * the pattern.
 */
import { sha256 } from "@noble/hashes/sha2.js";
import { bytesToHex, utf8ToBytes } from "@noble/hashes/utils.js";

addEventListener("message", ({ data: { text, pattern } }: MessageEvent<{ text: string; pattern: string }>) => {
  // Each attempt clones this state, as `digest()` would end it.
  const start = sha256.create().update(utf8ToBytes(text));
  let counter = 0;
  while (
    !bytesToHex(
      start
        .clone()
        .update(utf8ToBytes(String(counter)))
        .digest(),
    ).startsWith(pattern)
  )
    counter += 1;
  postMessage(counter);
});
