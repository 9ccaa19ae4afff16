/*
 * Checks the layout constants for three phones. `layout` measures while it loads, so each case
 * first sets what the mocks answer, then resets the modules and imports it anew.
 */
import { expect, test, vi } from "vitest";

const device = { platformVariant: () => "ios", hasNotch: () => false };
const page = { windowSize: () => ({ width: 0, height: 0 }) };
// The inner calls look up `device` each time, so a function replaced later is used.
vi.mock("~/platform/device", () => ({
  platformVariant: () => device.platformVariant(),
  hasNotch: () => device.hasNotch(),
}));
vi.mock("~/platform/windowSize", () => ({ windowSize: () => page.windowSize() }));

// The top is 56 plus 44, 20 or 8. A width of exactly 343 is neither below nor above the limit:
// ratio 2 / 3, margin 24.
test.each([
  { phone: "iPhone with a notch", variant: "ios", notch: true, width: 375, top: 100, ratio: 2 / 3, margin: 40 },
  { phone: "old iPhone", variant: "ios", notch: false, width: 320, top: 76, ratio: 0.625, margin: 24 },
  {
    phone: "Android phone with a notch",
    variant: "android",
    notch: true,
    width: 343,
    top: 64,
    ratio: 2 / 3,
    margin: 24,
  },
])("$phone", async ({ variant, notch, width, top, ratio, margin }) => {
  device.platformVariant = () => variant;
  device.hasNotch = () => notch;
  page.windowSize = () => ({ width, height: 700 });
  vi.resetModules();
  const layout = await import("./layout");
  expect(layout).toMatchObject({
    screenWidth: width,
    isIPhoneX: variant === "ios" && notch,
    navBarWithTopMargin: top,
    cardRatio: ratio,
    cardMargin: margin,
  });
});
