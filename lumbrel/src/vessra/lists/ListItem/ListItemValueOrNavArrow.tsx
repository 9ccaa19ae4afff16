/*
 * Draws the right end of a list row: its value and sub value, a check mark, a caret or a loading
 * indicator. The arrow mode and the selected flag decide between them. Without an arrow and
 * unselected, the values fill the place themselves; everything else goes through a switch inside a
 * stretched box. The same value pair serves the plain row and the one with a caret beside it, so a
 * change to it shows in both.
 */
import { isValidElement, type ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Box } from "~/platform/plain";
import { CaretRightIcon } from "../../../orvane/foundation/icon/icons/CaretRightIcon";
import { LoadingIndicator } from "../../LoadingIndicator/LoadingIndicator";
import { CheckMarkIcon } from "../../resources/icons/CheckMarkIcon";
import { Text } from "../../text/Text";
import { TextOrElement } from "../../text/TextOrElement";
import { useVessraTheme } from "../../theme/vessraTheme";
import { NavArrowMode, ValueAlignment } from "./settings";

export type ListItemValueProps = {
  value?: ReactNode;
  subValue?: ReactNode;
  valueAlignment?: ValueAlignment;
  navArrowMode?: NavArrowMode;
  /**
   * Matters only while the arrow mode is `Invisible`: there a check mark takes the place of both
   * values.
   */
  isSelected?: boolean;
  disabled?: boolean;
};

/** The right end of a row. */
export function ListItemValueOrNavArrow({ style, ...end }: ListItemValueProps & { style?: StyleProp<ViewStyle> }) {
  const { navArrowMode = NavArrowMode.Invisible, valueAlignment, isSelected, ...values } = end;
  if (navArrowMode === NavArrowMode.Invisible && !isSelected) {
    // Later styles win, so `top` replaces the centring of `end`, and the caller's `style` can
    // override them all.
    return (
      <Values
        {...values}
        style={[styles.end, styles.value, valueAlignment === ValueAlignment.Top && styles.top, style]}
      />
    );
  }
  return (
    <Box style={[styles.end, style]}>
      <Mark navArrowMode={navArrowMode} values={values} />
    </Box>
  );
}

function Mark({ navArrowMode, values }: { navArrowMode: NavArrowMode; values: ValuesProps }) {
  switch (navArrowMode) {
    // Reached only for a selected row, as an unselected one has its values drawn before this
    // switch.
    case NavArrowMode.Invisible:
      return (
        <View style={styles.checkMark}>
          <CheckMarkIcon />
        </View>
      );
    case NavArrowMode.VisibleWithValue:
      return (
        <View style={styles.valueWithCaret}>
          <Values {...values} />
          <Caret style={styles.caretBesideValue} />
        </View>
      );
    case NavArrowMode.Loading:
      return <LoadingIndicator size={44} />;
    // `Visible` and `TopAligned` both end here, and only `Visible` is centred.
    default:
      return <Caret style={[styles.caret, navArrowMode !== NavArrowMode.TopAligned && styles.centred]} />;
  }
}

type ValuesProps = Pick<ListItemValueProps, "value" | "subValue" | "disabled"> & { style?: StyleProp<ViewStyle> };

function Values({ value, subValue, disabled, style }: ValuesProps) {
  const { colors } = useVessraTheme();
  // Plain text is greyed by this colour. An element may bring its own colours, so a disabled
  // `value` element is faded to an opacity of 0.3 instead.
  const color = disabled ? colors.neutralSubNeutral : undefined;
  return (
    <Box style={[styles.values, style]}>
      {disabled && isValidElement(value) ? (
        <View style={styles.dimmed}>{value}</View>
      ) : (
        <TextOrElement as={Text.FieldValueMain} color={color}>
          {value}
        </TextOrElement>
      )}
      <TextOrElement as={Text.FieldValueSub} color={color}>
        {subValue}
      </TextOrElement>
    </Box>
  );
}

function Caret({ style }: { style: React.ComponentProps<typeof View>["style"] }) {
  const { colors } = useVessraTheme();
  return (
    <View style={style}>
      <CaretRightIcon size={20} fill={colors.iconSecondary} />
    </View>
  );
}

/**
 * The cast gets a `calc` string past the style type, so `value` relies on a platform that reads
 * CSS. In a parent 400 pixels wide it may take up 352.
 */
const styles = StyleSheet.create({
  checkMark: { marginRight: 24, alignSelf: "center" },
  end: { alignSelf: "stretch", justifyContent: "center" },
  value: { marginRight: 24, maxWidth: "calc(100% - 48px)" as "auto" },
  top: { justifyContent: "flex-start" },
  valueWithCaret: { flexDirection: "row", alignItems: "center", flexGrow: 1, paddingRight: 16 },
  caretBesideValue: { paddingLeft: 8 },
  caret: { flexGrow: 1, marginRight: 16, paddingLeft: 8, paddingTop: 1 },
  centred: { justifyContent: "center" },
  values: { alignItems: "flex-end" },
  dimmed: { opacity: 0.3 },
});
