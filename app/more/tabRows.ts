import { ProductAnalytics } from "../configuration/registries";
import { openScreen, wayTo } from "../core/navigation/openScreen";
import type { FeatureTab, TabId } from "../tabs/allTabs";
import { useFeatureTabs } from "../tabs/featureTabs";
import type { MenuRow } from "./MenuRows";
import type { MenuUser } from "./moreMenuQuery";

/** Where a company has one budget, it opens at once and not a list of it. */
function onlyBudget(user: MenuUser) {
  const { id: budgetId = "", permittedActions, myUserAllocations } = user?.company?.defaultBudget ?? {};
  const allocationId = myUserAllocations?.edges[0]?.node?.id;
  if (permittedActions?.updateAllocations) return () => openScreen("budgetManager", { budgetId });
  return allocationId ? () => openScreen("budgetPersonDetails", { allocationId }) : undefined;
}

/** What the menu does and says otherwise than the bar. */
const differences: {
  [tab in TabId]?: { title?: string; open?: (user: MenuUser) => (() => void) | undefined };
} = {
  RequestsTab: { title: "Funds Requests" },
  BillPaymentsTab: { title: "Bill Pay Payments" },
  SingleBudgetAdminTab: { open: onlyBudget },
  SingleBudgetUserTab: { open: onlyBudget },
};

function openTab({ id, initialRoute }: FeatureTab, user: MenuUser) {
  if (id === "RewardsTab") {
    const event = initialRoute === "customRewardsDashboard" ? "CustomRewardsDashboard" : "RewardsDashboard";
    ProductAnalytics.track(event, { fromMoreMenu: true });
  }
  const open = differences[id]?.open?.(user) || wayTo(initialRoute);
  open?.();
}

/** The tabs that have no place in the bar. */
export const useTabRows = (user: MenuUser): MenuRow[] =>
  useFeatureTabs().moreTabs.map((tab) => ({
    title: differences[tab.id]?.title ?? tab.tabLabel,
    Icon: tab.Icon,
    onPress: () => openTab(tab, user),
  }));
