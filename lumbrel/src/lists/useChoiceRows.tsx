import type { ReactNode } from "react";
import { PressableHighlight } from "../interaction/PressableHighlight";
import { type Selectable, useSelection } from "./selection";

export type ChoiceRowsProps<Item extends Selectable> = Parameters<typeof useSelection<Item>>[0] & {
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

  const renderItem = ({ item }: { item: Item }) => {
    const isSelected = !!item.id && selection.has(item.id);
    return (
      <PressableHighlight
        accessibilityRole={multiSelect ? "checkbox" : "radio"}
        accessibilityState={{ checked: isSelected }}
        disabled={!item.id}
        onPress={() => press(item)}
        underlayColor={underlayColor}
        testID={`ListSelector item ${item.id}`}
      >
        {renderRow(item, isSelected)}
      </PressableHighlight>
    );
  };
  return { keyExtractor: keyOf, renderItem };
}
