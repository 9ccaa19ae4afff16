import { FrozenReason } from "../schemaEnums";

/** For the holder of a card that no administrator has frozen, who may be one. Undefined where one has. */
export const causeOfFreeze = (reason: FrozenReason | null | undefined): string | undefined =>
  reason ? causes[reason] : undefined;

const causes: { [reason in FrozenReason]?: string } = {
  COMPANY_FROZEN: "Your card is frozen because your company's account is frozen.",
  OUT_OF_POLICY_COMPLIANCE: "To unfreeze your card, complete your transactions.",
  SUSPICIOUS_ACTIVITY: "This card was frozen due to suspicious activity.",
};

/** Why a card was stopped. It counts whatever the card's `frozen` says. */
export const frozenReasonFlags = (reason: FrozenReason | null | undefined) => ({
  isFrozenByOwner: reason === FrozenReason.FROZEN_BY_OWNER,
  isFrozenDueToSuspiciousActivity: reason === FrozenReason.SUSPICIOUS_ACTIVITY,
  /** Whatever holder and administrators do, it never pays again. */
  isCancelled: reason === FrozenReason.CONFIRMED_FRAUD || reason === FrozenReason.THREE_DS_REJECTED,
  /** Its holder can't undo it. */
  isFrozenByAdmin: !!reason && reason !== FrozenReason.FROZEN_BY_OWNER && reason !== FrozenReason.THREE_DS_REJECTED,
});
