/*
 * Turns a saved reimbursement into the draft that the form edits, filling what is null with empty
 * values. The same conversion serves for comparing two answers of the server, so equal answers
 * must give equal drafts.
 */
import dayjs from "dayjs";
import { sortBy } from "es-toolkit";
import { ReimbursementType } from "~/app/core/schemaEnums";
import { assignmentOf } from "~/app/core/tags/assignments";
import type { ReimbursementDraft } from "./draft";
import type { SavedReimbursement } from "./formQueries";
import type { Waypoint } from "./waypoints";

/**
 * Sorts by the saved order, as the list may come in another one. A stop without coordinates stays
 * undefined instead of landing at 0, 0.
 */
const routeOf = ({ waypoints }: SavedReimbursement): Waypoint[] =>
  sortBy(waypoints ?? [], [({ order }) => order ?? 0]).map(({ id, address, coordinates }) => ({
    id,
    address: address ?? "",
    coordinates: coordinates ? { lat: coordinates.latitude ?? 0, lng: coordinates.longitude ?? 0 } : undefined,
  }));

/** A saved reimbursement as it begins to be edited. */
export function savedDraft(saved: SavedReimbursement): ReimbursementDraft {
  const { mileage, calculatedMileage, occurredAt } = saved;
  const waypoints = routeOf(saved);
  // With stops, 12 miles paid and 12 reckoned leave miles undefined, so they go on following the
  // route. With 14 paid, "14" is kept as typed.
  const isByRoute = waypoints.length > 0 && mileage === calculatedMileage;
  return {
    type: saved.type ?? ReimbursementType.PURCHASE,
    budgetId: saved.budget?.id ?? "",
    merchantName: saved.merchantName ?? "",
    amount: saved.amount ?? 0,
    miles: isByRoute ? undefined : String(mileage ?? ""),
    overrideNote: saved.overrideNote ?? "",
    waypoints: waypoints.length ? waypoints : undefined,
    date: occurredAt ? dayjs.unix(occurredAt).toDate() : undefined,
    note: saved.note ?? "",
    tags: (saved.tags ?? []).flatMap(assignmentOf),
    receipts: (saved.images ?? []).map(({ id, url, filename }) => ({
      id,
      filename,
      shownUrl: url ?? "",
      url: (url ?? "").split("?")[0] ?? "",
    })),
  };
}
