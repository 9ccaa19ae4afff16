/*
 * Checks the order, styles and fallback of the dialog's buttons, with one table row per case.
 */
import { expect, test } from "vitest";
import { alertButtons } from "./alertButtons";

const cancel = { text: "Cancel", style: "cancel" } as const;
const remove = { text: "Delete", style: "destructive" } as const;

// In the second row B turns into cancel, as the last of several buttons does; a lone Delete stays
// destructive.
test.each([
  { given: [cancel, remove], shown: ["Delete destructive", "Cancel cancel"] },
  { given: [{ text: "A" }, { text: "B" }], shown: ["A default", "B cancel"] },
  { given: [{ text: "Settings" }, remove, cancel], shown: ["Delete destructive", "Settings default", "Cancel cancel"] },
  { given: [{ text: "" }, remove], shown: ["Delete destructive"] },
  { given: [{ text: "" }, {}], shown: ["Ok default"] },
  { given: undefined, shown: ["Ok default"] },
])("$shown", ({ given, shown }) => {
  expect(alertButtons(given).map(({ text, style }) => `${text} ${style}`)).toEqual(shown);
});
