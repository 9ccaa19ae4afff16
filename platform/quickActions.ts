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
  // The app writes its screens into the address, so this may be the only trace that is left of it.
  const [start] = performance.getEntriesByType("navigation");
  const action = start && new URL(start.name).searchParams.get(parameter);
  removeFromAddress(parameter);
  return action ?? undefined;
}
