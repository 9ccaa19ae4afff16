/** The app stores' own schemes open nothing in a browser; their web pages lead to the store's app by themselves. */
const storePages: [scheme: string, page: string][] = [
  ["itms-apps://", "https://"],
  ["market://", "https://play.google.com/store/apps/"],
];

const opensInAnApp = ["mailto:", "tel:"];
const opensAPage = ["http:", "https:"];

/** The address that a browser can open for this link, if there is one. */
export function openableAddress(link: string): URL | undefined {
  const [scheme, page] = storePages.find(([scheme]) => link.startsWith(scheme)) ?? ["", ""];
  const address = URL.parse(page + link.slice(scheme.length));
  return address && [...opensAPage, ...opensInAnApp].includes(address.protocol) ? address : undefined;
}

export const canOpen = async (link: string): Promise<boolean> => openableAddress(link) !== undefined;

/** Opens the link outside the app. Rejects when nothing can open it, or when the browser allows no new page now. */
export async function open(link: string): Promise<void> {
  const address = openableAddress(link);
  if (!address) throw new Error("Nothing can open this link");
  if (opensInAnApp.includes(address.protocol)) {
    location.assign(address);
    return;
  }
  const page = window.open(address, "_blank");
  if (!page) throw new Error("The browser blocked the link");
  page.opener = null; // the other site must not steer the app
}
