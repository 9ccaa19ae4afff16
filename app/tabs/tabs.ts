import { sortBy } from "es-toolkit";
import { HomeIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/HomeIcon";
import { MenuExpandIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/MenuExpandIcon";
import type { FeatureTab } from "../core/navigation/screens";
import { featureTabs } from "../navigation/features";

const home: FeatureTab = {
  id: "HomeTab",
  tabLabel: "Home",
  accessibilityLabel: "navigation home",
  Icon: HomeIcon,
  initialRoute: "home",
};
const more: FeatureTab = {
  id: "MoreTab",
  tabLabel: "More",
  accessibilityLabel: "navigation settings",
  Icon: MenuExpandIcon,
  initialRoute: "more",
};

/** The features' tabs in the order in which they get a place in the bar. Any other one comes after them. */
const order = [
  "TransactionsTab",
  "CardsTab",
  "CompanyTab",
  "AlertsTab",
  "BudgetsTab",
  "SingleBudgetAdminTab",
  "SingleBudgetUserTab",
  "RewardsTab",
  "ReimbursementsTab",
  "AutomationRulesTab",
  "RequestsTab",
  "PeopleTab",
  "BillPaymentsTab",
  "SpendInsightsTab",
  "BankAccountsTab",
];
const rank = ({ id }: FeatureTab) => (order.includes(id) ? order.indexOf(id) : order.length);
const inOrder = sortBy(featureTabs, [rank]);

/** Between "Home" and "More" three have room. */
export const barTabs = [home, ...inOrder.slice(0, 3), more];

/** The tabs that "More" lists. */
export const moreTabs = inOrder.slice(3);
