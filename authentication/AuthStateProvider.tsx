/*
 * Holds a status and its token data in one React state and shares them, with the operations that
 * change them, through a context. Each operation replaces the whole object, so data from one
 * status can't linger in the next.
 */
import { createContext, type ReactNode, useContext, useMemo, useState } from "react";

export const AuthStatus = {
  AUTHENTICATING: "authenticating",
  LOGGED_IN: "logged_in",
  LOGGED_OUT: "logged_out",
} as const;
export type AuthStatus = (typeof AuthStatus)[keyof typeof AuthStatus];

const signedOut = { state: AuthStatus.LOGGED_OUT as AuthStatus, tokenData: null as unknown };

/** A coarse sign-in status, for screens that only need to know whether somebody is signed in. */
export function useAuthState() {
  const [status, setStatus] = useState(signedOut);
  // React keeps `setStatus` the same across renders, so the operations can be made once with no
  // dependencies.
  const operations = useMemo(
    () => ({
      onLoginBegin: () => setStatus({ state: AuthStatus.AUTHENTICATING, tokenData: null }),
      onLoginComplete: (tokenData: unknown) => setStatus({ state: AuthStatus.LOGGED_IN, tokenData }),
      onLogout: () => setStatus(signedOut),
    }),
    [],
  );
  return { ...status, ...operations };
}

const AuthStateContext = createContext<ReturnType<typeof useAuthState>>({
  ...signedOut,
  // Without a provider, consumers read as logged out and these calls do nothing.
  onLoginBegin: () => {},
  onLoginComplete: () => {},
  onLogout: () => {},
});

export function AuthStateProvider({ children }: { children: ReactNode }) {
  return <AuthStateContext value={useAuthState()}>{children}</AuthStateContext>;
}

export const useAuthStateContext = () => useContext(AuthStateContext);
