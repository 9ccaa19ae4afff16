import { useScrollToTop } from "@react-navigation/native";
import { useContext, useRef } from "react";
import type { ScrollView } from "react-native";
import type { ListHandle } from "~/platform/list/List";
import { TabBarHeightContext } from "~/platform/tabNavigator";

/** The height of the tab bar under the screen, 0 where there is none. */
export const useBottomTabBarHeight = () => useContext(TabBarHeightContext);

/** A reference for the screen's list or scroll view, which a press on the tab that is already open takes to its top. */
function useScrollToTopOf<Scrollable extends ListHandle | ScrollView>() {
  const reference = useRef<Scrollable>(null);
  useScrollToTop(reference);
  return reference;
}

export const useScrollToTopFlatList = useScrollToTopOf<ListHandle>;
export const useScrollToTopSectionList = useScrollToTopOf<ListHandle>;
export const useScrollToTopScrollView = useScrollToTopOf<ScrollView>;

const noTaps: [count: number, resetCount: () => void] = [0, () => {}];

/** Presses on the open tab are spent on scrolling to the top, so that none is left to count. */
export const useBottomTabTapCount = () => noTaps;
