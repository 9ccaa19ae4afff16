/*
 * Draws a labelled text box with help text, an optional button at its end, a character count and
 * an error line. A helper brings the defaults and settings for a kind of text, and the caller's
 * props can override many of them. Each change is stored, marks the field as edited and goes to
 * the caller; the text and the history of focus and edits then decide which error is shown. The
 * same set of props feeds a masked, a grouped or a plain input.
 */
import { type Ref, useId, useImperativeHandle, useLayoutEffect, useRef, useState } from "react";
import { PixelRatio, TextInput, type TextInputProps, View } from "react-native";
import { fitHeightToText } from "~/platform/textInput";
import { useSteady } from "../../../../interaction/useSteady";
import { TextInputMask } from "../../../../vessra/inputs/TextInputMask";
import { ClearSmallIcon } from "../../../foundation/icon/icons/ClearSmallIcon";
import { EyeballHideIcon } from "../../../foundation/icon/icons/EyeballHideIcon";
import { EyeballShowIcon } from "../../../foundation/icon/icons/EyeballShowIcon";
import { FeedbackErrorIcon } from "../../../foundation/icon/icons/FeedbackErrorIcon";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../../theme/orvaneTheme";
import { IconButton } from "../../icon-button/IconButton";
import { StyledText } from "../../styled-text/StyledText";
import { GroupedInput } from "./GroupedInput";
import { type TextInputHelper, TextInputHelpers } from "./TextInputHelpers";
import { useFieldError } from "./useFieldError";

export enum TrailingInputAction {
  NONE,
  CLEAR,
  /** The text starts hidden and can be revealed. */
  PASSWORD,
}

export type TextInputFieldProps = Omit<TextInputProps, "style" | "defaultValue"> & {
  /** The kind of text that is typed: it brings the label, the keyboard and the rules. */
  textInputHelper?: TextInputHelper;
  /**
   * Replaces the helper's label, both above the box and in the name that screen readers get.
   */
  label?: string;
  helpText?: string;
  /** Said in place of the message that fits the error. */
  customErrorMessage?: string;
  /**
   * The button at the end of the box. It is disabled when the field is not editable.
   */
  trailingInputAction?: TrailingInputAction;
  /**
   * True by default. False adds "(optional)" to the label and lets the error line take no room
   * while it is empty.
   */
  required?: boolean;
  /** Says at once what is wrong, also with a field that nobody has touched yet. */
  forceValidation?: boolean;
  /**
   * A least height, not a limit on the text. It grows with the user's font scale: if a line were
   * 24 high, three lines at scale 1 would need 3 * 24 + 20 = 92.
   */
  minLines?: number;
  /** Only together with a `maxLength`. */
  showCharacterCount?: boolean;
  ref?: Ref<TextInput>;
};

