import type { Routes } from "../features";
import { perSandbox, type Store } from "../store";

/**
 * An SMS or an e-mail that the backend "sent", or a look at an authenticator app, which shows another code later.
 * The link is the path that it opens in the app.
 */
export type Message = { to: string; text: string; code?: string | (() => Promise<string>); link?: string };

const mailboxOf = perSandbox((): Message[] => []);

export function sendMessage(store: Store, message: Message) {
  mailboxOf(store).unshift(message);
}

/** Newest first. The links open the app at this origin. */
export const readMailbox = (store: Store, origin: string) =>
  Promise.all(
    mailboxOf(store).map(async ({ to, text, code, link }) => ({
      to,
      text,
      code: typeof code === "function" ? await code() : code,
      link: link && origin + link,
    })),
  );

type ReadMessage = Awaited<ReturnType<typeof readMailbox>>[number];

export const escaped = (text: string) => text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);

const row = ({ to, text, code, link }: ReadMessage) => `<li>
  <small>${escaped(to)}</small>
  <p>${escaped(text)} ${code ? `<strong>${escaped(code)}</strong>` : ""}</p>
  ${link ? `<a href="${escaped(link)}">${escaped(link)}</a>` : ""}
</li>`;

const page = (messages: ReadMessage[]) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<meta http-equiv="refresh" content="5">
<title>Mailbox</title>
<style>
  body { font: 16px/1.5 system-ui; max-width: 40rem; margin: 2rem auto; padding: 0 1rem; color-scheme: light dark }
  ul { list-style: none; padding: 0 }
  li { border-top: 1px solid #8886; padding: 1rem 0; overflow-wrap: anywhere }
  p { margin: 0 }
</style>
<h1>Mailbox</h1>
<p>What the demo company's backend sent, newest first.</p>
<ul>${messages.map(row).join("") || "<li>Nothing yet</li>"}</ul>
`;

export const routes: Routes = {
  "GET /sandbox/mailbox": async ({ url }, store) =>
    new Response(page(await readMailbox(store, new URL(url).origin)), { headers: { "content-type": "text/html" } }),
  "GET /sandbox/mailbox.json": async ({ url }, store) => Response.json(await readMailbox(store, new URL(url).origin)),
};
