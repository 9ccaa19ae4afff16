/*
 * Offers the button that retires a budget or a group, and the notice for a default budget, which
 * can't be retired. The button needs the data that useBudgetActionsData loads for the id; the
 * question and the retiring itself lie in useRetiring.
 */
import { StyleSheet, View } from "react-native";
import { FieldSection, OrvaneIcons, SentenceButton, StyledText } from "~/lumbrel/src";
import { useBudgetActionsData } from "../actions/useBudgetActionsData";
import { useRetiring } from "../actions/useRetiring";

/** Ends a budget or a group, after a question that tells what goes with it. */
export function RetireBudgetField({ budgetId, group }: { budgetId: string; group: boolean }) {
  // Missing until it has loaded. The button is disabled for that long, and the press checks once
  // more.
  const budget = useBudgetActionsData(budgetId);
  const { retire } = useRetiring();
  return (
    <FieldSection>
      <SentenceButton.Danger disabled={!budget} onPress={() => budget && retire(budget)} testID="delete budget">
        {group ? "Retire group" : "Retire budget"}
      </SentenceButton.Danger>
    </FieldSection>
  );
}

/**
 * Has no condition of its own: whoever renders it decides when it applies.
 */
export const DefaultBudgetWarning = () => (
  <View style={styles.notice}>
    <View style={styles.title}>
      <OrvaneIcons.FeedbackInfo />
      <StyledText.BodyMediumEmphasis>Default budget restrictions</StyledText.BodyMediumEmphasis>
    </View>
    <StyledText.BodyMedium>Default budget cannot expire or be deleted.</StyledText.BodyMedium>
  </View>
);

const styles = StyleSheet.create({
  notice: { padding: 24, gap: 8 },
  title: { flexDirection: "row", alignItems: "center", gap: 8 },
});