/** A labelled box to type in, which says below what is wrong with the text. */
export function BaseTextInputField({
  textInputHelper: helper = TextInputHelpers.generic,
  label = helper.label,
  helpText = helper.helpText,
  customErrorMessage,
  trailingInputAction = TrailingInputAction.NONE,
  required = true,
  forceValidation = false,
  minLines = 1,
  showCharacterCount = false,
  ref,
  ...props
}: TextInputFieldProps) {
  const { value, maxLength, multiline, editable = true, onFocus, onBlur, onChangeText } = props;
  const { colors, mode, typography } = useOrvaneTheme();
  const styles = useStyles();
  const input = useRef<TextInput>(null);
  // Hands the caller the input itself, whichever of the three is drawn below. Without a dependency
  // list it is renewed after each render, so it keeps up when the helper brings another kind of
  // input.
  useImperativeHandle(ref, () => input.current as TextInput);

  // Shown only while the caller passes no value, though it is updated in either case.
  const [typed, setTyped] = useState("");
  const text = value ?? typed; // a form may take less than was typed
  const [isFocused, setFocused] = useState(false);
  // Stays true after the first focus, unlike isFocused, so a field that was left can be told from
  // one never visited.
  const [hasBeenFocused, setHasBeenFocused] = useState(false);
  const [isEdited, setEdited] = useState(false);
  // Read on the first render only; after that just the reveal button changes it.
  const [isHidden, setHidden] = useState(trailingInputAction === TrailingInputAction.PASSWORD);
  // Undefined means that there is nothing to say; the checks below rely on that.
  const error = useSteady(
    useFieldError({ text, helper, required, forceValidation, isFocused, hasBeenFocused, isEdited }),
  );
  // Runs after every render, since any of them may bring new text, and before painting, so the old
  // height is not seen first. Single-line fields are left alone.
  useLayoutEffect(() => {
    if (multiline && input.current) fitHeightToText(input.current);
  });

  // The one way in for new text, from typing and from the clear button alike, so both count as
  // edits and both reach the caller.
  const change = (next: string) => {
    setTyped(next);
    setEdited(true);
    onChangeText?.(next);
  };
  // Goes through change, so the caller hears of the empty text, then puts the focus in the input
  // for typing on.
  const clear = () => {
    change("");
    input.current?.focus();
  };

  // Takes out the helper's entries that are not settings of a text input, so that only real ones
  // remain to be spread. Its label and help text have already served as defaults above.
  const { label: _, helpText: __, validCharacterSet, validator, mask, separators, ...inputSettings } = helper;
  // A count needs a maximum to count towards, so without a maxLength none is shown.
  const isCounted = showCharacterCount && maxLength !== undefined;
  // The label "Amount" gives "Amount text input field", and the clear button is then called "Clear
  // Amount text input field".
  const name = `${label} text input field`;
  const quietColor = editable ? colors.textSecondary : colors.textDisabled;
  // Ties the input to the error line below, so that a screen reader can find the message that
  // belongs to it.
  const errorId = useId();
  // The order sets who wins. The helper's settings override the first entries, and the caller's
  // props override both. What follows the props belongs to the field and cannot be replaced: the
  // text, the hiding, the colours and the handlers, which call the caller's own ones themselves.
  const settings: TextInputProps = {
    testID: "text-input-field",
    accessibilityLabel: name,
    accessibilityHint: helpText,
    "aria-invalid": error !== undefined,
    ...{ "aria-describedby": error === undefined ? undefined : errorId },
    ...inputSettings,
    ...props,
    value: text,
    editable,
    secureTextEntry: isHidden,
    scrollEnabled: false,
    keyboardAppearance: mode,
    placeholderTextColor: colors.neutral,
    onChangeText: change,
    // The caller's handler runs first, then the field notes the focus for its border and for the
    // error.
    onFocus(event) {
      onFocus?.(event);
      setFocused(true);
      setHasBeenFocused(true);
    },
    // Only the present focus is dropped; hasBeenFocused stays set.
    onBlur(event) {
      onBlur?.(event);
      setFocused(false);
    },
    style: [
      styles.input,
      isCounted && styles.aboveCount,
      { minHeight: minLines * typography.bodyMedium.lineHeight! * PixelRatio.getFontScale() + 20 },
    ],
  };

  // A mask takes precedence over separators, and without either a plain input is drawn. Label,
  // help text and count are hidden from screen readers; the input already carries the first two as
  // its name and hint. The error line stays mounted without an error, so the live region exists
  // before its text arrives. A required field keeps that line's room, so nothing below it moves
  // when a message appears. customErrorMessage changes the wording only, never whether there is an
  // error.
  return (
    <View>
      <StyledText.LabelSmall testID="text-input-field-label" aria-hidden numberOfLines={1} color={quietColor}>
        {required ? label : `${label} (optional)`}
      </StyledText.LabelSmall>
      {helpText ? (
        <StyledText.CaptionLarge testID="text-input-field-help-text" aria-hidden color={quietColor}>
          {helpText}
        </StyledText.CaptionLarge>
      ) : null}
      <View
        testID="text-input-container"
        style={[
          styles.box,
          (isFocused || !!text) && styles.filled,
          isFocused && styles.focused,
          !!error && styles.wrong,
        ]}
      >
        {mask ? (
          <TextInputMask {...settings} mask={mask} ref={input} />
        ) : separators ? (
          <GroupedInput {...settings} separators={separators} ref={input} />
        ) : (
          <TextInput {...settings} ref={input} />
        )}
        {trailingInputAction === TrailingInputAction.CLEAR && (
          <IconButton
            testID="text-input-field-clear-button"
            accessibilityLabel={`Clear ${name}`}
            keepsKeyboard
            Icon={ClearSmallIcon}
            disabled={!editable}
            onPress={clear}
          />
        )}
        {trailingInputAction === TrailingInputAction.PASSWORD && (
          <IconButton
            testID="text-input-field-password-reveal-button"
            accessibilityLabel={isHidden ? "Show text" : "Hide text"}
            keepsKeyboard
            Icon={isHidden ? EyeballShowIcon : EyeballHideIcon}
            disabled={!editable}
            onPress={() => setHidden(!isHidden)}
          />
        )}
        {isCounted && (
          <View style={styles.count}>
            <StyledText.CaptionLarge
              testID="test-input-field-character-count"
              aria-hidden
              color={colors.textSecondary}
            >{`${text.length}/${maxLength}`}</StyledText.CaptionLarge>
          </View>
        )}
      </View>
      <View
        id={errorId}
        testID="text-input-field-error-message"
        accessibilityLiveRegion="polite"
        style={[styles.error, !error && styles.noError, !error && !required && styles.noRoom]}
      >
        <View style={styles.errorIcon}>
          <FeedbackErrorIcon size={16} />
        </View>
        <StyledText.BodySmall color={colors.textDanger} style={styles.errorText}>
          {error && (customErrorMessage ?? error)}
        </StyledText.BodySmall>
      </View>
    </View>
  );
}

