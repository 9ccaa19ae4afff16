/*
 * Lays out the row around an amount: the contents, an arrow if asked for, then a divider and
 * messages below. The same contents are put in one of three wrappers, depending on whether the row
 * is locked, starts its amount when touched, or acts as a button. The amount itself comes in as
 * children, and the row reaches it only through `focusAmount`.
 */
import type { ReactNode } from "react";
import { Pressable, type StyleProp, View, type ViewStyle } from "react-native";
import { PressableHighlight } from "../../../interaction/PressableHighlight";
import { CaretRightIcon } from "../../../orvane/foundation/icon/icons/CaretRightIcon";
import { Divider } from "../../misc/Divider";
import { nameAndValue } from "../../text/nameAndValue";
import { createVessraThemedStyles, useVessraTheme } from "../../theme/vessraTheme";
import { ValidationMessage } from "../ValidationMessage";

export type CurrencyInputBaseProps = {
  style?: StyleProp<ViewStyle>;
  onPress?(): void;
  /** Takes no presses. */
  inactive?: boolean;
  /** Only shows its amount. */
  locked?: boolean;
  /**
   * Used here for a locked row only, which is read out as one element.
   */
  accessibiltyLabel?: string;
  hideSeparator?: boolean;
  /**
   * Turns the divider to the danger colour without adding a message; `validationMessage` does
   * both.
   */
  isInValid?: boolean;
  validationMessage?: string;
  /**
   * Gets its own star in front, so the message's asterisk is hidden.
   */
  helpMessage?: string;
  /** The line below in the text's colour. */
  dark?: boolean;
  /** The row leads somewhere. */
  showNavArrow?: boolean;
  /** The page's own, unless it is told. */
  backgroundColor?: string;
  testID?: string;
};

type FrameProps = CurrencyInputBaseProps & {
  children?: ReactNode;
  /** Brings the caret to the amount, wherever the row is touched. */
  focusAmount?(): void;
};

/** The row of an amount, with what there is to say about it below. */
export function CurrencyInputBase(props: FrameProps) {
  const { onPress, locked, focusAmount, validationMessage, helpMessage } = props;
  const { colors } = useVessraTheme();
  const styles = useStyles();
  // The caller's style comes last and wins; this is how a taller row raises the minimum height of
  // 56.
  const style = [styles.row, props.style];

  const content = (
    <>
      <View style={[nameAndValue.line, styles.content]}>{props.children}</View>
      {props.showNavArrow && (
        <View style={styles.arrow}>
          <CaretRightIcon testID={`${props.testID}_nav_arrow`} />
        </View>
      )}
    </>
  );
  // The wrapper for a row that opens something, is inactive, or has no way to focus its amount.
  // The conditions below replace it.
  let row = (
    <PressableHighlight onPress={onPress} disabled={props.inactive} style={style}>
      {content}
    </PressableHighlight>
  );
  // Asked first, so that a locked row ignores `onPress` and `focusAmount` even when it is given
  // them.
  if (locked) {
    row = (
      <View accessible accessibilityLabel={props.accessibiltyLabel} style={style}>
        {content}
      </View>
    );
  } else if (focusAmount && !onPress && !props.inactive) {
    // The row is left out of the tab order because the input inside is a stop of its own; two
    // stops would lead to the same amount.
    row = (
      <Pressable tabIndex={-1} onPress={focusAmount} style={[style, styles.typing]}>
        {content}
      </Pressable>
    );
  }
  // The background lies behind the divider and the messages too, not just behind the row.
  return (
    <View style={{ backgroundColor: props.backgroundColor ?? colors.background }}>
      {row}
      {!props.hideSeparator && (
        <Divider
          inset={16}
          dark={props.dark}
          color={props.isInValid || validationMessage ? colors.danger : colors.neutralSoft}
          testID={validationMessage ? "divider danger" : "divider"}
        />
      )}
      {!!validationMessage && <ValidationMessage message={validationMessage} />}
      {!!helpMessage && <ValidationMessage message={`* ${helpMessage}`} hideAsterisk />}
    </View>
  );
}

const useStyles = createVessraThemedStyles(({ spacing }) => ({
  row: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 56,
    paddingVertical: 4,
    paddingHorizontal: spacing.largeMargin,
  },
  content: { flex: 1 },
  arrow: { marginLeft: spacing.smallMargin },
  typing: { cursor: "auto" },
}));
