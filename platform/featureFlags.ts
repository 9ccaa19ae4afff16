import type { LDClient } from "@launchdarkly/js-client-sdk";
import { buildValue } from "./buildConfiguration";
import { withoutParameters } from "./reportable";

/** Who the flags are asked for, and whatever else may decide about them. */
export type FlagContext = { kind: "user"; key: string } & Record<string, string | number | undefined>;

/** The flags of a build without a key for the flag service; the others have their defaults. */
export const localFlags: Record<string, unknown> = {
  addReceiptObjects: true,
  "mobile-picture-cropping": true,
  mobileTransactionLocation: true,
  // Receipts are read on the phone, and find their purchases.
  ocrAndroid: true,
  ocrExtractionMobile: true,
  "rollout-mobile-ferrow-quenlo": true,
  reminderMessages: true,
  "rollout-mobile-disputes": true,
  "rollout-mobile-policy-auto-freeze-card": true,
  "rollout-mobile-ferraw-use-recents": true,
  "rollout-mobile-secured-funds-payment": true,
  "rollout-mobile-secured-line": true,
};

/** Screens wait for their flags; an unreachable service holds them up no longer than this. */
const patience = 5_000;

let connection: Promise<LDClient> | undefined;
let client: LDClient | undefined;

async function connect(key: string, context: FlagContext): Promise<LDClient> {
  const { createClient } = await import("@launchdarkly/js-client-sdk");
  client = createClient(key, context, { fetchGoals: false, eventUrlTransformer: withoutParameters });
  void client.start();
  return client;
}

/** Asks for this user's flags from now on. Rejects when the service doesn't give them in time. */
export async function identify(context: FlagContext): Promise<void> {
  const key = buildValue("LAUNCH_DARKLY_MOBILE_KEY");
  if (!key) return;
  const isFirst = !connection;
  connection ??= connect(key, context).catch((error) => {
    connection = undefined; // the next user tries again
    throw error;
  });
  const identified = connection.then(
    (client): Promise<{ status: string }> => (isFirst ? client.waitForInitialization() : client.identify(context)),
  );
  const { status } = await Promise.race([identified, tooLate()]);
  if (!["complete", "completed"].includes(status)) throw new Error(`The flag service answered: ${status}`);
}

const tooLate = () =>
  new Promise<{ status: "timeout" }>((resolve) => setTimeout(resolve, patience, { status: "timeout" }));

/** Sends what the service is to know about the flags' use, while the user is still the same. */
export function flush(): void {
  client?.flush().catch(() => {});
}

/** The flag's value for the current user, or the default when there is none of the default's type. */
export function flagValue(key: string, fallback: unknown): unknown {
  if (!client) return typeof localFlags[key] === typeof fallback ? localFlags[key] : fallback;
  if (typeof fallback === "boolean") return client.boolVariation(key, fallback);
  if (typeof fallback === "string") return client.stringVariation(key, fallback);
  return client.jsonVariation(key, fallback);
}
