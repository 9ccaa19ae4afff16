/*
 * Fixes the size of the base row in three variants, so that callers choose a component instead of
 * passing itemSize.
 */
import { BaseListItem, type ListItemProps } from "./BaseListItem";
import { ListItemSize } from "./settings";

/**
 * itemSize is also set after the spread, so the variant's own size wins.
 */
type SizedProps = Omit<ListItemProps, "itemSize">;

export const ListItemLarge = (props: SizedProps) => <BaseListItem {...props} itemSize={ListItemSize.Large} />;
export const ListItemNormal = (props: SizedProps) => <BaseListItem {...props} itemSize={ListItemSize.Normal} />;
export const ListItemSmall = (props: SizedProps) => <BaseListItem {...props} itemSize={ListItemSize.Small} />;

/** Vessra's list rows, from the largest to the smallest. */
export const ListItem = { Large: ListItemLarge, Normal: ListItemNormal, Small: ListItemSmall };
