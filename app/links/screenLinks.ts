import { Auth } from "~/authentication/Auth";
import { launchAddress, onLinkOpened } from "~/platform/address";
import { GlobalEventEmitter } from "../events";
import { isAuthLink } from "./authLinks";

/** The newest link that asks for a screen. It stays until its reader is signed in and the app is unlocked. */
let waiting: string | undefined;

async function openWaiting() {
  if (!waiting || !Auth.isAppOpen) return;
  const link = waiting;
  waiting = undefined;
  const { openLink } = await import("./openLink"); // which nobody needs before
  waiting ??= await openLink(new URL(link));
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
}
