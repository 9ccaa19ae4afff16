import dayjs from "dayjs";
import type { CardStatusTagFragment } from "~/generated/api";
import { Tag } from "~/lumbrel/src/vessra/misc/Tag";
import { gql } from "../graphql/gql";
import { ActivationStatus } from "../schemaEnums";
import { frozenReasonFlags } from "./frozenReason";

export const CARD_STATUS_TAG_FRAGMENT = gql<"CardStatusTagFragment">`
  fragment CardStatusTagFragment on Card {
    id
    deleted
    frozen
    frozenReason
    blocked
    activationStatus
    fullExpirationDate
  }
`;

/** How long a card still pays. Its last day is written as in "31 01 2024"; without one it pays for good. */
function daysLeft(lastDay: string | null): number {
  const [day, month, year] = (lastDay?.match(/\d+/g) ?? []).map(Number);
  return day && month && year ? dayjs(new Date(year, month - 1, day + 1)).diff(dayjs(), "day", true) : Infinity;
}

export const hasExpired = (lastDay: string | null): boolean => daysLeft(lastDay) <= 0;

type CardStatusTagProps = {
  card: CardStatusTagFragment;
  /** Whoever is frozen can use no card of theirs. */
  currentUserHasRestrictedPermissions?: boolean;
};

/** Why a card can't be used, or soon can't any more. */
export function CardStatusTag({ card, currentUserHasRestrictedPermissions: isRestricted = false }: CardStatusTagProps) {
  if (card.deleted) return <Tag.Neutral text="Deleted" />;
  if (frozenReasonFlags(card.frozenReason).isCancelled) return <Tag.Error text="Canceled" />;
  if (card.activationStatus === ActivationStatus.NOT_ACTIVATED && !isRestricted)
    return <Tag.Warning text="Not activated" />;
  if (card.blocked) return <Tag.Error text="Blocked" />;
  if (card.frozen || isRestricted) return <Tag.Neutral text="Frozen" />;
  if (hasExpired(card.fullExpirationDate)) return <Tag.Error text="Expired" />;
  return daysLeft(card.fullExpirationDate) < 32 ? <Tag.Warning text="Expiring soon" /> : null;
}
