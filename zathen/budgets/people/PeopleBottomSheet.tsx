/*
 * Draws a titled bottom sheet with one row per person, avatar and name, for callers that do their
 * own loading. They pass the people, something to show until these are known, and paging if there
 * is more to fetch. The rows can't be pressed.
 */
import { type ComponentProps, type ReactElement, useRef } from "react";
import { View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { PersonFragment } from "~/generated/api";
import {
  Avatar,
  BottomSheet,
  InfiniteFlatList,
  ListItem,
  NavigationButton,
  type OverlayHandle,
  StyledText,
} from "~/lumbrel/src";
import { useWindowSize } from "~/platform/windowSize";

type PeopleBottomSheetProps = {
  title: string;
  /**
   * Null or undefined means not known yet and shows the replacement. An empty list counts as
   * known, so nothing takes its place.
   */
  people: readonly PersonFragment[] | null | undefined;
  /** As long as they aren't known. */
  instead: ReactElement;
  paging?: Pick<ComponentProps<typeof InfiniteFlatList>, "onEndReached" | "fetchingNextPage">;
};

/** People to look at. */
export function PeopleBottomSheet({ title, people, instead, paging }: PeopleBottomSheetProps) {
  const { goBack } = useCoreNavigation();
  const { height } = useWindowSize();
  // Lets the Back button dismiss the sheet itself rather than call goBack directly.
  const sheet = useRef<OverlayHandle>(null);
  return (
    <BottomSheet ref={sheet} height={height / 1.5} edges={["bottom"]} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title={title}
        LeftComponent={<NavigationButton.Back onPress={() => void sheet.current?.dismiss()} />}
      />
      <View style={{ flex: 1 }}>
        <InfiniteFlatList
          {...paging}
          data={people ?? []}
          renderItem={({ item }) => (
            <ListItem.Normal
              avatar={<Avatar.UserAvatar user={item} />}
              title={<StyledText.BodyMedium>{item.displayName}</StyledText.BodyMedium>}
            />
          )}
          ListEmptyComponent={people ? undefined : instead}
        />
      </View>
    </BottomSheet>
  );
}
