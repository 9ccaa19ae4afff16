import { StyleSheet, View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { BudgetChoiceLists, type BudgetChoiceProps } from "./BudgetChoiceLists";

/** Lets somebody choose a budget. It stays open until what it is chosen for is done. */
export function BudgetSelector({ asModal = true, ...choice }: BudgetChoiceProps & { asModal?: boolean }) {
  const { goBack } = useCoreNavigation();
  return (
    <View style={styles.fill}>
      <SubPageHeader title="Select budget" modal={asModal} navigationDismiss={goBack} />
      <BudgetChoiceLists {...choice} onDone={goBack} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
