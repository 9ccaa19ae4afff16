import { expect, test, vi } from "vitest";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { button, shown } from "~/testing/screen";
import { lazyScreen } from "./lazyScreen";

test("a screen that can't be loaded says so, tells developers why, and can be tried again", async () => {
  const told = vi.spyOn(console, "error").mockReturnValue();
  const broken = new Error("definitions of undefined");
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
