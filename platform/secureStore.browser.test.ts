/*
 * Runs `secureStore` on the browser's real storage, with three kinds of sensor: a virtual
 * authenticator driven over the DevTools protocol, a simulated one with scripted answers, and one
 * played through `window.confirm`. Records outlive a test, so each test begins by removing the
 * names in use and ends by taking its sensor away.
 */
import { createStore, entries, get } from "idb-keyval";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { cdp } from "vitest/browser";
import { biometryType, simulateBiometry } from "./biometry";
import { secureStore } from "./secureStore";

/**
 * The store's own database, opened a second time to see the records as they lie there, still
 * sealed.
 */
const records = createStore("secure-store", "records");

/** A sensor in the browser's own authenticator; `recognise(false)` makes it refuse from then on. */
async function addSensor() {
  await cdp().send("WebAuthn.enable", {});
  const { authenticatorId } = await cdp().send("WebAuthn.addVirtualAuthenticator", {
    options: {
      protocol: "ctap2",
      ctap2Version: "ctap2_1",
      transport: "internal",
      hasResidentKey: true,
      hasUserVerification: true,
      hasPrf: true,
      isUserVerified: true,
      automaticPresenceSimulation: true,
    },
  });
  return {
    recognise: (isUserVerified: boolean) => cdp().send("WebAuthn.setUserVerified", { authenticatorId, isUserVerified }),
    passkeys: async () => (await cdp().send("WebAuthn.getCredentials", { authenticatorId })).credentials.length,
  };
}

beforeEach(() => Promise.all(["token", "type", "new token"].map(secureStore.remove)));

afterEach(async () => {
  simulateBiometry();
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
  await cdp().send("WebAuthn.disable", {});
});

test("a secret comes back, and stands readable nowhere in the browser's storage", async () => {
  await secureStore.write("token", "RefreshToken", "sécret-token");
  expect(await secureStore.read("token")).toEqual({ account: "RefreshToken", secret: "sécret-token" });

  const [, stored] = (await entries(records)).find(([service]) => service === "token")!;
  // The secret's own ending is looked for, as the account and the service's name aren't encrypted.
  expect(new TextDecoder().decode(stored.sealed)).not.toContain("token");
  const key = await get<CryptoKey>("secure store key", createStore("device", "values"));
  await expect(crypto.subtle.exportKey("raw", key!)).rejects.toThrow("not extractable");
});

test("a biometric secret opens to its owner alone", async () => {
  expect(await biometryType()).toBe("none");
  const sensor = await addSensor();
  expect(await biometryType()).toBe("fingerprint");
  await secureStore.write("token", "RefreshToken", "secret", { biometric: true });
  expect(await secureStore.read("token")).toMatchObject({ secret: "secret" }); // verified by the writing itself
  // The first reading used up the key kept from writing, so this one has to open the lock.
  expect(await secureStore.read("token")).toMatchObject({ secret: "secret" });
  await sensor.recognise(false);
  await expect(secureStore.read("token")).rejects.toThrow("User canceled the operation.");
});

test("a refused change of the secret leaves the earlier one, a completed one replaces it", async () => {
  const sensor = await addSensor();
  await secureStore.write("token", "RefreshToken", "old");
  await secureStore.write("new token", "RefreshToken", "new", { biometric: true });
  // The lock moves along with the record, so the owner isn't asked here but at the next reading.
  await secureStore.move({ from: "new token", to: "token" });
  expect(await secureStore.read("token")).toMatchObject({ secret: "new" });
  expect(await secureStore.read("new token")).toBeUndefined();
  // The record has already moved away, so this throws before anything is changed and `token` keeps
  // its secret.
  await expect(secureStore.move({ from: "new token", to: "token" })).rejects.toThrow("no record");
  await sensor.recognise(false);
  // The lock is made before the storage is touched, so a refusal here leaves the earlier record in
  // place.
  await expect(secureStore.write("token", "RefreshToken", "newer", { biometric: true })).rejects.toThrow("canceled");
  // A lost record would give undefined and an unlocked one its secret; only a record that is still
  // biometric rejects.
  expect(await secureStore.read("token").catch(() => "still locked")).toBe("still locked");
});

test("a removed secret takes its passkey off the device", async () => {
  const sensor = await addSensor();
  await secureStore.write("token", "RefreshToken", "secret", { biometric: true });
  expect(await sensor.passkeys()).toBe(1);
  await secureStore.remove("token");
  // `remove` doesn't wait for the lock to be discarded, so the passkey may go a little later.
  await expect.poll(sensor.passkeys).toBe(0);
});

test("a simulated sensor asks at every reading and refuses in the phone's words", async () => {
  // One answer for each reading: undefined lets the owner in, a text refuses with those words.
  const answers = [undefined, "code: 7, msg: Too many attempts. Try again later."] as const;
  let asked = 0;
  simulateBiometry({ type: "face", answer: () => answers[asked++] });
  expect(await biometryType()).toBe("face");
  // Writing takes none of the answers, and keeps no key for the next reading, as it does only for
  // passkeys.
  await secureStore.write("token", "RefreshToken", "secret", { biometric: true });
  expect(await secureStore.read("token", { title: "Log in", subtitle: "" })).toMatchObject({ secret: "secret" });
  await expect(secureStore.read("token")).rejects.toThrow(answers[1]);
});

test("a build for computers lets the person at the screen play the sensor", async () => {
  vi.stubEnv("VITE_SIMULATED_BIOMETRY", "fingerprint");
  // The person agrees once, then declines. Writing must not ask, or it would use up the agreement
  // meant for the first reading.
  const ask = vi.spyOn(window, "confirm").mockReturnValueOnce(true).mockReturnValueOnce(false);
  expect(await biometryType()).toBe("fingerprint");
  await secureStore.write("token", "RefreshToken", "secret", { biometric: true });
  const prompt = { title: "Log in to Corvena", subtitle: "Confirm to continue" };
  expect(await secureStore.read("token", prompt)).toMatchObject({ secret: "secret" });
  await expect(secureStore.read("token", prompt)).rejects.toThrow("User canceled the operation.");
  expect(ask).toHaveBeenCalledWith("Log in to Corvena\nConfirm to continue");
});
