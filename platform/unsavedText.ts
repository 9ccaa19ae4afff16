/** Fields in which somebody has written. What they look for or sign in with is nothing that could be lost. */
const written = new Set<Element>();

const isKept = (field: Element) =>
  !field.matches("[role=searchbox], [type=password], [autocomplete=username], [autocomplete=one-time-code]");

globalThis.document?.addEventListener(
  "input",
  ({ target }) => {
    if (target instanceof Element && isKept(target)) written.add(target);
  },
  true,
);

/** A screen out of sight is kept as it was, without a word to its fields that others lie on it. */
const isInFront = (field: Element) => !field.closest("[inert]") && field.checkVisibility({ visibilityProperty: true });

/** Marks a field whose text is sent by a button, though it lies on a page that saves all others by itself. */
export const sentByButton = { sentByButton: "true" };

/** Whether such a field in front holds a text. */
export const holdsUnsentText = (): boolean =>
  [...document.querySelectorAll<HTMLInputElement>("[data-sent-by-button]")].some(
    (field) => field.value !== "" && isInFront(field),
  );

/** Marks a form in which somebody has chosen what isn't saved yet. Any view in it takes this as its `dataSet`. */
export const unsavedChoices = { unsavedChoices: "true" };

export const holdsUnsavedChoices = (): boolean =>
  [...document.querySelectorAll("[data-unsaved-choices]")].some(isInFront);

function filledFields(): Element[] {
  for (const field of written) if (!field.isConnected) written.delete(field);
  return [...written].filter((field) => (field as HTMLInputElement).value !== "");
}

/** Whether somebody has written something on the screen in front, which a step back would take with it. */
export const holdsUnsavedText = (): boolean => filledFields().some(isInFront);

/** The same for all screens, also those behind the lock, and for what was chosen there: a restart would take it along. */
export const holdsWorkAnywhere = (): boolean =>
  filledFields().length > 0 || document.querySelector("[data-unsaved-choices]") !== null;
