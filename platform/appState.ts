export type AppState = "active" | "background";

export const currentAppState = (): AppState => (document.visibilityState === "hidden" ? "background" : "active");

/** Tells when the app comes to the front or leaves it. Returns the function that ends the subscription. */
export function onAppStateChange(listener: (state: AppState) => void): () => void {
  const report = () => listener(currentAppState());
  document.addEventListener("visibilitychange", report);
  return () => document.removeEventListener("visibilitychange", report);
}
