import dayjs from "dayjs";
import { upperFirst } from "es-toolkit";
import { inWords } from "../formatting/values";

/** Who may decide on a purchase or a reimbursement, or has done so: one place in its approval. */
export type Reviewer = {
  /** Some backends write it in lower case, like the type. */
  status?: string | null;
  approverType?: string | null;
  /** Who has decided. */
  user?: { id: string; displayName?: string | null } | null;
  eligibleReviewers?: readonly { id: string; displayName?: string | null }[] | null;
  /** Seconds, or a date as a text. */
  reviewedAt?: number | string | null;
};

const hasStatus = (status: "APPROVED" | "DENIED") => (reviewer: Reviewer) => reviewer.status?.toUpperCase() === status;
export const hasApproved = hasStatus("APPROVED");
export const hasDenied = hasStatus("DENIED");

/** "BUDGET_OWNER" reads "Budget owner". */
export function approverLabel({ approverType }: Reviewer): string {
  return upperFirst(inWords(approverType));
}

/** When somebody decided, in the phone's time. Nothing while they haven't. */
export function decisionDate({ reviewedAt }: Reviewer, format = "MMMM D, YYYY"): string {
  if (!reviewedAt) return "";
  return (typeof reviewedAt === "number" ? dayjs.unix(reviewedAt) : dayjs(reviewedAt)).format(format);
}
