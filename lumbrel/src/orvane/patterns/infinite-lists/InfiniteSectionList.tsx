/*
 * Gives the paged section list Orvane's headings and the same next-page indicator as the flat
 * list. Callers may bring their own heading, since their props are spread after it, but not their
 * own indicator.
 */
import { PagedSectionList, type PagedSectionListProps, type Section } from "../../../lists/PagedSectionList";
import type { ColorToken } from "../../foundation/color/tokens";
import { useOrvaneTheme } from "../../theme/orvaneTheme";
import { ListSectionHeader } from "../list-section-header/ListSectionHeader";
import { nextPageIndicator } from "./InfiniteFlatList";

type HeadingProps = { label: string; fullWidthDivider?: boolean; ground?: ColorToken; testID?: string };

/** A section's title, which hides the rows that pass below it. */
export const SectionHeading = ({ ground = "background", ...props }: HeadingProps) => (
  <ListSectionHeader {...props} style={{ backgroundColor: useOrvaneTheme().colors[ground] }} />
);

/**
 * A section without a key or without rows gets no heading, so no title stands alone above nothing.
 */
const heading = ({ section: { key, data } }: { section: Section<unknown> }) =>
  key && data.length > 0 && <SectionHeading label={key} />;

/** The same in sections. */
export const InfiniteSectionList = <Item, ItemSection extends Section<Item> = Section<Item>>(
  props: PagedSectionListProps<Item, ItemSection>,
) => (
  <PagedSectionList
    testID="InfiniteSectionList"
    renderSectionHeader={heading}
    {...props}
    loadingIndicator={nextPageIndicator}
  />
);
