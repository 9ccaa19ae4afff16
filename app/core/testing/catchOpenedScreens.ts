import { onTestFinished, vi } from "vitest";
import { navigationRef } from "../navigation/navigationRef";

/** For tests without a navigation: which screens are asked for, with their parameters. None of them opens. */
export function catchOpenedScreens(): [name: string, parameters: unknown][] {
  const opened: [string, unknown][] = [];
  const isReady = vi.spyOn(navigationRef, "isReady").mockReturnValue(true);
  const dispatch = vi.spyOn(navigationRef, "dispatch").mockImplementation((action) => {
    const { name, params } = (action as { payload: { name: string; params?: unknown } }).payload;
    opened.push([name, params]);
  });
  onTestFinished(() => {
    isReady.mockRestore();
    dispatch.mockRestore();
  });
  return opened;
}
