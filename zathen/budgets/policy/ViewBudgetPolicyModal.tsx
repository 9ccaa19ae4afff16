/*
 * Puts BudgetPolicy into a screen of its own, with a Cancel button in the header. The header
 * already carries the title, so isModal keeps the policy from repeating it. goBack serves both
 * Cancel and the step before a policy document opens.
 */
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { NavigationButton } from "~/lumbrel/src";
import { BudgetPolicy } from "./BudgetPolicy";

/** The policy of a budget, or of a card that spends from it. */
export function ViewBudgetPolicyModal({ budgetId, isCard = false }: { budgetId: string; isCard?: boolean }) {
  const { goBack } = useCoreNavigation();
  return (
    <FormScreen
      header={
        <SubPageHeader
          title={isCard ? "Card policy" : "Budget policy"}
          LeftComponent={<NavigationButton.Cancel onPress={goBack} />}
        />
      }
    >
      <BudgetPolicy budgetId={budgetId} isCard={isCard} isModal onViewPolicyDocument={goBack} />
    </FormScreen>
  );
}
