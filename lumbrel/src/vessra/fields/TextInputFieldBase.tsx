/*
 * Builds the text row that Vessra's typed fields share: a label, a plain or masked input, notes
 * with a character count, a separator and a validation message. The caller owns the text, while
 * the component keeps just the focus and, through `useInlineFlex`, whether the input stands beside
 * its label. Props that aren't its own are merged into one settings object for either kind of
 * input. Its event handlers call the caller's handler first and then update the component's own
 * state.
 */
import { type ReactNode, type Ref, useId, useImperativeHandle, useLayoutEffect, useRef, useState } from "react";
import {
  type ColorValue,
  Pressable,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
} from "react-native";
import { fitHeightToText, selectingOnFocus, tellEndOfEditing } from "~/platform/textInput";
import { nameOf } from "../../interaction/actionName";
import { useSteady } from "../../interaction/useSteady";
import { TextInputMask } from "../inputs/TextInputMask";
import { Divider } from "../misc/Divider";
import { CheckMarkIcon } from "../resources/icons/CheckMarkIcon";
import { Text } from "../text/Text";
import { createVessraThemedStyles, useVessraTheme } from "../theme/vessraTheme";
import { Asterisk } from "./Asterisk";
import { useInlineFlex } from "./useInlineFlex";
import { ValidationMessage } from "./ValidationMessage";

export type TextInputFieldProps = Omit<TextInputProps, "style"> & {
  label?: ReactNode;
  required?: boolean;
  /** Counts the characters near this length, and warns above it. Typing goes on: `maxLength` is what stops it. */
  charLimit?: number;
  checkMarkEnabled?: boolean;
  /** Read-only and greyed, where `editable={false}` is read-only alone. */
  locked?: boolean;
  helpMessage?: string;
  /**
   * Colours the help text but not the count beside it, and gives way to the grey of a locked
   * field.
   */
  helpMessageColor?: string;
  validationMessage?: string;
  /**
   * Concerns the validation message; the asterisk behind the label depends on `required` alone.
   */
  hideAsterisk?: boolean;
  /** Only together with `hideAsterisk`. */
  hideValidationMessage?: boolean;
  hideSeparator?: boolean;
  /**
   * Wins over the danger colour too, so with it the separator doesn't turn on an error.
   */
  separatorColor?: ColorValue;
  /** The input beside the label instead of under it. */
  inline?: boolean;
  /** Beside the label for as long as the text fits there. */
  inlineFlex?: boolean;
  /**
   * Called when the layout changes: `false` once the text has moved below its label, `true` when
   * it is back beside it.
   */
  onInlineFlexChange?(isInline: boolean): void;
  /**
   * Switches to `TextInputMask` and makes the input a single line unless `multiline` says
   * otherwise.
   */
  mask?: string;
  style?: StyleProp<TextStyle>;
  ref?: Ref<TextInput>;
};

/** A browser hides passwords, and offers the keypads and what it has stored, only in inputs of one line. */
const isOneLineKind = ({ secureTextEntry, keyboardType = "default" }: TextInputProps) =>
  secureTextEntry || keyboardType !== "default";

