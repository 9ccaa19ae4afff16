import { isString } from "es-toolkit";
import { type ReactNode, useRef } from "react";
import { type Text as PlainText, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useMiddleEllipsis } from "~/platform/middleEllipsis";
import type { IconButtonVariant } from "../buttons/IconButton";
import { NavigationButton } from "../buttons/NavigationButton";
import { Text } from "../text/Text";

export type SubPageHeaderProps = {
  /** A text, or an element that is drawn as it is; so is the subtitle. */
  title?: ReactNode;
  subtitle?: ReactNode;
  /** Takes the place of the button that leaves the screen. */
  LeftComponent?: ReactNode;
  RightComponent?: ReactNode;
  /** Leaves the screen. */
  navigationDismiss?(): void;
  /** The button that leaves the screen is a cross in place of an arrow. */
  modal?: boolean;
  variant?: IconButtonVariant;
  textColor?: string;
  ignoreNotchPadding?: boolean;
  style?: StyleProp<ViewStyle>;
};

const barHeight = 56;

/** The bar at the top of a screen that was opened from another one. */
export function SubPageHeader(props: SubPageHeaderProps) {
  const { title, subtitle, LeftComponent, RightComponent, navigationDismiss, modal, variant, textColor } = props;
  const insets = useSafeAreaInsets();
  const paddingTop = props.ignoreNotchPadding ? 0 : insets.top;
  const size = { height: barHeight + paddingTop, paddingTop };
  const lines = subtitle ? 1 : 2; // the bar is no higher than two
  const LeaveButton = modal ? NavigationButton.Close : NavigationButton.BackArrow;
  return (
    <View style={[styles.bar, size, props.style]}>
      <View style={styles.side}>
        {LeftComponent ?? (navigationDismiss && <LeaveButton onPress={() => navigationDismiss()} variant={variant} />)}
      </View>
      <View style={[styles.titles, size]}>
        {isString(title) ? <Title key={lines} text={title} lines={lines} color={textColor} /> : title}
        {isString(subtitle) ? <Text.SubPageHeaderSub numberOfLines={1}>{subtitle}</Text.SubPageHeaderSub> : subtitle}
      </View>
      <View style={[styles.side, styles.right]}>{RightComponent}</View>
    </View>
  );
}

function Title({ text, lines, color }: { text: string; lines: number; color?: string }) {
  const component = useRef<PlainText>(null);
  useMiddleEllipsis(component, text);
  return (
    <Text.SubPageHeader
      ref={component}
      accessibilityRole="header"
      accessibilityLabel={text}
      color={color}
      numberOfLines={lines}
      style={styles.title}
    >
      {text}
    </Text.SubPageHeader>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center" },
  // The three parts overlap, and each leaves the presses beside its content to the others.
  side: { flex: 1, flexDirection: "row", alignItems: "center", pointerEvents: "box-none" },
  right: { justifyContent: "flex-end" },
  titles: {
    position: "absolute",
    top: 0,
    left: 75,
    right: 75,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "box-none",
  },
  // The longest buttons reach over the edge of the titles. In the bar is no room for larger letters, as in a phone's own.
  title: { textAlign: "center", paddingHorizontal: 12, WebkitTextSizeAdjust: "100%" } as object,
});
