/*
 * Checks the launching action against a faked navigation entry, while the page's real address
 * shows what is removed from it.
 */
import { afterEach, expect, test, vi } from "vitest";

afterEach(() => vi.restoreAllMocks());

/** Each start of the app has its own module. */
let starts = 0;
async function start(address: string): Promise<typeof import("./quickActions")> {
  const entry = { name: `https://corvena.test${address}` } as PerformanceEntry;
  vi.spyOn(performance, "getEntriesByType").mockReturnValue([entry]);
  // A new query makes the browser load the module afresh, with `isTaken` false again.
  starts += 1;
  return import(/* @vite-ignore */ new URL(`./quickActions.ts?start=${starts}`, import.meta.url).href);
}

test("the action that started the app is told once, and a reload doesn't repeat it", async () => {
  const [state, original] = [history.state, location.href];
  history.replaceState(state, "", `${location.pathname}?kept=1&quick-action=Add%20Receipt`);
  const { takeLaunchingAction } = await start("/?quick-action=Add%20Receipt");
  expect(takeLaunchingAction()).toBe("Add Receipt");
  // The navigation entry still names the action here; only `isTaken` holds back a second telling.
  expect(takeLaunchingAction()).toBeUndefined();
  expect(location.search).toBe("?kept=1");
  history.replaceState(state, "", original);

  expect((await start("/")).takeLaunchingAction()).toBeUndefined();
});
