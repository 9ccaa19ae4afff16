/*
 * Lists up to three rows below a card's own budget: the notifications, the other people who use
 * the card, and its policy. The budget comes from the caller, and only the notification settings
 * are queried here. The last two rows are left out when there is nobody else to name or no policy.
 */
import { useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { SelectionField } from "~/lumbrel/src";
import type { SingleCardBudget } from "./balance";
import { getNotificationString, SINGLE_CARD_BUDGET_NOTIFICATIONS_QUERY } from "./notifications";

type SingleCardBudgetRowsProps = { cardId: string; budget: SingleCardBudget; holderName?: string | null };

/** What one can settle for a card that has a budget of its own. */
export function SingleCardBudgetRows({ cardId, budget, holderName }: SingleCardBudgetRowsProps) {
  const { data } = useQuery(SINGLE_CARD_BUDGET_NOTIFICATIONS_QUERY);
  const { cardTargetExceeded, cardApproachingTarget } = data ?? {};
  const names = (budget.users?.edges ?? []).map(({ node }) => node?.displayName);
  // Drops people without a name and the holder, who is told apart by name. With the holder Ada,
  // `["Ada", null, "Bo", "Cy"]` becomes `Bo, Cy`.
  const others = names.filter((name) => name && name !== holderName).join(", ");
  return (
    <>
      <SelectionField
        label="Notifications"
        value={getNotificationString([...(cardTargetExceeded ?? []), ...(cardApproachingTarget ?? [])])}
        placeholder=""
        onPress={() => openScreen("cardNotificationSettingsSheet")}
      />
      {others && (
        <SelectionField
          label="Additional users"
          value={others}
          onPress={() => openScreen("additionalCardUsersSheet", { cardId })}
        />
      )}
      {budget.policy?.id && (
        <SelectionField
          label="Card policy"
          value=" "
          onPress={() => openScreen("viewBudgetPolicyModal", { budgetId: budget.id, isCard: true })}
        />
      )}
    </>
  );
}
