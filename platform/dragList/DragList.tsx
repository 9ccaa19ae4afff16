import {
  createContext,
  type KeyboardEvent,
  type PointerEvent,
  type PropsWithChildren,
  type ReactNode,
  use,
  useRef,
} from "react";
import { flushSync } from "react-dom";
import { carryRow } from "./carryRow";

type DragListProps<Item> = {
  data: readonly Item[];
  keyExtractor(item: Item): string;
  /** The row needs a background, since it is carried over others, and a `DragHandle` to be carried by. */
  renderItem(row: { item: Item; index: number }): ReactNode;
  /** Is given all of the data in their new order, and has to pass them back. */
  onReorder(data: Item[]): void;
};

interface Row {
  index: number;
  count: number;
  move(to: number): void;
}

const RowContext = createContext<Row | undefined>(undefined);

/** Rows that a finger sorts. All of them are drawn, so that it suits lists of some dozens. */
export function DragList<Item>({ data, keyExtractor, renderItem, onReorder }: DragListProps<Item>) {
  const move = (from: number, to: number) => {
    const moved = data[from];
    if (moved === undefined || to < 0 || to >= data.length) return;
    // At once, since the carried row gives up its place on the screen for the new one.
    flushSync(() => onReorder(data.toSpliced(from, 1).toSpliced(to, 0, moved)));
  };
  return (
    <div style={{ position: "relative" }}>
      {data.map((item, index) => (
        <div key={keyExtractor(item)} data-drag-row>
          <RowContext value={{ index, count: data.length, move: (to) => move(index, to) }}>
            {renderItem({ item, index })}
          </RowContext>
        </div>
      ))}
    </div>
  );
}

type DragHandleProps = PropsWithChildren<{ accessibilityLabel: string }>;

/** What a row of a `DragList` is carried by. The arrow keys move the row too, as a screen reader does by them. */
export function DragHandle({ accessibilityLabel, children }: DragHandleProps) {
  const row = use(RowContext);
  const latest = useRef(row);
  latest.current = row;
  const isCarried = useRef(false);
  if (!row) return children;

  async function carry({ currentTarget: handle, pointerId, clientY, isPrimary, button }: PointerEvent<HTMLElement>) {
    if (!isPrimary || button !== 0 || isCarried.current) return;
    isCarried.current = true;
    await carryRow(handle.closest<HTMLElement>("[data-drag-row]")!, { handle, pointerId, clientY }, (place) =>
      latest.current?.move(place),
    );
    isCarried.current = false;
  }

  function step(event: KeyboardEvent<HTMLElement>) {
    const way = { ArrowUp: -1, ArrowDown: 1 }[event.key];
    if (!way || !row) return;
    event.preventDefault();
    row.move(row.index + way);
    event.currentTarget.scrollIntoView({ block: "nearest" });
  }

  return (
    <div
      role="slider"
      aria-label={accessibilityLabel}
      aria-orientation="vertical"
      aria-valuemin={1}
      aria-valuemax={row.count}
      aria-valuenow={row.index + 1}
      aria-valuetext={`${row.index + 1} of ${row.count}`}
      tabIndex={0}
      onPointerDown={carry}
      onKeyDown={step}
      style={{ cursor: "grab", touchAction: "none", userSelect: "none", WebkitUserSelect: "none" }}
    >
      {children}
    </div>
  );
}
