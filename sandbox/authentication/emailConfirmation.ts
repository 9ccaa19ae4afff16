import type { Routes } from "../features";
import { type Entity, perSandbox, type Store } from "../store";
import { isTaken, renameAccount } from "./accounts";
import { done, signInFirst } from "./answers";
import { sendMessage } from "./mailbox";
import { sessionOf } from "./refreshTokens";

type Login = Entity<"AuthenticatedUser">;

/** Which login's new address a link confirms. A newer change makes the link useless. */
const linksOf = perSandbox(() => new Map<string, { login: Login; email: string }>());

/** Asks whoever reads a login's new address whether it is theirs. Until then the old one signs in. */
export function askToConfirm(store: Store, login: Login) {
  const email = login.pendingEmail ?? login.email!;
  const token = crypto.randomUUID();
  linksOf(store).set(token, { login, email });
  const link = `/sandbox/confirm-email?token=${token}`;
  sendMessage(store, { to: email, text: "Please confirm your e-mail address.", link });
}

const page = (text: string) =>
  `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>E-mail address</title><style>body { font: 16px/1.5 system-ui; margin: 2rem 1.5rem; color-scheme: light dark }</style>
<h1>${text}</h1><p><a href="/">Open Corvena</a></p>`;

export const routes: Routes = {
  "POST /api/v1/resend-email-verification"(request, store) {
    const session = sessionOf(request, store);
    if (!session) return signInFirst();
    askToConfirm(store, session.login);
    return done();
  },

  "GET /sandbox/confirm-email"({ url }, store) {
    const { login, email } = linksOf(store).get(new URL(url).searchParams.get("token") ?? "") ?? {};
    const isWanted = Boolean(email && email === (login?.pendingEmail ?? login?.email));
    // Somebody else may have got the address since.
    const isOpen = isWanted && !isTaken(store, email!, login!);
    if (isOpen) renameAccount(store, login!, email!);
    const text = isOpen ? "Your e-mail address is confirmed." : "This link is no longer active.";
    return new Response(page(text), { status: isOpen ? 200 : 410, headers: { "content-type": "text/html" } });
  },
};
