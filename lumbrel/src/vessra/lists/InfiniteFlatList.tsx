import { PagedList, type PagedListProps } from "../../lists/PagedList";
import { LoadingIndicator } from "../LoadingIndicator/LoadingIndicator";
import { ItemSeparator } from "./ItemSeparator";

/** Stands at the end of a list while its next page is on its way. */
export const nextPageIndicator = <LoadingIndicator size="small" style={{ paddingVertical: 12 }} />;

/** Vessra's list for data that arrives page by page. */
export const InfiniteFlatList = <Item,>(props: PagedListProps<Item>) => (
  <PagedList testID="list" ItemSeparatorComponent={ItemSeparator} {...props} loadingIndicator={nextPageIndicator} />
);
