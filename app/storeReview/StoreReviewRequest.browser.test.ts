/*
 * Follows the two stored lists that decide about a review request: completed transactions and the
 * user's answer. The tests count calls to the store, tracked events and stored entries separately,
 * because a transaction is tracked even when the full list no longer takes it. Fake time stands in
 * for the pause before the request.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { keyValueStore } from "~/platform/keyValueStore";
import { takeRecorded } from "~/testing/recorded";
import { configuration } from "../configuration/environment";
import { setProductAnalytics, setStrings } from "../configuration/registries";
import { catchOpenedScreens } from "../core/testing/catchOpenedScreens";
import { StoreReviewRequest } from "./StoreReviewRequest";

/**
 * The answer comes first and the transactions second; the results of kept() have the same order.
 */
const keys = ["storeReviewEvents", "storeReviewPromptQualifyingEvents"];
const tracked: string[] = [];

const kept = async () =>
  (await keyValueStore.multiGet(keys)).map(([, list]) => JSON.parse(list ?? "[]").map((e: { name: string }) => e.name));

/**
 * Starts all calls at once, so the count is right only if additions to the list wait for one
 * another.
 */
const complete = (count: number) =>
  Promise.all(
    Array.from({ length: count }, () =>
      StoreReviewRequest.inAppReviewOperations({ name: "tx_completed_for_self", parameters: { timestamp: 1 } }),
    ),
  );

const twoSecondsLater = async () => {
  await vi.advanceTimersByTimeAsync(2_000);
  await kept(); // what came before is then stored too
};

beforeEach(async () => {
  // Only setTimeout is faked; other timing functions go on as usual.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  setStrings(configuration);
  setProductAnalytics({ track: (name) => tracked.push(name) });
  tracked.length = 0;
  takeRecorded("storeReview");
  await keyValueStore.multiRemove(keys);
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  setProductAnalytics({});
});

test("the twenty-first completed transaction asks for a review, once and for good", async () => {
  await complete(20);
  await twoSecondsLater();
  expect(takeRecorded("storeReview")).toEqual([]);
  // Makes 23 calls in all. The 21st fills the list, and the other two find it full.
  await complete(3);
  await twoSecondsLater();
  await complete(1);
  await twoSecondsLater();
  expect(takeRecorded("storeReview")).toEqual([["requestInAppReview"]]);
  expect((await kept())[1]).toHaveLength(21);
  // Tracking has no limit: 20 + 3 + 1 = 24, against 21 stored.
  expect(tracked.filter((name) => name === "tx_completed_for_self")).toHaveLength(24);
});

test("who opens the store's page is never asked", async () => {
  vi.spyOn(window, "open").mockReturnValue({} as Window);
  await StoreReviewRequest.requestReview();
  await StoreReviewRequest.requestReview();
  expect(tracked).toEqual(["store_review_tapped", "store_review_tapped"]);
  // Both taps were tracked, but the list of answers has room for one.
  expect(await kept()).toEqual([["store_review_tapped"], []]);
  // Enough to fill the list, so only the stored answer can keep the request away.
  await complete(21);
  await twoSecondsLater();
  expect(takeRecorded("storeReview")).toEqual([]);
});

test("a store that can't be opened is told, and nothing is kept", async () => {
  const opened = catchOpenedScreens();
  // With null the browser says that no window was opened.
  vi.spyOn(window, "open").mockReturnValue(null);
  await StoreReviewRequest.requestReview();
  const title = "Looks like we can't open the Play Store right now";
  expect(opened).toEqual([["CorvenaAlertDialog", expect.objectContaining({ title })]]);
  expect([tracked, await kept()]).toEqual([[], [[], []]]);
});
