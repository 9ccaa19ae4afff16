/*
 * Draws a block of up to five lines of text with an optional avatar, chevron and list of items
 * that can be unfolded. One table gives each line its text component and colour, and from its keys
 * come both the props and the drawing of a line. The block is built first and wrapped in a
 * pressable afterwards if there is a press handler. Whether the items are open is the block's own
 * state, so the parent neither sets nor hears of it.
 */
import { type ReactNode, useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { PressableHighlight } from "../../interaction/PressableHighlight";
import { Touchable } from "../../interaction/Touchable";
import type { ColorToken } from "../../orvane/foundation/color/tokens";
import { CaretRightIcon } from "../../orvane/foundation/icon/icons/CaretRightIcon";
import { Text } from "../text/Text";
import { TextOrElement } from "../text/TextOrElement";
import { createVessraThemedStyles, useVessraTheme } from "../theme/vessraTheme";
import { HistoryBlockAvatar, type HistoryBlockAvatarProps } from "./HistoryBlockAvatar";

/**
 * The check with satisfies keeps the exact keys, from which the props are derived, while still
 * refusing an unknown colour token.
 */
const lines = {
  label: { as: Text.FieldLabel, color: "basicSoft" },
  title: { as: Text.FieldValueMain, color: "basic" },
  body: { as: Text.FieldValueStandard, color: "basic" },
  subtext: { as: Text.FieldValueSub, color: "basicSoft" },
  caption: { as: Text.Caption, color: "basicSoft" },
} satisfies Record<string, { as: (typeof Text)[keyof typeof Text]; color: ColorToken }>;

type Line = keyof typeof lines;

/**
 * Each key of the table becomes two props: "title" gives title and enforceSingleLineTitle. A new
 * key brings its props by itself, but it is drawn only once the block calls line for it.
 */
type HistoryBlockProps = { [line in Line]?: ReactNode } & {
  [line in Line as `enforceSingleLine${Capitalize<line>}`]?: boolean;
} & HistoryBlockAvatarProps & {
    /** Listed only when somebody asks for more. */
    blockItems?: readonly string[];
    /**
     * Greys the texts and holds back onPress, while the items can still be opened and closed.
     */
    disabled?: boolean;
    hasChevron?: boolean;
    /**
     * Its presence decides whether the block is wrapped in a pressable at all, even when disabled.
     */
    onPress?(): void;
    /** Only together with `onPress`. */
    handleLongPress?(): void;
    /** The background while it is pressed. */
    onPressColor?: string;
    /**
     * Goes to the row inside the block, so the vertical padding around that row stays as it is.
     */
    style?: StyleProp<ViewStyle>;
    /**
     * Serves as a prefix too: with the default, the title is found as "history block title" and
     * the opened list as "history block items".
     */
    testID?: string;
  };

/** An entry of a history, or a fact with its name. */
export function HistoryBlock(props: HistoryBlockProps) {
  const { avatar, user, blockItems = [], disabled, hasChevron, onPress, testID = "history block" } = props;
  const { colors } = useVessraTheme();
  const styles = useStyles();
  const [isOpen, setOpen] = useState(false);
  // Left undefined when enabled, so that ?? falls through to the colour each text has by itself.
  const disabledColor = disabled ? colors.neutralSubNeutral : undefined;

  // Looks up the look and the content under the same name. For instance, line("title", true) draws
  // props.title with Text.FieldValueMain, cut to one line; without the flag the number of lines
  // has no limit.
  const line = (name: Line, isSingle?: boolean) => (
    <TextOrElement
      as={lines[name].as}
      color={disabledColor ?? colors[lines[name].color]}
      numberOfLines={isSingle ? 1 : undefined}
      testID={`${testID} ${name}`}
    >
      {props[name]}
    </TextOrElement>
  );
  const block = (
    <View testID={testID} style={styles.block}>
      <View style={[styles.row, props.style]}>
        <View style={styles.content}>
          <View style={styles.label}>{line("label", props.enforceSingleLineLabel)}</View>
          <View style={styles.row}>
            <HistoryBlockAvatar avatar={avatar} user={user} disabled={disabled} />
            <View style={[styles.title, (avatar || user) && styles.besideAvatar]}>
              {line("title", props.enforceSingleLineTitle)}
            </View>
          </View>
          {line("body", props.enforceSingleLineBody)}
          {isOpen && (
            <View testID={`${testID} items`}>
              {blockItems.map((item, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: two items may read the same
                <Text.FieldValueStandard key={index} color={disabledColor ?? colors.basic}>
                  {`• ${item}`}
                </Text.FieldValueStandard>
              ))}
            </View>
          )}
          {blockItems.length > 0 && (
            <Touchable
              accessibilityState={{ expanded: isOpen }}
              hitSlop={10}
              onPress={() => setOpen(!isOpen)}
              style={styles.toggle}
              testID={`${testID} touchable items`}
            >
              <Text.Caption color={disabledColor ?? colors.action}>{isOpen ? "Show less" : "Show more"}</Text.Caption>
            </Touchable>
          )}
          {line("subtext", props.enforceSingleLineSubtext)}
          {line("caption", props.enforceSingleLineCaption)}
        </View>
        {hasChevron && (
          <View style={styles.chevron}>
            <CaretRightIcon fill={disabled ? colors.iconDisabled : colors.iconPrimary} />
          </View>
        )}
      </View>
    </View>
  );
  // Without a handler the plain view is returned, so the block doesn't pose as something to press.
  if (!onPress) return block;
  return (
    <PressableHighlight
      role={blockItems.length > 0 ? "group" : undefined} // no button can hold another one
      onPress={disabled ? undefined : onPress}
      onLongPress={props.handleLongPress}
      underlayColor={props.onPressColor}
      testID={`${testID} touchable`}
    >
      {block}
    </PressableHighlight>
  );
}

/**
 * The block's padding is shifted down by 4 without changing the sum: a default margin of 16 would
 * give 20 above and 12 below. The title may shrink, or a long one would push past the row beside
 * the avatar. The toggle is aligned to the start, so that it is as wide as its words and not as
 * the whole block.
 */
const useStyles = createVessraThemedStyles(({ spacing }) => ({
  block: { paddingTop: spacing.defaultMargin + 4, paddingBottom: spacing.defaultMargin - 4 },
  row: { flexDirection: "row", alignItems: "center" },
  content: { flex: 1, justifyContent: "center", paddingHorizontal: spacing.largeMargin },
  label: { marginBottom: spacing.defaultMargin - 4 },
  title: { flexShrink: 1 },
  besideAvatar: { paddingHorizontal: spacing.smallMargin },
  toggle: { alignSelf: "flex-start" },
  chevron: { paddingHorizontal: spacing.defaultMargin },
}));
