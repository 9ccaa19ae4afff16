import { memo, type ReactNode, useCallback, useRef } from "react";
import { PressableHighlight } from "../interaction/PressableHighlight";
import { type Selectable, useSelection } from "./selection";

export type ChoiceRowsProps<Item extends Selectable> = Parameters<typeof useSelection<Item>>[0] & {
  /** A function that stays the same between renders has only the rows drawn again whose choice changes. */
  renderRow(item: Item, isSelected: boolean): ReactNode;
};

const keyOf = (item: Selectable, index: number) => (item.id ? `item-${item.id}` : `row-${index}`);

/** What makes a list one to choose from: its caller draws the rows, and each press on them changes the selection. */
export function useChoiceRows<Item extends Selectable>({
  renderRow,
  underlayColor,
  multiSelect = true,
  ...options
}: ChoiceRowsProps<Item> & { underlayColor: string }) {
  const { selection, press } = useSelection({ ...options, multiSelect });
  const latestPress = useRef(press);
  latestPress.current = press;
  const onPress = useCallback((item: Item) => latestPress.current(item), []);

  const renderItem = ({ item }: { item: Item }) => (
    <ChoiceRow
      item={item}
      isSelected={!!item.id && selection.has(item.id)}
      role={multiSelect ? "checkbox" : "radio"}
      render={renderRow}
      onPress={onPress}
      underlayColor={underlayColor}
    />
  );
  return { keyExtractor: keyOf, renderItem };
}

type ChoiceRowProps = {
  item: Selectable;
  isSelected: boolean;
  role: "checkbox" | "radio";
  render(item: never, isSelected: boolean): ReactNode;
  onPress(item: never): void;
  underlayColor: string;
};

const ChoiceRow = memo(({ item, isSelected, role, render, onPress, underlayColor }: ChoiceRowProps) => (
  <PressableHighlight
    accessibilityRole={role}
    accessibilityState={{ checked: isSelected }}
    disabled={!item.id}
    onPress={() => onPress(item as never)}
    underlayColor={underlayColor}
    testID={`ListSelector item ${item.id}`}
  >
    {render(item as never, isSelected)}
  </PressableHighlight>
));
