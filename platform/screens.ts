/** What the navigation library's container offers of itself. */
export interface Navigation {
  addListener(event: "state", listener: () => void): () => void;
  getCurrentRoute(): { name: string } | undefined;
}

/** Tells the name of the screen now shown, then of each one that takes its place. Returns what ends this. */
export function onScreenChange(navigation: Navigation, listener: (name: string) => void): () => void {
  let shown: string | undefined;
  const report = () => {
    const name = navigation.getCurrentRoute()?.name;
    if (!name || name === shown) return;
    shown = name;
    listener(name);
  };
  report();
  return navigation.addListener("state", report);
}
