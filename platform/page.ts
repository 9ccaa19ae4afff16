/** The element of index.html that holds the app. */
export function rootElement(): HTMLElement {
  const element = document.getElementById("root");
  if (!element) throw new Error("The page has no element #root");
  return element;
}

/** Whether another page shows this one, and may lead somebody's finger onto its buttons. */
export const isFramed = () => window.top !== window;

/** Shows this text and nothing else. */
export function showOnly(text: string) {
  document.body.textContent = text;
}

/** Where the app was loaded from, such as "https://app.example". */
export const pageOrigin = () => location.origin;

/** Fetches a font's file before the first text needs it. */
export function preloadFont(href: string) {
  const link = { rel: "preload", as: "font", type: "font/woff2", crossOrigin: "", href };
  document.head.append(Object.assign(document.createElement("link"), link));
}

/** Whether something on the screen waits to be read or answered. */
export const isDialogOpen = () => document.querySelector('[role="alertdialog"], [role="dialog"]') !== null;
