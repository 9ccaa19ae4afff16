import dayjs from "dayjs";
import type { CardExpiryFragment, CardStatusTagFragment } from "~/generated/api";
import { Tag } from "~/lumbrel/src/vessra/misc/Tag";
import { gql } from "../graphql/gql";
import { ActivationStatus, CardType } from "../schemaEnums";
import { frozenReasonFlags } from "./frozenReason";

export const CARD_EXPIRY_FRAGMENT = gql<"CardExpiryFragment">`
  fragment CardExpiryFragment on Card {
    id
    type
    fullExpirationDate
    userAllocation {
      id
      expiresAt
    }
  }
`;

export const CARD_STATUS_TAG_FRAGMENT = gql<"CardStatusTagFragment">`
  fragment CardStatusTagFragment on Card {
    id
    deleted
    frozen
    frozenReason
    blocked
    activationStatus
    ...CardExpiryFragment
  }
  ${CARD_EXPIRY_FRAGMENT}
`;

/** How long a card still pays. Its last day is written as in "31 01 2024"; without one it pays for good. */
function daysLeft(lastDay: string | null): number {
  const [day, month, year] = (lastDay?.match(/\d+/g) ?? []).map(Number);
  return day && month && year ? dayjs(new Date(year, month - 1, day + 1)).diff(dayjs(), "day", true) : Infinity;
}

/** Whether a card pays no more: its last day is over, or that of its money. A physical one can pay from another budget. */
export function hasExpired({ type, fullExpirationDate, userAllocation }: CardExpiryFragment): boolean {
  const moneyUntil = type !== CardType.PHYSICAL && userAllocation?.expiresAt;
  return daysLeft(fullExpirationDate) <= 0 || (!!moneyUntil && moneyUntil <= dayjs().unix());
}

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
  if (hasExpired(card)) return <Tag.Error text="Expired" />;
  return daysLeft(card.fullExpirationDate) < 32 ? <Tag.Warning text="Expiring soon" /> : null;
}