export function TextInputFieldBase({
  label,
  required,
  charLimit,
  checkMarkEnabled,
  editable = true,
  locked = false,
  helpMessage,
  helpMessageColor,
  validationMessage: latestMessage,
  hideAsterisk,
  hideValidationMessage,
  hideSeparator,
  separatorColor,
  inline,
  inlineFlex = false,
  onInlineFlexChange,
  mask,
  style,
  ref,
  ...inputProps
}: TextInputFieldProps) {
  const { colors, mode } = useVessraTheme();
  const styles = useStyles();
  // Steadied, because a message often appears when the field is left: shown at once, it would
  // shift the layout under the press that took the focus away.
  const validationMessage = useSteady(latestMessage);
  const input = useRef<TextInput>(null);
  // Has no dependency list, so the caller's ref is renewed after each render and follows the input
  // when `mask` comes or goes and the element is replaced.
  useImperativeHandle(ref, () => input.current as TextInput);
  const [hasFocus, setFocus] = useState(false);
  // The count opens and closes with the focus and changes the row's height, so it uses the
  // steadied value as well.
  const isFocused = useSteady(hasFocus);
  // Prefix of the IDs that tie the input to its notes and its message, unique to each field on the
  // screen.
  const remarks = useId();

  // A plain text wraps by default; a mask, `secureTextEntry` or a keyboard type such as "numeric"
  // makes it one line. An explicit `multiline` from the caller beats both. The empty default for
  // `value` serves the counting and layout here, not the input.
  const { value = "", multiline = !mask && !isOneLineKind(inputProps) } = inputProps;
  const flex = useInlineFlex({ inlineFlex, value, onInlineFlexChange });
  const isInline = inline || flex.isInline;
  // Runs after each render, since the text, the width or the style may have changed, and before
  // painting, so that the old height isn't seen.
  useLayoutEffect(() => {
    if (multiline && input.current) fitHeightToText(input.current);
  });

  // A limit of 0 or none at all is never exceeded.
  const isOverLimit = !!charLimit && value.length > charLimit;
  // Limits up to 20 count as soon as the field has focus. A limit of 21 starts at 19 characters,
  // as 19 > 18. Above the limit the count stays when the focus goes.
  const isCounted = !!charLimit && (isFocused || isOverLimit) && (charLimit < 21 || value.length > charLimit - 3);
  // Undefined while unlocked, so each `lockedColor ?? …` falls through to its normal colour; when
  // locked, the grey even covers the danger colour of the count.
  const lockedColor = locked ? colors.neutralSubNeutral : undefined;
  // With a count alone, the empty help text still takes up the free width and so keeps the count
  // at the right end.
  const hasNotes = !!helpMessage || isCounted;

  // What stands before `...inputProps` is a default that a caller may replace; what stands after
  // it is settled here. `submitBehavior` looks at the caller's own `multiline`, not the computed
  // one, so a field that merely wraps still submits on Enter.
  const settings: TextInputProps = {
    accessibilityLabel: nameOf(label),
    scrollEnabled: false,
    placeholderTextColor: lockedColor ?? colors.neutral,
    submitBehavior: inputProps.multiline ? "newline" : "blurAndSubmit", // a long text wraps, but a name has no lines
    ...inputProps,
    multiline,
    editable: editable && !locked,
    keyboardAppearance: mode,
    "aria-invalid": !!validationMessage || isOverLimit,
    ...{ "aria-describedby": `${remarks}error ${remarks}notes` },
    onFocus(event) {
      inputProps.onFocus?.(event);
      setFocus(true);
    },
    onBlur(event) {
      // Comes before the caller's `onBlur`, so the final text has been told by the time that
      // handler runs.
      tellEndOfEditing(event, inputProps);
      inputProps.onBlur?.(event);
      setFocus(false);
    },
    onChangeText(text) {
      inputProps.onChangeText?.(text);
      // The inline layout also has to hear of each change, because a shorter text may fit beside
      // the label again.
      flex.onChangeText(text);
    },
    onContentSizeChange(event) {
      inputProps.onContentSizeChange?.(event);
      // Optional, as `useInlineFlex` doesn't have to supply this handler.
      flex.onContentSizeChange?.(event);
    },
    style: [styles.input, style, isInline && styles.inputInline, locked && { color: lockedColor }],
  };

  // A locked or read-only row ignores pointer events altogether, so pressing the label can't focus
  // the input. Otherwise a press anywhere in the touch area does, and its `tabIndex` of -1 keeps
  // the Tab key from stopping there before the input.
  return (
    <View style={[styles.field, (locked || !editable) && styles.deaf]}>
      <Pressable
        tabIndex={-1}
        onPress={() => input.current?.focus()}
        style={[styles.touchArea, isInline && styles.touchAreaInline]}
      >
        {!!label && (
          <View style={!isInline && styles.label}>
            <Text.FieldLabel color={lockedColor}>
              {label}
              {required && <Asterisk />}
            </Text.FieldLabel>
          </View>
        )}
        <View style={[styles.inputRow, isInline && styles.inputRowInline]}>
          {mask ? (
            <TextInputMask {...settings} mask={mask} ref={input} />
          ) : (
            <TextInput {...selectingOnFocus(settings)} ref={input} />
          )}
          {checkMarkEnabled && <CheckMarkIcon />}
        </View>
      </Pressable>
      {hasNotes && (
        <View id={`${remarks}notes`} style={styles.notes}>
          <Text.Caption color={lockedColor ?? helpMessageColor} style={[styles.help, isInline && styles.helpInline]}>
            {helpMessage}
          </Text.Caption>
          {isCounted && (
            <Text.Caption color={lockedColor ?? (isOverLimit ? colors.danger : undefined)}>
              {`${value.length}/${charLimit} characters`}
            </Text.Caption>
          )}
        </View>
      )}
      {!hideSeparator && (
        <Divider
          inset={16}
          color={separatorColor ?? (validationMessage || isOverLimit ? colors.danger : colors.neutralSoft)}
        />
      )}
      {!!validationMessage && !(hideAsterisk && hideValidationMessage) && (
        <ValidationMessage
          id={`${remarks}error`}
          message={validationMessage}
          hideAsterisk={hideAsterisk}
          color={hideAsterisk ? undefined : lockedColor}
        />
      )}
    </View>
  );
}

/**
 * The notes' negative top margin cancels the `defaultMargin` of padding below the input, which
 * comes from `inputRow` or, inline, from `touchAreaInline`. Change these together, or the notes
 * drift away from the text or overlap it.
 */
const useStyles = createVessraThemedStyles(({ colors, spacing }) => ({
  field: { backgroundColor: colors.background, zIndex: 2 },
  deaf: { pointerEvents: "none" },
  touchArea: { cursor: "auto" },
  // Where large letters leave the text no room for a word beside its label, it goes below.
  touchAreaInline: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: spacing.smallMargin,
    paddingVertical: spacing.defaultMargin,
    paddingHorizontal: spacing.largeMargin,
  },
  label: { paddingTop: spacing.defaultMargin, paddingHorizontal: spacing.largeMargin },
  inputRow: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: spacing.smallMargin,
    paddingTop: 10,
    paddingBottom: spacing.defaultMargin,
    paddingHorizontal: spacing.largeMargin,
  },
  inputRowInline: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: "12ch" as "auto",
    paddingTop: 0,
    paddingBottom: 0,
    paddingHorizontal: 0,
  },
  input: { flex: 1, minWidth: 0, outlineStyle: "solid", outlineWidth: 0 }, // the caret shows where the focus is
  inputInline: { textAlign: "right" },
  notes: {
    flexDirection: "row",
    gap: spacing.defaultMargin,
    marginTop: -spacing.defaultMargin,
    paddingHorizontal: spacing.largeMargin,
    paddingBottom: 12,
  },
  help: { flex: 1 },
  helpInline: { textAlign: "right" },
}));
