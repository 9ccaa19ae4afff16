/*
 * Shows a company's automation rules in two variants that share one frame: merchant rules alone,
 * or budget and merchant rules in tabs. Both get the company and the right to edit from
 * useRulesCompany, and show its instead while there is no companyId. The + New button opens a
 * popup, and the callbacks given to it open the matching editor. In the tabbed variant these also
 * bring the new rule's tab to the front.
 */
import { type PropsWithChildren, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CorvenaTab, CorvenaTabView } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { NavigationButton, StyledText } from "~/lumbrel/src";
import { useRulesCompany } from "../useRulesCompany";
import { BudgetAutomationRules, MerchantAutomationRules } from "./AutomationRulesList";

type RulesScreenProps = PropsWithChildren<{ text: string; canEdit: boolean; onNew(): void }>;

/**
 * Has no way back when it is the first screen, and no + New for whoever may not edit.
 */
function RulesScreen({ text, canEdit, onNew, children }: RulesScreenProps) {
  const { goBack, canGoBack } = useCoreNavigation();
  return (
    <View style={styles.fill}>
      <SubPageHeader
        title="Automation rules"
        navigationDismiss={canGoBack() ? goBack : undefined}
        RightComponent={canEdit && <NavigationButton.Custom label="+ New" onPress={onNew} />}
      />
      <StyledText.BodyMedium style={styles.text}>{text}</StyledText.BodyMedium>
      {children}
    </View>
  );
}

/**
 * showBudgets tells the editor which variant it was opened from; the list passes it too when a
 * stored rule is opened.
 */
const createMerchantRule = (showBudgets: boolean, onCreated?: () => void) =>
  openScreen("newRule", { screen: "newMerchantRule", params: { showBudgets, onCreated } });

/** The rules that go by a purchase's merchant, for whoever has nothing to do with budgets. */
export function AutomationRules() {
  const { companyId, canEdit, instead } = useRulesCompany();
  // Gives the popup no createBudgetRuleSelected, so it offers merchant rules alone.
  const add = () =>
    openScreen("createAutomationRulePopup", { createMerchantRuleSelected: () => createMerchantRule(false) });
  return (
    <RulesScreen
      text="Use rules to auto-populate your transaction fields based on merchant transaction data."
      canEdit={canEdit}
      onNew={add}
    >
      {companyId ? <MerchantAutomationRules companyId={companyId} showBudgets={false} /> : instead}
    </RulesScreen>
  );
}

/** The same, beside the rules that go by a purchase's budget. */
export function AutomationRulesTabView() {
  const { companyId, canEdit, instead } = useRulesCompany();
  // Tab 0 holds the budget rules and tab 1 the merchant rules. The callbacks below count on this
  // order, so it has to change together with the tabs.
  const [tab, setTab] = useState(0);
  const add = () =>
    openScreen("createAutomationRulePopup", {
      // The tab changes when the rule has been created, not when the kind is chosen, so giving up
      // leaves the tab as it was.
      createBudgetRuleSelected: () =>
        openScreen("newRule", { screen: "newBudgetRule", params: { onCreated: () => setTab(0) } }),
      createMerchantRuleSelected: () => createMerchantRule(true, () => setTab(1)),
    });
  return (
    <RulesScreen
      text="Use rules to auto-populate your transaction fields based on budget and merchant transaction data."
      canEdit={canEdit}
      onNew={add}
    >
      {companyId ? (
        <CorvenaTabView selectedIndex={tab} onIndexChange={setTab}>
          <CorvenaTab tabLabel="Budget rules">
            <BudgetAutomationRules companyId={companyId} />
          </CorvenaTab>
          <CorvenaTab tabLabel="Merchant rules">
            <MerchantAutomationRules companyId={companyId} showBudgets />
          </CorvenaTab>
        </CorvenaTabView>
      ) : (
        instead
      )}
    </RulesScreen>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, text: { paddingHorizontal: 24, paddingBottom: 16 } });
