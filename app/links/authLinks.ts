import { Auth } from "~/authentication/Auth";
import { TokenType } from "~/authentication/machine/vocabulary";
import { launchAddress, onLinkOpened } from "~/platform/address";
import { GlobalEventEmitter, GlobalEventName } from "../events";

/** Links in e-mails that have to do with signing in. */
const tokenTypes: { [path: string]: TokenType } = {
  "/login/reset-password": TokenType.ResetPassword,
  "/password-reset": TokenType.ResetPassword,
  "/login/set-password": TokenType.SetPassword,
  "/verify-device": TokenType.ThreeFactor,
};

export const getTokenType = (pathName: string): TokenType | undefined => tokenTypes[pathName];

export const isAuthLink = (url: string) => getTokenType(new URL(url).pathname) !== undefined;

/** Hands the link's token to the sign-in machine. Answers false for a link that has nothing to do with signing in. */
export function handleAuthLink(url: string): boolean {
  const { pathname, searchParams } = new URL(url);
  const tokenType = getTokenType(pathname);
  const token = searchParams.get("token");
  if (!tokenType || !token) return false;
  Auth.stateMachineService.send(
    tokenType === TokenType.ThreeFactor
      ? { type: "SEND_THREE_FACTOR_CHALLENGE_CONFIRMATION", token }
      : { type: "SET_PASSWORD_SCREEN_REQUESTED", token, tokenType },
  );
  return true;
}

/** The machine asks at its start, and again after each lock, whether a link wants to sign somebody in. */
export function answerSignInLinks() {
  let link: string | undefined = launchAddress;
  // Whatever the answer, it opens a screen: it waits until the navigation can do that.
  const readiness = GlobalEventEmitter.addListener(GlobalEventName.NavReady, () => {
    readiness.remove();
    Auth.stateMachineService.subscribe(({ value }) => {
      if (value !== "checkForDynamicLinks") return;
      const launchLink = link;
      link = undefined; // it opened the app once
      if (!launchLink || !handleAuthLink(launchLink)) Auth.stateMachineService.send({ type: "NO_AUTH_LINKS_FOUND" });
    });
  });
  onLinkOpened(handleAuthLink);
}
