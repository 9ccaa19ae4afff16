import { pressed } from "../../../lists/selection";
import { SelectableListItem, type SelectableListItemProps } from "../selectable-list-item/SelectableListItem";

/** What a selector shows, and gives back as it is when it is chosen. */
export type SelectorItem = Pick<SelectableListItemProps, "label" | "description" | "Icon" | "showDivider"> & {
  /** Tells the items of a selection apart. */
  key: string | number;
};

export type SelectorProps<Item extends SelectorItem> = {
  isMultiSelect?: boolean;
  /** The caller holds the choice, and passes back what `onSelectedItemsChange` is given. */
  selectedItems?: readonly Item[];
  onSelectedItemsChange(selectedItems: Item[]): void;
};

type SelectorRowProps<Item extends SelectorItem> = Required<SelectorProps<Item>> & { item: Item; index: number };

export function SelectorRow<Item extends SelectorItem>({ item, index, ...selector }: SelectorRowProps<Item>) {
  const { isMultiSelect, selectedItems, onSelectedItemsChange } = selector;
  return (
    <SelectableListItem
      id={String(index)}
      label={item.label}
      description={item.description}
      Icon={item.Icon}
      showDivider={item.showDivider}
      isSelected={selectedItems.some(({ key }) => key === item.key)}
      accessibilityRole={isMultiSelect ? "checkbox" : "radio"}
      onPress={() => onSelectedItemsChange(pressed(item, selectedItems, isMultiSelect))}
    />
  );
}
