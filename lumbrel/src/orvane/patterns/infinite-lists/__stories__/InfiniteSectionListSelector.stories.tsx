/*
 * Shows the sectioned selector for a single choice and for several, with `Selecting` supplying the
 * selection and its handler.
 */
import { selectorSections } from "~/lumbrel/stories/sampleItems";
import { Selecting } from "~/lumbrel/stories/selections";
import { InfiniteSectionListSelector } from "../InfiniteSectionListSelector";

export default { title: "Orvane/patterns/Infinite Section List Selector" };

export const IsMultiSelectFalse = () => (
  <Selecting>
    {(selection) => <InfiniteSectionListSelector sections={selectorSections} isMultiSelect={false} {...selection} />}
  </Selecting>
);
// Replaces the export's name in the list of stories, as an identifier can't hold spaces or an
// equals sign.
IsMultiSelectFalse.storyName = "isMultiSelect = false";

export const IsMultiSelectTrue = () => (
  <Selecting>
    {(selection) => <InfiniteSectionListSelector sections={selectorSections} isMultiSelect {...selection} />}
  </Selecting>
);
IsMultiSelectTrue.storyName = "isMultiSelect = true";
