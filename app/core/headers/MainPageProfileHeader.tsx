import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { MainPageHeader } from "~/lumbrel/src/vessra/headers/MainPageHeader";
import type { SheetAction } from "~/lumbrel/src/vessra/modals/ActionList";
import { holderBoundary } from "../navigation/holderBoundary";
import { openScreen } from "../navigation/openScreen";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { RestrictionBanners } from "../restrictions/RestrictionBanners";
import { NotificationsButton } from "./NotificationsButton";
import { ProfileButton } from "./ProfileButton";

/** What stands at the right of every main page: the bell, or the way to one's own profile. */
export const {
  set: setMainPageProfileHeaderBoundaryDependencies,
  get: getMainPageProfileHeaderBoundaryDependencies,
  useBoundary: useMainPageProfileHeaderBoundary,
} = holderBoundary(() => ({ showNotificationButton: true }));

type MainPageProfileHeaderProps = {
  title: string;
  numberOfLines?: number;
  /** What can be done to the whole page. */
  headerActions?: readonly SheetAction[];
  /** The page's own button. */
  RightComponent?: ReactNode;
  /** It stands at the edge, behind the bell. */
  rightComponentIsForRealAllTheWayToTheRight?: boolean;
  /** Leaves out the bell. */
  hideRightAction?: boolean;
  /** The page has gone back. */
  onPressBack?(): void;
  /** The page keeps clear of the notch by itself. */
  isHomeScreen?: boolean;
};

/** The top of every main page: what restricts somebody, the title, and what can be done here. */
export function MainPageProfileHeader({
  title,
  numberOfLines,
  headerActions = [],
  RightComponent,
  rightComponentIsForRealAllTheWayToTheRight: isAtEdge = false,
  hideRightAction,
  onPressBack,
  isHomeScreen,
}: MainPageProfileHeaderProps) {
  const { top } = useSafeAreaInsets();
  const { goBack, canGoBack } = useCoreNavigation();
  const { showNotificationButton } = useMainPageProfileHeaderBoundary();
  const [hasBackButton] = useState(canGoBack);
  const back = () => {
    goBack();
    onPressBack?.();
  };
  return (
    <View style={{ marginTop: isHomeScreen ? 0 : top }}>
      <RestrictionBanners />
      <MainPageHeader
        title={title}
        numberOfLines={numberOfLines}
        onPressBack={hasBackButton ? back : undefined}
        ignoreNotchPadding
        RightComponent={
          <View style={styles.right}>
            {headerActions.length > 0 && (
              <NavigationButton.More
                onPress={() => openScreen("ButtonBottomSheet", { actions: headerActions, cancelText: "Dismiss" })}
              />
            )}
            {!isAtEdge && RightComponent}
            {!hideRightAction && (showNotificationButton ? <NotificationsButton /> : <ProfileButton />)}
            {isAtEdge && RightComponent}
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ right: { flexDirection: "row", alignItems: "center", minHeight: 48 } });
