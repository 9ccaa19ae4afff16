/*
 * Declares every tab with its label, icon, first route and access rule, and works out from this
 * table which ones a user is offered. `buildDefaultTabOptions` resolves each first route, drops
 * the tabs without a reachable screen or without access, and leaves the order to `sortTabs`. The
 * rules read only the user's query data, so the same data and the same reachable screens give the
 * same tabs. A field that a new rule needs must also be in the query.
 */
import type { ComponentType } from "react";
import type { TabsQuery } from "~/generated/api";
import { OrvaneIcons } from "~/lumbrel/src/orvane/foundation/icon";
import { type RouteName, wayTo } from "../core/navigation/openScreen";
import { sortTabs } from "./sortTabs";

type TabsUser = NonNullable<TabsQuery["currentUser"]>;
type Company = NonNullable<TabsUser["company"]>;

type TabSettings = {
  tabLabel: string;
  Icon: ComponentType<{ fill?: string }>;
  /** What the tab opens with. Nobody gets the tab before the app has this screen. */
  initialRoute: RouteName | ((user: TabsUser) => RouteName);
  /** Whether somebody gets the tab, if not everybody does. */
  hasAccess?(user: TabsUser, permits: Permits): boolean | null | undefined;
  /** Its place in the bar, counted from 1, when nobody can move it. */
  fixedPosition?: number;
};

/**
 * Takes the name of an action, which the compiler checks against the generated type; `__typename`
 * is no action and is excluded.
 */
type Permits = (action: Exclude<keyof NonNullable<Company["permittedActions"]>, "__typename">) => boolean;

/**
 * Goes by whether the company has a default budget; the budgets themselves aren't counted here.
 * The three budget tabs all rely on it, so that a user gets at most one of them.
 */
const hasOneBudget = ({ company }: TabsUser) => Boolean(company?.defaultBudget);

