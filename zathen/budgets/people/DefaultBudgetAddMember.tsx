/*
 * Shows a fixed explanation in place of a people picker, for a budget that everybody joins
 * automatically. It loads and changes nothing; the header's dismissal is its one action.
 */
import { StyleSheet, View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { StyledText } from "~/lumbrel/src";

/** Says why nobody has to be added to a company's only budget. */
export function DefaultBudgetAddMember() {
  const { goBack } = useCoreNavigation();
  return (
    <View style={styles.fill}>
      <SubPageHeader title="Add Member" modal navigationDismiss={goBack} />
      <View style={styles.middle}>
        <StyledText.BodyMedium style={styles.text}>
          All company users will automatically be added to this default budget.
        </StyledText.BodyMedium>
      </View>
    </View>
  );
}

/**
 * Both views have flex 1, so the text is centred in the space below the header.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  middle: { flex: 1, justifyContent: "center", marginHorizontal: 90 },
  text: { textAlign: "center" },
});
