/*
 * Shows all actions available to the person in a scrollable page. It draws on the same hooks as
 * the bottom tab's menu but takes the whole of allActionsFor, and shows no loading sign of its
 * own.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { FancyButton } from "~/lumbrel/src/vessra/buttons/FancyButton";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SubPageHeader } from "../core/headers/SubPageHeader";
import { useCoreNavigation } from "../core/navigation/useCoreNavigation";
import { allActionsFor } from "./actionsFor";
import { useActionMenuData } from "./useActionMenuData";
import { useActions } from "./useActions";

/** Everything that somebody can begin, with a word on each. */
export function RoleBasedActionsList() {
  const { goBack } = useCoreNavigation();
  const data = useActionMenuData();
  const actions = allActionsFor(data, useActions(data));
  return (
    <View style={styles.fill}>
      <SubPageHeader title="Actions" LeftComponent={<NavigationButton.Cancel onPress={goBack} />} />
      <ScrollView contentContainerStyle={styles.list}>
        {actions.map(({ title, subtitle, imageSrc, onPress, keepsList }) => (
          <FancyButton.Title
            key={title}
            title={title}
            subtitle={subtitle}
            imageSrc={imageSrc}
            onPress={() => {
              // Going back comes first, so that it leaves this list and not a screen that the
              // action has just opened. With keepsList the list stays in place while the action
              // runs.
              if (!keepsList) goBack();
              onPress();
            }}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, list: { gap: 16, padding: 24 } });
