/*
 * Shows what a merchant's rule fills in and passes changes up to the editor that owns the list.
 * Without budgets the fields stand here directly. With budgets there is a row for each, and
 * screens opened from here add, edit or remove them. Those screens hold callbacks from the render
 * in which they were opened, so the callbacks read the current props through a ref. A missing
 * onChange makes all of it read-only.
 */
import { useRef } from "react";
import { StyleSheet } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { openScreen } from "~/app/core/navigation";
import { SelectionField, SentenceButton, Text } from "~/lumbrel/src";
import { RuleFields } from "../fields/RuleFields";
import { AutomationRuleListItem } from "../lists/AutomationRulesList";
import { type AutomationRulesSelection, ofBudget, rowsOf, withSelection } from "../selections";

type MerchantSelectionsProps = {
  companyId: string;
  budgetCount: number;
  showBudgets: boolean;
  /** Of a stored rule. */
  ruleName?: string;
  selections: AutomationRulesSelection[];
  /** Undefined for whoever may only read rules. */
  onChange?(selections: AutomationRulesSelection[]): void;
};

/** What a merchant's rule fills in: one row for each budget, or the fields themselves. */
export function MerchantSelections(props: MerchantSelectionsProps) {
  const { companyId, budgetCount, showBudgets, ruleName, selections, onChange } = props;
  const { showToast } = useShowAlerts();
  const isStored = ruleName !== undefined;
  // The screens above go on changing the rule, as it is then.
  const latest = useRef(props);
  // Refreshed at each render. A callback that used props directly would build on the list from
  // when its screen was opened, and a second change there would undo the first.
  latest.current = props;
  const set = (changed: AutomationRulesSelection[]) => latest.current.onChange?.(changed);

  /** A stored rule has to fill in something: its last field keeps its value. */
  function select(selection: AutomationRulesSelection): AutomationRulesSelection[] | false {
    // When a stored rule has one value left and that is cleared, the list comes out empty and
    // false goes back with nothing changed. A new rule may become empty again.
    const changed = withSelection(latest.current.selections, selection);
    if (isStored && !changed.length) return false;
    set(changed);
    return changed;
  }

  if (!showBudgets) {
    return (
      <>
        <Text.Caption style={styles.caption}>Select options below for this merchant rule.</Text.Caption>
        <RuleFields companyId={companyId} selections={selections} ruleName={ruleName} onSelect={onChange && select} />
      </>
    );
  }

  const rows = rowsOf(selections);
  // Rows without a budget id drop out here, as ?? [] adds nothing to a flatMap.
  const usedBudgetIds = rows.flatMap(({ budgetId }) => budgetId ?? []);
  // True when a row has no budget id. With rows for "a" and for no budget, 1 id is less than 2
  // rows, so the rule holds for all budgets and the button for adding one is hidden.
  const holdsForAll = usedBudgetIds.length < rows.length;
  // What was added for single budgets is appended to the rule's list, while an answer for all
  // budgets replaces the list.
  const add = () =>
    openScreen("addBudgets", {
      companyId,
      ruleName,
      usedBudgetIds,
      budgetCount,
      onDone: (added) => set([...latest.current.selections, ...added]),
      onAllBudgetsDone: set,
    });
  // The selections in the row are just that budget's, and shadow the whole list of the same name.
  // Changes are therefore made on the latest whole list, and removal filters it by budget id. The
  // last row of a stored rule gets no onRemove, as the rule would be left empty.
  const edit = ({ budgetId, budgetName, selections }: (typeof rows)[number]) =>
    openScreen("editBudgetAndCustomFields", {
      companyId,
      ruleName,
      budgetId,
      budgetName,
      selections,
      onSelect:
        onChange &&
        ((selection) => {
          // Works on the whole rule, so the answer is cut down to this budget before it goes back.
          // A refusal passes through as false.
          const changed = select(selection);
          if (changed && !isStored) showToast({ text: "Changes have been saved." });
          return changed && ofBudget(changed, budgetId);
        }),
      onRemove:
        onChange && !(isStored && rows.length === 1)
          ? () => set(latest.current.selections.filter((one) => one.budgetId !== budgetId))
          : undefined,
    });
  return (
    <>
      {isStored ? (
        <Text.SectionHeader style={styles.caption}>Budget Selections</Text.SectionHeader>
      ) : (
        <Text.BodySmallEmphasis style={styles.caption}>Then make these budget selections</Text.BodySmallEmphasis>
      )}
      {rows.map((row) => (
        <AutomationRuleListItem
          key={row.budgetId ?? ""}
          item={{ name: row.budgetName, subtitle: row.values }}
          onPress={() => edit(row)}
        />
      ))}
      {rows.length === 0 && onChange && <SelectionField label="Budget" hideSeparator onPress={add} />}
      {rows.length > 0 && onChange && !holdsForAll && usedBudgetIds.length < budgetCount && (
        <SentenceButton.Action onPress={add}>+ Add budget</SentenceButton.Action>
      )}
    </>
  );
}

const styles = StyleSheet.create({ caption: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 8 } });
