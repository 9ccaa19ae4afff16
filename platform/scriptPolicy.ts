import type { Plugin } from "vite";

/**
 * Lets the app's pages run its own scripts alone, and that of the analytics service when the build has one. It stands in
 * the pages themselves, so that every server keeps to it; a picture or document that is opened by itself does too.
 */
export function scriptPolicy(): Plugin {
  let scripts = "'self'";
  return {
    name: "script-policy",
    configResolved({ env }) {
      if (env.VITE_PENDO_SCRIPT) scripts += ` ${new URL(env.VITE_PENDO_SCRIPT).origin}`;
    },
    transformIndexHtml: () => [
      {
        tag: "meta",
        attrs: {
          "http-equiv": "Content-Security-Policy",
          content: `script-src ${scripts}; object-src 'none'; base-uri 'none'`,
        },
        injectTo: "head-prepend",
      },
    ],
  };
}
