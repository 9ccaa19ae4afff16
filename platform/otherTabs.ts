let channel: BroadcastChannel | undefined;

/** One for sending and listening: what a page sends doesn't come back to it. */
const otherTabs = () => (channel ??= new BroadcastChannel("corvena"));

/** The app may be open in several tabs of the browser, which share all that is kept on the phone. */
export const tellOtherTabs = (news: string): void => otherTabs().postMessage(news);

/** Calls the listener whenever another tab tells these news. */
export function onNewsOfOtherTabs(news: string, listener: () => void): void {
  otherTabs().addEventListener("message", ({ data }) => {
    if (data === news) listener();
  });
}
