import { PressableHighlight } from "../../interaction/PressableHighlight";
import { SimpleSelectorCell, type SimpleSelectorCellProps } from "./SimpleSelectorCell";

/** What a selector shows, and gives back as it is when it is chosen. */
export type SelectorItem = Omit<SimpleSelectorCellProps, "isSelected" | "testID"> & {
  /** Tells the items of a selection apart. */
  key: string | number;
  isSharingFunds?: boolean;
};

type SelectorRowProps = {
  item: SelectorItem;
  isSelected: boolean;
  isMultiSelect: boolean;
  /** The row can't be pressed. A record's own `disabled` only greys its cell. */
  isBlocked?: boolean;
  onPress(): void;
  testID?: string;
};

export function SelectorRow({ item, isSelected, isMultiSelect, isBlocked, onPress, testID }: SelectorRowProps) {
  const { key, isSharingFunds, ...cell } = item;
  return (
    <PressableHighlight
      accessibilityRole={isMultiSelect ? "checkbox" : "radio"}
      accessibilityState={{ checked: isSelected }}
      disabled={isBlocked}
      onPress={onPress}
      underlayColor="rgba(0, 209, 188, 0.06)"
      testID={`${testID}-${key} button`}
    >
      <SimpleSelectorCell {...cell} isSelected={isSelected} testID={`${testID}-${key} cell`} />
    </PressableHighlight>
  );
}
