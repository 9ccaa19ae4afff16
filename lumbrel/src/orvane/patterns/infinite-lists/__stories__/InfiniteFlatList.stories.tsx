/*
 * Shows the paged list with each kind of line between its rows, with none, and while a next page
 * is being fetched.
 */
import { ordinals, renderSampleItem } from "~/lumbrel/stories/sampleItems";
import { DividerVariant } from "../../divider/Divider";
import { InfiniteFlatList } from "../InfiniteFlatList";

export default { title: "Orvane/patterns/Infinite Flat List" };

const list = { data: ordinals, renderItem: renderSampleItem };

export const FullWidthItemSeparators = () => <InfiniteFlatList {...list} dividerVariant={DividerVariant.FULL_WIDTH} />;
export const InsetItemSeparators = () => <InfiniteFlatList {...list} dividerVariant={DividerVariant.INSET} />;
export const InsetLeadingItemSeparators = () => (
  <InfiniteFlatList {...list} dividerVariant={DividerVariant.INSET_LEADING} />
);
/**
 * Nothing here ends the fetching, so the indicator stays in view.
 */
export const Loading = () => <InfiniteFlatList {...list} fetchingNextPage />;
export const NoItemSeparators = () => <InfiniteFlatList {...list} />;
