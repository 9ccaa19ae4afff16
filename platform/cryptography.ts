const hashes = { sha512: "SHA-512" } as const;
const ciphers = { "aes-256-cbc": "AES-CBC" } as const;

/** Binary values go in and out as lower-case hex text, encrypted ones as Base64. */
function toHex(bytes: Uint8Array): string {
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, "0")).join("");
}

function fromHex(text: string) {
  return Uint8Array.from(text.match(/../g) ?? [], (pair) => Number.parseInt(pair, 16));
}

export const uuid = (): string => crypto.randomUUID();

export const randomKey = (byteCount: number): string => toHex(crypto.getRandomValues(new Uint8Array(byteCount)));

/** Derives a key of `bitCount` bits from a password; each iteration makes guessing it slower. */
export async function pbkdf2(
  password: string,
  salt: string,
  iterations: number,
  bitCount: number,
  hash: keyof typeof hashes,
): Promise<string> {
  const utf8 = new TextEncoder();
  const source = await crypto.subtle.importKey("raw", utf8.encode(password), "PBKDF2", false, ["deriveBits"]);
  const parameters = { name: "PBKDF2", hash: hashes[hash], salt: utf8.encode(salt), iterations };
  return toHex(new Uint8Array(await crypto.subtle.deriveBits(parameters, source, bitCount)));
}

const importKey = (key: string, cipher: keyof typeof ciphers) =>
  crypto.subtle.importKey("raw", fromHex(key), ciphers[cipher], false, ["encrypt", "decrypt"]);

export async function encrypt(text: string, key: string, iv: string, cipher: keyof typeof ciphers): Promise<string> {
  const parameters = { name: ciphers[cipher], iv: fromHex(iv) };
  const sealed = await crypto.subtle.encrypt(parameters, await importKey(key, cipher), new TextEncoder().encode(text));
  return btoa(Array.from(new Uint8Array(sealed), (byte) => String.fromCharCode(byte)).join(""));
}

/** Rejects with the message "Decrypt failed" when the key is wrong. */
export async function decrypt(
  encrypted: string,
  key: string,
  iv: string,
  cipher: keyof typeof ciphers,
): Promise<string> {
  const sealed = Uint8Array.from(atob(encrypted), (character) => character.charCodeAt(0));
  const secretKey = await importKey(key, cipher);
  try {
    const opened = await crypto.subtle.decrypt({ name: ciphers[cipher], iv: fromHex(iv) }, secretKey, sealed);
    // A wrong key slips through the cipher's own check about once in 256 times, but then hardly gives valid text.
    return new TextDecoder("utf-8", { fatal: true, ignoreBOM: true }).decode(opened);
  } catch (cause) {
    throw new Error("Decrypt failed", { cause });
  }
}
