import { delay } from "es-toolkit";
import { firstScreenShown } from "./splash";

const momentMs = 200;

const idleMoment = () => new Promise((resolve) => requestIdleCallback(resolve));

/** Resolves when the phone has nothing more urgent to do. Where the browser can't tell, after a moment. */
export async function whenIdle(): Promise<void> {
  await firstScreenShown;
  if (typeof requestIdleCallback !== "function") return delay(momentMs);
  await idleMoment(); // it can come just before React draws what has changed
  await idleMoment();
}
