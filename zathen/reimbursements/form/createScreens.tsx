/*
 * Opens the form on a fresh draft, either for a purchase or for a trip. The budget goes into the
 * draft, the remaining props go to the form. Only "MAPS" brings waypoints, and by them newDraft
 * decides on the miles: undefined with a route, an empty string to type into without one.
 */
import { ReimbursementType } from "~/app/core/schemaEnums";
import { newDraft } from "./draft";
import { ReimbursementForm } from "./ReimbursementForm";
import type { ReimbursementInputMethod } from "./start";
import { createDefaultWaypoints } from "./waypoints";

type CreateProps = { budgetId: string; userId: string; createdFromReimbursementsScreen?: boolean };

/** Asks for what somebody has bought with money of their own. */
export const ReimbursementPurchaseCreateScreen = ({ budgetId, ...props }: CreateProps) => (
  <ReimbursementForm {...props} initial={newDraft(ReimbursementType.PURCHASE, budgetId)} />
);

type MileageCreateProps = CreateProps & { inputMethod: ReimbursementInputMethod };

/** Asks for what somebody has driven. */
export const ReimbursementMileageCreateScreen = ({ budgetId, inputMethod, ...props }: MileageCreateProps) => (
  <ReimbursementForm
    {...props}
    initial={newDraft(
      ReimbursementType.MILEAGE,
      budgetId,
      inputMethod === "MAPS" ? createDefaultWaypoints() : undefined,
    )}
  />
);
