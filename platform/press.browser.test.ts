/*
 * Checks that `ignoreComingClick` swallows one click at most, and that a new press ends the wait
 * early.
 */
import { expect, test, vi } from "vitest";
import { ignoreComingClick } from "./press";

test("the click after a press that is done goes nowhere, and the next one where it should", () => {
  const onClick = vi.fn();
  const row = document.createElement("button");
  row.addEventListener("click", onClick);
  document.body.append(row);

  ignoreComingClick();
  row.click();
  expect(onClick).not.toHaveBeenCalled();
  row.click();
  expect(onClick).toHaveBeenCalledOnce();

  ignoreComingClick(); // and the finger makes no click, since it has moved
  // This press removes the waiting listener, so the click after it counts and the total goes from
  // 1 to 2.
  row.dispatchEvent(new PointerEvent("pointerdown", { bubbles: true }));
  row.click();
  expect(onClick).toHaveBeenCalledTimes(2);
  row.remove();
});
