/*
 * Collects values for the fields that all budgets share and keeps them in local state until
 * somebody is done. Each pick in RuleFields goes through withSelection into the list of
 * selections. Done, which is disabled while that list is empty, leaves the screen and hands the
 * list to the caller; dismissing the screen drops it.
 */
import { useState } from "react";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { FieldSection, NavigationButton, SelectionField } from "~/lumbrel/src";
import { type AutomationRulesSelection, allBudgets, withSelection } from "../selections";
import { RuleFields } from "./RuleFields";

type AllBudgetsCustomFieldSelectionProps = {
  companyId: string;
  onAllBudgetsDone(selections: AutomationRulesSelection[]): void;
};

/** Fills in fields for the purchases of all budgets. */
export function AllBudgetsCustomFieldSelection(props: AllBudgetsCustomFieldSelectionProps) {
  const { goBack } = useCoreNavigation();
  const [selections, setSelections] = useState<AutomationRulesSelection[]>([]);
  // Goes back before it reports, because AutomationRulesBudgetSelector closes itself in this
  // callback and its goBack must not hit this screen.
  function finish() {
    goBack();
    props.onAllBudgetsDone(selections);
  }
  return (
    <FormScreen
      header={
        <SubPageHeader
          title="Field selections"
          navigationDismiss={goBack}
          RightComponent={<NavigationButton.Done disabled={!selections.length} onPress={finish} />}
        />
      }
    >
      <FieldSection>
        <SelectionField label="Budget" value={allBudgets} locked hideSeparator />
      </FieldSection>
      <RuleFields
        companyId={props.companyId}
        selections={selections}
        onSelect={(selection) => setSelections(withSelection(selections, selection))}
      />
    </FormScreen>
  );
}
