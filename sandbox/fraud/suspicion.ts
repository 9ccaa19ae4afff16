import type { Types } from "~/generated/api";

type Transaction = Types["Transaction"];

/** Its card's holder has said that it wasn't theirs. Then it takes nobody's money, and nobody has to complete it. */
export const isReported = ({ fraudReview }: Transaction): boolean => Boolean(fraudReview?.isFraud);

/** Its card's holder hasn't said yet whether it was theirs. */
export const isSuspicious = ({ fraudReview }: Transaction): boolean =>
  Boolean(fraudReview?.fraudConfidence) && fraudReview?.isFraud == null;

/** Its holder has reported it, or refused a payment with it: it never pays again. */
export const isStoppedForFraud = ({ frozenReason }: Types["Card"]): boolean =>
  frozenReason === "CONFIRMED_FRAUD" || frozenReason === "THREE_DS_REJECTED";
