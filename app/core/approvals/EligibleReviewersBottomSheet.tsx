/*
 * Lists the names it is given in a bottom sheet, in the order in which they arrive. They are plain
 * texts, so nothing is loaded here. The cancel button asks the sheet to dismiss itself through its
 * ref, and the sheet is given `goBack` for leaving the route.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { InfiniteFlatList } from "~/lumbrel/src/vessra/lists/InfiniteFlatList";
import { ListItem } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { SubPageHeader } from "../headers/SubPageHeader";
import { useCoreNavigation } from "../navigation/useCoreNavigation";

/**
 * Stands outside the component, so the list gets the same function at each render.
 */
const renderName = ({ item }: { item: string }) => <ListItem.Small zero title={item} />;
/** Names repeat. */
const keyOf = (_: string, index: number) => String(index);

/** Everybody who may approve something. */
export function EligibleReviewersBottomSheet(props: { eligibleReviewers: readonly string[]; title: string }) {
  // Null until the sheet is mounted, hence the `?.` at the press.
  const sheet = useRef<OverlayHandle>(null);
  const { goBack } = useCoreNavigation();
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title={props.title}
        RightComponent={<NavigationButton.Cancel onPress={() => void sheet.current?.dismiss()} />}
      />
      <View style={styles.list}>
        <InfiniteFlatList data={props.eligibleReviewers} renderItem={renderName} keyExtractor={keyOf} />
      </View>
    </BottomSheet>
  );
}

/**
 * The box round the list stays 400 high, however many names there are.
 */
const styles = StyleSheet.create({ list: { height: 400, paddingBottom: 40 } });
