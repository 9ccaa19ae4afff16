import { createContext, createRef, type RefObject, type SetStateAction, useContext, useMemo, useState } from "react";
import type { BottomSlideSheetHandle } from "../components/bottom-slide-sheet/BottomSlideSheet";

interface Selection<Item> {
  /** The list has entries at all. */
  hasItems: boolean;
  /** Rows show check boxes, and the bulk-action sheet is open. */
  multiSelect: boolean;
  /** Room that the list leaves for the bulk-action sheet. */
  multiSelectMenuHeight: number;
  numSelected: number;
  /** The header asks the list to select everything that is loaded. */
  selectAll: boolean;
  selectedItems: Item[];
  /** A line under the header, such as the total of the selected amounts. */
  subHeader: string;
  /** The header asks the list to clear the selection. */
  unselectAll: boolean;
  /** An enclosing screen shows the bulk-action sheet, not the list. */
  useOuterSheet: boolean;
}

type Setters<Values> = {
  [Name in keyof Values & string as `set${Capitalize<Name>}`]: (value: SetStateAction<Values[Name]>) => void;
};

export type MultiSelectState<Item extends { id: string } = { id: string }> = Selection<Item> &
  Setters<Selection<Item>> & {
    /** The sheet with the actions for all selected entries. */
    bottomSheetRef: RefObject<BottomSlideSheetHandle | null>;
  };

const nothingSelected: Selection<never> = {
  hasItems: false,
  multiSelect: false,
  multiSelectMenuHeight: 0,
  numSelected: 0,
  selectAll: false,
  selectedItems: [],
  subHeader: "",
  unselectAll: false,
  useOuterSheet: false,
};

const names = Object.keys(nothingSelected) as (keyof Selection<never>)[];

type Initial = Partial<Omit<Selection<never>, "selectedItems" | "multiSelectMenuHeight" | "useOuterSheet">>;

/** What a list, its header and its bulk actions know together of the selection. */
export function useMultiSelect<Item extends { id: string } = { id: string }>(
  initial: Initial = {},
): MultiSelectState<Item> {
  const [selection, setSelection] = useState<Selection<Item>>({ ...nothingSelected, ...initial });
  const fixed = useMemo(() => {
    const setterOf = (name: keyof Selection<Item>) => (value: SetStateAction<unknown>) =>
      setSelection((before) => {
        const after = typeof value === "function" ? value(before[name]) : value;
        return Object.is(after, before[name]) ? before : { ...before, [name]: after };
      });
    const setters = names.map((name) => [`set${name[0]?.toUpperCase()}${name.slice(1)}`, setterOf(name)]);
    return {
      ...(Object.fromEntries(setters) as Setters<Selection<Item>>),
      bottomSheetRef: createRef<BottomSlideSheetHandle>(),
    };
  }, []);
  return useMemo(() => ({ ...selection, ...fixed }), [selection, fixed]);
}

const MultiSelectContext = createContext<unknown>(undefined);

export const MultiSelectProvider = MultiSelectContext.Provider;

/** The type of the entries is the list's own: whoever asks names the one that the list provides. */
export function useMultiSelectContext<Item extends { id: string } = { id: string }>(): MultiSelectState<Item> {
  const state = useContext(MultiSelectContext);
  if (!state) {
    throw new Error(
      "MultiSelectContext value not set; be sure the call to useMultiSelectContext is happening in a component with MultiSelectProvider as a parent",
    );
  }
  return state as MultiSelectState<Item>;
}
