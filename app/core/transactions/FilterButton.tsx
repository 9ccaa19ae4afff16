/*
 * Draws a filter icon button with a small badge on its corner that shows `count`. It holds no
 * state: the caller supplies the count and decides what a press does.
 */
import { StyleSheet, View } from "react-native";
import { FilterIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/FilterIcon";
import { IconButton, IconButtonVariant } from "~/lumbrel/src/orvane/patterns/icon-button/IconButton";
import { BadgeSize, NotificationBadge } from "~/lumbrel/src/vessra/misc/NotificationBadge";
import { useVessraTheme } from "~/lumbrel/src/vessra/theme/vessraTheme";

/**
 * A count of 0 draws no badge. `label` serves as the accessibility label, since the button shows
 * an icon and no text.
 */
type FilterButtonProps = { label: string; count: number; onPress(): void };

/** Leads to the filters, and tells how many are in force. */
export function FilterButton({ label, count, onPress }: FilterButtonProps) {
  const { colors } = useVessraTheme();
  return (
    <View>
      <IconButton
        Icon={FilterIcon}
        iconSize={26}
        variant={IconButtonVariant.action}
        accessibilityLabel={label}
        onPress={onPress}
      />
      {count > 0 && (
        <NotificationBadge
          badgeSize={BadgeSize.Small}
          badgeCount={count}
          badgeStyle={{ backgroundColor: colors.action }}
          containerStyle={styles.badge}
        />
      )}
    </View>
  );
}

/**
 * The badge lies over the button's corner, so it must let touches through for a press there to
 * reach the button.
 */
const styles = StyleSheet.create({ badge: { position: "absolute", top: 2, right: 2, pointerEvents: "none" } });
