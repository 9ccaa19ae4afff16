import { startTransition, useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState } from "react";
import { RowHeights } from "./RowHeights";

/** The drawn rows change in steps of this many: enough to draw nothing at most scroll events, too few to hold up a frame. */
const step = 2;

type Options = {
  keys: readonly string[];
  expectedRowHeight: number;
  onEndReached?(): unknown;
  onEndReachedThreshold: number;
};

/** Follows the scroll position, and tells which rows have to exist for it: those on the screen and one screen more on either side. */
export function useVisibleRows({ keys, expectedRowHeight, onEndReached, onEndReachedThreshold }: Options) {
  const [heights] = useState(() => new RowHeights(expectedRowHeight));
  useMemo(() => heights.setKeys(keys), [heights, keys]);
  const viewport = useRef({ offset: 0, height: 844, headerHeight: 0 });
  const [range, setRange] = useState({ first: 0, last: 3 * step - 1 });
  const endReachedAt = useRef<string>(undefined);
  const [hasPageFailed, setHasPageFailed] = useState(false);

  const drawn = useRef(range);
  useLayoutEffect(() => {
    drawn.current = range;
  }, [range]);

  const update = useCallback(() => {
    const { offset, height, headerHeight } = viewport.current;
    const top = offset - headerHeight;
    const draw = (from: number, to: number) => {
      const first = Math.floor(heights.indexAt(from) / step) * step;
      const last = Math.ceil((heights.indexAt(to) + 1) / step) * step - 1;
      setRange((before) => (before.first === first && before.last === last ? before : { first, last }));
    };
    const isJump = heights.indexAt(top + height) > drawn.current.last || heights.indexAt(top) < drawn.current.first;
    if (isJump) {
      draw(top, top + height); // what is seen first, and the rest while there is time
      startTransition(() => draw(top - height, top + 2 * height));
    } else draw(top - height, top + 2 * height);

    const left = heights.offset(keys.length) - top - height;
    // Once for each last row, since the answer takes a while; again for whoever comes back, since it may have failed.
    const end = left < onEndReachedThreshold * height ? (keys.at(-1) ?? "") : undefined;
    if (end === endReachedAt.current) return;
    endReachedAt.current = end;
    if (end === undefined) return;
    setHasPageFailed(false);
    void Promise.resolve(onEndReached?.()).then((outcome) => {
      if (endReachedAt.current !== end) return;
      if (outcome === "added") askAgain.current(); // none of it has a row, so that the end is where it was
      setHasPageFailed(outcome === "failed");
    });
  }, [heights, keys, onEndReached, onEndReachedThreshold]);

  const askAgain = useRef(() => {
    endReachedAt.current = undefined;
    latestUpdate.current();
  });
  const latestUpdate = useRef(update);
  useLayoutEffect(() => {
    latestUpdate.current = update;
    update();
  }, [update]);

  const { observeRow, stopMeasuring } = useMemo(() => {
    const keyOf = new WeakMap<Element, string>();
    const observer = new ResizeObserver((entries) => {
      for (const { target, borderBoxSize } of entries) {
        const height = borderBoxSize[0]?.blockSize;
        // A hidden screen reports no height for its rows.
        if (height) heights.measure(keyOf.get(target) ?? "", height);
      }
      latestUpdate.current();
    });
    return {
      /** To be called with each row's element as it appears; returns what to call when it goes. */
      observeRow(key: string, row: Element) {
        keyOf.set(row, key);
        observer.observe(row);
        return () => observer.unobserve(row);
      },
      stopMeasuring: () => observer.disconnect(),
    };
  }, [heights]);
  useEffect(() => stopMeasuring, [stopMeasuring]);

  return {
    heights,
    observeRow,
    hasPageFailed,
    retryPage: askAgain.current,
    first: Math.min(range.first, Math.max(0, keys.length - 1)),
    last: Math.min(range.last, keys.length - 1),
    /** To be told of every scroll and every change of size. */
    moveViewport(change: Partial<typeof viewport.current>) {
      Object.assign(viewport.current, change);
      update();
    },
    offsetOfRow: (index: number) => viewport.current.headerHeight + heights.offset(index),
  };
}
