import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ListItem, NavArrowMode, StyledText } from "~/lumbrel/src";

type SettingRowProps = {
  title: string;
  subtitle?: string;
  value?: string;
  /** Below the row. Its links work also while the row doesn't. */
  caption?: ReactNode;
  /** Without it the row only tells. */
  onPress?(): void;
  disabled?: boolean;
};

/** A setting, with the way to change it. */
export const SettingRow = ({ title, subtitle, value, caption, onPress, disabled }: SettingRowProps) => (
  <View>
    <ListItem.Small
      title={<StyledText.BodyMediumEmphasis>{title}</StyledText.BodyMediumEmphasis>}
      subtitle={!!subtitle && <StyledText.BodyMedium>{subtitle}</StyledText.BodyMedium>}
      value={value}
      navArrowMode={onPress && !disabled ? NavArrowMode.VisibleWithValue : NavArrowMode.Invisible}
      onPress={onPress}
      disabled={disabled}
    />
    {!!caption && <View style={styles.caption}>{caption}</View>}
  </View>
);

const styles = StyleSheet.create({ caption: { paddingHorizontal: 24, paddingBottom: 16, gap: 12 } });
