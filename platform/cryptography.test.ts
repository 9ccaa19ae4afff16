/*
 * Compares the cryptography helpers with fixed results and tries many wrong keys on one encrypted
 * text.
 */
import { expect, test } from "vitest";
import { decrypt, encrypt, pbkdf2, randomKey } from "./cryptography";
import { md5 } from "./md5";

/**
 * Sixteen bytes as hex, the block length that AES-CBC demands of it.
 */
const iv = "000102030405060708090a0b0c0d0e0f";

// The expected texts come from other implementations, so that a record outlives a change of this one.
test("keys, ciphers and digests are those of the standards", async () => {
  // 256 bits come back as 64 hex digits. The umlaut in the salt shows that text is taken as UTF-8.
  const key = await pbkdf2("1234", "gerät-1", 5000, 256, "sha512");
  expect(key).toBe("99c1378f9a5a6a8f7718d6d4326a8216f1714698536169301665cd818306c4be");
  expect(await encrypt("refresh-tökén", key, iv, "aes-256-cbc")).toBe("xmSflNBgZNsU+1VdAkXYOw==");
  expect(await decrypt("xmSflNBgZNsU+1VdAkXYOw==", key, iv, "aes-256-cbc")).toBe("refresh-tökén");
  expect(md5("Beleg für Café")).toBe("159533d08edf2457a80b6c4c2dac0dd9");
});

test("no wrong key opens a text, not even where the cipher's own check lets it pass", async () => {
  // With about one wrong key in 256 passing the padding check, 2000 tries bring some eight to the
  // UTF-8 check behind it.
  const cipher = await encrypt("a refresh token that is long enough", randomKey(32), iv, "aes-256-cbc");
  const outcomes = await Promise.all(
    Array.from({ length: 2000 }, () =>
      decrypt(cipher, randomKey(32), iv, "aes-256-cbc").catch((error: Error) => error.message),
    ),
  );
  expect(new Set(outcomes)).toEqual(new Set(["Decrypt failed"]));
});
