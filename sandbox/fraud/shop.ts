/*
 * Serves a small shop page where a card can be charged by hand. The form posts back to its own
 * address. There the fields are checked, decline has the first say, and only then does the chosen
 * entry of ways act on the store. Both the form's last list and the POST route read ways, so a new
 * entry there is offered and handled at once. Every outcome, refusals included, is shown on the
 * same page.
 */
import { escaped } from "../authentication/mailbox";
import { now } from "../clock";
import type { Routes } from "../features";
import { type MerchantKey, merchants } from "../merchants/merchants";
import type { Entity, Store } from "../store";
import { buy } from "../transactions/buy";
import { decline } from "../transactions/declining";
import { payOddly } from "./fraud";
import { challenge } from "./threeDs";

/** The ways to pay with a card of the demo company, and what comes of each. */
const ways = {
  plain: {
    label: "Just pay",
    run(store: Store, card: Entity<"Card">, merchant: MerchantKey, amount: number) {
      buy(store, card, { merchant, amount, clearedAt: now() });
      return "Paid.";
    },
  },
  question: {
    label: "The shop asks the card's holder first",
    run(store: Store, card: Entity<"Card">, merchant: MerchantKey, amount: number) {
      // No purchase is made yet. That happens in threeDs.ts, once the holder accepts.
      challenge(store, card, merchant, amount);
      return "The shop waits. The question is among the holder's notifications, and opens when they sign in.";
    },
  },
  suspicious: {
    label: "It looks like fraud",
    run(store: Store, card: Entity<"Card">, merchant: MerchantKey, amount: number) {
      payOddly(store, card, { merchant, amount });
      // This reason isn't among those of isStoppedForFraud, so the card doesn't count as stopped
      // for good.
      Object.assign(card, { frozen: true, frozenReason: "SUSPICIOUS_ACTIVITY", frozenAt: now() });
      return "The card was stopped, and its holder is asked.";
    },
  },
};

const option = (value: string, label: string) => `<option value="${value}">${escaped(label)}</option>`;

/**
 * The filter makes a new array, so sorting it leaves the store's own order alone.
 */
const usable = (store: Store) =>
  store
    .all("Card")
    .filter(({ deleted, activationStatus }) => !deleted && activationStatus === "ACTIVATED")
    .sort((one, other) => (one.user!.displayName! < other.user!.displayName! ? -1 : 1));

const page = (store: Store, outcome: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Shop</title>
<style>
  body { font: 16px/1.5 system-ui; max-width: 40rem; margin: 2rem auto; padding: 0 1rem; color-scheme: light dark }
  label { display: block; margin: 1rem 0 } select, input { display: block; font: inherit; width: 100% }
</style>
<h1>Shop</h1>
<p>Pay with a card of the demo company.</p>
<p role="status"><strong>${outcome}</strong></p>
<form method="post">
  <label>Card <select name="card">${usable(store)
    .map(({ id, name, lastFour, user }) => option(id, `${user!.displayName}: ${name ?? "Physical card"}, ${lastFour}`))
    .join("")}</select></label>
  <label>At <select name="merchant">${Object.entries(merchants)
    .map(([key, { name }]) => option(key, name))
    .join("")}</select></label>
  <label>Dollars <input name="dollars" type="number" min="0.01" step="0.01" value="24.00" required></label>
  <label>How <select name="way">${Object.entries(ways)
    .map(([key, { label }]) => option(key, label))
    .join("")}</select></label>
  <button>Pay</button>
</form>
`;

const show = (store: Store, outcome = "") =>
  new Response(page(store, outcome), { headers: { "content-type": "text/html" } });

export const routes: Routes = {
  "GET /sandbox/shop": (_, store) => show(store),
  async "POST /sandbox/shop"(request, store) {
    const form = new URLSearchParams(await request.text());
    const card = store.find("Card", form.get("card"));
    // The cast checks nothing. A missing field looks up "null" and finds undefined, which the test
    // below turns away.
    const way = ways[form.get("way") as keyof typeof ways];
    const merchant = form.get("merchant") as MerchantKey;
    // Amounts are whole cents: "24.00" becomes 2400. Rounding is needed because 19.99 * 100 is
    // 1998.9999999999998 in floating point.
    const amount = Math.round(Number(form.get("dollars")) * 100);
    // Written as !(amount > 0) because unreadable text gives NaN, for which amount <= 0 would be
    // false as well.
    if (!way || !(merchant in merchants) || !(amount > 0)) return show(store, "Nobody can pay so.");
    // Comes before any way of paying, so a declined card is neither asked about nor frozen by this
    // attempt.
    const declined = decline(store, card, { merchant, amount });
    if (declined) return show(store, `Declined: ${declined.declineDetails?.reason}.`);
    return show(store, way.run(store, card, merchant, amount));
  },
};
