/** What a screen knows of itself: whether it is seen, what is selected, what is being loaded. */

export {
  useBottomTabBarHeight,
  useBottomTabTapCount,
  useScrollToTopFlatList,
  useScrollToTopScrollView,
  useScrollToTopSectionList,
} from "./bottomTabs";
export { LoadingContext, useLoading, useLoadingContext } from "./loading";
export { MultiSelectProvider, type MultiSelectState, useMultiSelect, useMultiSelectContext } from "./multiSelect";
export {
  useBeforeRemove,
  useNavigationComponentDidAppear,
  useScreenFocusEffect,
  useScreenIsFocused,
  useScreenReturn,
} from "./screenFocus";
export { useAppState } from "./useAppState";
export { useCopy } from "./useCopy";
export { useCover } from "./useCover";
export { useInterval } from "./useInterval";
export { useIsMounted } from "./useIsMounted";
export { useLeaveWhenDone } from "./useLeaveWhenDone";
export { useListSelection } from "./useListSelection";
export { useOneAtATime } from "./useOneAtATime";
export { useOpenLink } from "./useOpenLink";
export { usePaused } from "./usePaused";
