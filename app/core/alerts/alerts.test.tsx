/*
 * Drives the toasts and dialogs of `AlertsProvider` in a browser, from the call that asks for one
 * to what can be seen and heard of it. `Screen` hands the functions from the context to the
 * variable `alerts`, and the tests call them from there. Tests about a toast's duration first call
 * `holdTime`, then spend the held time with `passTime`. The dialog tests keep the real clock and
 * answer with key presses and clicks.
 */
import { Pressable, Text } from "react-native";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { closeOverlays } from "~/lumbrel/src/overlay/closeOverlays";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { addBackHandler } from "~/platform/backKey";
import { button } from "~/testing/screen";
import { type Alerts, AlertsProvider, ToastType, useShowAlerts } from ".";

/**
 * Assigned whenever `Screen` renders, so it is usable only once `beforeEach` has rendered the
 * tree.
 */
let alerts: Alerts;
function Screen() {
  alerts = useShowAlerts();
  return (
    <>
      <Text>The screen</Text>
      <Text role="heading" style={{ position: "absolute", top: 72, left: 100 }}>
        Mina Osei
      </Text>
    </>
  );
}

beforeEach(async () => {
  renderThemed(
    <AlertsProvider>
      <Screen />
    </AlertsProvider>,
  );
  // Once the text is visible, `Screen` has rendered and `alerts` belongs to this test's provider,
  // not to the previous one.
  await expect.element(page.getByText("The screen")).toBeVisible();
});

// Without this, a test that never calls `holdTime` would inherit frozen timers from the one
// before.
afterEach(() => void vi.useRealTimers());

/**
 * Reads the page anew at each call, so the function itself can be given to `expect.poll`.
 */
const texts = () =>
  page
    .getByRole("alert")
    .elements()
    .map((toast) => toast.textContent);

/**
 * Only timeouts are held; animations go on, so a toast can still slide in. Call it before showing
 * a toast, since a timeout that was already set would keep running on the real clock.
 */
const holdTime = () => vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });

/** Lets the time of the toast pass that has come to rest. */
async function passTime(milliseconds: number) {
  // Time that passes before the toast's timeout exists would not count towards it, so this waits
  // for the movement to end and then for exactly one pending timeout.
  await expect.poll(() => document.getAnimations().some(({ playState }) => playState === "running")).toBe(false);
  await expect.poll(() => vi.getTimerCount()).toBe(1);
  vi.advanceTimersByTime(milliseconds);
}

test("a toast makes room for the newest one that waits", async () => {
  holdTime();
  alerts.showToast({ text: "Saved", duration: 60_000 });
  await expect.element(page.getByText("Saved")).toBeInViewport();
  // The queue holds two toasts: "Saved" is shown, this one waits, and the next call replaces it.
  // As the clock stands still, "Saved" can't leave because its 60 seconds ran out; it leaves
  // because another toast waits.
  alerts.showToast({ text: "Never seen" });
  alerts.showToast({ text: "Not saved", type: ToastType.ERROR });
  await expect.element(page.getByText("Not saved")).toBeInViewport();
  expect(texts()).toEqual(["Not saved"]);
  // "Not saved" gives no duration, so it rests for the default 2,500 ms; 2,700 goes just past
  // that.
  await passTime(2700);
  await expect.poll(texts).toEqual([]);
});

test("a toast that its action queues gets its own time", async () => {
  holdTime();
  alerts.showToast({
    text: "Moved",
    actionText: "Undo",
    duration: 60_000,
    action: () => alerts.showToast({ text: "Moved back", duration: 600_000 }),
  });
  await button("Undo").click();
  await expect.poll(texts).toEqual(["Moved back"]);
  await passTime(300_000); // the first toast's time is long over
  expect(texts()).toEqual(["Moved back"]);
  // 300,000 + 300,200 makes 600,200 ms, just past the second toast's own 600,000.
  await passTime(300_200);
  await expect.poll(texts).toEqual([]);
});

