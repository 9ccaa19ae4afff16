/** The element of index.html that holds the app. */
export function rootElement(): HTMLElement {
  const element = document.getElementById("root");
  if (!element) throw new Error("The page has no element #root");
  return element;
}

/** Where the app was loaded from, such as "https://app.example". */
export const pageOrigin = () => location.origin;

/** The size of the app's own column, which on a desktop is narrower than the window. */
export function appSize(): { width: number; height: number } {
  const { clientWidth: width, clientHeight: height } = document.getElementById("root") ?? document.documentElement;
  return { width, height };
}
