/*
 * Plays through what somebody sees of a screen whose code is fetched on demand: a load that fails,
 * a file that is long in coming, code that arrives right after the first drawing, and the ways out
 * meanwhile. Each test brings its own loader, so it decides when the code arrives or fails. Those
 * that need a way back register it as a route in an opened app.
 */
import type { ReactNode } from "react";
import { Text, TextInput } from "react-native";
import { expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { patienceMs } from "~/platform/request";
import { button, shown } from "~/testing/screen";
import { openCoreApp } from "../testing/openCoreApp";
import { openRoute } from "../testing/openRoute";
import { LockedScreenOptions } from "./LockedScreen";
import { lazyScreen, preloadScreens } from "./lazyScreen";
import { featureScreens } from "./screens";

test("a screen that can't be loaded says so, tells developers why, and can be tried again", async () => {
  const told = vi.spyOn(console, "error").mockReturnValue();
  const broken = new Error("definitions of undefined");
  // Only the first call fails. Try again reaches the second answer because a failed load forgets
  // its promise; were that kept, the same error would come back.
  const load = vi
    .fn()
    .mockRejectedValueOnce(broken)
    .mockResolvedValue(() => "The plants");
  const Screen = lazyScreen(load);
  renderThemed(<Screen />);
  await shown("This screen could not be loaded.");
  expect(told).toHaveBeenCalledWith(broken);
  await button("Try again").click();
  await shown("The plants");
});

test("where no other try helps, the app offers to start anew, and asks before that takes along what somebody has typed", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  await openSignedInPhone();
  const lost = () => Promise.reject(new TypeError("error loading dynamically imported module"));
  await openCoreApp(<TextInput accessibilityLabel="Note" />, { screens: featureScreens("test", { lost }) });
  await page.getByLabelText("Note").fill("For the garden");
  openRoute("lost");
  // The screen's code fails to load at either try; what changes is whether fetch answers. While it
  // doesn't, no restart may be offered. Once it does, the question comes, as the note on the
  // screen behind is unsaved work.
  const server = vi.spyOn(globalThis, "fetch").mockRejectedValue(new TypeError("Failed to fetch"));
  await button("Try again").click();
  await shown("This screen could not be loaded.");
  await expect.element(page.getByText("Restart the app?")).not.toBeInTheDocument();
  server.mockImplementation(async () => new Response("{}"));
  await button("Try again").click();
  await button("Not now").click();
  await button("Go back").click();
  await expect.element(page.getByLabelText("Note")).toHaveValue("For the garden");
});

test("a screen whose file never comes is given up, and is there as soon as the file is", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  let arrive = (_file: () => string) => {};
  const Screen = lazyScreen(() => new Promise<() => string>((resolve) => (arrive = resolve)));
  renderThemed(<Screen />);
  await vi.advanceTimersByTimeAsync(patienceMs / 2);
  await expect.element(page.getByRole("progressbar")).toBeVisible();
  await vi.advanceTimersByTimeAsync(patienceMs);
  await shown("This screen could not be loaded.");
  // The late file still fills in the component and clears isStuck, so the next tap draws the
  // screen. While isStuck holds, that tap would lead to a restart instead.
  arrive(() => "The plants");
  await button("Try again").click();
  await shown("The plants");
});

test("a screen is shown whose code, loaded ahead, comes right after its first drawing", async () => {
  let arrive = (_code: () => string) => {};
  const load = vi.fn(() => new Promise<() => string>((resolve) => (arrive = resolve)));
  const Screen = lazyScreen(load, { name: "plants" });
  void preloadScreens(({ name }) => name === "plants");
  await vi.waitFor(() => expect(load).toHaveBeenCalled());
  // React attaches refs before it runs effects of this kind, so the code is handed over after the
  // drawing but before LazyScreen's effect. That effect must still change the state, or the empty
  // screen would stay.
  renderThemed(
    <>
      <Screen />
      <Text ref={() => arrive(() => "The plants")} />
    </>,
  );
  await shown("The plants");
});

test("nobody is kept on a sheet whose file is long in coming, but on the lock", async () => {
  await openSignedInPhone();
  const load = () => new Promise<() => ReactNode>(() => {});
  const screens = featureScreens("test", { sheet: load, lock: { load, options: LockedScreenOptions } });
  await openCoreApp(<Text>The garden</Text>, { screens });
  openRoute("sheet");
  await button("Go back").click();
  await expect.element(page.getByText("The garden")).toBeVisible();
  openRoute("lock");
  // Waiting for the spinner gives the next check its meaning: in the blank first second no screen
  // has a button yet.
  await expect.element(page.getByRole("progressbar")).toBeVisible();
  await expect.element(button("Go back")).not.toBeInTheDocument();
});
