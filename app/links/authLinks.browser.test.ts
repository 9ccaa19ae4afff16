/*
 * Plays both ways a sign-in link can matter: the app starts without one and the machine must be
 * told so, or a mailed token arrives while the machine waits for it.
 */
import { expect, test } from "vitest";
import { openPhone } from "~/authentication/testing/openPhone";
import { followLink } from "~/platform/address";
import { navigationRef } from "../core/navigation/navigationRef";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { answerSignInLinks } from "./authLinks";

test("the app starts without a link, and again after each lock", async () => {
  const phone = await openPhone();
  phone.startIn();
  answerSignInLinks();
  await phone.until("checkForDynamicLinks");
  // answerSignInLinks subscribes to the machine on this event, so until then checkForDynamicLinks
  // stays unanswered.
  GlobalEventEmitter.emit(GlobalEventName.NavReady, navigationRef);
  await phone.until("loggedOut");
  await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
  await phone.secureWith("PIN");
  // Two rounds, because the subscription has to answer at every lock and not just the first.
  for (let locks = 0; locks < 2; locks += 1) {
    await phone.send({ type: "LOCK_REQUESTED" }, "needsSecondaryAuth");
    await phone.send({ type: "PROMPT_FOR_SECONDARY_AUTH_REQUESTED" }, "needsSecondaryAuth");
    await phone.enterPin();
    await phone.until("loadingApp");
  }
});

test("a link reaches whoever waits for it", async () => {
  const phone = await openPhone();
  answerSignInLinks();
  await phone.logIn("new-device@corvena.test", "needsMfaConfirmation");
  const { code } = await phone.mail();
  await phone.send({ type: "SEND_MFA_CHALLENGE_CONFIRMATION", verificationCode: code }, "awaiting3faConfirmation");
  const { token } = await phone.mail();
  // Neither of these two links may move the machine: one has the right path but no token, the
  // other a token on a path that tokenTypes doesn't list.
  followLink("https://corvena.test/verify-device");
  followLink(`https://corvena.test/wallet?token=${token}`);
  expect(phone.machine.state.value).toBe("awaiting3faConfirmation");
  followLink(`https://corvena.test/verify-device?token=${token}`);
  await phone.until("chooseSecondaryAuth");
});
