import { removeFromAddress } from "./address";

/** The manifest's `shortcuts` start the app with this parameter, which names the action. */
const parameter = "quick-action";

let isTaken = false;

/**
 * The action by which the person started the app from its icon, told once; nothing when they just opened it.
 * Choosing one while the app runs starts it anew, so there is nothing to listen to.
 */
export function takeLaunchingAction(): string | undefined {
  if (isTaken) return undefined;
  isTaken = true;
  // The app may have left that address by now: what the browser noted of the start stays.
  const [start] = performance.getEntriesByType("navigation");
  const action = start && new URL(start.name).searchParams.get(parameter);
  removeFromAddress(parameter);
  return action ?? undefined;
}
