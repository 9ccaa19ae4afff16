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
      const isTaken = document.activeElement !== document.body && !hasFocus(); // by the next screen
      if (before instanceof HTMLElement && !isTaken) before.focus({ preventScroll: true });
    });
  };
}
