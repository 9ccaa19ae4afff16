/*
 * Draws sub page, main page and section headers one under the other, so that their variants can be
 * compared. The headers stand as elements in an array, and the map puts each into a view with the
 * ordinary background, which sets it off from the alternate one of the page. There is no state,
 * and leaving a screen does nothing here.
 */
import { StyleSheet, View } from "react-native";
import { NavigationButton } from "../../buttons/NavigationButton";
import { useVessraTheme } from "../../theme/vessraTheme";
import { MainPageHeader } from "../MainPageHeader";
import { PageSectionHeader } from "../PageSectionHeader";
import { SubPageHeader } from "../SubPageHeader";

export default { title: "Vessra/Headers" };

/**
 * Takes the place of navigation, as a story has no screen to go back to.
 */
const leave = () => {};

/**
 * The wrapper takes over the key of its header, because React looks for keys on the outermost
 * element of a list. A header added here needs a key that differs from the others.
 */
export function Headers() {
  const { colors } = useVessraTheme();
  return (
    <View style={[styles.page, { backgroundColor: colors.alternateBackground }]}>
      {[
        <SubPageHeader key="back" title="Card details" subtitle="Ending in 4242" navigationDismiss={leave} />,
        <SubPageHeader key="close" title="New request" modal navigationDismiss={leave} />,
        <SubPageHeader
          key="edit"
          title="Edit budget"
          LeftComponent={<NavigationButton.Cancel />}
          RightComponent={<NavigationButton.Save />}
        />,
        <SubPageHeader
          key="long"
          title="Reimbursement for the whole team's travel to the yearly meeting of partners in Lisbon"
          navigationDismiss={leave}
          RightComponent={<NavigationButton.More />}
        />,
        <MainPageHeader key="main" title="Budgets" RightComponent={<NavigationButton.More />} />,
        <MainPageHeader key="main back" title="Settings" onPressBack={leave} />,
        <MainPageHeader key="main long" title="Complete these transactions" numberOfLines={2} onPressBack={leave} />,
        <PageSectionHeader key="section" label="Spending limits" locked style={{ padding: 16 }} />,
      ].map((header) => (
        <View key={header.key} style={{ backgroundColor: colors.background }}>
          {header}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, gap: 12 } });
