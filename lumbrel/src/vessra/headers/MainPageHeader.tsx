import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Button } from "../buttons/Button";
import { CaretBackIcon } from "../resources/icons/CaretBackIcon";
import { Text } from "../text/Text";
import { useVessraTheme } from "../theme/vessraTheme";

type Props = {
  title?: string;
  titleColor?: string;
  numberOfLines?: number;
  /** Makes the title a button that leads back. */
  onPressBack?(): void;
  titleButtonColor?: string;
  backgroundColor?: string;
  RightComponent?: ReactNode;
  ignoreNotchPadding?: boolean;
};

/** The large title at the top of a tab's first page. */
export function MainPageHeader({
  title,
  titleColor,
  numberOfLines = 1,
  onPressBack,
  titleButtonColor,
  backgroundColor,
  RightComponent,
  ignoreNotchPadding,
}: Props) {
  const { colors, spacing } = useVessraTheme();
  const insets = useSafeAreaInsets();
  const isOneLine = numberOfLines === 1;
  const words = (
    <Text.Title
      accessibilityRole="header"
      testID="title"
      color={titleColor}
      numberOfLines={numberOfLines}
      style={[styles.fill, { marginTop: isOneLine ? 0 : spacing.smallMargin - 1, paddingLeft: onPressBack ? 0 : 24 }]}
    >
      {title}
    </Text.Title>
  );
  return (
    <View
      style={{
        flexDirection: "row",
        alignItems: isOneLine ? "center" : "flex-start",
        backgroundColor: backgroundColor ?? colors.background,
        paddingTop: ignoreNotchPadding ? 0 : insets.top,
      }}
    >
      {onPressBack ? (
        <Button hitSlop={{ top: 5, bottom: 5 }} onPress={() => onPressBack()} style={[styles.fill, styles.button]}>
          <CaretBackIcon color={titleButtonColor ?? colors.basic} />
          {words}
        </Button>
      ) : (
        words
      )}
      {RightComponent}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, button: { flexDirection: "row" } });
