/*
 * Sets up a paged list in sections with one of two looks, which useVessraStyle chooses for the
 * lines and the headings together. A caller's own separator or heading replaces the default, as
 * the props are spread after it, but the loading indicator comes last and can't be replaced.
 */
import { PagedSectionList, type PagedSectionListProps, type Section } from "../../lists/PagedSectionList";
import { Divider, DividerVariant } from "../../orvane/patterns/divider/Divider";
import { nextPageIndicator } from "./InfiniteFlatList";
import { SectionHeader } from "./SectionHeader";

export type InfiniteSectionListProps<Item, ItemSection extends Section<Item> = Section<Item>> = PagedSectionListProps<
  Item,
  ItemSection
> & {
  /** Headings as bands, and lines over the whole width. */
  useVessraStyle?: boolean;
};

/**
 * Both lines are made once, outside the component: a new function on each render would be a new
 * component type to React, which would remount every line.
 */
const InsetLine = () => <Divider variant={DividerVariant.INSET_LEADING} insetValue={16} />;
const FullLine = () => <Divider variant={DividerVariant.FULL_WIDTH} />;

/**
 * A section without a key, or with no rows yet, gets no heading.
 */
const plainHeading = ({ section }: { section: Section<unknown> }) =>
  section.key && section.data.length > 0 && <SectionHeader label={section.key} />;
const bandHeading = ({ section }: { section: Section<unknown> }) =>
  section.key && section.data.length > 0 && <SectionHeader label={section.key} useVessraStyle />;

/** Vessra's list in sections for data that arrives page by page. */
export const InfiniteSectionList = <Item, ItemSection extends Section<Item> = Section<Item>>({
  useVessraStyle,
  ...props
}: InfiniteSectionListProps<Item, ItemSection>) => (
  <PagedSectionList
    testID="InfiniteSectionList"
    ItemSeparatorComponent={useVessraStyle ? FullLine : InsetLine}
    renderSectionHeader={useVessraStyle ? bandHeading : plainHeading}
    {...props}
    loadingIndicator={nextPageIndicator}
  />
);
