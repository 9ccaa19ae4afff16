/*
 * Retires and unretires a budget or a group. Either way a confirmation screen opens first, its
 * callback then asks for the budget again, and the change is sent only if the answer still matches
 * what the user was shown. Success leads back to the screen before, while a failure shows an alert
 * and stays.
 */
import { isEqual } from "es-toolkit";
import { useShowAlerts } from "~/app/core/alerts";
import { TrackBudgetEvent } from "~/app/core/analytics";
import { useLazyQuery, useStillSo } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { useDeleteBudget, useUnretireBudget } from "../changes/budgetMutations";
import { BUDGET_ACTIONS_QUERY, type BudgetToActOn } from "./useBudgetActionsData";

const retireFailures = {
  budget: { title: "Error deleting budget", message: "Unable to delete budget. Please try again later." },
  group: { title: "Retire failed", message: "Unable to retire group. Please try again later." },
};

/** What the question names. */
const partsOf = ({ retired, allCards, ...budget }: BudgetToActOn) => [
  retired,
  allCards?.totalCount,
  budget.budgetChildrenCount,
  budget.budgetMembersCount,
  budget.budgetOwnersCount,
];

/** Retires a budget or a group after a question, and takes it back. Either leads away from its screen. */
export function useRetiring() {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const isStillSo = useStillSo();
  const [ask] = useLazyQuery(BUDGET_ACTIONS_QUERY, { errorPolicy: "all" });
  const [deleteBudget] = useDeleteBudget();
  const [unretireBudget] = useUnretireBudget();

  // Guards both directions. It compares with the budget passed in when the question was opened,
  // not with a later render.
  const isAsSeen = (budget: BudgetToActOn) =>
    isStillSo({
      ask: () => ask({ variables: { budgetId: budget.id } }),
      // Both arrays list the retired state and the counts in the same order. If the question named
      // 3 members and the answer now has 4, they differ and nothing is sent. A new name alone
      // doesn't count, and an answer that is no Budget counts as a change.
      isSo: ({ budget: now }) => now?.__typename === "Budget" && isEqual(partsOf(now), partsOf(budget)),
      title: budget.isBudgetGroup ? "This group has changed" : "This budget has changed",
    });

  function retire(budget: BudgetToActOn) {
    const { id, name, isBudgetGroup } = budget;
    async function onConfirmRetire() {
      if (!(await isAsSeen(budget))) return;
      deleteBudget(
        { id },
        {
          onSuccess() {
            goBack();
            // A group's retirement is confirmed by a toast; for a budget, leaving the screen is
            // the sign.
            if (isBudgetGroup) showToast({ text: `${name} was retired.` });
            TrackBudgetEvent.DeleteCompleted();
          },
          onFailure() {
            TrackBudgetEvent.DeleteFailed();
            showCriticalAlert(isBudgetGroup ? retireFailures.group : retireFailures.budget);
          },
        },
      );
    }
    // Tracked when the question opens, so a start may have neither a completion nor a failure
    // after it, for instance when the budget has changed meanwhile.
    TrackBudgetEvent.DeleteStarted();
    // These are the counts that are compared again on confirming. A missing one is shown as 0.
    openScreen(isBudgetGroup ? "groupRetireConfirm" : "budgetRetireConfirm", {
      budgetCount: budget.budgetChildrenCount ?? 0,
      cardCount: budget.allCards?.totalCount ?? 0,
      userCount: budget.budgetMembersCount ?? 0,
      ownerCount: budget.budgetOwnersCount ?? 0,
      onConfirmRetire,
    });
  }

  function unretire(budget: BudgetToActOn) {
    const { id, name, isBudgetGroup } = budget;
    // Both choices are made on the confirmation screen and go into the mutation as they are.
    async function onConfirmUnretire(restoreFunds: boolean, unfreezeCards: boolean) {
      if (!(await isAsSeen(budget))) return;
      unretireBudget(
        { id, restoreFunds, unfreezeCards },
        {
          onSuccess() {
            goBack();
            showToast({ text: `${name} was un-retired.` });
          },
          // For a budget the alert has its title alone.
          onFailure: () =>
            showCriticalAlert({
              title: "Unretire failed",
              message: isBudgetGroup ? "Unable to unretire group. Please try again later." : undefined,
            }),
        },
      );
    }
    openScreen("budgetUnRetireConfirm", { isBudget: !isBudgetGroup, onConfirmUnretire });
  }
  return { retire, unretire };
}
