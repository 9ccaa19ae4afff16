/*
 * Checks critical messages on both platforms: what each way of ending reports and when, which
 * buttons appear, and that long words leave the buttons in reach. `decide` shows a decision and
 * returns the list of reports together with the possible ends as functions. A test picks one end,
 * waits for the message to go and compares the list.
 */
import { createRef } from "react";
import { afterEach, expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { button } from "~/testing/screen";
import { closeOverlays } from "../../../overlay/closeOverlays";
import { CriticalAlert, CriticalDecision } from "./CriticalMessage";
import type { CriticalMessageHandle } from "./CriticalMessageBase";

afterEach(() => setPlatformVariant());

/**
 * Labels come in document order, which puts dismiss before confirm.
 */
const names = () =>
  page
    .getByRole("button")
    .elements()
    .map((element) => element.textContent);

/** Shows a decision, and notes what it reports and whether it was still on the screen then. */
async function decide(variant: PlatformVariant) {
  // Must precede the render, during which CriticalMessageBase reads the variant.
  setPlatformVariant(variant);
  const heard: string[] = [];
  const note = (answer: string) => () =>
    heard.push(`${answer}, ${page.getByTestId("cm-modal").query() ? "shown" : "gone"}`);
  const message = createRef<CriticalMessageHandle>();
  renderThemed(<CriticalDecision ref={message} title="Sure?" onConfirm={note("yes")} onDismiss={note("no")} />);
  await expect.poll(() => message.current).toBeTruthy();
  // `show` returns nothing to wait for, so the visible button tells that the message is up.
  message.current?.show();
  await expect.element(button("Ok")).toBeVisible();
  // Answers and the back key are given twice in a row, to prove that one report comes of it.
  const ends = {
    Ok: () => button("Ok").dblClick(),
    Cancel: () => button("Cancel").dblClick(),
    "the back key": () => userEvent.keyboard("{Escape}{Escape}"),
    "the screen": () => message.current?.hide(),
    "a lock": closeOverlays,
  };
  return { heard, ends };
}

// On iOS the report is handed to `hide` and runs once the message has gone; on Android it runs
// right after `hide` has begun, with the message still there. An end by the screen counts as a
// dismissal on iOS alone, and a lock reports nothing on either.
test.each([
  { variant: "ios", end: "Ok", expected: ["yes, gone"] },
  { variant: "ios", end: "Cancel", expected: ["no, gone"] },
  { variant: "ios", end: "the screen", expected: ["no, gone"] },
  { variant: "ios", end: "a lock", expected: [] },
  { variant: "android", end: "Ok", expected: ["yes, shown"] },
  { variant: "android", end: "Cancel", expected: ["no, shown"] },
  { variant: "android", end: "the back key", expected: ["no, shown"] },
  { variant: "android", end: "the screen", expected: [] },
  { variant: "android", end: "a lock", expected: [] },
] as const)("on $variant, an end by $end is told once: $expected", async ({ variant, end, expected }) => {
  const { heard, ends } = await decide(variant);
  await ends[end]();
  // On iOS this second `hide` carries onDismiss, yet the first end stands: after "Ok" no "no" may
  // follow, and after a lock the list stays empty.
  ends["the screen"](); // may end it as well
  await expect.element(page.getByTestId("cm-modal")).not.toBeInTheDocument();
  expect(heard).toEqual(expected);
});

// Works because Android hides first and reports second, so the `show` inside the report has the
// last word. In the other order the hide would take away the message just asked for.
test("a message that its own answer shows again stays", async () => {
  setPlatformVariant("android");
  const message = createRef<CriticalMessageHandle>();
  let answers = 0;
  const ask = () => message.current?.show();
  // Presses one and two make 1 and 2, both below 3, and show the message again; the third makes 3
  // and lets it go.
  renderThemed(<CriticalAlert ref={message} title="No connection" onConfirm={() => ++answers < 3 && ask()} />);
  await expect.poll(() => message.current).toBeTruthy();
  ask();
  for (let press = 0; press < 3; press += 1) await button("Ok").click();
  await expect.element(page.getByTestId("cm-modal")).not.toBeInTheDocument();
  expect(answers).toBe(3);
});

// CriticalAlert sets "Ok" after spreading its props, so "Proceed" has no effect. An onDismiss
// alone is enough for a second button, and an empty dismiss label falls back to "Cancel".
test.each([
  { element: <CriticalAlert title="Sure?" confirmButtonLabel="Proceed" />, expected: ["Ok"] },
  { element: <CriticalAlert title="Sure?" onDismiss={() => {}} />, expected: ["Cancel", "Ok"] },
  { element: <CriticalDecision title="Sure?" dismissButtonLabel="" />, expected: ["Cancel", "Ok"] },
  {
    element: <CriticalDecision title="Sure?" confirmButtonLabel="Try again" dismissButtonLabel="Skip" />,
    expected: ["Skip", "Try again"],
  },
])("the buttons are $expected", async ({ element, expected }) => {
  const message = createRef<CriticalMessageHandle>();
  // The elements were made before the ref existed, so it is added to a copy of their props.
  renderThemed({ ...element, props: { ...element.props, ref: message } });
  await expect.poll(() => message.current).toBeTruthy();
  message.current?.show();
  await expect.poll(names).toEqual(expected);
  expect(page.getByTestId("cm-message").query()).toBeNull();
});

test.each(["ios", "android"] as const)(
  "words that fill the screen of %s leave the answer in reach",
  async (variant) => {
    setPlatformVariant(variant);
    const message = createRef<CriticalMessageHandle>();
    // 25 characters times 200 make 5000, far more than the card can hold without scrolling.
    renderThemed(<CriticalAlert ref={message} title="Sorry" message={"Large letters take room. ".repeat(200)} />);
    await expect.poll(() => message.current).toBeTruthy();
    message.current?.show();
    await expect.element(button("Ok")).toBeInViewport();
  },
);
