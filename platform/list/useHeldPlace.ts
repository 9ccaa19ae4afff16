import { type RefObject, useLayoutEffect, useRef } from "react";
import type { View } from "react-native";

/** Whether the browser keeps what somebody sees in its place when what lies above it grows or shrinks. Safari doesn't. */
const isHeldByBrowser = CSS.supports("overflow-anchor", "auto");

/** Does that for a list's rows, where those above turn out higher or lower than was guessed. */
export function useHeldPlace(rows: RefObject<View | null>) {
  const held = useRef<{ row: HTMLElement; top: number }>(undefined);
  useLayoutEffect(() => {
    if (isHeldByBrowser) return;
    const element = rows.current as unknown as HTMLElement; // in a browser a view's handle is its element
    const scrolled = element.parentElement!.parentElement!;
    if (scrolled.scrollTop > 0 && held.current?.row.isConnected) {
      const moved = held.current.row.offsetTop - held.current.top;
      if (moved !== 0) scrolled.scrollTop += moved;
    }
    const middle = scrolled.scrollTop + scrolled.clientHeight / 2;
    const row = ([...element.children] as HTMLElement[]).find(
      (child) => child.firstElementChild && child.offsetTop + child.offsetHeight > middle,
    );
    held.current = row && { row, top: row.offsetTop };
  });
}
