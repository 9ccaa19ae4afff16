import { FrozenReason } from "../schemaEnums";

/** For the holder of such a card. No administrator has done it, and they may be one. */
export const frozenWithCompanyText = "Your card is frozen because your company's account is frozen.";

/** Why a card was stopped. It counts whatever the card's `frozen` says. */
export const frozenReasonFlags = (reason: FrozenReason | null | undefined) => ({
  isFrozenByOwner: reason === FrozenReason.FROZEN_BY_OWNER,
  isFrozenDueToSuspiciousActivity: reason === FrozenReason.SUSPICIOUS_ACTIVITY,
  /** Whatever holder and administrators do, it never pays again. */
  isCancelled: reason === FrozenReason.CONFIRMED_FRAUD || reason === FrozenReason.THREE_DS_REJECTED,
  /** No card of the company can pay. */
  isFrozenWithCompany: reason === FrozenReason.COMPANY_FROZEN,
  /** Its holder can't undo it. */
  isFrozenByAdmin: !!reason && reason !== FrozenReason.FROZEN_BY_OWNER && reason !== FrozenReason.THREE_DS_REJECTED,
});
