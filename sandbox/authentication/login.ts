/*
 * Takes a login from the password to the tokens, in up to three steps: password, second factor,
 * new device. A password that is accepted gives tokens at once if the account asks for nothing
 * more. Otherwise the progress is kept on the server in a pending login, and a cookie with a
 * random id leads the later requests back to it. The challenge routes send, enrol and check codes
 * on that entry, and change the account itself once a code is right. The entry is deleted at the
 * moment the tokens are handed out.
 */
import type { Routes } from "../features";
import { perSandbox, type Store } from "../store";
import { type Account, accountOf, type SecondFactor } from "./accounts";
import { done, readTexts, refuse, signInFirst } from "./answers";
import { readCookie, setCookie } from "./cookies";
import { sendMessage } from "./mailbox";
import { codeAt, isCodeOf, newSecret } from "./oneTimeCode";
import { isWorkDone } from "./proofOfWork";
import { openSession } from "./refreshTokens";
import { resetLink } from "./resetTokens";
import { settingsOf } from "./settings";

/** A login between the password and the tokens. */
type PendingLogin = {
  account: Account;
  /** What is being enrolled, until its first code is right. */
  enrolling?: SecondFactor;
  /**
   * The latest SMS code; each new one replaces it, so an earlier code stops working.
   */
  smsCode?: string;
  /**
   * Counts SMS codes, including the one sent right after the password; codes of an authenticator
   * app don't count.
   */
  codesSent: number;
  /**
   * Wrong tries over the whole login. Asking for a new code doesn't set it back.
   */
  wrongCodes: number;
  /** Of the e-mailed link that verifies the device. */
  deviceToken?: string;
};

const loginCookie = "corvena_login";
const deviceCookie = "corvena_device";
const year = 365 * 24 * 60 * 60;

/**
 * Keyed by the id in the login cookie. Logging in twice makes two entries, and the cookie then
 * names the second.
 */
const pendingLoginsOf = perSandbox(() => new Map<string, PendingLogin>());

/**
 * Undefined if the cookie's id has no entry, for instance because finish has deleted it. The
 * routes then answer with signInFirst.
 */
const pendingLogin = (request: Request, store: Store) =>
  pendingLoginsOf(store).get(readCookie(request, store, loginCookie) ?? "");

/**
 * A factor that is being enrolled goes before the account's own, so its first code proves the new
 * phone or app. With neither, nothing is sent.
 */
function sendCode(store: Store, login: PendingLogin) {
  const factor = login.enrolling ?? login.account.secondFactor;
  if (factor?.type === "sms") {
    // Keeps the last six decimal digits and the zeros in front: 3000042 leaves 42, which becomes
    // "000042". It has to stay text, as verifying compares it with the typed text.
    login.smsCode = String(crypto.getRandomValues(new Uint32Array(1))[0]! % 1_000_000).padStart(6, "0");
    login.codesSent += 1;
    sendMessage(store, { to: factor.phone, text: "Your Corvena code is", code: login.smsCode });
  } else if (factor) {
    sendMessage(store, {
      to: `${login.account.login.email}'s authenticator app`,
      text: "The code is now",
      // A function, so that the mailbox works out the code when it is read; a code fixed now would
      // be outdated soon after.
      code: () => codeAt(factor.secret),
    });
  }
}

/** Answers a right password, or a new one: with the tokens, or with what the account asks for beside it. */
export function passwordAccepted(request: Request, store: Store, account: Account): Response {
  const { secondFactor, mustEnroll } = account;
  // False unless a reset is merely offered, and spreading false into the answers below adds no
  // field.
  const offered = account.compromised === "offered" && {
    reset_url: new URL(resetLink(store, account), request.url).href,
  };
  if (!secondFactor && !mustEnroll) return Response.json({ ...openSession(store, account.login), ...offered });

  const login: PendingLogin = { account, codesSent: 0, wrongCodes: 0 };
  // Somebody who has yet to enrol gets no code here: they first choose a kind of factor, and the
  // enroll route sends it.
  if (secondFactor) sendCode(store, login);
  const challenge = secondFactor
    ? {
        challenge_required: "verification_required",
        type: secondFactor.type,
        ...(secondFactor.type === "sms" && { phone_number: secondFactor.phone }),
      }
    : { challenge_required: "enrollment_required", approved_mfa_types: mustEnroll };
  const id = crypto.randomUUID();
  pendingLoginsOf(store).set(id, login);
  return setCookie(Response.json({ ...challenge, ...offered }), store, loginCookie, id);
}

/**
 * Needs a request whose cookie led to this login, as in both callers. Deleting the entry first
 * means that one pending login gives tokens once.
 */
function finish(request: Request, store: Store, { account }: PendingLogin) {
  pendingLoginsOf(store).delete(readCookie(request, store, loginCookie)!);
  return Response.json(openSession(store, account.login));
}

