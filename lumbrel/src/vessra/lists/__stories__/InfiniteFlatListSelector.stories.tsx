import { useState } from "react";
import { selectorItems } from "~/lumbrel/stories/sampleItems";
import { InfiniteFlatListSelector } from "../InfiniteFlatListSelector";
import type { SelectorItem } from "../SelectorRow";

export default { title: "Vessra/InfiniteFlatListSelector" };

function Selector({ isMultiSelect }: { isMultiSelect: boolean }) {
  const [selected, setSelected] = useState<SelectorItem[]>([]);
  return (
    <InfiniteFlatListSelector
      data={selectorItems}
      isMultiSelect={isMultiSelect}
      selectedItems={selected}
      onSelectedItemsChange={setSelected}
    />
  );
}

export const IsMultiSelectFalse = () => <Selector isMultiSelect={false} />;
IsMultiSelectFalse.storyName = "isMultiSelect = false";
export const IsMultiSelectTrue = () => <Selector isMultiSelect />;
IsMultiSelectTrue.storyName = "isMultiSelect = true";