/**
 * The box applies filled, focused and wrong in that order, so the danger border wins over the
 * focus border. The count floats over the lower right corner: aboveCount pads the input so that
 * text does not run beneath it, and presses pass through it to the input. minWidth 0 lets the
 * input shrink to make room for a button.
 */
const useStyles = createOrvaneThemedStyles(({ colors, mode, spacing, typography }) => ({
  box: {
    flexDirection: "row",
    minHeight: 44,
    marginTop: spacing.spacingHalf,
    borderWidth: 1,
    borderRadius: spacing.spacing1x,
    borderColor: colors.strokePrimary,
    backgroundColor: mode === "dark" ? colors.surfaceNavigationPaper : colors.fillTertiary,
  },
  filled: { backgroundColor: colors.fillPrimary },
  focused: { borderColor: colors.interactiveFocus },
  wrong: { borderColor: colors.strokeDanger },
  input: {
    ...typography.bodyMedium,
    flex: 1,
    minWidth: 0,
    paddingVertical: 9,
    paddingHorizontal: spacing.spacing1nHalf,
    color: colors.textPrimary,
    textAlignVertical: "top",
    outlineStyle: "solid", // the box shows where the focus is
    outlineWidth: 0,
  },
  aboveCount: { paddingBottom: spacing.spacing3x },
  count: { position: "absolute", right: spacing.spacing1nHalf, bottom: spacing.spacing1nHalf, pointerEvents: "none" },
  error: { flexDirection: "row", alignItems: "center", minHeight: spacing.spacing3x },
  noError: { opacity: 0 },
  noRoom: { height: 0, minHeight: 0, overflow: "hidden" },
  errorIcon: {
    width: spacing.spacing3x,
    height: spacing.spacing3x,
    alignItems: "center",
    justifyContent: "center",
  },
  errorText: { flexShrink: 1 },
}));
