/*
 * Gives the form one function that creates a budget from the draft, the terms and the kind that
 * createInput takes. Success closes the form, and failure leaves it open with an alert.
 */
import { useFeatureAPM } from "~/app/core/APMProvider";
import { useShowAlerts } from "~/app/core/alerts";
import { TrackBudgetEvent } from "~/app/core/analytics";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useCreateBudget } from "../changes/budgetMutations";
import { createInput } from "./newBudget";

/** Makes the budget, and leads to it. */
export function useCreation() {
  const { closeFlow } = useCoreNavigation();
  const { APM } = useFeatureAPM();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [createBudget] = useCreateBudget();

  return (...filledIn: Parameters<typeof createInput>) =>
    createBudget(createInput(...filledIn), {
      onSuccess({ data }) {
        const budgetId = data?.createBudget?.newBudgetEdge?.node?.id;
        // The form closes before the new budget opens. An answer without an id still closes it and
        // shows the toast, but opens nothing.
        closeFlow();
        showToast({ text: "Budget created." });
        if (budgetId) openScreen("budgetManager", { budgetId });
        TrackBudgetEvent.CreateCompleted();
      },
      onFailure(error) {
        void APM.log.error("Error creating budget", { error });
        TrackBudgetEvent.CreateFailed();
        showCriticalAlert({ title: "Failed to create budget", message: error.said ?? error.message });
      },
    });
}
