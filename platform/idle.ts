import { firstScreenShown } from "./splash";

const momentMs = 200;

const idleMoment = () =>
  new Promise<void>((resolve) => {
    if (typeof requestIdleCallback === "function") requestIdleCallback(() => resolve());
    else setTimeout(resolve, momentMs);
  });

/** Resolves when the phone has nothing more urgent to do. Where the browser can't tell, after a moment. */
export async function whenIdle(): Promise<void> {
  await firstScreenShown;
  await idleMoment(); // the first one can come just before React draws what has changed
  await idleMoment();
}
