/*
 * Sends the draft as a new reimbursement or as an update, with one mutation for purchases and one
 * for trips. An update first asks the server whether the reimbursement is still as the form saw
 * it, then saves, and then asks for approval again if it is still denied. The form is left only
 * after the last of these steps has succeeded; an ordinary failure shows an alert and leaves the
 * input in place.
 */
import { isEqual } from "es-toolkit";
import { useRef } from "react";
import { useShowAlerts } from "~/app/core/alerts";
import { TrackReimbursementEvents } from "~/app/core/analytics";
import { gql, type RequestError, useLazyQuery, useMutation, useStillSo } from "~/app/core/graphql";
import { openInTab, useCoreNavigation } from "~/app/core/navigation";
import { ReimbursementStatus, ReimbursementType } from "~/app/core/schemaEnums";
import type { ReimbursementDraft } from "./draft";
import { REIMBURSEMENT_EDIT_QUERY, type SavedReimbursement } from "./formQueries";
import { errorCreatingReimbursementAlert, errorUpdatingReimbursementAlert, overDailyLimitAlert } from "./requestAlerts";
import { savedDraft } from "./savedDraft";
import { createWaypointInputs, pointsOf } from "./waypoints";

export const CREATE_REIMBURSEMENT_FOR_PURCHASE = gql<"CreateReimbursementForPurchaseMutation">`
  mutation CreateReimbursementForPurchaseMutation($input: CreateReimbursementForPurchaseInput!) {
    createReimbursementForPurchase(input: $input) {
      reimbursement {
        id
      }
    }
  }
`;

export const CREATE_REIMBURSEMENT_FOR_MILEAGE = gql<"CreateReimbursementForMileageMutation">`
  mutation CreateReimbursementForMileageMutation($input: CreateReimbursementForMileageInput!) {
    createReimbursementForMileage(input: $input) {
      reimbursement {
        id
      }
    }
  }
`;

export const UPDATE_REIMBURSEMENT_FOR_PURCHASE = gql<"UpdateReimbursementForPurchaseMutation">`
  mutation UpdateReimbursementForPurchaseMutation($input: UpdateReimbursementForPurchaseInput!) {
    updateReimbursementForPurchase(input: $input) {
      reimbursement {
        id
        status
      }
    }
  }
`;

export const UPDATE_REIMBURSEMENT_FOR_MILEAGE = gql<"UpdateReimbursementForMileageMutation">`
  mutation UpdateReimbursementForMileageMutation($input: UpdateReimbursementForMileageInput!) {
    updateReimbursementForMileage(input: $input) {
      reimbursement {
        id
        status
      }
    }
  }
`;

export const RESUBMIT_REIMBURSEMENT = gql<"ResubmitReimbursementMutation">`
  mutation ResubmitReimbursementMutation($input: ResubmitReimbursementInput!) {
    resubmitReimbursement(input: $input) {
      reimbursement {
        id
      }
    }
  }
`;

/** What the form knows beside what was typed. */
export type Reckoned = {
  /** As they are paid. */
  miles: string;
  /** Those of the route. */
  routeMiles?: number;
  /**
   * Sent with each new reimbursement, but with an update only when the budget has changed.
   */
  userAllocationId: string;
};

/**
 * The part that purchases and trips share. The date goes out in whole seconds, and without one the
 * present moment is taken. Receipts lose their shownUrl, which is for display only.
 */
function contentOf({ note, date, tags, receipts }: ReimbursementDraft) {
  return {
    note,
    occurredAt: Math.floor((date ?? new Date()).getTime() / 1000),
    images: receipts.map(({ id, url, filename }) => ({ id, url, filename })),
    tagValueAssignments: [...tags],
  };
}

const purchaseOf = (draft: ReimbursementDraft) => ({
  ...contentOf(draft),
  amount: draft.amount,
  merchantName: draft.merchantName,
});

/**
 * The explanation goes along only with typed miles. When the route decides, a note left over from
 * earlier typing is dropped, and an empty one is sent as undefined.
 */
const tripOf = (draft: ReimbursementDraft, { miles, routeMiles }: Reckoned) => ({
  ...contentOf(draft),
  mileage: Number(miles),
  waypoints: createWaypointInputs(draft.waypoints ?? []),
  calculatedMileage: routeMiles,
  overrideNote: draft.miles === undefined ? undefined : draft.overrideNote || undefined,
});

/** All that the form sends, as a colleague leaves it. */
function editableOf(saved: SavedReimbursement) {
  // Receipts are compared by id, so a picture whose address has changed doesn't pass for a
  // colleague's change. Stops are compared by their points instead of their full entries.
  const { receipts, waypoints = [], ...others } = savedDraft(saved);
  return { ...others, receipts: receipts.map(({ id }) => id), stops: pointsOf(waypoints) };
}

type Options = {
  /** The one that is edited. */
  saved?: SavedReimbursement;
  createdFromReimbursementsScreen?: boolean;
};

