/*
 * Shows `InfiniteFlatList` while fetching, at rest, and after a failed page.
 */
import { ordinals, renderSampleItem } from "~/lumbrel/stories/sampleItems";
import { InfiniteFlatList } from "../InfiniteFlatList";

export default { title: "Vessra/Infinite Flat List" };

export const Loading = () => <InfiniteFlatList data={ordinals} renderItem={renderSampleItem} fetchingNextPage />;
export const NumberedList = () => <InfiniteFlatList data={ordinals} renderItem={renderSampleItem} />;
/**
 * Five rows keep the end of the list close, where `onEndReached` answers "failed".
 */
export const NextPageFailed = () => (
  <InfiniteFlatList data={ordinals.slice(0, 5)} renderItem={renderSampleItem} onEndReached={async () => "failed"} />
);
