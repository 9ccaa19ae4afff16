import { useFeatureAPM } from "~/app/core/APMProvider";
import { useShowAlerts } from "~/app/core/alerts";
import { TrackBudgetEvent } from "~/app/core/analytics";
import { useCoreNavigation } from "~/app/core/navigation";
import type { UpdateBudgetInput } from "~/generated/api";
import { useUpdateBudget } from "../changes/budgetMutations";

/** Saves a budget's new settings, and leaves. */
export function useSettingsChange() {
  const { goBack } = useCoreNavigation();
  const { APM } = useFeatureAPM();
  const { showCriticalAlert } = useShowAlerts();
  const [updateBudget] = useUpdateBudget();

  /** To begin or to end its resets takes the backend a while. */
  return (input: UpdateBudgetInput, takesTime: boolean) => {
    updateBudget(input, {
      onSuccess() {
        if (takesTime) {
          showCriticalAlert({
            title: "Budget update in progress",
            message: "We're in the process of updating the budget. Please check back later to see the changes.",
          });
        }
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
