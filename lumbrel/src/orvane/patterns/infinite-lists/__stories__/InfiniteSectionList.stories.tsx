/*
 * Shows the sectioned list at rest and with a fetch that never ends, which keeps the next-page
 * indicator in view.
 */
import { renderSampleItem, sections } from "~/lumbrel/stories/sampleItems";
import { InfiniteSectionList } from "../InfiniteSectionList";

export default { title: "Orvane/patterns/Infinite Section List" };

export const Loading = () => <InfiniteSectionList sections={sections} renderItem={renderSampleItem} fetchingNextPage />;
export const SectionList = () => <InfiniteSectionList sections={sections} renderItem={renderSampleItem} />;
