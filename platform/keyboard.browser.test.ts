/*
 * Plays a series of viewport sizes to onKeyboardMove and compares the heights it reports.
 */
import { afterEach, expect, test, vi } from "vitest";
import { type KeyboardMove, onKeyboardMove } from "./keyboard";

afterEach(() => vi.restoreAllMocks());

test("follows the keyboard, and is not misled by browser bars or a zoomed page", () => {
  const moves: KeyboardMove["height"][] = [];
  const end = onKeyboardMove(({ height }) => moves.push(height));
  const full = visualViewport!.height;
  const height = vi.spyOn(visualViewport!, "height", "get");
  const scale = vi.spyOn(visualViewport!, "scale", "get").mockReturnValue(1);
  const resize = (visible: number) => {
    height.mockReturnValue(visible);
    visualViewport!.dispatchEvent(new Event("resize"));
  };
  // 56 stays under the lowest keyboard height of 100 and counts as 0, the repeated 300 is no
  // change, and at scale 2 half the height still makes the full one. The last resize comes after
  // the subscription has ended.
  resize(full - 56);
  resize(full - 300);
  resize(full - 300);
  resize(full - 340);
  resize(full);
  scale.mockReturnValue(2);
  resize(full / 2);
  end();
  resize(100);
  expect(moves).toEqual([300, 340, 0]);
});
