/*
 * Shows the flat selector with single and with multiple choice. `Selecting` hands its child
 * function the selection props, which are spread onto the list.
 */
import { selectorItems } from "~/lumbrel/stories/sampleItems";
import { Selecting } from "~/lumbrel/stories/selections";
import { InfiniteFlatListSelector } from "../InfiniteFlatListSelector";

export default { title: "Vessra/InfiniteFlatListSelector" };

export const IsMultiSelectFalse = () => (
  <Selecting>
    {(selection) => <InfiniteFlatListSelector data={selectorItems} isMultiSelect={false} {...selection} />}
  </Selecting>
);
// Replaces the name derived from the export, which can't contain an equals sign.
IsMultiSelectFalse.storyName = "isMultiSelect = false";

export const IsMultiSelectTrue = () => (
  <Selecting>{(selection) => <InfiniteFlatListSelector data={selectorItems} isMultiSelect {...selection} />}</Selecting>
);
IsMultiSelectTrue.storyName = "isMultiSelect = true";
