import "./address"; // the entries made here must not repeat a secret that the address still holds
import { firstScreenShown } from "./splash";

/** Answers whether the press is dealt with; the next handler is asked only when it isn't. */
export type BackHandler = () => boolean;

const handlers: BackHandler[] = [];
let navigatorBack: BackHandler | undefined;

/** The handler added last is asked first. Returns the function that removes it. */
export function addBackHandler(handler: BackHandler): () => void {
  const added = () => handler(); // the same function may be added twice
  handlers.push(added);
  void guardHistory();
  return () => {
    const index = handlers.indexOf(added);
    if (index >= 0) handlers.splice(index, 1);
  };
}

/** The navigator's own step back: asked when no handler took the press, whichever came first. */
export function setNavigatorBack(goBack: BackHandler | undefined) {
  navigatorBack = goBack;
  void guardHistory();
}

/** Closes the app where the browser lets a page do that; elsewhere it stays as it is. */
export const exitApp = () => window.close();

const isTaken = () => handlers.toReversed().some((handler) => handler()) || navigatorBack?.() === true;

/**
 * How the browser's back button gets here. The app has one address, and the navigator no part in the history: going
 * back through it would bring back screens that a logout or a lock took away. Instead there are spare entries above
 * the app's own. A press steps down onto one of them, the handlers run, and the history returns to the top. There are
 * two, because an impatient second press arrives before a busy app has answered the first.
 *
 * A browser's button passes over entries on which nobody has touched the page. So each of the first touches adds one.
 */
const spareEntries = 2;
let top = 0;
/** Where the spare entries end, once all of them are there. */
let last = spareEntries;

interface Entry {
  step: number;
  /** Nothing lies below the app, as in an installed one. */
  isFirstPage: boolean;
}

const entry = () => history.state as Entry | null;

let isGuarded = false;
/** The step that the history is on its way to by our own doing. */
let destination: number | undefined;
let position = 0;

async function guardHistory() {
  if (isGuarded) return;
  isGuarded = true;
  await firstScreenShown; // new entries take their time, and nobody goes back before
  const { step, isFirstPage } = entry() ?? { step: 0, isFirstPage: history.length === 1 }; // known after a reload
  history.replaceState({ step, isFirstPage }, "");
  top = position = step;
  addEventListener("pointerup", onTouch, true);
  addEventListener("keydown", onTouch, true);
  addEventListener("popstate", onHistoryMoved);
  addEventListener("keydown", onKey);
  addEventListener("pointerdown", returnToTop, true);
}

function onTouch({ isTrusted }: Event) {
  if (!isTrusted || top >= last) return;
  setTimeout(() => {
    const now = entry(); // the browser has noted the touch on this one
    if (now?.step === top && top < last) addEntry(now);
  });
}

function addEntry(now: Entry) {
  top = position = now.step + 1;
  history.pushState({ ...now, step: top } satisfies Entry, "");
}

/**
 * To be called when a frame with another site's page comes, and what it returns when the frame has gone. Each page that was
 * opened there has left an entry in most browsers, from which nothing leads down to the spare ones but presses that nobody
 * hears. So there are new ones above.
 */
export function outliveFrame(): () => void {
  const entriesBefore = history.length - top;
  return () => {
    const left = history.length - top - entriesBefore;
    const now = entry();
    if (left <= 0 || !now) return;
    const highest: Entry = { ...now, step: now.step + left };
    history.replaceState(highest, "");
    last = highest.step + spareEntries;
    addEntry(highest);
  };
}

function moveTo(step: number) {
  const distance = step - (entry()?.step ?? step);
  position = step;
  if (distance === 0) return;
  destination = step;
  history.go(distance);
}

/** Whoever stays in the app after a press that would have left it gets the spare entries back. */
function returnToTop() {
  if (destination === undefined) moveTo(top);
}

function onHistoryMoved() {
  const now = entry();
  if (!now) {
    history.replaceState({ step: top, isFirstPage: false } satisfies Entry, ""); // a link to "#" made a new entry
  } else if (destination !== undefined) {
    const arrived = now.step === destination;
    if (arrived) destination = undefined;
    else moveTo(destination); // another press came in between
  } else if (now.step > position || isBackTaken()) {
    moveTo(top);
  } else if (now.isFirstPage) {
    moveTo(0); // from there the next press closes the app
  } else {
    history.go(-now.step - 1);
  }
}

let isUnanswered = false;

/**
 * A press goes through the page as the Escape key, so that everything which closes by one closes by the other,
 * the toolkit's modals included. What reaches the window is for the handlers.
 */
function isBackTaken(): boolean {
  isUnanswered = false;
  document.body.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape", bubbles: true, cancelable: true }));
  return !isUnanswered;
}

function onKey(event: KeyboardEvent) {
  if (event.key === "Escape" && !event.isComposing && !event.defaultPrevented) isUnanswered = !isTaken();
}
