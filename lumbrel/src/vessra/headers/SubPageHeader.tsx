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
  const LeaveButton = modal ? NavigationButton.Close : NavigationButton.BackArrow;
  return (
    <View style={[styles.bar, { paddingTop }, props.style]}>
      <View style={[styles.side, styles.left]}>
        {LeftComponent ?? (navigationDismiss && <LeaveButton onPress={() => navigationDismiss()} variant={variant} />)}
      </View>
      <View style={[styles.side, styles.right]}>{RightComponent}</View>
      <View style={styles.titles}>
        {isString(title) ? <Title text={title} color={textColor} /> : title}
        {isString(subtitle) ? (
          <Text.SubPageHeaderSub numberOfLines={2} style={styles.subtitle}>
            {subtitle}
          </Text.SubPageHeaderSub>
        ) : (
          subtitle
        )}
      </View>
    </View>
  );
}

function Title({ text, color }: { text: string; color?: string }) {
  const component = useRef<PlainText>(null);
  useMiddleEllipsis(component, text);
  return (
    <Text.SubPageHeader
      ref={component}
      accessibilityRole="header"
      accessibilityLabel={text}
      color={color}
      numberOfLines={2}
      style={styles.title}
    >
      {text}
    </Text.SubPageHeader>
  );
}

const styles = StyleSheet.create({
  // What floats leave free between them is the title's. Where large letters need more, the browser puts it below them.
  bar: { display: "flow-root" } as object,
  // As wide as most buttons with a word, so that the title stands in the middle. Large letters can't afford more than an icon.
  side: {
    minWidth: "max(56px, 95px - 2.4ch)" as "auto",
    minHeight: barHeight,
    flexDirection: "row",
    alignItems: "center",
  },
  left: { float: "left" } as object,
  right: { float: "right", justifyContent: "flex-end" } as object,
  titles: {
    minWidth: "15ch" as "auto",
    minHeight: barHeight,
    alignItems: "center",
    justifyContent: "center",
    paddingVertical: 4,
  },
  title: { textAlign: "center" },
  subtitle: { textAlign: "center", textWrap: "balance" } as object,
});
