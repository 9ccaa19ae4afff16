/*
 * Serves the widget's pages and keeps track of who is where in them. Opening an address moves its
 * visit from `fresh` to `visits` under a new id, which every form then sends back with the name of
 * a step. Signing in ends in `share`, which records the member that a later sync imports from. A
 * bank with its own page takes a detour: that page marks the visit as allowed, and the `look` step
 * checks the mark. Each page tells the app what happened by posting links to the window around it.
 */
import type { Types } from "~/generated/api";
import { escaped } from "../authentication/mailbox";
import type { Routes } from "../features";
import { perSandbox, type Store } from "../store";
import { banks } from "./banks";

/** Somebody's way through the widget, from the address that was made for them to the bank's accounts. */
type Visit = {
  company: Types["Company"];
  /** Where they sign in; already known when a connection is to work again. */
  bank?: string;
  /** What the app will know the connection by. */
  guid: string;
  /**
   * Offers a way out for somebody who can't sign in to the bank any more.
   */
  isRepair: boolean;
  /** They have said yes on the bank's own page. */
  isAllowed?: boolean;
};

/**
 * `imports` counts the syncs that were tried, failed ones included.
 */
type Member = { company: Types["Company"]; bank: string; imports: number };

export const widgetOf = perSandbox(() => ({
  /** Addresses that nobody has opened yet. */
  fresh: new Map<string, Visit>(),
  visits: new Map<string, Visit>(),
  /** Who has signed in, by the connection's guid. */
  members: new Map<string, Member>(),
}));

/**
 * The address, the forms and the routes are all built from this path and have to agree.
 */
const path = "/sandbox/bank-widget";

export const addressOf = (origin: string, visit: string) => `${origin}${path}?visit=${visit}`;

/** What the widget tells the app that it lies in: links that an app could also be opened by. */
const linkOf = (event: string, metadata: object) =>
  `corvenapay://connect/${event}?metadata=${encodeURIComponent(JSON.stringify(metadata))}`;

type Page = { title: string; body: string; links?: string[] };

/**
 * The title is escaped here but the body goes in as it is, so whoever builds a body must escape
 * the names and ids in it.
 */
function answer({ title, body, links = [] }: Page) {
  const told = JSON.stringify(links).replaceAll("<", "\\u003c");
  const html = `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escaped(title)}</title>
<style>
  html { color-scheme: light dark }
  body { font: 16px/1.5 system-ui; margin: 0 auto; padding: 1rem; max-width: 26rem }
  button, input { font: inherit; display: block; width: 100%; box-sizing: border-box; margin: .75rem 0; padding: .75rem 1rem;
    border: 1px solid #8886; border-radius: .5rem; text-align: left }
  small { display: block; opacity: .7 }
</style>
<h1>${escaped(title)}</h1>
${body}
<script>for (const link of ${told}) parent.postMessage(link, "*")</script>
`;
  return new Response(html, { headers: { "content-type": "text/html" } });
}

const form = (visit: string, content: string) =>
  `<form method="post" action="${path}"><input type="hidden" name="visit" value="${escaped(visit)}">${content}</form>`;

/**
 * The label may hold markup, as the bank choices do, so it isn't escaped here. The step is.
 */
const button = (step: string, label: string) => `<button name="step" value="${escaped(step)}">${label}</button>`;

function chooseBank(id: string): Response {
  // The step carries the bank's name after the prefix "bank ", which the POST route cuts off
  // again.
  const choices = Object.entries(banks).map(([name, { note }]) =>
    button(`bank ${name}`, `${escaped(name)}<small>${escaped(note)}</small>`),
  );
  const links = [linkOf("stepChange", { current: "search" })];
  return answer({ title: "Choose your bank", body: form(id, choices.join("")), links });
}

function askToSignIn(id: string, { bank = "", isRepair }: Visit): Response {
  const links = [linkOf("stepChange", { current: "enterCreds" })];
  const lost = isRepair ? button("lost", "I can't sign in there any more") : "";
  // A bank to repair may not be among `banks`, as with Quillgate Bank. It then gets the plain form
  // with name and password, whose values the POST route never reads.
  const { hasOwnPage } = banks[bank] ?? {};
  const inputs = `<input name="name" aria-label="User name" placeholder="User name" autocomplete="off">
    <input name="password" type="password" aria-label="Password" placeholder="Password" autocomplete="off">`;
  const signIn = hasOwnPage ? button("ownPage", `Go to ${escaped(bank)}`) : inputs + button("signIn", "Sign in");
  const body = `<p>This bank is made up: anything will do.</p>${form(id, signIn + lost)}`;
  return answer({ title: bank, body, links });
}

