/*
 * Lays out a pressable row with a picture tile, a title and a subtitle, and puts a coloured corner
 * flag over it. One set of props feeds the button, both texts and the flag's colour, so they agree
 * on whether the row is selected or disabled. The row keeps no state of its own: a press only
 * calls onPress, and the flag changes when the caller passes a new isSelected.
 */
import { Image, View } from "react-native";
import { PressableHighlight } from "../../../interaction/PressableHighlight";
import { nameAndValue } from "../../text/nameAndValue";
import { createVessraThemedStyles, useVessraTheme, type VessraTheme } from "../../theme/vessraTheme";
import { ListItemSubtitle } from "../ListItem/ListItemSubtitle";
import { ListItemTitle } from "../ListItem/ListItemTitle";
import { CheckFlagIcon } from "./CheckFlagIcon";
import type { FancyRowProps } from "./FancyListItem";

/**
 * The order of the tests matters: a row that is both selected and disabled gets
 * alternateBackground, not success.
 */
function flagColor({ colors, mode }: VessraTheme, { isSelected, disabled }: FancyRowProps) {
  if (disabled) return colors.alternateBackground;
  if (isSelected) return colors.success;
  return mode === "dark" ? colors.neutralSoft : colors.inactive;
}

/** A picture beside a choice that takes some explaining. The flag on its corner says whether it is chosen. */
export function FancyCheckListItem({ testID = "fancy checklist item", ...props }: FancyRowProps) {
  const { imageSrc, isSelected = false, disabled } = props;
  // The whole theme is kept because flagColor needs the mode as well as the colours.
  const theme = useVessraTheme();
  const styles = useStyles();
  return (
    <View>
      <PressableHighlight
        aria-pressed={isSelected}
        onPress={props.onPress}
        disabled={disabled}
        underlayColor={props.onPressColor}
        style={styles.row}
        testID="fancy checklist item pressable"
      >
        <View style={[styles.tile, { opacity: disabled ? 0.5 : 1 }]}>
          {!!imageSrc && <Image source={imageSrc} resizeMode="contain" style={{ width: "100%", height: "100%" }} />}
        </View>
        <View style={[nameAndValue.name, styles.texts]}>
          <ListItemTitle {...props} testID={`${testID} title`} />
          <ListItemSubtitle {...props} testID={`${testID} subtitle`} />
        </View>
      </PressableHighlight>
      <View style={styles.flag}>
        <CheckFlagIcon fill={flagColor(theme, props)} testID="check mark" />
      </View>
    </View>
  );
}

/**
 * The right padding of 64 equals the flag's default size, so the words end where the flag begins.
 * The flag is laid over the button as its sibling, not inside it, and needs pointerEvents "none"
 * to let a tap on the corner reach the button.
 */
const useStyles = createVessraThemedStyles(({ colors, mode, spacing }) => ({
  row: {
    flexDirection: "row",
    flexWrap: "wrap", // the words go below the picture where large letters leave no room for one
    alignItems: "center",
    paddingLeft: 12,
    paddingRight: 64, // room for the flag
    paddingVertical: 10,
    backgroundColor: colors.background,
  },
  tile: {
    width: 85,
    height: 85,
    borderRadius: spacing.largeMargin,
    backgroundColor: mode === "dark" ? colors.basic : undefined,
    overflow: "hidden",
  },
  texts: { marginLeft: spacing.defaultMargin, rowGap: 2 },
  flag: { position: "absolute", top: 0, right: 0, pointerEvents: "none" },
}));
