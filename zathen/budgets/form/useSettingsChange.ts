/*
 * Saves edited settings in two steps: it asks for the budget's present state, and sends the update
 * only if nobody has changed the same settings meanwhile. The caller brings both the settings,
 * which decide what is compared, and the finished input, which is sent as it is.
 */
import { isEqual, pick } from "es-toolkit";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { useShowAlerts } from "~/app/core/alerts";
import { TrackBudgetEvent } from "~/app/core/analytics";
import { useLazyQuery, useStillSo } from "~/app/core/graphql";
import { useCoreNavigation } from "~/app/core/navigation";
import type { UpdateBudgetInput } from "~/generated/api";
import { useUpdateBudget } from "../changes/budgetMutations";
import { BUDGET_EDIT_QUERY, settingsOf } from "./budgetEditQuery";
import { replacedBy, type Settings } from "./budgetSettings";

/** Saves a budget's or a group's new settings, and leaves. */
export function useSettingsChange(periodId: string, saved: Settings, isGroup: boolean) {
  const { goBack } = useCoreNavigation();
  const { APM } = useFeatureAPM();
  const { showCriticalAlert } = useShowAlerts();
  const [updateBudget] = useUpdateBudget();
  const isStillSo = useStillSo();
  const [ask] = useLazyQuery(BUDGET_EDIT_QUERY, { errorPolicy: "all" });

  /** A colleague may have changed the same settings, or approved a higher limit. */
  const isAsSeen = (settings: Settings) =>
    isStillSo({
      ask: () => ask({ variables: { id: periodId } }),
      isSo({ edited: now }) {
        // Without a period and its budget there is nothing to compare, which counts as a change.
        if (now?.__typename !== "BudgetPeriod" || !now.budget) return false;
        // Only what this save would replace is compared. If just the name was edited, a
        // colleague's new target doesn't matter; if the target was edited, a new buffer does.
        const names = replacedBy(settings, saved);
        return isEqual(pick(settingsOf(now, now.budget), names), pick(saved, names));
      },
      title: isGroup ? "This group has changed" : "This budget has changed",
      leave: goBack,
    });

  /** To begin or to end its resets takes the backend a while. */
  return async (settings: Settings, input: UpdateBudgetInput, takesTime: boolean) => {
    // Has to be awaited before the update, or a colleague's change would be overwritten unseen.
    if (!(await isAsSeen(settings))) return;
    updateBudget(input, {
      onSuccess() {
        if (takesTime) {
          showCriticalAlert({
            title: "Budget update in progress",
            message: "We're in the process of updating the budget. Please check back later to see the changes.",
          });
        }
        // Only success leaves the screen; after a failure the edits are still there for another
        // try.
        goBack();
        TrackBudgetEvent.EditCompleted();
      },
      onFailure(error) {
        void APM.log.error("Error updating the budget", { error });
        TrackBudgetEvent.EditFailed();
        showCriticalAlert({
          title: "Error updating budget",
          message: "Failed to updated budget. Please try again later.",
        });
      },
    });
  };
}
