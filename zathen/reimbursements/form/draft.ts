import { isEqual } from "es-toolkit";
import { ReimbursementType } from "~/app/core/schemaEnums";
import type { TagValueAssignment } from "~/generated/api";
import { pointsOf, type Waypoint } from "./waypoints";

/** A picture that was uploaded. */
export type Receipt = {
  /** Missing until it belongs to a reimbursement. */
  id?: string;
  /** Where the app can read it: on the phone, or at a signed address. */
  shownUrl: string;
  /** By what the backend knows it. */
  url: string;
  filename: string | null;
};

/** A reimbursement as it stands in the form, be it new or saved. */
export type ReimbursementDraft = {
  type: ReimbursementType;
  budgetId: string;
  merchantName: string;
  /** In cents. That of a trip follows from its miles. */
  amount: number;
  /** As typed. Missing as long as they are those of the route. */
  miles?: string;
  /** Why they differ from those of the route. Counts beside typed miles alone, and waits for them else. */
  overrideNote: string;
  /** Missing where no map is asked. */
  waypoints?: readonly Waypoint[];
  date?: Date;
  /** The business purpose. */
  note: string;
  tags: readonly TagValueAssignment[];
  receipts: readonly Receipt[];
};

export const newDraft = (type: ReimbursementType, budgetId: string, waypoints?: Waypoint[]): ReimbursementDraft => ({
  type,
  budgetId,
  merchantName: "",
  amount: 0,
  miles: waypoints ? undefined : "",
  overrideNote: "",
  waypoints,
  date: type === ReimbursementType.PURCHASE ? new Date() : undefined,
  note: "",
  tags: [],
  receipts: [],
});

/** Another way has other miles. An empty stop leads nowhere yet. */
export const withRoute = (draft: ReimbursementDraft, waypoints: readonly Waypoint[]): ReimbursementDraft => ({
  ...draft,
  waypoints,
  miles: isEqual(pointsOf(waypoints), pointsOf(draft.waypoints ?? [])) ? draft.miles : undefined,
});

/** The fields of another budget are filled in anew. */
export const inBudget = (draft: ReimbursementDraft, budgetId: string): ReimbursementDraft =>
  budgetId === draft.budgetId ? draft : { ...draft, budgetId, tags: [] };

/** What the request depends on beside what was typed. */
export type Terms = {
  /** As they are paid. */
  miles: string;
  amount: number;
  /** A field of the budget that must be filled in, and isn't. */
  hasOpenField: boolean;
  /** There is an account to link first. */
  needsAccount: boolean;
  /** The submitter's part of the budget. */
  hasAllocation: boolean;
  /** It asks for more than the submitter has, which an edited one may not. */
  isOverFunds: boolean;
};

/** Whether all is there that somebody needs to ask for their money. */
export function canRequest(draft: ReimbursementDraft, terms: Terms): boolean {
  const { type, miles, overrideNote, waypoints, date, note, receipts, merchantName } = draft;
  const { amount, hasOpenField, needsAccount, hasAllocation, isOverFunds } = terms;
  const isComplete = note !== "" && amount > 0 && !hasOpenField && !needsAccount && hasAllocation && !isOverFunds;
  if (!isComplete || !date) return false;
  if (type === ReimbursementType.PURCHASE) {
    return merchantName.trim() !== "" && merchantName !== "0" && receipts.length > 0;
  }
  return (
    Number(terms.miles) > 0 && (!waypoints || (waypoints.length > 1 && (miles === undefined || overrideNote !== "")))
  );
}