/** Moves a finger over the toast by so many points, and lets go. */
function push(toast: Element, distance: number) {
  // Measured once, before the first touch, so that each later position counts from the same start
  // even if the toast follows the finger.
  const { x, y } = toast.getBoundingClientRect();
  const touch = (type: string, moved: number) => {
    const finger = new Touch({ identifier: 1, target: toast, pageX: x + 9, pageY: y + 9 + moved });
    // A lifted finger is no longer among `touches`; only `changedTouches` still names it.
    const touches = type === "touchend" ? [] : [finger];
    toast.dispatchEvent(new TouchEvent(type, { bubbles: true, cancelable: true, touches, changedTouches: [finger] }));
  };
  touch("touchstart", 0);
  touch("touchmove", distance / 2);
  touch("touchmove", distance);
  touch("touchend", distance);
}

test("a toast that is pushed a little comes back, and a flick takes it out of sight for the rest of its time", async () => {
  holdTime();
  alerts.showToast({ text: "Saved", duration: 60_000 });
  const toast = page.getByText("Saved");
  await expect.element(toast).toBeInViewport();
  // Passes no time; it only waits until the toast rests, so that `top` isn't measured on the way
  // in.
  await passTime(0);
  const { top } = toast.element().getBoundingClientRect();
  push(toast.element(), 20);
  await passTime(0);
  expect(toast.element().getBoundingClientRect().top).toBe(top);
  // A negative distance pushes upwards.
  push(toast.element(), -60);
  await expect.element(toast).not.toBeInViewport();
  // Out of sight isn't gone: the toast stays in the document until its time is over.
  expect(texts()).toEqual(["Saved"]);
  await passTime(60_200);
  await expect.poll(texts).toEqual([]);
});

test("dialogs open one after another, each when the one before has been answered", async () => {
  const heard: string[] = [];
  const note = (text: string) => () => void heard.push(text);
  // `push` returns the new length, which is at least 1, so the handler answers false. An Escape
  // that got past a dialog would leave an extra entry in `heard` and fail the comparison at the
  // end.
  const removeHandler = addBackHandler(() => !heard.push("the screen behind"));
  alerts.showCriticalAlert({ title: "First", onConfirm: note("first") });
  alerts.showCriticalAlert({ title: "Second", onConfirm: note("second") });
  alerts.showCriticalDecision({ title: "Third", onDismiss: note("third") });
  alerts.showInterruptDialog({
    title: "Fourth",
    actions: (
      <Pressable role="button" onPress={alerts.dismissInterruptDialog}>
        <Text>Close</Text>
      </Pressable>
    ),
    onDismiss: note("fourth"),
  });
  // "Third" has no button to press because Escape is its answer. The others must survive Escape
  // and wait for their button.
  for (const [title, answer] of [
    ["First", "Ok"],
    ["Second", "Ok"],
    ["Third", undefined],
    ["Fourth", "Close"],
  ] as const) {
    await expect.element(page.getByText(title)).toBeVisible();
    await userEvent.keyboard("{Escape}"); // an answer only where one may cancel
    if (answer) await button(answer).click();
  }
  await vi.waitFor(() => expect(heard).toEqual(["first", "second", "third", "fourth"]));
  await expect.element(page.getByText("Fourth")).not.toBeInTheDocument();
  removeHandler();
});

test("dialogs that nobody has answered go when the app is locked, and leave no answer behind", async () => {
  const answered = vi.fn();
  // One spy for both answers, so that neither a confirmation nor a dismissal can go unnoticed.
  const decision = { onConfirm: answered, onDismiss: answered };
  alerts.showCriticalDecision({ title: "Send the money?", ...decision });
  alerts.showCriticalDecision({ title: "Freeze the card?", ...decision });
  await expect.element(page.getByText("Send the money?")).toBeVisible();
  closeOverlays();
  // Dialogs open in order, so this one can only appear if "Freeze the card?" left the queue
  // together with the open one.
  alerts.showCriticalAlert({ title: "Security check" });
  await expect.element(page.getByText("Security check")).toBeVisible();
  expect(page.getByRole("alertdialog").elements()).toHaveLength(1);
  expect(answered).not.toHaveBeenCalled();
});

test("a toast leaves the name in sight that it speaks of", async () => {
  alerts.showToast({ text: "Saved", duration: 60_000 });
  const bottom = page.getByRole("heading").element().getBoundingClientRect().bottom;
  // Retried, because the toast may still be moving when it is first measured.
  await vi.waitFor(() => expect(page.getByRole("alert").element().getBoundingClientRect().top).toBeGreaterThan(bottom));
});
