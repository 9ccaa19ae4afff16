import { useShowAlerts } from "~/app/core/alerts";
import { TrackBudgetEvent } from "~/app/core/analytics";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useDeleteBudget, useUnretireBudget } from "../changes/budgetMutations";
import type { BudgetToActOn } from "./useBudgetActionsData";

const retireFailures = {
  budget: { title: "Error deleting budget", message: "Unable to delete budget. Please try again later." },
  group: { title: "Retire failed", message: "Unable to retire group. Please try again later." },
};

/** Retires a budget or a group after a question, and takes it back. Either leads away from its screen. */
export function useRetiring() {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [deleteBudget] = useDeleteBudget();
  const [unretireBudget] = useUnretireBudget();

  function retire({ id, name, isBudgetGroup, ...budget }: BudgetToActOn) {
    const onConfirmRetire = () =>
      deleteBudget(
        { id },
        {
          onSuccess() {
            goBack();
            if (isBudgetGroup) showToast({ text: `${name} was retired.` });
            TrackBudgetEvent.DeleteCompleted();
          },
          onFailure() {
            TrackBudgetEvent.DeleteFailed();
            showCriticalAlert(isBudgetGroup ? retireFailures.group : retireFailures.budget);
          },
        },
      );
    TrackBudgetEvent.DeleteStarted();
    openScreen(isBudgetGroup ? "groupRetireConfirm" : "budgetRetireConfirm", {
      budgetCount: budget.budgetChildrenCount ?? 0,
      cardCount: budget.allCards?.totalCount ?? 0,
      userCount: budget.budgetMembersCount ?? 0,
      ownerCount: budget.budgetOwnersCount ?? 0,
      onConfirmRetire,
    });
  }

  const unretire = ({ id, name, isBudgetGroup }: BudgetToActOn) =>
    openScreen("budgetUnRetireConfirm", {
      isBudget: !isBudgetGroup,
      onConfirmUnretire: (restoreFunds, unfreezeCards) =>
        unretireBudget(
          { id, restoreFunds, unfreezeCards },
          {
            onSuccess() {
              goBack();
              showToast({ text: `${name} was un-retired.` });
            },
            onFailure: () =>
              showCriticalAlert({
                title: "Unretire failed",
                message: isBudgetGroup ? "Unable to unretire group. Please try again later." : undefined,
              }),
          },
        ),
    });
  return { retire, unretire };
}
