/*
 * Serves two fixed pages, the terms and the help articles, from one HTML template.
 */
import type { Routes } from "../features";

/**
 * The outer call fixes the words, the inner one answers a request. It makes a new Response each
 * time, because the body of a response can be read only once. The text goes in as it is and must
 * be HTML already.
 */
const page = (title: string, text: string) => () =>
  new Response(
    `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  :root { color-scheme: light dark }
  body { font: 16px/1.5 system-ui; margin: 2rem 1.5rem }
</style>
<h1>${title}</h1>
${text}
`,
    { headers: { "content-type": "text/html" } },
  );

const terms = `<p>This is a demo company. Its cards pay nowhere, and its money is none.</p>
<p>Whatever you change is gone when it is reset.</p>`;

const articles = `<h2>Cards</h2>
<p>A physical card pays in shops, a virtual one online. You find both under "Virtual cards" and on your home page.</p>
<h2>Purchases</h2>
<p>A purchase is complete when it has its receipt and all that your company wants to know.</p>
<h2>Funds</h2>
<p>You spend what a budget has given you. Its owners can give you more.</p>`;

/** What the app shows of other sites. */
export const routes: Routes = {
  "GET /sandbox/terms": page("Terms of service", terms),
  "GET /sandbox/help": page("Help articles", articles),
};
