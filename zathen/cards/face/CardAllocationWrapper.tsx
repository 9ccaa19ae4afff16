import { StyleSheet, View } from "react-native";
import { CustomerSupport } from "~/app/configuration/registries";
import { useActivateBudget } from "~/app/core/cards";
import { openScreen } from "~/app/core/navigation";
import type { CardProps } from "./Card";
import { CardAllocation } from "./CardAllocation";
import { CardTroublePanel } from "./CardTroublePanel";
import { allocationOf, isAtRest, troubleOf } from "./cardState";

/** What a card can spend, or what has to be done before it can. Its holder chooses here from which budget it spends. */
export function CardAllocationWrapper({ card, currentUser, inactiveCard }: CardProps) {
  const chooseBudget = useChooseBudget(card);
  const trouble = troubleOf(card);
  // Nobody says who froze it, if there is no reason.
  if (trouble && !(trouble === "FROZEN_BY_OTHERS" && !card.frozenReason)) {
    return <CardTroublePanel {...{ card, currentUser, inactiveCard, trouble }} />;
  }
  const allocation = allocationOf(card);
  return (
    allocation && (
      <View style={isAtRest(card) && styles.dimmed}>
        <CardAllocation
          card={card}
          allocation={allocation}
          // What somebody chooses here counts for their own card, whosever they look at.
          onPress={card.user?.id === currentUser.id ? chooseBudget : undefined}
        />
      </View>
    )
  );
}

function useChooseBudget(card: CardProps["card"]) {
  const activateBudget = useActivateBudget(card.user?.id ?? "");
  const selectedBudgetId = allocationOf(card)?.budget?.id;
  type Budget = Parameters<typeof activateBudget>[0] & { name?: string | null };
  const onPress = (budget: Budget) => {
    void CustomerSupport.logEvent("Budget Selected", { "budget name": budget.name ?? "" });
    return activateBudget(budget);
  };
  return () => openScreen("budgetSelector", { selectedBudgetId, showBudgetFunds: false, onPress });
}

const styles = StyleSheet.create({ dimmed: { opacity: 0.21 } });
