/** Links that sign somebody in carry their proof under this name. */
const secretParameter = "token";

/** Gives a parameter of the page's address, and takes it out of there: a reload or the browser's history would repeat it. */
export function removeFromAddress(parameter: string): string | null {
  const address = new URL(location.href);
  const value = address.searchParams.get(parameter);
  if (value === null) return null;
  address.searchParams.delete(parameter);
  history.replaceState(history.state, "", address);
  return value;
}

/**
 * The page's address, without its secret from here on: it would stay in the browser's history and reach
 * whoever reports addresses, such as monitoring. This runs when the module loads, so that the entry imports it first.
 */
function takeAddress(): string {
  const { href } = location;
  removeFromAddress(secretParameter);
  return href;
}

/** The link that opened the app, whole. */
export const launchAddress = takeAddress();

/** What the app's first link asked for has been done: a reload, or the browser's history, would ask for it again. */
export const leaveLaunchAddress = () => history.replaceState(history.state, "", "/");

const listeners = new Set<(address: string) => void>();

/** Hands a link that arrived in another way, such as by a tapped notification, to the app. */
export function followLink(address: string) {
  for (const listener of [...listeners]) listener(address);
}

/** Hears of every link that is opened while the app runs. Returns the function that ends the subscription. */
export function onLinkOpened(listener: (address: string) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

// A link into the running app changes no more of the address than what stands behind "#"; all others load it anew.
globalThis.addEventListener("hashchange", () => followLink(takeAddress()));
