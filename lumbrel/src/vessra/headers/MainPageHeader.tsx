/*
 * Draws a page's large title below the notch, with room for a component at its right. When a way
 * back is given, a button with a caret fills the whole title area. The title is drawn over that
 * button but lets presses through, so caret and words act as one target.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useFittingText } from "~/platform/fittingText";
import { Button } from "../buttons/Button";
import { CaretBackIcon } from "../resources/icons/CaretBackIcon";
import { Text } from "../text/Text";
import { useVessraTheme } from "../theme/vessraTheme";

type Props = {
  title?: string;
  titleColor?: string;
  numberOfLines?: number;
  /** A press on the title, or on the caret before it, leads back. */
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
  const { colors, fonts, spacing } = useVessraTheme();
  const insets = useSafeAreaInsets();
  // A single line is centred against the component at its right. With more lines allowed, both
  // start at the top, and the title gets a small margin there.
  const isOneLine = numberOfLines === 1;
  // The result is the title's ref. A missing title counts as an empty text, and 28 is used when
  // the theme's title font names no size.
  const words = useFittingText(title ?? "", fonts.title.fontSize ?? 28);
  return (
    <View
      style={{
        flexDirection: "row",
        alignItems: isOneLine ? "center" : "flex-start",
        backgroundColor: backgroundColor ?? colors.background,
        paddingTop: ignoreNotchPadding ? 0 : insets.top,
      }}
    >
      <View style={styles.fill}>
        {onPressBack && (
          <Button
            accessibilityLabel="Back"
            hitSlop={{ top: 5, bottom: 5 }}
            onPress={() => onPressBack()}
            style={StyleSheet.absoluteFill}
          >
            <View style={styles.caret}>
              <CaretBackIcon color={titleButtonColor ?? colors.basic} />
            </View>
          </Button>
        )}
        <Text.Title
          ref={words}
          accessibilityRole="header"
          testID="title"
          color={titleColor}
          numberOfLines={numberOfLines}
          style={[
            styles.title,
            { marginTop: isOneLine ? 0 : spacing.smallMargin - 1, marginLeft: onPressBack ? caretWidth : 24 },
          ]}
        >
          {title}
        </Text.Title>
      </View>
      {RightComponent}
    </View>
  );
}

/**
 * Equal to the margin of a title without a caret, so the words start at the same place either way.
 * It is read only during rendering, after the module has loaded, so it may stand below the
 * component.
 */
const caretWidth = 24;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  caret: { alignSelf: "flex-start" },
  title: { pointerEvents: "none" }, // the button lies below it
});
