/*
 * Turns the global user events into React state for a component. A new fetch empties the state at
 * once, even if somebody was signed in, until its success brings the user; a logout empties it
 * without loading.
 */
import { useEffect, useState } from "react";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { loggedInUser } from "./loggedInUser";
import type { StartupUser } from "./startupQuery";

type State = { loading: boolean; signedIn: boolean; user: StartupUser | null };

const nobody: State = { loading: false, signedIn: false, user: null };

/** Follows the user from one sign-in to the next. After a failed fetch it stays loading: the splash offers to try again. */
export function useUserState(): { userState: State } {
  // Read once, at the first render: a component mounted after the sign-in has missed the event and
  // takes the user from the observable.
  const [userState, setUserState] = useState<State>(() => {
    const user = loggedInUser.get();
    return { loading: false, signedIn: user !== null, user };
  });

  useEffect(() => {
    const subscriptions = [
      GlobalEventEmitter.addListener(GlobalEventName.UserDataRetrieving, () =>
        setUserState({ ...nobody, loading: true }),
      ),
      GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, (user) =>
        setUserState({ loading: false, signedIn: true, user }),
      ),
      GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, () => setUserState({ ...nobody })),
    ];
    // Without this, an unmounted component would go on listening.
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  return { userState };
}
