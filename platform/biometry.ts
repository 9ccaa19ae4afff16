import { buildValue } from "./buildConfiguration";
import { applicationName, platformVariant } from "./device";
import { sealingKeyFrom } from "./sealing";

type BiometryType = "faceId" | "face" | "touchId" | "fingerprint" | "other" | "none";

/** The messages with which a phone refuses a face or a finger; callers tell the cases apart by them. */
export type BiometryFailure =
  | "User canceled the operation."
  | "The user name or passphrase you entered is not correct."
  | "code: 13, msg: Cancel"
  | "code: 10, msg: Fingerprint operation canceled by user."
  | "code: 7, msg: Too many attempts. Try again later."
  | "code: 9, msg: Too many attempts. Fingerprint sensor disabled.";

export interface BiometryPrompt {
  title: string;
  subtitle: string;
}

/** What has to be kept to ask for the same person again. */
export type BiometricLock =
  { kind: "passkey"; id: ArrayBuffer; salt: Uint8Array<ArrayBuffer>; givesKey: boolean } | { kind: "simulated" };

/** Stands in for the sensor on machines that have none. */
interface SimulatedBiometry {
  type: "face" | "fingerprint";
  /** Says why the person was refused, or nothing when they were recognised. */
  answer(prompt: BiometryPrompt): BiometryFailure | undefined;
}

/** Lets the person at the machine play the sensor. */
const askOnScreen = ({ title, subtitle }: BiometryPrompt): BiometryFailure | undefined =>
  confirm(`${title}\n${subtitle}`) ? undefined : "User canceled the operation.";

let simulation: SimulatedBiometry | undefined;

/** For tests; a build can do the same for whoever develops on a computer, by `SIMULATED_BIOMETRY`. */
export function simulateBiometry(simulated?: SimulatedBiometry) {
  simulation = simulated;
}

function simulatedBiometry(): SimulatedBiometry | undefined {
  const type = buildValue("SIMULATED_BIOMETRY");
  return simulation ?? (type === "face" || type === "fingerprint" ? { type, answer: askOnScreen } : undefined);
}

/** A browser tells only that the device recognises its owner, so the usual way of each kind of phone is assumed. */
export async function biometryType(): Promise<BiometryType> {
  const simulated = simulatedBiometry();
  if (simulated) return simulated.type;
  if (!("PublicKeyCredential" in globalThis)) return "none";
  if (!(await PublicKeyCredential.isUserVerifyingPlatformAuthenticatorAvailable())) return "none";
  return platformVariant() === "ios" ? "faceId" : "fingerprint";
}

const algorithms = [-7, -257].map((alg) => ({ type: "public-key", alg }) as const);

/** Nobody checks the signatures: what counts is that the device verified its owner, and the key it gives. */
const challenge = () => crypto.getRandomValues(new Uint8Array(32));

/** Makes a lock that only the device's owner can open, and the key behind it where the device gives one. */
export async function makeLock(): Promise<{ lock: BiometricLock; key?: CryptoKey }> {
  if (simulatedBiometry()) return { lock: { kind: "simulated" } };
  const salt = crypto.getRandomValues(new Uint8Array(32));
  const credential = await prompted(() =>
    navigator.credentials.create({
      publicKey: {
        rp: { name: applicationName },
        user: { id: challenge(), name: applicationName, displayName: applicationName },
        challenge: challenge(),
        pubKeyCredParams: algorithms,
        authenticatorSelection: {
          authenticatorAttachment: "platform",
          userVerification: "required",
          residentKey: "preferred",
        },
        extensions: { prf: { eval: { first: salt } } },
      },
    }),
  );
  const { enabled, results } = credential.getClientExtensionResults().prf ?? {};
  const lock = { kind: "passkey", id: credential.rawId, salt, givesKey: enabled === true } as const;
  if (!enabled) return { lock };
  // Some devices give the key only to a second look.
  return { lock, key: results ? await sealingKeyFrom(results.first) : await openLock(lock) };
}

/** Asks for the owner's face or finger. Rejects with a `BiometryFailure` as its message when they are refused. */
export async function openLock(
  lock: BiometricLock,
  prompt: BiometryPrompt = { title: applicationName, subtitle: "" },
): Promise<CryptoKey | undefined> {
  if (lock.kind === "simulated") {
    const failure = (simulatedBiometry()?.answer ?? askOnScreen)(prompt);
    if (failure) throw new Error(failure);
    return undefined;
  }
  const credential = await prompted(() =>
    navigator.credentials.get({
      publicKey: {
        challenge: challenge(),
        userVerification: "required",
        allowCredentials: [{ type: "public-key", id: lock.id, transports: ["internal"] }],
        extensions: { prf: { eval: { first: lock.salt } } },
      },
    }),
  );
  const key = credential.getClientExtensionResults().prf?.results?.first;
  if (lock.givesKey && !key) throw new Error("The device gave no key");
  return key && sealingKeyFrom(key);
}

/** Takes the lock off the list of passkeys that the device shows to its owner, where the browser can. */
export function discardLock(lock: BiometricLock) {
  if (lock.kind === "simulated" || !("signalUnknownCredential" in PublicKeyCredential)) return;
  const bytes = Array.from(new Uint8Array(lock.id), (byte) => String.fromCharCode(byte)).join("");
  const credentialId = btoa(bytes).replaceAll("+", "-").replaceAll("/", "_").replaceAll("=", "");
  PublicKeyCredential.signalUnknownCredential({ rpId: location.hostname, credentialId }).catch(() => {});
}

async function prompted(ask: () => Promise<Credential | null>): Promise<PublicKeyCredential> {
  try {
    return (await ask()) as PublicKeyCredential;
  } catch (cause) {
    const wasRefused = cause instanceof DOMException && cause.name === "NotAllowedError";
    if (!wasRefused) throw cause;
    const message: BiometryFailure = "User canceled the operation.";
    throw new Error(message, { cause });
  }
}
