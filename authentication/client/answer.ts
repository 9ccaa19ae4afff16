import type { MfaType } from "../machine/vocabulary";

/** The codes with which the authentication service refuses. */
export const AuthErrorCode = {
  ALREADY_ENROLLED: "already_enrolled",
  ENROLL_FAILED: "enroll_failed",
  INVALID_CODE: "invalid_code",
  INVALID_CREDENTIALS: "invalid_credentials",
  INVALID_FIELDS: "invalid_fields",
  INVALID_REQUEST: "invalid_request",
  RATE_LIMITED: "rate_limited",
  UNAUTHENTICATED: "unauthenticated",
  COMPROMISED_PASSWORD: "compromised_password",
  IDENTICAL_PASSWORD: "identical_password",
  THREE_FACTOR_REQUIRED: "verify_device",
  UNRECOGNIZED_DEVICE: "unrecognized_device",
  ACCESS_FORBIDDEN: "access_forbidden",
} as const;
export type AuthErrorCode = (typeof AuthErrorCode)[keyof typeof AuthErrorCode];

/** What the authentication service answers; which fields it fills depends on the request. */
export type AuthAnswer = {
  error?: { code?: string; title?: string; reset_url?: string };
  /** The login succeeded, but the password is known to others: where to change it. */
  reset_url?: string;
  challenge_required?: "enrollment_required" | "verification_required";
  type?: MfaType;
  approved_mfa_types?: MfaType[];
  phone_number?: string;
  refresh_token?: string;
  /** The id token that the GraphQL API takes. */
  access_token?: string;
  /** Names the session when it is to be ended. */
  token_id?: string;
  totp?: { secret: string };
  valid?: boolean;
  enforced?: boolean;
  nonceSize?: number;
  pattern?: string;
};

/** Reads an answer whose failures always have an error code, whatever the server or a proxy before it made of them. */
export async function readAnswer(response: Response): Promise<AuthAnswer> {
  if (response.status === 204) return {};
  if (response.status === 404) return { error: { code: "Bad Request" } };
  const unknown = { error: { code: "Unknown Error" } };
  let answer: AuthAnswer | null;
  try {
    answer = await response.json();
  } catch (error) {
    if (error instanceof SyntaxError) return unknown;
    throw error; // the connection was lost half-way
  }
  if (typeof answer !== "object" || answer === null) return unknown;
  return response.ok || answer.error?.code ? answer : unknown;
}
