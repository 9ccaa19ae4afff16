/** Runs an outside service's own script in the page; rejects when it can't be loaded. */
export function loadScript(address: string): Promise<void> {
  return new Promise((resolve, reject) => {
    const script = document.createElement("script");
    script.onload = () => resolve();
    script.onerror = () => reject(new Error(`${address} can't be loaded`));
    script.src = address;
    document.head.append(script);
  });
}
