import { Auth } from "~/authentication/Auth";
import { launchAddress, leaveLaunchAddress, onLinkOpened } from "~/platform/address";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { isAuthLink } from "./authLinks";

/** The newest link that asks for a screen. It stays until its reader is signed in and the app is unlocked, or leaves. */
let waiting: string | undefined;

async function openWaiting() {
  if (!waiting || !Auth.isAppOpen) return;
  const link = waiting;
  waiting = undefined;
  const code = await import("./openLink").catch(() => undefined); // which nobody needs before
  waiting ??= code ? await code.openLink(new URL(link)) : link; // without a connection it waits for the next unlocking
}

function follow(link: string) {
  if (isAuthLink(link)) return;
  waiting = link;
  void openWaiting();
}

/** Leads from links in e-mails, messages and notifications to their screens. */
export function openScreenLinks() {
  follow(launchAddress);
  onLinkOpened(follow);
  GlobalEventEmitter.addListener("auth/loggedIn", openWaiting);
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, () => {
    // It came for whoever leaves, unless they have never got as far as to be signed in.
    if (Auth.stateMachineService.state.context.credsType === "NONE") return;
    waiting = undefined;
    leaveLaunchAddress();
  });
}
