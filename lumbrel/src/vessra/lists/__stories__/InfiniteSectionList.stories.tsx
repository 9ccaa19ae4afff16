/*
 * Shows `InfiniteSectionList` while fetching, at rest, and in its alternative style, with the same
 * sections and row renderer throughout.
 */
import { renderSampleItem, sections } from "~/lumbrel/stories/sampleItems";
import { InfiniteSectionList } from "../InfiniteSectionList";

export default { title: "Vessra/Infinite Section List" };

export const Loading = () => <InfiniteSectionList sections={sections} renderItem={renderSampleItem} fetchingNextPage />;
export const NumberedList = () => <InfiniteSectionList sections={sections} renderItem={renderSampleItem} />;
export const VessraStyle = () => (
  <InfiniteSectionList sections={sections} renderItem={renderSampleItem} useVessraStyle />
);
