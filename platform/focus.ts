/**
 * The ring tells where somebody is who goes by keys. Browsers draw it after any typing, also on a phone's own keyboard,
 * around whatever gets the focus next.
 */
const ringless = "data-ringless";

function showRings(are: boolean) {
  document.documentElement.toggleAttribute(ringless, !are);
}

const goesByKeys = () => !document.documentElement.hasAttribute(ringless);

if (globalThis.document) {
  const sheet = new CSSStyleSheet();
  sheet.replaceSync(`[${ringless}] :focus { outline: none !important; }`);
  document.adoptedStyleSheets.push(sheet);
  showRings(false);
  document.addEventListener("pointerdown", () => showRings(false), true);
  document.addEventListener("keydown", ({ key, isTrusted }) => isTrusted && key === "Tab" && showRings(true), true);
  document.addEventListener("focusin", ({ target }) => followFocus(target as HTMLElement));
}

/** Whether somebody could use the focused element: one may have it still on a screen that was left. */
function isFocusTaken(): boolean {
  const focused = document.activeElement;
  if (!focused || focused === document.body || focused.closest("[inert]")) return false;
  return focused.checkVisibility({ visibilityProperty: true });
}

/** It would bring back the phone's keyboard. */
const isTypedIn = (element: Element) => element.matches("input:not([type=checkbox]), textarea");

/** What holds the focus, the newest last. */
const holders: Element[] = [];
let covered: HTMLElement[] = [];

/** All that lies behind the element: what is drawn later, such as a toast or the next screen, lies above it. */
function* background(element: Element): Generator<HTMLElement> {
  if (!element.parentElement || element === document.body) return;
  let behind = element.previousElementSibling;
  for (; behind; behind = behind.previousElementSibling) yield behind as HTMLElement;
  yield* background(element.parentElement);
}

function coverBackground() {
  for (const element of covered) element.inert = false;
  const newest = holders.at(-1);
  covered = newest ? [...background(newest)].filter((element) => !element.inert) : [];
  for (const element of covered) element.inert = true;
}

/**
 * Moves the focus into an element and keeps it from what lies behind: for fingers, keys and screen readers that is as
 * if it weren't on the screen. Returns the function that ends this and gives the focus back.
 */
export function holdFocus(element: HTMLElement): () => void {
  const before = document.activeElement;
  holders.push(element);
  coverBackground();
  const hasFocus = () => element.contains(document.activeElement);
  if (!hasFocus()) element.focus({ preventScroll: true });
  return () => {
    holders.splice(holders.indexOf(element), 1);
    coverBackground();
    // The screen behind can take the focus once all changes of this moment are on the page.
    queueMicrotask(() => {
      if (!(before instanceof HTMLElement) || (isFocusTaken() && !hasFocus())) return; // by the next screen
      const isRight = goesByKeys() || !isTypedIn(before);
      const place = isRight ? before : before.closest<HTMLElement>("[tabindex]:not(input, textarea)");
      place?.focus({ preventScroll: true });
    });
  };
}

let headings = 0;

/**
 * Calls a dialog by its first heading, for whoever hears it open. As long as that is on its way, and where there is none,
 * the first words do. Returns what ends it.
 */
export function nameByHeading(dialog: HTMLElement): () => void {
  const changes = new MutationObserver(name);
  function name() {
    const heading = dialog.querySelector("[role=heading], h1, h2, h3");
    if (!heading) {
      dialog.ariaLabel = document.createTreeWalker(dialog, NodeFilter.SHOW_TEXT).nextNode()?.textContent ?? null;
      return;
    }
    headings += 1;
    heading.id ||= `heading-${headings}`;
    dialog.setAttribute("aria-labelledby", heading.id);
    changes.disconnect();
  }
  if (!dialog.hasAttribute("aria-label")) {
    changes.observe(dialog, { childList: true, subtree: true });
    name();
  }
  return () => changes.disconnect();
}

/** Where keys and screen readers were when a screen was covered. */
const places = new WeakMap<HTMLElement, HTMLElement[]>();

const screens = new Set<Element>();

/** An element and, for whoever goes by keys, what follows it: the element may go away while they are elsewhere. */
function wayFrom(place: HTMLElement, screen: Element): HTMLElement[] {
  if (!goesByKeys()) return [place];
  const all = screen.querySelectorAll<HTMLElement>("a[href], button, input, textarea, [tabindex]");
  const stops = [...all].filter(({ tabIndex }) => tabIndex >= 0);
  return [place, ...stops.slice(stops.indexOf(place) + 1)];
}

const firstLeft = (way: HTMLElement[]) => way.find((stop) => stop.isConnected && stop.checkVisibility());

let removals: MutationObserver | undefined;

/** Passes the focus on when what had it has gone, as does the row of a request that was decided on. */
function followFocus(focused: HTMLElement) {
  removals?.disconnect();
  if (!goesByKeys()) return; // and nobody looks for it
  let screen = focused.parentElement;
  while (screen && !screens.has(screen) && !holders.includes(screen)) screen = screen.parentElement;
  if (!screen) return;
  const around = screen;
  const way = wayFrom(focused, around);
  removals = new MutationObserver(() => {
    if (!focused.isConnected && !isFocusTaken()) (firstLeft(way) ?? around).focus({ preventScroll: true });
  });
  removals.observe(around, { childList: true, subtree: true });
}

/**
 * Gives a screen that comes to the front the focus: where it was when the screen was covered, or else the screen itself,
 * which is then read out. Returns what remembers the place.
 */
export function takeFocus(screen: HTMLElement): () => void {
  screens.add(screen);
  const focused = () => (screen.contains(document.activeElement) ? (document.activeElement as HTMLElement) : undefined);
  // A field or a sheet on it may want the focus, and what lay above gives it back first.
  const timer = setTimeout(() => {
    if (isFocusTaken()) return;
    (firstLeft(places.get(screen) ?? []) ?? screen).focus({ preventScroll: true });
  });
  return () => {
    clearTimeout(timer);
    screens.delete(screen);
    const place = focused();
    if (place && place !== screen && !isTypedIn(place)) places.set(screen, wayFrom(place, screen));
  };
}
