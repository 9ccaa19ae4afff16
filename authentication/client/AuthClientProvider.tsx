/*
 * Passes a client for authentication operations down the React tree. Without a provider, each
 * listed operation rejects when called, so rendering still works and the failure appears at the
 * call.
 */
import { createContext, type ReactNode, useContext } from "react";
import type { CorvenaAuthClient } from "./CorvenaAuthClient";

/**
 * The list serves both the `AuthClient` type and the default client, so a name added here reaches
 * both.
 */
const operations = [
  "challengeAuthenticator",
  "checkTokenValid",
  "confirmMfaChallenge",
  "confirmThreeFactorChallenge",
  "endLogin",
  "enrollAuthenticator",
  "keepSession",
  "login",
  "loginFromCache",
  "logout",
  "renewAuth",
  "requestResetPasswordEmail",
  "resendVerificationEmail",
  "resetPassword",
] as const;

export type AuthClient = Pick<CorvenaAuthClient, (typeof operations)[number]>;

const notConfigured = () => Promise.reject(new Error("AuthClient has not been configured"));
const noClient = Object.fromEntries(operations.map((name) => [name, notConfigured])) as unknown as AuthClient;

const AuthClientContext = createContext(noClient);

/** For the few screens that call the authentication service on behalf of somebody else. */
export function AuthClientProvider({ client, children }: { client: AuthClient; children: ReactNode }) {
  return <AuthClientContext value={client}>{children}</AuthClientContext>;
}

export const AuthClientConsumer = AuthClientContext.Consumer;
export const useAuthClient = () => useContext(AuthClientContext);
