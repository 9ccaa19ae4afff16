/*
 * Draws two kinds of pressable picture tile, with the words either below the picture or beside it.
 * Both take the same base props, pass what they don't use on to Pressable, and share one themed
 * style sheet. They differ in what reacts to a press: in the first only the picture's tile changes
 * colour, in the second the whole button does.
 */
import { Image, type ImageSourcePropType, Pressable, type PressableProps, View } from "react-native";
import { keepKeyboardOpen } from "~/platform/keyboard";
import { useExtractA11yLabel } from "../../interaction/actionName";
import type { Cents } from "../../money/cents";
import { FormattedCurrency } from "../../money/FormattedCurrency";
import { Text } from "../text/Text";
import { createVessraThemedStyles, useVessraTheme } from "../theme/vessraTheme";

/**
 * Children and style are left out because each tile sets its own; a caller's style would be
 * overridden anyway.
 */
type TileProps = Omit<PressableProps, "children" | "style"> & { imageSrc?: ImageSourcePropType };

/** A picture above a few words. Several in a row share its width. */
function FancyActionButton({
  imageSrc,
  actionText,
  accessibilityLabel,
  disabled,
  ...props
}: TileProps & { actionText?: string }) {
  const { colors } = useVessraTheme();
  const styles = useStyles();
  // Worked out from the visible words and the accessibility label, and attached as a data
  // attribute. A caller's own `dataSet` would replace it, since the remaining props are spread
  // later.
  const ddActionName = useExtractA11yLabel(actionText, accessibilityLabel);
  // The order of props matters: those before the spread are defaults that a caller can replace,
  // such as the role or `onMouseDown`, while the style after it is fixed. `disabled` is taken out
  // of the props because it is needed twice, to block the press and, as a strict boolean, to
  // announce the state.
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      accessibilityState={{ disabled: Boolean(disabled) }}
      dataSet={{ ddActionName }}
      disabled={disabled}
      onMouseDown={keepKeyboardOpen}
      {...props}
      style={styles.action}
    >
      {({ pressed }) => (
        <>
          {imageSrc ? (
            <View style={[styles.tile, styles.pictureTile, pressed && styles.pressedTile]}>
              <Image source={imageSrc} resizeMode="contain" style={{ width: 88, height: 88 }} />
            </View>
          ) : null}
          {actionText ? (
            <View accessible={false} style={styles.actionText}>
              <Text.ButtonLabelSmallSentence color={colors.action} style={styles.actionLabel}>
                {actionText}
              </Text.ButtonLabelSmallSentence>
            </View>
          ) : null}
        </>
      )}
    </Pressable>
  );
}

/** On narrow phones the words need the room, and large letters more of it. */
const pictureSize = { width: "40%", maxWidth: "clamp(48px, 190px - 8ch, 120px)" as "auto", height: 120 } as const;

/** A picture beside a title, and below that an amount and some words more. */
function FancyTitleButton({
  imageSrc,
  title,
  numberOfLines = 3,
  amount,
  subtitle,
  accessibilityLabel,
  disabled,
  ...props
}: TileProps & { title?: string; numberOfLines?: number; amount?: Cents; subtitle?: string }) {
  // The mode is needed for the subtitle, which takes the title's colour on a dark theme and a
  // softer one otherwise.
  const { colors, fonts, mode } = useVessraTheme();
  const styles = useStyles();
  // The outer view does the growing, so the tile can lay out its own row. The amount sits inside
  // the block of words, so it appears only together with a title or a subtitle. `numberOfLines`
  // limits the title alone.
  return (
    <View style={styles.fill}>
      <Pressable
        accessibilityLabel={accessibilityLabel}
        accessibilityRole="button"
        accessibilityState={{ disabled: Boolean(disabled) }}
        disabled={disabled}
        onMouseDown={keepKeyboardOpen}
        {...props}
        style={({ pressed }) => [styles.tile, styles.titleTile, pressed && styles.pressedTile]}
      >
        {imageSrc ? <Image source={imageSrc} resizeMode="contain" style={pictureSize} /> : null}
        {title || subtitle ? (
          <View style={[styles.words, !imageSrc && styles.wordsAlone]}>
            <Text.ButtonLabel color={colors.textBlack} numberOfLines={numberOfLines}>
              {title}
            </Text.ButtonLabel>
            {amount ? (
              <FormattedCurrency value={amount} style={[fonts.amountMain, { color: colors.textBlack }]} />
            ) : null}
            <Text.FieldValueSub color={mode === "dark" ? colors.textBlack : colors.basicSoft}>
              {subtitle}
            </Text.FieldValueSub>
          </View>
        ) : null}
      </Pressable>
    </View>
  );
}

/** The picture tiles of choice sheets. */
export const FancyButton = { Action: FancyActionButton, Title: FancyTitleButton } as const;

/**
 * Several of these are layered in arrays where the later one wins, so their order there matters:
 * `pressedTile` must follow `tile` to change its background, and `wordsAlone` must follow `words`
 * to raise the left padding from 8 to 24 when there is no picture. `action` has `flex: 1`, which
 * gives tiles in one row equal widths.
 */
const useStyles = createVessraThemedStyles(({ colors, spacing }) => ({
  fill: { flexGrow: 1 },
  action: { flex: 1, userSelect: "none" },
  tile: {
    borderRadius: spacing.largeMargin,
    backgroundColor: colors.vorlTileInteractiveColorBackgroundDefault,
    userSelect: "none",
  },
  pressedTile: { backgroundColor: colors.vorlTileInteractiveColorBackgroundPressed },
  pictureTile: { alignItems: "center", justifyContent: "center" },
  titleTile: { flexDirection: "row", overflow: "hidden" }, // the pictures reach to the edge
  actionLabel: { maxWidth: "100%", textAlign: "center" },
  actionText: { alignItems: "center", justifyContent: "center" },
  words: { flex: 1, justifyContent: "center", paddingVertical: 8, paddingLeft: 8, paddingRight: spacing.defaultMargin },
  wordsAlone: { paddingVertical: 16, paddingLeft: 24 }, // clear of the round corners
}));