/** Sends what the form holds, and leaves it. */
export function useSaveReimbursement({ saved, createdFromReimbursementsScreen }: Options) {
  const { goBack, closeFlow } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [createPurchase] = useMutation(CREATE_REIMBURSEMENT_FOR_PURCHASE);
  const [createTrip] = useMutation(CREATE_REIMBURSEMENT_FOR_MILEAGE);
  const [updatePurchase] = useMutation(UPDATE_REIMBURSEMENT_FOR_PURCHASE);
  const [updateTrip] = useMutation(UPDATE_REIMBURSEMENT_FOR_MILEAGE);
  const [resubmit] = useMutation(RESUBMIT_REIMBURSEMENT);
  const isStillSo = useStillSo();
  // With this policy, data that arrive together with errors are still handed on to the comparison.
  const [askAnew] = useLazyQuery(REIMBURSEMENT_EDIT_QUERY, { errorPolicy: "all" });
  // Set once an update has gone through. From then on the server's version differs from the one
  // the form began with through our own change, so comparing again would stop somebody whose
  // second step failed and who presses once more.
  const isUpdated = useRef(false);

  /** Where somebody finds what they have asked for. */
  const showList = () => {
    if (!createdFromReimbursementsScreen) openInTab("ReimbursementsTab", ["ReimbursementsScreen"]);
  };

  function onFailure({ reason, isUnanswered }: RequestError) {
    // Without an answer, nobody knows whether the new request was stored. An alert to try again
    // could lead to filing it twice, so the list is shown, where it can be looked up. An update
    // names an existing id and gets the usual alert.
    if (isUnanswered && !saved) return showList();
    const usual = saved ? errorUpdatingReimbursementAlert : errorCreatingReimbursementAlert;
    showCriticalAlert(reason === "reimbursementLimit" ? overDailyLimitAlert : usual);
  }

  function create(draft: ReimbursementDraft, reckoned: Reckoned) {
    const isTrip = draft.type === ReimbursementType.MILEAGE;
    // The flow is closed before the list opens, and only here, so that after a refusal the form is
    // still there with all that was typed.
    const onSuccess = () => {
      TrackReimbursementEvents[isTrip ? "MileageCreated" : "PurchaseCreated"]();
      closeFlow();
      showList();
      showToast({ text: "Reimbursement created successfully!" });
    };
    const { userAllocationId } = reckoned;
    if (isTrip) createTrip({ ...tripOf(draft, reckoned), userAllocationId }, { onSuccess, onFailure });
    else createPurchase({ ...purchaseOf(draft), userAllocationId }, { onSuccess, onFailure });
  }

  /**
   * All of the form is sent: what a colleague has changed or decided meanwhile would be undone. Whoever mends what was denied
   * goes on, also when the denial was taken back.
   */
  const isAsSeen = (seen: SavedReimbursement) =>
    isStillSo({
      ask: () => askAnew({ variables: { reimbursementId: seen.id } }),
      // If it is gone or not readable as a reimbursement, it doesn't count as unchanged. A denied
      // one may have moved to another status, but its content must still match; for others both
      // must be the same.
      isSo: ({ reimbursement: now }) =>
        now?.__typename === "Reimbursement" &&
        (seen.status === ReimbursementStatus.DENIED || now.status === seen.status) &&
        isEqual(editableOf(now), editableOf(seen)),
      title: "This request has changed",
      leave: goBack,
    });

  async function update(saved: SavedReimbursement, draft: ReimbursementDraft, reckoned: Reckoned) {
    const { id, status: before, budget, fundsTransferRequest } = saved;
    // Stops without sending when the answer differs; isStillSo deals with telling the user and
    // leaving.
    if (!isUpdated.current && !(await isAsSeen(saved))) return;
    const isTrip = draft.type === ReimbursementType.MILEAGE;
    const leave = () => {
      showToast({ text: "Reimbursement updated successfully." });
      goBack();
    };
    /** An administrator may have taken the denial back, or the asker have asked again elsewhere. */
    const goOn = (status: ReimbursementStatus | null = before) => {
      isUpdated.current = true; // also when it can't be asked for again yet
      // Decided by the status that the update returned, not by the earlier one: if it was denied
      // before and no longer is, there is nothing to resubmit. An answer without a status falls
      // back to the earlier one.
      if (status !== ReimbursementStatus.DENIED) return leave();
      const onResubmitted = () => {
        TrackReimbursementEvents[isTrip ? "MileageResubmitted" : "PurchaseResubmitted"]();
        leave();
      };
      // A failure here leaves the update saved and the form open. Pressing again repeats the
      // update without the comparison and then comes back to this step.
      resubmit({ id }, { onSuccess: onResubmitted, onFailure });
    };
    // Undefined leaves the allocation out of the request while the budget stays the same.
    const userAllocationId = draft.budgetId === budget?.id ? undefined : reckoned.userAllocationId;
    // The draft doesn't carry fundsTransferRequest, so it is passed back as it was loaded.
    const target = { id, userAllocationId, fundsTransferRequest };
    if (isTrip) {
      updateTrip(
        { ...tripOf(draft, reckoned), ...target },
        { onSuccess: ({ data }) => goOn(data?.updateReimbursementForMileage?.reimbursement?.status), onFailure },
      );
    } else {
      updatePurchase(
        { ...purchaseOf(draft), ...target },
        { onSuccess: ({ data }) => goOn(data?.updateReimbursementForPurchase?.reimbursement?.status), onFailure },
      );
    }
  }

  return (draft: ReimbursementDraft, reckoned: Reckoned) => {
    // Not awaited: callers get nothing back, and the outcome shows only in toasts, alerts and
    // navigation.
    if (saved) void update(saved, draft, reckoned);
    else create(draft, reckoned);
  };
}