function share(store: Store, id: string, { company, bank = "", guid }: Visit): Response {
  const { members } = widgetOf(store);
  // A member who is already there is kept. Posting the form again would otherwise set `imports`
  // back to 0, and a bank whose first import fails would fail once more.
  if (!members.has(guid)) members.set(guid, { company, bank, imports: 0 });
  // The app needs this guid for `syncBankConnections`, which looks the member up by it.
  const links = [linkOf("memberConnected", { member_guid: guid })];
  return answer({ title: "Connected", body: form(id, button("done", "Done")), links });
}

/**
 * The keys are the values of the buttons. Choosing a bank is the one step handled outside, in the
 * POST route, because its value varies.
 */
const steps: { [step: string]: (store: Store, id: string, visit: Visit, origin: string) => Response } = {
  signIn(store, id, visit) {
    // A refused sign-in records no member, so there is nothing to sync. Choosing another bank goes
    // on with the same visit and overwrites its bank.
    if (!banks[visit.bank ?? ""]?.refuses) return share(store, id, visit);
    const body = `<p>${escaped(visit.bank!)} doesn't know you.</p>${form(id, button("again", "Choose another bank"))}`;
    return answer({ title: "That didn't work", body, links: [linkOf("memberError", {})] });
  },
  again: (_, id) => chooseBank(id),
  ownPage(_, id, { bank = "" }, origin) {
    // The link carries the id of this visit, so that the bank's page marks the right one as
    // allowed.
    const links = [linkOf("oauthRequested", { url: `${origin}${path}/sign-in?visit=${id}` })];
    return answer({
      title: `Go on at ${bank}`,
      body: `<p>Its page has opened beside the app.</p>${form(id, button("look", "I have signed in"))}`,
      links,
    });
  },
  // Whoever comes back without having opened the bank's page gets the same step again, with its
  // link posted anew.
  look: (store, id, visit, origin) =>
    visit.isAllowed ? share(store, id, visit) : steps.ownPage!(store, id, visit, origin),
  // This page has no form, so the visit can't go on from here.
  lost: () =>
    answer({ title: "No way in", body: "", links: [linkOf("stepChange", { current: "trapped", trapped: true })] }),
  done: () => answer({ title: "Done", body: "", links: [linkOf("connected/primaryAction", {})] }),
};

/**
 * Answers a used or unknown address, an unknown visit and an unknown step alike.
 */
const gone = () => answer({ title: "This page has expired", body: "<p>Close it and begin again.</p>" });

export const routes: Routes = {
  [`GET ${path}`](request, store) {
    const { fresh, visits } = widgetOf(store);
    const address = new URL(request.url).searchParams.get("visit") ?? "";
    const visit = fresh.get(address);
    if (!visit) return gone();
    // An address works once: loading it again finds nothing in `fresh` and shows the expired page.
    // From here on only the new id counts.
    fresh.delete(address);
    const id = crypto.randomUUID();
    visits.set(id, visit);
    return visit.bank ? askToSignIn(id, visit) : chooseBank(id);
  },
  async [`POST ${path}`](request, store) {
    const data = new URLSearchParams(await request.text());
    // A missing field becomes the text "null", which is neither a visit's id nor a step, so it
    // ends on the expired page.
    const id = String(data.get("visit"));
    const step = String(data.get("step"));
    const visit = widgetOf(store).visits.get(id);
    if (!visit) return gone();
    // "bank Gannet Bank" passes this line, and the rest after the prefix becomes the visit's bank.
    // Any other value is looked up among the steps.
    if (!step.startsWith("bank ")) return steps[step]?.(store, id, visit, new URL(request.url).origin) ?? gone();
    visit.bank = step.slice("bank ".length);
    return askToSignIn(id, visit);
  },
  /** The bank's own page, outside the app. */
  [`GET ${path}/sign-in`](request, store) {
    const visit = widgetOf(store).visits.get(new URL(request.url).searchParams.get("visit") ?? "");
    if (!visit) return gone();
    visit.isAllowed = true;
    return answer({ title: visit.bank ?? "", body: "<p>You are signed in. Go back to the app.</p>" });
  },
};
