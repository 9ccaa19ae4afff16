/*
 * Provides the action behind each remedy: changing the card's limit, opening the budget or asking
 * for funds. The limit changes share changeLimit, which reports the outcome in a toast, and the
 * budget remedies share viewBudget. An action that needs a budget is missing when the purchase has
 * none, so callers must check before running it.
 */
import { useShowToast } from "~/app/core/alerts";
import { useUpdateVendorCard } from "~/app/core/cards";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { DeclinedTransactionFragment } from "~/generated/api";
import { formatUsCurrency, ToastType } from "~/lumbrel/src";
import type { Remedy } from "./remedy";

type Change = { amount: number; text: string; undo?(): void };

/** What each remedy does with the purchase as it is now: its card may have paid since. Some need a budget. */
export function useRemedies({ id, amount, card, budget }: DeclinedTransactionFragment) {
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  const [updateCard] = useUpdateVendorCard();
  // The new limit is the price of the declined purchase itself, not the old limit plus what was
  // lacking.
  const limit = { cardId: card?.id ?? "", needed: amount ?? 0 };

  const changeLimit = ({ amount, text, undo }: Change) =>
    updateCard(
      { cardId: limit.cardId, amount },
      {
        // The toast offers UNDO only if the change brought an undo. Undoing passes none, so it
        // cannot be undone in turn.
        onSuccess: () => showToast({ text, ...(undo && { action: undo, actionText: "UNDO", duration: 3500 }) }),
        onFailure: () => showToast({ text: "There was a problem changing card limit.", type: ToastType.ERROR }),
      },
    );

  const viewBudget =
    budget &&
    (() => {
      goBack();
      openScreen("budgetManager", { budgetId: budget.id });
    });

  // The satisfies clause demands an entry for each remedy.
  return {
    "view the budget": viewBudget,
    "raise the limit and view the budget":
      viewBudget &&
      (({ card }) => {
        // This card comes from the purchase handed in and hides the one from the render: if it
        // went from 1,000 to 900 meanwhile, UNDO restores 900.
        const former = card?.userAllocation?.availableFunds ?? 0;
        changeLimit({
          amount: limit.needed,
          text: `Card limit updated to ${formatUsCurrency(limit.needed)}.`,
          undo: () => changeLimit({ amount: former, text: `Card limit changed back to ${formatUsCurrency(former)}.` }),
        });
        // Does not wait for the update, whose toast appears once the answer is there.
        viewBudget();
      }),
    "raise the limit"() {
      changeLimit({ amount: limit.needed, text: "Card limit updated. Please retry previous transaction." });
      goBack();
      openScreen("cardDetailsScreen", { cardId: limit.cardId });
    },
    "request funds":
      budget &&
      (() => openScreen("requestFunds", { declinedTransactionId: id, budgetId: budget.id, onFinish: goBack })),
  } satisfies { [remedy in Remedy]: ((now: DeclinedTransactionFragment) => void) | null | undefined };
}