export const routes: Routes = {
  "GET /api/v1/login/config": (_, store) =>
    Response.json({ enforced: true, nonceSize: 32, pattern: settingsOf(store).proofOfWorkPattern }),

  async "POST /api/v1/login"(request, store) {
    // Reads a copy, because a body can be consumed only once and readTexts still needs the
    // original.
    const body = await request.clone().json();
    const { email = "", password = "" } = await readTexts(request);
    // The work covers the address and the password together, so each other guess needs new work.
    // It is checked before the account is looked up.
    if (!(await isWorkDone(email + password, body.challenge, settingsOf(store).proofOfWorkPattern))) {
      return refuse("invalid_request", "The proof of work is missing or wrong");
    }
    const account = accountOf(store, email);
    // Comes before the password check, so a blocked account is refused even with the right
    // password until a reset unblocks it.
    if (account?.blocked) return refuse("rate_limited", "Too many failed attempts");
    // An unknown address has no account and therefore no equal password, which gives the same
    // answer as a wrong password.
    if (account?.password !== password) return refuse("invalid_credentials", "Wrong e-mail address or password");
    if (account.compromised === "required") {
      const reset_url = new URL(resetLink(store, account), request.url).href;
      return refuse("compromised_password", "This password is known to others", { reset_url });
    }
    return passwordAccepted(request, store, account);
  },

  "POST /api/v1/challenge/trigger"(request, store) {
    const login = pendingLogin(request, store);
    if (!login) return signInFirst();
    if (login.codesSent >= 10) return refuse("rate_limited", "Too many codes were sent");
    sendCode(store, login);
    return done();
  },

  async "POST /api/v1/challenge/enroll"(request, store) {
    const login = pendingLogin(request, store);
    if (!login) return signInFirst();
    const { type, phone_number = "" } = await readTexts(request);
    if (login.account.secondFactor) return refuse("already_enrolled", "There is a second factor already");
    // Without mustEnroll nothing is allowed, so a factor can't be added to a login that wasn't
    // asked for one.
    if (!login.account.mustEnroll?.some((allowed) => allowed === type)) {
      return refuse("invalid_request", "This kind of second factor isn't offered");
    }
    if (type === "sms") {
      // Takes +1 and ten digits, the first of them from 2 to 9, without spaces or dashes.
      if (!/^\+1[2-9]\d{9}$/.test(phone_number)) return refuse("invalid_fields", "This is no phone number");
      if (login.codesSent >= 10) return refuse("rate_limited", "Too many codes were sent");
      // Has to be set before sendCode, which reads the number from it. The account stays as it is
      // until the code is verified.
      login.enrolling = { type, phone: phone_number };
      sendCode(store, login);
      return done();
    }
    const secret = newSecret();
    login.enrolling = { type: "totp", secret };
    sendCode(store, login);
    return Response.json({ totp: { secret } });
  },

  async "POST /api/v1/challenge/verify"(request, store) {
    const login = pendingLogin(request, store);
    const factor = login?.enrolling ?? login?.account.secondFactor;
    if (!login || !factor) return signInFirst();
    // The tenth wrong code raises the count to 10, and from then on even the right code is refused
    // for this login.
    if (login.wrongCodes >= 10) return refuse("rate_limited", "Too many wrong codes");
    const { code = "" } = await readTexts(request);
    const isRight = factor.type === "sms" ? code === login.smsCode : await isCodeOf(factor.secret, code);
    if (!isRight) {
      login.wrongCodes += 1;
      return refuse("invalid_code", "This code is wrong");
    }
    const { account } = login;
    // Makes an enrolled factor permanent. This happens before the device check, so the factor
    // stays even if the e-mailed link is never opened.
    account.secondFactor = factor;
    account.mustEnroll = undefined;
    // An account without a list of devices skips this check.
    if (!account.devices || account.devices.has(readCookie(request, store, deviceCookie) ?? "")) {
      return finish(request, store, login);
    }
    // The login stays pending, so the link has to be opened where the login cookie is. Verifying a
    // code again replaces the token and ends the earlier link.
    login.deviceToken = crypto.randomUUID();
    const link = `/verify-device?token=${login.deviceToken}`;
    sendMessage(store, { to: account.login.email!, text: "Please verify your new device.", link });
    return refuse("verify_device", "This device must be verified");
  },

  async "POST /api/v1/verify-device"(request, store) {
    const login = pendingLogin(request, store);
    if (!login) return signInFirst();
    const { token } = await readTexts(request);
    // The test for a missing token matters: before any link was sent deviceToken is undefined too,
    // and the two would be equal.
    if (!token || token !== login.deviceToken) return refuse("unrecognized_device", "This link is no longer active");
    const device = crypto.randomUUID();
    login.account.devices?.add(device);
    // The cookie holds the id that was just added to the account, so the next login from here
    // passes the device check for a year.
    return setCookie(finish(request, store, login), store, deviceCookie, device, year);
  },
};
