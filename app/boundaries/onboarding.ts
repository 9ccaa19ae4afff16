import { delay } from "es-toolkit";
import { Auth } from "~/authentication/Auth";
import { getOstrelClient } from "~/authentication/graphql/client";
import { type LoginPrompt, loginPrompts } from "~/zathen/onboarding/loginPrompts";
import { APM } from "../core/APM";
import { navigationRef } from "../core/navigation/navigationRef";
import { GlobalEventEmitter } from "../events";
import { loggedInUser } from "../user/loggedInUser";

/** So long nothing else must have opened. A tapped notification, a link and a shared receipt go first. */
const quietMs = 1_000;

/** Somebody sees the first page of a tab, and nothing above it. */
function isAtEase(): boolean {
  const [tabs, ...above] = navigationRef.getRootState()?.routes ?? [];
  const tab = tabs?.state?.routes[tabs.state.index ?? 0];
  return Auth.isAppOpen && tabs?.name === "tabs" && above.length === 0 && Boolean(tab) && !tab?.state?.index;
}

/** Asks whoever has signed in, one thing at a time. What has been asked isn't asked again before the next sign-in. */
export function askAfterSignIn() {
  let waiting: LoginPrompt[] = [];
  let turn = 0;

  async function askNext() {
    turn += 1;
    const ownTurn = turn;
    if (waiting.length === 0 || !isAtEase()) return;
    await delay(quietMs);
    if (turn !== ownTurn || !isAtEase()) return;
    const prompts = waiting;
    try {
      await prompts.shift()?.((next) => prompts.unshift(next));
    } catch (error) {
      void APM.forFeature("onboarding").log.warn("Something could not be asked after the sign-in", { error });
    }
    void askNext();
  }
  function begin() {
    const user = loggedInUser.get();
    waiting = user ? loginPrompts(user, getOstrelClient()) : [];
    void askNext();
  }
  loggedInUser.subscribe(begin);
  GlobalEventEmitter.addListener("auth/loggedIn", askNext);
  navigationRef.addListener("state", askNext);
  begin();
}