/** The main places of the app, in the order in which they stand until somebody chooses their own. */
export const AllTabs = {
  HomeTab: {
    tabLabel: "Home",
    Icon: OrvaneIcons.Home,
    initialRoute: "home",
    fixedPosition: 1,
  },
  TransactionsTab: {
    tabLabel: "Transactions",
    Icon: OrvaneIcons.Transaction,
    initialRoute: "transactions",
  },
  /** No tab but a button in the bar's middle, which opens a sheet over the tab that somebody sees. */
  ActionMenuTab: {
    tabLabel: "Quick actions",
    Icon: OrvaneIcons.Add,
    initialRoute: "bottomTabsActionMenu",
    fixedPosition: 3,
    // Without this button the third place isn't left empty: the next movable tab moves up into it.
    hasAccess: ({ companyAdmin, budgetCount }) => companyAdmin || Boolean(budgetCount),
  },
  CardsTab: {
    tabLabel: "Virtual cards",
    Icon: OrvaneIcons.Cards,
    initialRoute: "walletScreen",
    // `viewOwnCards` is a must, and then one of the four others is enough. Somebody who may view
    // payments but not create budgets, with a `budgetCount` of 0 and no transaction, goes without
    // the tab; a single transaction brings it.
    hasAccess: ({ budgetCount, transactions }, permits) =>
      permits("viewOwnCards") &&
      (permits("budgetCreate") ||
        !permits("viewPayments") ||
        Boolean(budgetCount) ||
        Boolean(transactions?.edges.length)),
  },
  MoreTab: {
    tabLabel: "More",
    Icon: OrvaneIcons.MenuExpand,
    initialRoute: "more",
    fixedPosition: 5,
  },
  CompanyTab: {
    tabLabel: "Company",
    Icon: OrvaneIcons.AllCompanies,
    initialRoute: "Company",
    hasAccess: (_, permits) => permits("viewCreditInfoSummary") || permits("statementView") || permits("viewPayments"),
  },
  BudgetsTab: {
    tabLabel: "Budgets",
    Icon: OrvaneIcons.Budget,
    initialRoute: "budgets",
    hasAccess: (user, permits) => permits("viewBudgets") && !hasOneBudget(user),
  },
  SingleBudgetAdminTab: {
    tabLabel: "Budget",
    Icon: OrvaneIcons.Budget,
    initialRoute: "budgets",
    // The owner and the other users of a single budget get different labels for the same screen,
    // so this rule and the next must stay opposites.
    hasAccess: (user, permits) => permits("viewBudgets") && hasOneBudget(user) && user.budgetOwner,
  },
  SingleBudgetUserTab: {
    tabLabel: "Your Funds",
    Icon: OrvaneIcons.FinanceTools,
    initialRoute: "budgets",
    hasAccess: (user, permits) => permits("viewBudgets") && hasOneBudget(user) && !user.budgetOwner,
  },
  RewardsTab: {
    tabLabel: "Rewards",
    Icon: OrvaneIcons.Rewards,
    initialRoute: ({ company }) => (company?.isOnCustomAgreement ? "customRewardsDashboard" : "rewardsDashboard"),
    // A custom agreement is enough even where points are inactive, but the right to redeem is
    // needed in both cases.
    hasAccess: ({ company }, permits) =>
      permits("rewardsRedemptionRedeem") && (company?.rewardsPolicy?.isPointsActive || company?.isOnCustomAgreement),
  },
  ReimbursementsTab: {
    tabLabel: "Reimbursements",
    Icon: OrvaneIcons.Reimbursements,
    initialRoute: "ReimbursementsScreen",
    hasAccess: ({ company }) =>
      company?.reimbursementsInfo?.active || company?.reimbursementsInfo?.hasUsedReimbursements,
  },
  AutomationRulesTab: {
    tabLabel: "Automation Rules",
    Icon: OrvaneIcons.Organization,
    // A first route is given the user alone and not `permits`, so this one reads the permission
    // from the company itself.
    initialRoute: ({ company }) =>
      company?.permittedActions?.viewBudgets ? "automationRulesTabView" : "automationRules",
    hasAccess: (_, permits) => permits("automatedRulesView"),
  },
  RequestsTab: {
    tabLabel: "Requests",
    Icon: OrvaneIcons.Requests,
    initialRoute: "requests",
    hasAccess: (_, permits) => permits("viewAllocationRequests"),
  },
  PeopleTab: {
    tabLabel: "People",
    Icon: OrvaneIcons.Staff,
    initialRoute: "peopleScreen",
    hasAccess: (_, permits) => permits("userList"),
  },
  BillPaymentsTab: {
    tabLabel: "Bill Payments",
    Icon: OrvaneIcons.BillPay,
    initialRoute: "billPayments",
    hasAccess: ({ company }, permits) => company?.billPayInfo?.active && permits("viewBillPayNav"),
  },
  SpendInsightsTab: {
    tabLabel: "Insights",
    Icon: OrvaneIcons.Reports,
    initialRoute: "SpendInsights",
    // This right belongs to the user, not to the company, so `permits` can't answer for it.
    hasAccess: ({ permittedActions }) => permittedActions?.viewSpendReport,
  },
  BankAccountsTab: {
    tabLabel: "Bank Accounts",
    Icon: OrvaneIcons.Bank,
    initialRoute: "BankAccounts",
    hasAccess: ({ companyAdmin }, permits) => companyAdmin && permits("settingsEditBankAccountSettings"),
  },
} satisfies { [id: string]: TabSettings };

/**
 * `satisfies` checks the table without widening its type, so this is the union of the ids written
 * there and not just `string`.
 */
export type TabId = keyof typeof AllTabs;

/** A tab that somebody has. */
export type FeatureTab = Omit<TabSettings, "initialRoute" | "hasAccess"> & { id: TabId; initialRoute: RouteName };

/** The tabs that somebody gets as long as they haven't chosen an order. */
export function buildDefaultTabOptions(user: TabsUser): FeatureTab[] {
  // Only an explicit `true` counts: a missing company, a null or an absent action all mean no.
  const permits: Permits = (action) => user.company?.permittedActions?.[action] === true;
  // The entries come in the order in which the table is written, so moving one there changes the
  // default order. The type argument makes the optional settings readable on each entry, but turns
  // the ids into plain strings, hence the cast below.
  const tabs = Object.entries<TabSettings>(AllTabs).flatMap(([id, { hasAccess, initialRoute, ...tab }]) => {
    const route = typeof initialRoute === "function" ? initialRoute(user) : initialRoute;
    // A tab without `hasAccess` is for everybody, yet still needs a reachable screen. A null or
    // undefined answer from a rule counts as a refusal.
    const isOffered = wayTo(route) && (!hasAccess || hasAccess(user, permits));
    // `flatMap` drops the empty array, and with it the tab. The result carries the resolved route,
    // and `hasAccess` stays behind.
    return isOffered ? { ...tab, id: id as TabId, initialRoute: route } : [];
  });
  // Brings the fixed tabs to their places. Without quick actions and cards, Home, Transactions,
  // More, Company, Budgets becomes Home, Transactions, Company, Budgets, More.
  return sortTabs(tabs);
}
