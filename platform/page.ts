/** The element of index.html that holds the app. */
export function rootElement(): HTMLElement {
  const element = document.getElementById("root");
  if (!element) throw new Error("The page has no element #root");
  return element;
}
