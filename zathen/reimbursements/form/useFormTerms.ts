import { useEffect, useState } from "react";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { largestAmount } from "~/app/core/formatting";
import { useQuery } from "~/app/core/graphql";
import { ReimbursementType } from "~/app/core/schemaEnums";
import { usePaused } from "~/app/core/screenHooks";
import { useBankNotInUS } from "../bank/useBankNotInUS";
import { useDrivingRoute } from "../route/useDrivingRoute";
import type { ReimbursementDraft } from "./draft";
import { type FormBudget, REIMBURSEMENT_CREATE_QUERY, type SavedReimbursement } from "./formQueries";
import { getMileageRate, worthOf } from "./mileage";
import { savedDraft } from "./savedDraft";
import { pointsOf } from "./waypoints";

const keyOf = ({ waypoints = [] }: ReimbursementDraft) => JSON.stringify(pointsOf(waypoints));

/** The route's miles. Those of a saved one hold until somebody changes its stops. */
function useRoute(draft: ReimbursementDraft, saved?: SavedReimbursement) {
  const points = pointsOf(draft.waypoints ?? []);
  const state = useDrivingRoute(points);
  const showToast = useShowToast();
  useEffect(() => {
    // The form has just lost its miles, and whoever looks there doesn't see what the map says.
    if (state.problem === "noRoute") showToast({ text: "No route found!", type: ToastType.ERROR });
  }, [state.problem, showToast]);
  const isAsSaved = saved && saved.calculatedMileage != null && keyOf(draft) === keyOf(savedDraft(saved));
  return { points, state, miles: isAsSaved ? saved.calculatedMileage! : state.route?.miles };
}

/** All that follows from what stands in the form. */
export function useFormTerms(draft: ReimbursementDraft, userId: string, saved?: SavedReimbursement) {
  const isTrip = draft.type === ReimbursementType.MILEAGE;
  const route = useRoute(draft, saved);
  const routeMiles = route.miles || undefined; // none are no distance
  const miles = draft.miles ?? String(routeMiles ?? "");

  const variables = { budgetId: draft.budgetId, userId, tagValueAssignments: [...draft.tags] };
  const amount = usePaused(draft.amount); // which fields are required depends on it
  const { data, previousData, loading, instead } = useQuery(REIMBURSEMENT_CREATE_QUERY, {
    variables: { ...variables, amount: Math.min(amount, largestAmount) },
    fetchPolicy: "no-cache", // each answer brings fields of its own
    needs: ["reimbursementsInfo", "activeReimbursementBankAccount", "tagsForCreation"],
  });
  const [shownTags, setShownTags] = useState(draft.tags);
  if (data && shownTags !== draft.tags) setShownTags(draft.tags);
  const isBehind = shownTags !== draft.tags;
  // While the fields are filled in anew, the rest stays as it is.
  const answer = data ?? (previousData?.budget?.id === draft.budgetId ? previousData : undefined);
  const { currentUser, user } = answer ?? {};
  const info = currentUser?.company?.reimbursementsInfo;
  const budget: FormBudget | undefined = answer?.budget?.__typename === "Budget" ? answer.budget : undefined;
  const submitter = user?.__typename === "User" ? user : undefined;
  const allocation = submitter?.allocations?.edges[0]?.node;
  const account = submitter?.activeReimbursementBankAccount;

  const isOwn = currentUser?.id === userId;
  const isOutsideUS = useBankNotInUS(isOwn ? userId : "");
  const isPaidByBank = !!info?.active && !!info.achIsActive;
  const total = isTrip ? worthOf(miles, getMileageRate(info, draft.date)) : draft.amount;
  const hasOwnLimit = !(budget?.limitless && allocation?.shareBudgetFunds);
  return {
    budget,
    currentUserId: currentUser?.id ?? "",
    singleBudget: !!currentUser?.company?.defaultBudget,
    info,
    route,
    routeMiles,
    miles,
    amount: total,
    allocation,
    /** Where the money goes, for nobody but its owner. */
    lastFour: isOwn && isPaidByBank && account?.isActive ? (account.lastFour ?? undefined) : undefined,
    /** Nothing as long as it isn't known whether the account is abroad. */
    needsAccount: isOwn && isPaidByBank && !info.achIsFrozen && !account?.isActive && isOutsideUS === false,
    isOverFunds:
      !!saved && !saved.fundsTransferRequest && hasOwnLimit && total > Math.max(0, allocation?.availableFunds ?? 0),
    /** What somebody has just chosen isn't in the fields yet. */
    isFillingIn: isBehind && loading,
    /** Nor will it be by itself. */
    lacksFields: isBehind && !loading,
    /** What to show as long as the budget isn't known, or its fields. */
    instead,
  };
}

export type FormTerms = ReturnType<typeof useFormTerms>;
