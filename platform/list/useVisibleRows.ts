import { useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState } from "react";
import { RowHeights } from "./RowHeights";
import { useDrawnRows, type Viewport } from "./useDrawnRows";

type Options = {
  keys: readonly string[];
  expectedRowHeight: number;
  onEndReached?(): unknown;
  onEndReachedThreshold: number;
};

/** Follows the scroll position, tells which rows have to exist for it, and asks for more where they end. */
export function useVisibleRows({ keys, expectedRowHeight, onEndReached, onEndReachedThreshold }: Options) {
  const [heights] = useState(() => new RowHeights(expectedRowHeight));
  useMemo(() => heights.setKeys(keys), [heights, keys]);
  const viewport = useRef<Viewport>({ offset: 0, height: 844, headerHeight: 0 });
  const { rows, follow } = useDrawnRows(heights, viewport);
  const endReachedAt = useRef<string>(undefined);
  const [hasPageFailed, setHasPageFailed] = useState(false);

  /** Returns whether it has asked for the next page. */
  const askAtEnd = useCallback((): boolean => {
    const { offset, height, headerHeight } = viewport.current;
    const left = heights.offset(keys.length) + headerHeight - offset - height;
    // Once for each last row, since the answer takes a while; again for whoever comes back, since it may have failed.
    const end = left < onEndReachedThreshold * height ? (keys.at(-1) ?? "") : undefined;
    if (end === endReachedAt.current) return false;
    endReachedAt.current = end;
    if (end === undefined) return false;
    setHasPageFailed(false);
    void Promise.resolve(onEndReached?.()).then((outcome) => {
      if (endReachedAt.current !== end) return;
      if (outcome === "added") askAgain.current(); // none of it has a row, so that the end is where it was
      setHasPageFailed(outcome === "failed");
    });
    return true;
  }, [heights, keys, onEndReached, onEndReachedThreshold]);

  const update = useCallback(
    // The next frame has already begun when somebody scrolls: what asks for a page takes the one after it, too.
    (busyFrames = 0) => follow(askAtEnd() ? 2 : busyFrames),
    [askAtEnd, follow],
  );

  const askAgain = useRef(() => {
    endReachedAt.current = undefined;
    latestUpdate.current();
  });
  const latestUpdate = useRef(update);
  useLayoutEffect(() => {
    latestUpdate.current = update;
    update(1); // what has come with a page takes the rest of this one
  }, [update]);

  const { observeRow, stopMeasuring } = useMemo(() => {
    const keyOf = new WeakMap<Element, string>();
    const observer = new ResizeObserver((entries) => {
      for (const { target, borderBoxSize } of entries) {
        const height = borderBoxSize[0]?.blockSize;
        // A hidden screen reports no height for its rows.
        if (height) heights.measure(keyOf.get(target) ?? "", height);
      }
      latestUpdate.current(1);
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
    first: Math.min(rows.first, Math.max(0, keys.length - 1)),
    last: Math.min(rows.last, keys.length - 1),
    /** To be told of every scroll and every change of size. */
    moveViewport(change: Partial<typeof viewport.current>) {
      Object.assign(viewport.current, change);
      latestUpdate.current(); // a size is told late, perhaps to what was drawn before the rows came
    },
    offsetOfRow: (index: number) => viewport.current.headerHeight + heights.offset(index),
  };
}
