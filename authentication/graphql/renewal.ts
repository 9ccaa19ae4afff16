import type { AuthContext } from "../machine/context";
import type { AuthEvent } from "../machine/events";
import type { Snapshot, StartEvent } from "../machine/interpreter";
import type { AuthState } from "../machine/vocabulary";

type State = Snapshot<AuthState, AuthContext, AuthEvent>;

/** What the GraphQL client needs of the running sign-in machine. */
export type SignIn = {
  readonly state: State;
  send(event: AuthEvent): void;
  onTransition(listener: (state: State, event: AuthEvent | StartEvent) => void): () => void;
};

/** The states in which a renewal is under way. */
const renewing: AuthState[] = ["needsSecondaryAuth", "needsTokenRenewed"];

/**
 * Has the id token renewed after the backend refused it. Resolves to true as soon as the refused operation may be
 * sent again, and to false when that is over: somebody else may sign in next, and must not send it in their name.
 */
export function renewIdToken(signIn: SignIn, refusedToken: string): Promise<boolean> {
  // Another operation's renewal may have finished while this one was on its way.
  const { idToken } = signIn.state.context;
  if (idToken && idToken !== refusedToken) return Promise.resolve(true);

  signIn.send({ type: "RENEW_AUTH_REQUESTED" });
  if (!renewing.includes(signIn.state.value)) return Promise.resolve(false);

  return new Promise((resolve) => {
    const stop = signIn.onTransition((state, event) => {
      if (renewing.includes(state.value)) return;
      stop();
      resolve(event.type === "RENEW_AUTH_SUCCESSFUL");
    });
  });
}
