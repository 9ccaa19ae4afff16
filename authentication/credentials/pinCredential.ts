import { decrypt, encrypt, pbkdf2, randomKey } from "~/platform/cryptography";
import { uniqueId } from "~/platform/device";

/** Where the number of attempts since the last right PIN is kept. */
export const PIN_TRIES_KEY = "PIN_TRIES_KEY";

const cipherName = "aes-256-cbc";

/** The encrypted refresh token, stored as JSON. Only this phone can open it: its id is part of the key. */
type PinRecord = { cipher: string; iv: string };

export const getKey = async (pin: string): Promise<string> => pbkdf2(pin, await uniqueId(), 5000, 256, "sha512");

export async function encryptData(text: string, key: string): Promise<string> {
  const iv = randomKey(16);
  const record: PinRecord = { cipher: await encrypt(text, key, iv, cipherName), iv };
  return JSON.stringify(record);
}

/** Rejects with the message "Decrypt failed" when the PIN was wrong. */
export const decryptData = ({ cipher, iv }: PinRecord, key: string): Promise<string> =>
  decrypt(cipher, key, iv, cipherName);
