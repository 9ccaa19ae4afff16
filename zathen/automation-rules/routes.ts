/*
 * Registers the screens for automation rules by name, each with a function that imports its code
 * when called. They fall into tab screens, one modal and overlays, and the editors' screens sit
 * together in a flow behind that modal.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";

/**
 * Both tab screens come from one module, which is loaded once however often this is called.
 */
const lists = () => import("./lists/AutomationRules");

export const tabScreens = featureScreens("automation-rules", {
  automationRules: () => lists().then((file) => file.AutomationRules),
  automationRulesTabView: () => lists().then((file) => file.AutomationRulesTabView),
});

/**
 * Not exported: these are reached through newRule, as in openScreen("newRule", { screen:
 * "newBudgetRule" }).
 */
const ruleScreens = featureScreens("automation-rules", {
  newBudgetRule: () => import("./editors/NewBudgetRule").then((file) => file.NewBudgetRule),
  newMerchantRule: () => import("./editors/NewMerchantRule").then((file) => file.NewMerchantRule),
  addBudgets: () => import("./editors/AddBudgets").then((file) => file.AddBudgets),
  editBudgetAndCustomFields: () =>
    import("./editors/EditBudgetAndCustomFields").then((file) => file.EditBudgetAndCustomFields),
  automationRulesBudgetSelector: () =>
    import("./fields/AutomationRulesBudgetSelector").then((file) => file.AutomationRulesBudgetSelector),
  allBudgetsCustomFieldSelection: () =>
    import("./fields/AllBudgetsCustomFieldSelection").then((file) => file.AllBudgetsCustomFieldSelection),
});

export const modals = featureScreens("automation-rules", { newRule: { Component: flowOf(ruleScreens) } });

export const overlays = featureScreens("automation-rules", {
  createAutomationRulePopup: () =>
    import("./lists/CreateAutomationRulePopup").then((file) => file.CreateAutomationRulePopup),
  deleteRulePopup: () => import("./editors/DeleteRule").then((file) => file.DeleteRulePopup),
});

/**
 * Merges the names and props into the navigation's own interface, so a screen added to one of the
 * groups above is known there without another entry.
 */
declare module "~/app/core/navigation" {
  interface Screens
    extends ScreensOf<typeof tabScreens>,
      ScreensOf<typeof ruleScreens>,
      ScreensOf<typeof modals>,
      ScreensOf<typeof overlays> {}
}
