/*
 * Lets the user sort their tabs and shows at once which of them would stand in the bar. The edited
 * order is local state: dragging and resetting change it, and the preview is worked out from it on
 * each render. Saving writes the bar for the signed-in user and then relaunches the app, which
 * reads it. If writing fails, the screen stays open with the order as edited.
 */
import { isEqual } from "es-toolkit";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Auth } from "~/authentication/Auth";
import { HandleDragIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/HandleDragIcon";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { ToastType } from "~/lumbrel/src/vessra/modals/Toast";
import { DragHandle, DragList } from "~/platform/dragList/DragList";
import { ProductAnalytics } from "../configuration/registries";
import { useShowToast } from "../core/alerts";
import { SubPageHeader } from "../core/headers/SubPageHeader";
import { useCoreNavigation } from "../core/navigation/useCoreNavigation";
import { loggedInUser } from "../user/loggedInUser";
import type { FeatureTab } from "./allTabs";
import { useFeatureTabs } from "./featureTabs";
import { barSize, movableTabs, sortTabs } from "./sortTabs";
import { TabBarRow, tabPlace } from "./TabBar";
import { TabFace } from "./TabFace";
import { saveUserTabs } from "./userTabs";

const idsOf = (tabs: readonly FeatureTab[]) => tabs.map(({ id }) => id);

/** Lets somebody choose which tabs stand in the bar, by sorting all that they have. */
export function EditBottomTabs() {
  const { allTabs, defaultTabs } = useFeatureTabs();
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  // Both lists go through the same filter, so they can be compared with the edited one directly.
  const [usual, current] = [movableTabs(defaultTabs), movableTabs(allTabs)];
  // The current order is only the starting value; later renders keep what the user has made of it.
  const [edited, setEdited] = useState(current);
  const [isSaving, setIsSaving] = useState(false);
  // Sorts the full list, fixed tabs included, by the edited order and cuts it to the bar's size.
  // If People is moved before Transactions in a list of six, the bar holds Home, People, the
  // action menu, Transactions and More, and Virtual cards drops out.
  const bar = sortTabs(allTabs, idsOf(edited)).slice(0, barSize);
  // Compares contents and order, since a reordered list is another array even when it is back in
  // the usual order.
  const isUsual = isEqual(edited, usual);

  // Blocks the Save button first, so that a second tap can't start another save. After a success
  // it stays blocked, because the relaunch takes over.
  async function save() {
    setIsSaving(true);
    // Sent before the attempt to store, so a failed save is counted as well. It lists all movable
    // tabs in their order, not only those in the bar.
    ProductAnalytics.track("EditBottomTabs", {
      usingDefaultTags: isUsual,
      ...(!isUsual && { activeTabs: idsOf(edited) }),
      defaultTabsFiltered: idsOf(usual),
    });
    try {
      // The usual order isn't written down, so that tabs that come later find their places in it.
      await saveUserTabs(loggedInUser.get()?.id ?? "", isUsual ? [] : idsOf(bar));
      // Has to wait for the save: an earlier relaunch could still read the old tabs.
      Auth.stateMachineService.send({ type: "APP_RELAUNCHED" }); // which begins with new tabs
    } catch {
      // Frees the button for another try; the edited order hasn't been touched.
      setIsSaving(false);
      showToast({ text: "Your nav bar could not be saved. Please try again.", type: ToastType.ERROR });
    }
  }

  // Save compares with the order at opening and Reset with the usual one. Somebody with an order
  // of their own therefore starts with Save disabled and Reset enabled, and after a reset it is
  // the other way round.
  return (
    <View style={styles.fill}>
      <SubPageHeader
        title="Edit nav bar"
        LeftComponent={<NavigationButton.Cancel onPress={goBack} />}
        RightComponent={<NavigationButton.Save onPress={save} disabled={isSaving || isEqual(edited, current)} />}
      />
      <Preview tabs={bar} />
      <ScrollView contentContainerStyle={styles.list}>
        <StyledText.BodySmall style={styles.instructions}>
          Drag the items you use most frequently to the top of the list. Preview your changes above.
        </StyledText.BodySmall>
        <Divider />
        <View style={styles.rows}>
          <DragList
            data={edited}
            keyExtractor={({ id }) => id}
            onReorder={setEdited}
            renderItem={({ item }) => <TabRow tab={item} />}
          />
        </View>
      </ScrollView>
      <Divider />
      <SentenceButton.Danger onPress={() => setEdited(usual)} disabled={isUsual} style={styles.reset}>
        Reset to default
      </SentenceButton.Danger>
    </View>
  );
}

/**
 * Built from the bar's own row and tab faces, so it looks like the bar, but it can't be pressed
 * and is hidden from screen readers. All tabs have the same colour, as none is the open one.
 */
function Preview({ tabs }: { tabs: FeatureTab[] }) {
  const { colors } = useTheme();
  return (
    <TabBarRow testID="preview" aria-hidden>
      {tabs.map((tab) => (
        <View key={tab.id} style={tabPlace}>
          <TabFace tab={tab} color={colors.neutralStrong} />
        </View>
      ))}
    </TabBarRow>
  );
}

/**
 * Only the handle moves the row. Its label names the tab, so that each handle can be told apart
 * without seeing the row; it also answers to the arrow keys.
 */
function TabRow({ tab: { Icon, tabLabel } }: { tab: FeatureTab }) {
  const { colors } = useTheme();
  return (
    <View style={{ backgroundColor: colors.background }}>
      <View style={styles.row}>
        <Icon fill={colors.basic} />
        <StyledText.BodyMedium style={styles.fill}>{tabLabel}</StyledText.BodyMedium>
        <DragHandle accessibilityLabel={`Place of ${tabLabel}`}>
          <View style={styles.handle}>
            <HandleDragIcon />
          </View>
        </DragHandle>
      </View>
      <Divider />
    </View>
  );
}

/**
 * The fill style serves the page as well as a row's label, which takes the width between icon and
 * handle and so keeps the handles at the edge.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  instructions: { paddingHorizontal: 24, paddingVertical: 16 },
  list: { paddingBottom: 72 },
  rows: { paddingTop: 24 },
  row: { flexDirection: "row", alignItems: "center", gap: 16, minHeight: 55, paddingLeft: 24 },
  handle: { padding: 16 },
  reset: { minHeight: 80 },
});
