import { FrozenReason } from "../schemaEnums";

/** Why a card was stopped. It counts whatever the card's `frozen` says. */
export const frozenReasonFlags = (reason: FrozenReason | null | undefined) => ({
  isFrozenByOwner: reason === FrozenReason.FROZEN_BY_OWNER,
  isFrozenDueToSuspiciousActivity: reason === FrozenReason.SUSPICIOUS_ACTIVITY,
  /** Whatever holder and administrators do, it never pays again. */
  isCancelled: reason === FrozenReason.CONFIRMED_FRAUD || reason === FrozenReason.THREE_DS_REJECTED,
  /** Its holder can't undo it. */
  isFrozenByAdmin: !!reason && reason !== FrozenReason.FROZEN_BY_OWNER && reason !== FrozenReason.THREE_DS_REJECTED,
});
