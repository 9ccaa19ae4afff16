/*
 * Edits a copy of the history's filters and gives it to onApply when the user presses Apply. The
 * event type, name and date range are each chosen on a screen of their own, which gets the present
 * value and a callback that merges the answer into the draft. Cancel closes the flow without a
 * call to onApply, so the draft is dropped. Clearing doesn't wait for Apply: it empties the draft
 * and the applied filters at once.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { localBudgetHistoryFilters } from "~/app/core/records";
import { NavigationButton, PickerInputField, SentenceButton, useTheme } from "~/lumbrel/src";
import { chipsOf, dateRangeText, type HistoryFilters } from "../historyFilters";

type BudgetHistoryFiltersProps = {
  budgetId: string;
  /** Nobody but one person is told of in their own part, or a card's. */
  canChooseName: boolean;
  /**
   * Taken into the draft once; a later change of this prop doesn't reach the open screen.
   */
  filters: HistoryFilters;
  onApply(filters: HistoryFilters): void;
};

/** Lets somebody say what they want to see of a budget's history. */
export function BudgetHistoryFilters({ budgetId, canChooseName, filters, onApply }: BudgetHistoryFiltersProps) {
  const { closeFlow } = useCoreNavigation();
  const { APM } = useFeatureAPM();
  const { colors } = useTheme();
  const [draft, setDraft] = useState(filters);
  // The pickers call this later, from a screen opened over this one, so it merges into the newest
  // draft rather than the one they were opened with. With an event type set, change({ spender })
  // keeps it, and change({ eventType: undefined }) leaves a key without a value, which chipsOf
  // counts as no filter.
  const change = (changes: Partial<HistoryFilters>) => setDraft((former) => ({ ...former, ...changes }));
  const { eventType, spender, startDate, endDate } = draft;
  // The screen stays open. A failure to remove the stored filters is only logged, after onApply
  // has already run.
  function clear() {
    setDraft({});
    onApply({});
    localBudgetHistoryFilters.clear().catch((error) => APM.log.error("Filters could not be removed", { error }));
  }
  return (
    <View style={styles.screen}>
      <SubPageHeader
        title="Filters"
        LeftComponent={<NavigationButton.Cancel onPress={closeFlow} />}
        RightComponent={
          <SentenceButton.Action
            onPress={() => {
              onApply(draft);
              closeFlow();
            }}
          >
            Apply
          </SentenceButton.Action>
        }
      />
      <ScrollView style={styles.screen}>
        <PickerInputField
          label="Event type"
          placeholder="All"
          value={eventType?.label}
          onPress={() =>
            openScreen("budgetHistoryEventTypesSelector", {
              eventTypeFilter: eventType,
              setEventTypeFilter: (next) => change({ eventType: next }),
            })
          }
        />
        {canChooseName && (
          <PickerInputField
            label="Name"
            placeholder="All"
            value={spender?.displayName ?? undefined}
            onPress={() =>
              openScreen("budgetHistorySpenderSelector", {
                budgetId,
                spenderFilter: spender,
                setSpenderFilter: (next) => change({ spender: next }),
              })
            }
          />
        )}
        <PickerInputField
          label="Date range"
          placeholder="All time"
          value={dateRangeText(draft)}
          onPress={() =>
            openScreen("budgetHistoryDateRangePicker", { startDate, endDate, onChange: (range) => change(range) })
          }
        />
      </ScrollView>
      <View style={[styles.bar, { borderColor: colors.neutralSoft }]}>
        <SentenceButton.Danger disabled={!chipsOf(draft).length} onPress={clear}>
          Clear all filters
        </SentenceButton.Danger>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: { justifyContent: "center", height: 80, borderTopWidth: 1 },
});
