import { onNetworkReturn } from "~/platform/connection";
import { onSightChange } from "~/platform/sight";

/** Something that shows what the backend knows. */
type Shown = {
  isSeen(): boolean;
  /** Promises whether an answer came. */
  reload(): Promise<boolean>;
  /** What was asked for last didn't come. */
  hasFailed?(): boolean;
  /** It tells what somebody was told earlier. */
  isFromCache?: boolean;
  isOld?: boolean;
};

const all = new Set<Shown>();
let stopLooking: (() => void)[] = [];
let isPaused = () => false;
let changesOnTheirWay = 0;
let hasChanged = false;

/** Milliseconds. Whoever goes on sooner has only passed through, and a form that was saved has closed by then. */
const soon = 30;
let timer: ReturnType<typeof setTimeout> | undefined;

function look() {
  // Much may change until somebody comes back.
  for (const shown of all) shown.isOld ||= !shown.isSeen() || Boolean(shown.hasFailed?.());
  clearTimeout(timer);
  timer = setTimeout(reloadSeen, soon);
}

function reloadSeen() {
  if (changesOnTheirWay || isPaused()) return; // the answer would be old at once, or there would be none
  for (const shown of all) {
    if (!shown.isOld || !shown.isSeen()) continue;
    shown.isOld = false;
    void shown.reload().then((isAnswered) => {
      shown.isOld ||= !isAnswered;
    });
  }
}

/** Asks again for all that is missing on the screen: whoever presses "Try again" sees one page, of several queries. */
export const retryFailed = (): void => look();

/**
 * Loads something anew after every change, since one amount moves many others, and for whoever comes back to it. What
 * nobody sees waits until somebody does. Returns what ends that.
 */
export function keepFresh(shown: Shown): () => void {
  if (!all.size) stopLooking = [onSightChange(look), onNetworkReturn(look)];
  all.add(shown);
  if (hasChanged && shown.isFromCache) {
    shown.isOld = true;
    look();
  }
  return () => {
    all.delete(shown);
    if (!all.size) for (const stop of stopLooking) stop();
  };
}

/** Loads nothing while this is so. What is old by then is loaded when somebody sees it next. */
export function pauseWhile(isSo: () => boolean): void {
  isPaused = isSo;
}

/** Every mutation is a change. Returns what says that it is over, whether it was done, refused or never answered. */
export function beginChange(): () => void {
  changesOnTheirWay += 1;
  return () => {
    changesOnTheirWay -= 1;
    hasChanged = true;
    for (const shown of all) shown.isOld = true;
    look();
  };
}

/** Somebody has just come across what a colleague has done. */
export const noteForeignChange = (): void => beginChange()();

const refusalListeners = new Set<() => void>();

/** Calls back when the backend has refused a change: what it was about may be gone. Returns what ends that. */
export function onRefusal(listener: () => void): () => void {
  refusalListeners.add(listener);
  return () => void refusalListeners.delete(listener);
}

export function noteRefusal(): void {
  for (const listener of refusalListeners) listener();
}

/** The context of a mutation that only asks for something: nothing is loaded anew, and a lost answer is a mere failure. */
export const changesNothing = { changesNothing: true };

/** The context of a mutation by which a form saves whatever somebody changes: they go on before it is answered. */
export const savesMeanwhile = { savesMeanwhile: true };
