/*
 * Draws one tab of a bar as an icon above a one-line label, and holds no state: the parent says
 * whether it is focused and handles the press.
 */
import type { ComponentType } from "react";
import { Pressable, StyleSheet, Text } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";

type Props = {
  isFocused: boolean;
  onPress(): void;
  tabLabel: string;
  accessibilityLabel: string;
  Icon: ComponentType<{ fill?: string }>;
};

export function TabBarButton({ isFocused, onPress, tabLabel, accessibilityLabel, Icon }: Props) {
  const { colors, fonts } = useTheme();
  // Icon and label share this one colour, so that they can't differ; screen readers learn of the
  // focus from `aria-selected` instead.
  const color = isFocused ? colors.textPrimary : colors.textTertiary;
  return (
    <Pressable
      role="tab"
      aria-selected={isFocused}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={styles.button}
    >
      <Icon fill={color} />
      <Text numberOfLines={1} style={{ fontFamily: fonts.subPageHeader.fontFamily, fontSize: 11, color }}>
        {tabLabel}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, alignItems: "center", gap: 2, paddingVertical: 8, userSelect: "none" },
});
