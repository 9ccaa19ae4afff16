/*
 * Creates a budget's rule, or loads a stored one and edits it. Without a rule id the creator
 * collects a budget and values, and sends them once on Save. With an id the record is fetched
 * first, and the editor then sends each accepted change as it is made, without a Save button. The
 * editor copies the record into its state when it mounts, so a reload fetches the record again and
 * mounts a new editor. While there is no company or no record, a plain screen shows what the hooks
 * offer instead.
 */
import { useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { FormScreen, UnsavedChoices } from "~/app/core/components";
import { answerOf, gql, savesMeanwhile, useMutation, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { BudgetRuleDetailsFragment } from "~/generated/api";
import { NavigationButton, SelectionField, Text, useTheme } from "~/lumbrel/src";
import { RuleFields } from "../fields/RuleFields";
import { BUDGET_RULE_DETAILS_FRAGMENT } from "../lists/useRules";
import { type AutomationRulesSelection, inputOf, type RuleBudget, selectionsIn, withSelection } from "../selections";
import { useRulesCompany } from "../useRulesCompany";
import { DeleteRuleButton } from "./DeleteRule";
import { CREATE_BUDGET_RULE, UPDATE_BUDGET_RULE } from "./ruleMutations";
import { useRuleUpdates } from "./useRuleUpdates";

export const GET_BUDGET_RULE_QUERY = gql<"GetBudgetRule">`
  query GetBudgetRule($budgetRuleId: ID!) {
    rule: node(id: $budgetRuleId) {
      id
      ...BudgetRuleDetailsFragment
    }
  }
  ${BUDGET_RULE_DETAILS_FRAGMENT}
`;

/**
 * Without budgetRuleId a new rule is made. onCreated is called just for that case.
 */
type NewBudgetRuleProps = { budgetRuleId?: string; onCreated?(): void };

/** Makes the rule that fills in a budget's purchases, or shows and changes it. */
export function NewBudgetRule({ budgetRuleId = "", onCreated }: NewBudgetRuleProps) {
  const { goBack } = useCoreNavigation();
  const { companyId, canEdit, instead: withoutCompany } = useRulesCompany();
  // Serves as the editor's key. Raising it throws away the editor's state, including selections
  // and version.
  const [visit, setVisit] = useState(0);
  const {
    record: rule,
    instead,
    refetch,
  } = useRecord(GET_BUDGET_RULE_QUERY, "BudgetRule", {
    variables: { budgetRuleId },
    skip: !budgetRuleId,
    isLoadedOnce: true,
  });
  // The id defaults to an empty string, which also makes the query skip.
  if (companyId && !budgetRuleId) return <BudgetRuleCreator companyId={companyId} onCreated={onCreated} />;
  if (companyId && rule) {
    // The key changes after the refetch and not before: an editor mounted earlier would copy the
    // old record again. From visit 0, the fetch ends first and then key 1 mounts the new editor.
    const reload = () => void refetch().then(() => setVisit(visit + 1));
    return <BudgetRuleEditor key={visit} {...{ companyId, canEdit, rule, reload }} />;
  }
  return (
    <FormScreen header={<SubPageHeader navigationDismiss={goBack} />}>
      {companyId ? instead : withoutCompany}
    </FormScreen>
  );
}

/**
 * Keeps everything in local state until Save, so Cancel has nothing to undo.
 */
function BudgetRuleCreator({ companyId, onCreated }: { companyId: string; onCreated?(): void }) {
  const { colors } = useTheme();
  const { closeFlow } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [createRule] = useMutation(CREATE_BUDGET_RULE);
  const [budget, setBudget] = useState<RuleBudget>();
  const [selections, setSelections] = useState<AutomationRulesSelection[]>([]);

  // The values chosen so far belong to the former budget, so they are cleared along with the
  // switch. That also disables Save until the new budget has a value.
  const chooseBudget = () =>
    openScreen("automationRulesBudgetSelector", {
      companyId,
      isBudgetRule: true,
      onSingleBudgetSelected(chosen) {
        setBudget(chosen);
        setSelections([]);
      },
    });
  // Save is enabled by selections, and these can be made after a budget is chosen. The check still
  // has to be here for budget.id.
  function save() {
    if (!budget) return;
    createRule(
      { companyId, budgetId: budget.id, selections: inputOf(selections) },
      {
        onSuccess() {
          // The flow closes on success alone. After a failure the screen stays with the choices in
          // place, so Save can be pressed again.
          closeFlow();
          onCreated?.();
          showToast({ text: "Budget rule created." });
        },
        onFailure() {
          showCriticalAlert({
            title: "Error saving budget rule",
            message: "Could not save budget rule at this time. Please try again later.",
          });
        },
      },
    );
  }
  return (
    <FormScreen
      backgroundColor={colors.alternateBackground}
      header={
        <SubPageHeader
          title="New budget rule"
          LeftComponent={<NavigationButton.Cancel onPress={closeFlow} />}
          RightComponent={<NavigationButton.Save disabled={!selections.length} onPress={save} />}
        />
      }
    >
      <Text.BodySmallEmphasis style={styles.caption}>If a transaction hits this budget</Text.BodySmallEmphasis>
      <SelectionField label="Budget" value={budget?.name} hideSeparator onPress={chooseBudget} />
      {budget && (
        <>
          <Text.BodySmallEmphasis style={styles.caption}>Then make these field selections</Text.BodySmallEmphasis>
          <RuleFields
            key={budget.id}
            companyId={companyId}
            budget={budget}
            isBudgetRule
            selections={selections}
            onSelect={(selection) => setSelections((before) => withSelection(before, selection))}
          />
          {selections.length > 0 && <UnsavedChoices />}
        </>
      )}
    </FormScreen>
  );
}

/**
 * The rule is the record as last fetched. The editor reads it for its starting state, and reload
 * is the way to get newer values in.
 */
type BudgetRuleEditorProps = {
  companyId: string;
  canEdit: boolean;
  rule: BudgetRuleDetailsFragment & { id: string };
  reload(): void;
};

/**
 * Shows a change at once and saves it in the background. Without canEdit the fields get no handler
 * and the delete button is absent.
 */
function BudgetRuleEditor({ companyId, canEdit, rule, reload }: BudgetRuleEditorProps) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { id: budgetRuleId, budget } = rule;
  const name = budget?.name ?? "";
  // The version that the next update has to name. It is a ref because send must read the newest
  // value when it runs, and a change of it needs no render.
  const version = useRef(rule.version);
  const [updateRule] = useMutation(UPDATE_BUDGET_RULE, { context: savesMeanwhile });
  // The initializer runs once per mount, so a record fetched later doesn't overwrite what is on
  // screen until the key changes.
  const [selections, setSelections] = useState(() => selectionsIn(budget, rule.tags));
  const save = useRuleUpdates<AutomationRulesSelection[]>({
    kind: "budget",
    reload,
    async send(changed) {
      // The version is read when the update is sent, not when the change was made. If 4 goes out
      // and the answer says 5, the next update sends 5.
      const input = { companyId, budgetRuleId, selections: inputOf(changed), version: version.current };
      // If the answer carries no rule, the version becomes null. If answerOf throws, the
      // assignment is never reached and the old version stays.
      version.current = (await answerOf(updateRule, input))?.updateBudgetRule?.budgetRule?.version ?? null;
    },
  });

  // Returns false when the change would leave the rule without a value, and neither the state nor
  // the server hears of it. Otherwise the whole list is saved, not just the changed field.
  function change(selection: AutomationRulesSelection) {
    const changed = withSelection(selections, selection);
    if (!changed.length) return false;
    setSelections(changed);
    void save(changed);
  }
  return (
    <FormScreen
      backgroundColor={colors.alternateBackground}
      header={<SubPageHeader title={name} navigationDismiss={goBack} />}
    >
      {budget && (
        <RuleFields
          companyId={companyId}
          budget={{ id: budget.id, name }}
          isBudgetRule
          ruleName={name}
          selections={selections}
          onSelect={canEdit ? change : undefined}
        />
      )}
      {canEdit && <DeleteRuleButton companyId={companyId} ruleId={budgetRuleId} ruleName={name} isBudgetRule />}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ caption: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 8 } });
