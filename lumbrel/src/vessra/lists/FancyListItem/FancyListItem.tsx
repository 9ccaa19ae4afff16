/*
 * Lays out a pressable row with a large picture tile, then a title, an optional amount with its
 * caption and a subtitle, and a check mark at the end when it is selected. The remaining props go
 * whole to the title and the subtitle, which each pick what they know. Selection belongs to the
 * caller: a press only calls onPress.
 */
import { Image, type ImageSourcePropType, View } from "react-native";
import { PressableHighlight } from "../../../interaction/PressableHighlight";
import { FormattedCurrency } from "../../../money/FormattedCurrency";
import { CheckIcon } from "../../../orvane/foundation/icon/icons/CheckIcon";
import { nameAndValue } from "../../text/nameAndValue";
import { Text } from "../../text/Text";
import { createVessraThemedStyles, useVessraTheme } from "../../theme/vessraTheme";
import { ListItemSubtitle, type ListItemSubtitleProps } from "../ListItem/ListItemSubtitle";
import { ListItemTitle, type ListItemTitleProps } from "../ListItem/ListItemTitle";

/**
 * The props that both kinds of picture row share. itemSize is not among them, so a subtitle given
 * as text is not dropped the way it is in a small row.
 */
export type FancyRowProps = ListItemTitleProps &
  Pick<ListItemSubtitleProps, "subtitle" | "enforceSingleLineSubTitle"> & {
    imageSrc?: ImageSourcePropType;
    onPress?(): void;
    onPressColor?: string;
  };

type FancyListItemProps = FancyRowProps & {
  /** In cents. */
  amount?: number;
  /** Behind the amount. */
  caption?: string;
};

/** A large picture beside one of a few choices. */
export function FancyListItem({ testID = "fancy list item", amount, caption, ...props }: FancyListItemProps) {
  // amount and caption are already taken out of props here. ListItemSubtitle has a caption of its
  // own, and would add this one to the end of the subtitle if it were still in the spread.
  const { imageSrc, isSelected = false, disabled } = props;
  const { colors, fonts, mode } = useVessraTheme();
  const styles = useStyles();
  const ground = mode === "dark" ? "#FFF2EC" : colors.accent; // the pictures are drawn for a light one
  // An amount of 0 counts as none, and the caption goes with it, since it is drawn only beside an
  // amount. A selected tile takes accentStrong in both modes; the light ground is for the others.
  return (
    <PressableHighlight
      aria-pressed={isSelected}
      onPress={props.onPress}
      disabled={disabled}
      underlayColor={props.onPressColor}
      style={styles.row}
      testID="fancy list item pressable"
    >
      {!!imageSrc && (
        <View
          style={[
            styles.tile,
            { backgroundColor: isSelected ? colors.accentStrong : ground, opacity: disabled ? 0.5 : 1 },
          ]}
        >
          <Image source={imageSrc} resizeMode="contain" style={{ width: "100%", height: "100%" }} />
        </View>
      )}
      <View style={[nameAndValue.name, styles.texts]}>
        <ListItemTitle {...props} testID={`${testID} title`} />
        {!!amount && (
          <View style={styles.amount}>
            <FormattedCurrency value={amount} style={[fonts.amountMain, { color: colors.basic }]} />
            <Text.Caption style={styles.caption}>{caption}</Text.Caption>
          </View>
        )}
        <ListItemSubtitle {...props} testID={`${testID} subtitle`} />
      </View>
      <View style={styles.end}>
        {isSelected && <CheckIcon fill={disabled ? colors.iconDisabled : colors.iconSuccess} testID="check mark" />}
      </View>
    </PressableHighlight>
  );
}

/**
 * The end column is 40 wide whether or not it holds a check mark, so the words don't move when the
 * row is selected.
 */
const useStyles = createVessraThemedStyles(({ spacing }) => ({
  row: {
    flexDirection: "row",
    flexWrap: "wrap", // the words go below the picture where large letters leave no room for one
    alignItems: "center",
    paddingVertical: 14,
    paddingLeft: spacing.largeMargin,
  },
  tile: {
    width: 104,
    height: 104,
    borderRadius: spacing.largeMargin,
    marginVertical: spacing.smallMargin,
    marginRight: spacing.largeMargin,
    overflow: "hidden",
  },
  texts: { paddingRight: 10 },
  amount: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-end" },
  caption: { paddingLeft: 4, paddingBottom: 4 },
  end: { width: 40, paddingRight: spacing.largeMargin },
}));
