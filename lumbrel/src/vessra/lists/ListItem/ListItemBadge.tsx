/*
 * Shows a row's badge only when it is both switched on and given a size; otherwise it draws
 * nothing.
 */
import { type BadgeSize, NotificationBadge } from "../../misc/NotificationBadge";

export type ListItemBadgeProps = { hasBadge?: boolean; badgeSize?: BadgeSize; badgeCount?: number };

export const ListItemBadge = ({ hasBadge, badgeSize, badgeCount }: ListItemBadgeProps) =>
  hasBadge && badgeSize ? <NotificationBadge badgeSize={badgeSize} badgeCount={badgeCount} /> : null;
