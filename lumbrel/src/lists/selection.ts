import { isEqual } from "es-toolkit";
import { useState } from "react";

export type Selectable = { id?: string | number | null };

type Selection<Item> = ReadonlyMap<string | number, Item>;

type SelectionOptions<Item> = {
  /** The choice as the caller holds it. */
  selectedItems?: readonly Item[];
  multiSelect?: boolean;
  /** A single choice can be taken back. */
  allowUnselect?: boolean;
  /** Is given the chosen items in the order of the presses, and the id of a single choice that was taken back. */
  onChange?(selectedItems: Item[], unselectedId?: string | number): void;
};

const isChosen = <Item extends Selectable>(item: Item): item is Item & { id: string | number } => !!item.id;

const selectionOf = <Item extends Selectable>(items: readonly Item[] = []): Selection<Item> =>
  new Map(items.filter(isChosen).map((item) => [item.id, item]));

/** The selection of a list, which shows each press at once and follows its caller. */
export function useSelection<Item extends Selectable>(options: SelectionOptions<Item>) {
  const { selectedItems, multiSelect = true, allowUnselect = false, onChange } = options;
  const [selection, setSelection] = useState(() => selectionOf(selectedItems));
  const [known, setKnown] = useState(selectedItems);
  if (known !== selectedItems) {
    setKnown(selectedItems);
    const given = selectionOf(selectedItems);
    if (!isEqual(given, selection)) setSelection(given);
  }

  const press = (item: Item) => {
    if (!isChosen(item)) return;
    const wasSelected = selection.has(item.id);
    const next = new Map(multiSelect ? selection : []);
    const isTakenBack = wasSelected && (multiSelect || allowUnselect);
    if (isTakenBack) next.delete(item.id);
    else next.set(item.id, item);
    onChange?.([...next.values()], isTakenBack && !multiSelect ? item.id : undefined);
    setSelection(next);
  };
  return { selection, press };
}

/** The selection after a press, for lists whose caller holds it and whose items are known by their key. */
export function pressed<Item extends { key: string | number }>(
  item: Item,
  selectedItems: readonly Item[],
  isMultiSelect: boolean,
): Item[] {
  if (!isMultiSelect) return [item];
  const index = selectedItems.findIndex(({ key }) => key === item.key);
  return index < 0 ? [...selectedItems, item] : selectedItems.toSpliced(index, 1);
}
