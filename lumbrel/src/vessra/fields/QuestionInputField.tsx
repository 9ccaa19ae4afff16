/*
 * Draws a question with its answer below, as one pressable block that can end in an arrow. The
 * answer falls back to a placeholder, and a second value and a caption can follow it. Disabling
 * the field stops presses and greys its texts in one go. The divider stands outside the pressable,
 * so it isn't part of what is pressed.
 */
import { View } from "react-native";
import { PressableHighlight } from "../../interaction/PressableHighlight";
import { CaretRightIcon } from "../../orvane/foundation/icon/icons/CaretRightIcon";
import { Divider } from "../misc/Divider";
import { Text } from "../text/Text";
import { createVessraThemedStyles, useVessraTheme } from "../theme/vessraTheme";
import { Asterisk } from "./Asterisk";

type QuestionInputFieldProps = {
  question?: string;
  /**
   * Adds the asterisk inside the question's own text, behind a word joiner that forbids a line
   * break between the two.
   */
  required?: boolean;
  /** The answer. */
  value?: string;
  /**
   * Shown for a missing or empty answer, in the neutral colour instead of the basic one.
   */
  valuePlaceholder?: string;
  subValue?: string;
  caption?: string;
  /**
   * The caption is cut after this many lines, one by default; the question may take four and the
   * answer two.
   */
  captionLines?: number;
  disabled?: boolean;
  /**
   * The arrow shows unless this is set, the opposite of the default in `Field`. `disabled` doesn't
   * remove it.
   */
  hideNavArrow?: boolean;
  hideSeparator?: boolean;
  onPress?(): void;
  /**
   * A prefix for the parts: "q1" gives "q1_touchable", "q1_question", "q1_value" and so on. No
   * element carries the bare ID.
   */
  testID?: string;
};

/** A question that is answered on another screen. */
export function QuestionInputField({
  question,
  required,
  value,
  valuePlaceholder,
  subValue,
  caption,
  captionLines = 1,
  disabled = false,
  hideNavArrow,
  hideSeparator,
  onPress,
  testID = "questionInputField",
}: QuestionInputFieldProps) {
  const { colors } = useVessraTheme();
  const styles = useStyles();
  // Undefined while enabled, so that `??` lets the answer choose its colour by whether it is
  // filled. When disabled, the grey wins over both choices.
  const greyed = disabled ? colors.neutralSubNeutral : undefined;
  return (
    <>
      <PressableHighlight onPress={onPress} disabled={disabled} style={styles.field} testID={`${testID}_touchable`}>
        <Text.BodyEmphasis color={greyed} numberOfLines={4} testID={`${testID}_question`}>
          {question}
          {required && (
            <>
              {/* Keeps the mark on the line of its question. */ "\u2060"}
              <Asterisk />
            </>
          )}
        </Text.BodyEmphasis>
        <View style={styles.row}>
          <View style={styles.answer}>
            <Text.FieldValueMain
              color={greyed ?? (value ? colors.basic : colors.neutral)}
              numberOfLines={2}
              style={styles.value}
              testID={`${testID}_value`}
            >
              {value || valuePlaceholder}
            </Text.FieldValueMain>
            {!!subValue && (
              <Text.FieldValueSub color={greyed} numberOfLines={1} testID={`${testID}_sub_value`}>
                {subValue}
              </Text.FieldValueSub>
            )}
            {!!caption && (
              <Text.Caption color={greyed} numberOfLines={captionLines} testID={`${testID}_caption`}>
                {caption}
              </Text.Caption>
            )}
          </View>
          {!hideNavArrow && (
            <View style={styles.arrow}>
              <CaretRightIcon testID={`${testID}_nav_arrow`} />
            </View>
          )}
        </View>
      </PressableHighlight>
      {!hideSeparator && <Divider inset={16} />}
    </>
  );
}

/**
 * The answer may shrink, so a long one wraps beside the arrow instead of pushing it out of the
 * row.
 */
const useStyles = createVessraThemedStyles(({ spacing }) => ({
  field: { paddingVertical: spacing.defaultMargin, paddingHorizontal: spacing.largeMargin },
  row: { flexDirection: "row", justifyContent: "space-between" },
  answer: { flexShrink: 1 },
  value: { marginTop: 8, marginBottom: 4 },
  arrow: { marginTop: 12, marginLeft: 8 },
}));
