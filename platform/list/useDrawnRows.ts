import { type RefObject, useCallback, useEffect, useRef, useState } from "react";
import type { RowHeights } from "./RowHeights";

/** How many screens of rows exist above and below the one that is seen, for a quick thumb. */
const reserve = 0.6;

/** So many rows come with a frame on either side. More would hold it up, and fewer wouldn't keep pace with a thumb. */
const step = 2;

/** So many may come at once when they are seen: those of a new list, or of another place, take two or three frames. */
const most = 3 * step;

export type Viewport = { offset: number; height: number; headerHeight: number };

type Rows = { first: number; last: number };

const isSame = (one: Rows, other: Rows) => one.first === other.first && one.last === other.last;

/** Which rows exist: those on the screen at once, and a reserve around them that grows frame by frame. */
export function useDrawnRows(heights: RowHeights, viewport: RefObject<Viewport>) {
  const [rows, setRows] = useState<Rows>({ first: 0, last: most - 1 });
  const drawn = useRef(rows);
  const frame = useRef<number>(undefined);

  /** To be called whenever something has moved. Where frames have other things to do, the reserve grows after so many. */
  const follow = useCallback(
    (busyFrames = 0) => {
      const { offset, height, headerHeight } = viewport.current;
      const rowsWithin = (screens: number): Rows => {
        const top = offset - headerHeight;
        return {
          first: Math.floor(heights.indexAt(top - screens * height) / step) * step,
          last: Math.ceil((heights.indexAt(top + (1 + screens) * height) + 1) / step) * step - 1,
        };
      };
      const seen = rowsWithin(0);
      const wanted = rowsWithin(reserve);
      const isElsewhere = drawn.current.first > seen.last || drawn.current.last < seen.first;
      const before = isElsewhere ? { first: seen.first, last: seen.first - 1 } : drawn.current;
      const growth = busyFrames || frame.current !== undefined ? 0 : step;
      const next = {
        first: Math.max(wanted.first, before.first - most, Math.min(before.first, seen.first) - growth),
        last: Math.min(wanted.last, before.last + most, Math.max(before.last, seen.last) + growth),
      };
      if (!isSame(next, drawn.current)) {
        drawn.current = next;
        setRows(next);
      }

      const goOnAfter = (frames: number) => {
        frame.current = requestAnimationFrame(() => {
          if (frames > 1) return goOnAfter(frames - 1);
          frame.current = undefined;
          follow();
        });
      };
      if (frame.current === undefined && !isSame(next, wanted)) goOnAfter(busyFrames || 1);
    },
    [heights, viewport],
  );
  useEffect(
    () => () => {
      cancelAnimationFrame(frame.current ?? 0);
      frame.current = undefined; // a screen that was hidden goes on
    },
    [],
  );
  return { rows, follow };
}
