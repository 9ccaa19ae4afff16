/** The element of index.html that holds the app. */
export function rootElement(): HTMLElement {
  const element = document.getElementById("root");
  if (!element) throw new Error("The page has no element #root");
  return element;
}

/** Where the app was loaded from, such as "https://app.example". */
export const pageOrigin = () => location.origin;

/** Fetches a font before the first text needs it. */
export const loadFont = (family: string) => void document.fonts.load(`1em ${family}`).catch(() => {});
