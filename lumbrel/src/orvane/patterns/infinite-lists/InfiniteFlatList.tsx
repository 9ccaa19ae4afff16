import { PagedList, type PagedListProps } from "../../../lists/PagedList";
import { defaultSpacingTheme } from "../../foundation/spacing/spacing";
import { Divider, DividerVariant } from "../divider/Divider";
import { LoadingIndicator } from "../loading-indicator/LoadingIndicator";

/** Stands at the end of a list while its next page is on its way. */
export const nextPageIndicator = (
  <LoadingIndicator size="small" style={{ paddingVertical: defaultSpacingTheme.spacing1nHalf }} />
);

const separatorOf = (variant: DividerVariant) => () => <Divider variant={variant} testID={`divider-${variant}`} />;
const separators = {
  [DividerVariant.INSET]: separatorOf(DividerVariant.INSET),
  [DividerVariant.INSET_LEADING]: separatorOf(DividerVariant.INSET_LEADING),
  [DividerVariant.FULL_WIDTH]: separatorOf(DividerVariant.FULL_WIDTH),
};

export type InfiniteFlatListProps<Item> = PagedListProps<Item> & {
  /** Without it no lines stand between the rows. */
  dividerVariant?: DividerVariant;
};

/** Orvane's list for data that arrives page by page. */
export const InfiniteFlatList = <Item,>({ dividerVariant, ...props }: InfiniteFlatListProps<Item>) => (
  <PagedList
    testID="list"
    ItemSeparatorComponent={dividerVariant && separators[dividerVariant]}
    {...props}
    loadingIndicator={nextPageIndicator}
  />
);
