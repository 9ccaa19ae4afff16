import { perSandbox } from "../store";

/** A sandbox inside a page has no environment. */
const environment = globalThis.process?.env ?? {};

/** Every demo account has the same password until somebody changes theirs. */
export const demoPassword = environment.SANDBOX_PASSWORD || "corvena-demo";

export const settingsOf = perSandbox(() => ({
  /** Short-lived id tokens show how the app renews them. */
  idTokenSeconds: Number(environment.SANDBOX_TOKEN_SECONDS) || 15 * 60,
  /** What the counter's hash must begin with: each further character makes the work sixteen times as long. */
  proofOfWorkPattern: "000",
}));
