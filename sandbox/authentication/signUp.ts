/*
 * Serves one fixed page with an application form for a company, which takes the place of a real
 * sign-up.
 */
import type { Routes } from "../features";

/**
 * The form sends nothing: its submit handler replaces it with a thank-you text and returns false,
 * which keeps the browser from submitting.
 */
const page = `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Apply</title>
<style>
  :root { color-scheme: light dark }
  body { font: 16px/1.5 system-ui; margin: 2rem 1.5rem }
  label, input, button { display: block; width: 100%; box-sizing: border-box; font: inherit }
  input, button { margin: .25rem 0 1.25rem; padding: .75rem }
</style>
<h1>Apply for your company</h1>
<form onsubmit="this.replaceWith('Thank you. In a demo company nobody reads this.'); return false">
  <label>Company name <input required></label>
  <label>Work email <input type="email" required></label>
  <button>Apply</button>
</form>
`;

export const routes: Routes = {
  "GET /sandbox/apply": () => new Response(page, { headers: { "content-type": "text/html" } }),
};
