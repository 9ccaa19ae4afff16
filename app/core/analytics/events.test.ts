/*
 * Checks what reaches product analytics, by putting a spy in its place and holding the clock at
 * 5000.
 */
import { afterAll, afterEach, expect, test, vi } from "vitest";
import { setProductAnalytics } from "../../configuration/registries";
import { TrackBudgetEvent, TrackDocumentUploadEvents, TrackStatementEvents, TrackStoreReviewEvents } from "./events";

const track = vi.fn();
setProductAnalytics({ track });
vi.useFakeTimers({ now: 5000 });
afterAll(() => void vi.useRealTimers()); // other files go on with the same clock
// The first test compares the whole list of calls, so none may be left over from another.
afterEach(() => track.mockReset());

test("an event tells its time and its own details, however much it is given", () => {
  // `names` is there to be dropped: `MembersChanged` passes on only `count`.
  const members = { count: 3, names: ["Ada"] };
  TrackBudgetEvent.MembersChanged(members);
  TrackDocumentUploadEvents.Upload({ fileSize: 9 });
  TrackStatementEvents.PDFShare({ timestamp: 1 });
  expect(track.mock.calls).toEqual([
    ["budget_members_changed", { timestamp: 5000, count: 3 }],
    ["document_upload", { timestamp: 5000, fileSize: 9 }],
    ["statement_pdf", { timestamp: 1 }],
  ]);
});

// The time is taken when `Tapped` is called, so sending at 9000 still reports 5000. Without the
// argument, the event goes out at once with the time of that moment.
test("a deferred event is sent with the time at which it happened", () => {
  const { event, track: send } = TrackStoreReviewEvents.Tapped(true);
  expect(track).not.toHaveBeenCalled();
  vi.setSystemTime(9000);
  send();
  expect(track).toHaveBeenCalledExactlyOnceWith(event.name, { timestamp: 5000 });
  TrackStoreReviewEvents.Tapped();
  expect(track).toHaveBeenLastCalledWith("store_review_tapped", { timestamp: 9000 });
});
