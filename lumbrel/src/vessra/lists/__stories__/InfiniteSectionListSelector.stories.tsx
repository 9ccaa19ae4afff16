/*
 * Shows the sectioned selector with single and with multiple choice, holding the choice in local
 * state.
 */
import { useState } from "react";
import { selectorSections } from "~/lumbrel/stories/sampleItems";
import { InfiniteSectionListSelector } from "../InfiniteSectionListSelector";
import type { SelectorItem } from "../SelectorRow";

export default { title: "Vessra/InfiniteSectionListSelector" };

/**
 * The list is given the choice and reports the whole next one, so the state setter serves as the
 * callback directly. Each story starts with nothing chosen.
 */
function Selector({ isMultiSelect }: { isMultiSelect: boolean }) {
  const [selected, setSelected] = useState<SelectorItem[]>([]);
  return (
    <InfiniteSectionListSelector
      sections={selectorSections}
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
