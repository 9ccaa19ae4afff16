import { frozenReasonFlags, hasExpired } from "~/app/core/cards";
import { ActivationStatus, CardType } from "~/app/core/schemaEnums";
import type { CardFragment } from "~/generated/api";

/** What keeps a card from paying until somebody does something about it. Whoever froze their own card knows why. */
export type CardTrouble = "DELETED" | "CANCELED" | "NOT_ACTIVATED" | "BLOCKED" | "FROZEN_BY_OTHERS";

type Card = Pick<CardFragment, "deleted" | "activationStatus" | "blocked" | "frozen" | "frozenReason">;

export function troubleOf({ deleted, activationStatus, blocked, frozen, frozenReason }: Card): CardTrouble | undefined {
  const { isCancelled, isFrozenByOwner, isFrozenDueToSuspiciousActivity } = frozenReasonFlags(frozenReason);
  if (deleted) return "DELETED";
  if (isCancelled) return "CANCELED";
  if (activationStatus === ActivationStatus.NOT_ACTIVATED) return "NOT_ACTIVATED";
  if (blocked) return "BLOCKED";
  return frozen && !isFrozenByOwner && !isFrozenDueToSuspiciousActivity ? "FROZEN_BY_OTHERS" : undefined;
}

/** Whether its money can't be spent though nothing has to be done about that: its holder froze it, or it has expired. */
export const isAtRest = (card: CardFragment): boolean =>
  (!!card.frozen && frozenReasonFlags(card.frozenReason).isFrozenByOwner) || hasExpired(card);

export const isPhysical = ({ type }: Pick<CardFragment, "type">): boolean => type === CardType.PHYSICAL;

/** What pays for the card: a physical one follows its holder's choice. */
export const allocationOf = (card: Pick<CardFragment, "type" | "user" | "userAllocation">) =>
  isPhysical(card) ? card.user?.activeUserAllocation : card.userAllocation;
