import { firstScreenShown } from "./splash";

const momentMs = 200;

/** Resolves when the phone has nothing more urgent to do. Where the browser can't tell, after a moment. */
export async function whenIdle(): Promise<void> {
  await firstScreenShown;
  await new Promise<void>((resolve) => {
    if (typeof requestIdleCallback === "function") requestIdleCallback(() => resolve());
    else setTimeout(resolve, momentMs);
  });
}
