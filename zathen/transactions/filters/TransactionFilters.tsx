/*
 * Draws the filter form and keeps two drafts: the filters, and the records chosen for them, which
 * carry the names to show. Each row derives its text from the drafts and opens a picker screen
 * that reports back through a callback, so a choice redraws the row underneath. Apply hands both
 * drafts to the caller and leaves, while Cancel just leaves. The rules for reading and changing
 * filters come from listFilters.
 */
import dayjs from "dayjs";
import { isEqual, omit } from "es-toolkit";
import { type ReactNode, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { BudgetFilterSelectorType } from "~/app/core/appEnums";
import { MoreSpacer } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import { listFilters } from "~/app/core/transactions";
import type { TransactionFilters as Filters } from "~/generated/api";
import { Divider, ListSectionHeader, NavigationButton, PickerInputField, SentenceButton } from "~/lumbrel/src";

const { amountRange, changed, changedRecords, daysOf, formKeys, optionIn, recordsIn, statusesIn } = listFilters;

type TransactionFiltersParams = {
  approverType?: string;
  filters: Filters;
  choices: listFilters.FilterChoices;
  /** Gets the new filters, and what was chosen for them. */
  onApply(filters: Filters, choices: listFilters.FilterChoices): void;
};

function amountText(filters: Filters): string {
  const { title, value } = amountRange(filters) ?? {};
  // A lone bound comes with its own title, so a minimum of 5000 reads "Min: $50.00". Under the
  // plain title the value stands by itself, and no amount gives an empty text.
  return value ? (title === "Amount range" ? value : `${title}: ${value}`) : "";
}

function datesText(filters: Filters): string {
  const days = daysOf(filters);
  // The format has to be the one daysOf uses, or a single day would never match today. Two days
  // are joined by a dash, and none gives an empty text.
  return days.length === 1 && days[0] === dayjs().format("MM/DD/YYYY") ? "Today" : days.join(" – ");
}

/** The form behind a list's filter button. Nothing reaches the list before "Apply". */
export function TransactionFilters({
  approverType,
  filters: given,
  choices: known,
  onApply,
}: TransactionFiltersParams) {
  const { goBack } = useCoreNavigation();
  const { permittedActions } = usePermittedActions();
  // The given filters go through the same helper as later changes, so the comparison behind Apply
  // sets like against like. State keeps this first value even if the caller passes new filters
  // while the form is open.
  const [before] = useState(() => changed(given, {}));
  // Clearing omits formKeys from this draft and nothing else, so a filter without a row, such as
  // assistingWith, survives it.
  const [filters, setFilters] = useState(before);
  const [choices, setChoices] = useState(known);
  // A picker sees the filters as they were when it opened, but its change is merged into the
  // latest draft, so a stale copy can't overwrite another change.
  const picker = { filters, onChange: (changes: Filters) => setFilters((now) => changed(now, changes)) };

  const field = (label: string, value: string, onPress: () => void) => (
    <PickerInputField label={label} value={value} placeholder="Select" onPress={onPress} />
  );
  const single = (filterKey: listFilters.SingleKey, label: string, title = label) =>
    field(label, optionIn(filters, filterKey)?.text ?? "All", () =>
      openScreen("transactionFiltersSelector", { ...picker, title, filterKey }),
    );
  const statuses = (key: listFilters.StatusKey, label: string, onPress: () => void) =>
    field(
      label,
      statusesIn(filters, key)
        .map(({ label }) => label)
        .join(", "),
      onPress,
    );
  /** A kind of record, and how its selector is opened with what is chosen of it. */
  function records<Kind extends listFilters.RecordKind>(
    kind: Kind,
    label: string,
    open: (current: listFilters.FilterChoices[Kind], onDone: (chosen: listFilters.FilterChoices[Kind]) => void) => void,
  ): ReactNode {
    const chosen = recordsIn(filters, choices, kind);
    const ids = new Set(chosen.map(({ id }) => id));
    // Clearing the filters leaves the choices as they are, so records may linger there that no
    // filter uses. The selector is given just those whose ids recordsIn reports. The cast is there
    // because TypeScript can't tie the filtered array back to Kind.
    const current = choices[kind].filter(({ id }) => ids.has(id)) as unknown as listFilters.FilterChoices[Kind];
    return field(label, chosen.map(({ text }) => text).join(", "), () =>
      open(current, (next) => {
        // Both drafts have to change together: the filters take ids, such as budgetGroupIds for a
        // group, and the choices keep the records with their names. With one alone, the row would
        // have an id without a name, or a name without effect.
        setChoices((now) => ({ ...now, [kind]: next }));
        setFilters((now) => changedRecords(now, kind, next));
      }),
    );
  }
  const budgets = (kind: "budgets" | "groups", label: string, budgetFilterSelectorType: BudgetFilterSelectorType) =>
    records(kind, label, (currentBudgets, setCurrentBudgets) =>
      openScreen("BudgetFilterSelector", { currentBudgets, setCurrentBudgets, budgetFilterSelectorType }),
    );

  const apply = () => {
    // The choices go along so that the caller can open the form again with names for the ids.
    onApply(filters, choices);
    goBack();
  };
  return (
    <View style={styles.fill}>
      <SubPageHeader
        LeftComponent={<NavigationButton.Cancel onPress={goBack} />}
        title="Filters"
        RightComponent={
          <NavigationButton.Custom label="Apply" disabled={isEqual(filters, before)} onPress={apply} testID="apply" />
        }
      />
      <Divider />
      <ScrollView style={styles.fill}>
        <ListSectionHeader label="Default Filters" />
        {single("managedUsers", "Teams")}
        <MoreSpacer.Standard />
        {field("Date range", datesText(filters), () => openScreen("transactionFiltersDateRangePicker", picker))}
        {field("Amount range", amountText(filters), () => openScreen("transactionFiltersAmountRange", picker))}
        <MoreSpacer.Standard />
        {single("hasAllRequiredFieldsCompleted", "Completion status", "Completion Status")}
        {single("types", "Pending status", "Pending Status")}
        {single("isReviewed", "Review status", "Review Status")}
        {single("isLocked", "Lock status", "Lock Status")}
        <MoreSpacer.Standard />
        {statuses("reviewStatuses", "Approval status", () =>
          openScreen("transactionFiltersApprovalStatus", { ...picker, approverType }),
        )}
        {statuses("receiptStatuses", "Receipt status", () => openScreen("transactionFiltersReceiptStatus", picker))}
        {statuses("syncStatus", "Sync status", () => openScreen("transactionFiltersSyncStatus", picker))}
        {permittedActions?.viewBudgets && (
          <>
            {budgets("budgets", "Budget", BudgetFilterSelectorType.BUDGET)}
            {budgets("groups", "Group", BudgetFilterSelectorType.GROUP)}
          </>
        )}
        {records("names", "Name", (currentUsers, setCurrentUsers) =>
          openScreen("InsightsUsersSelector", { currentUsers, setCurrentUsers }),
        )}
        {records("cards", "Card", (currentCards, setCurrentCards) =>
          openScreen("InsightsCardsSelector", { currentCards, setCurrentCards }),
        )}
        {records("merchants", "Merchant", (currentMerchants, setCurrentMerchants) =>
          openScreen("InsightsMerchantsSelector", { currentMerchants, setCurrentMerchants }),
        )}
        <MoreSpacer.Standard />
      </ScrollView>
      <Divider />
      <SentenceButton.Danger onPress={() => setFilters((now) => omit(now, formKeys))}>
        Clear all filters
      </SentenceButton.Danger>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
