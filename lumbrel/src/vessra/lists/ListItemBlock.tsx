/*
 * Lays out tall detail rows: a label line, then a value line, a sub line and a caption, these
 * three drawn only when they have content, and a separator. `Base` does the whole layout and the
 * pressing. `Currency` and `Card` turn their raw value into a coloured text element and hand it to
 * `Base` with the remaining props, so a change to the layout reaches all three.
 */
import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { PressableHighlight } from "../../interaction/PressableHighlight";
import { FormattedCurrency } from "../../money/FormattedCurrency";
import { useFormatting } from "../../money/formatting";
import { FieldSeparator } from "../fields/FieldSeparator";
import { NavArrow } from "../misc/NavArrow";
import { Text } from "../text/Text";
import { TextOrElement } from "../text/TextOrElement";
import { createVessraThemedStyles, useVessraTheme, type VessraTheme } from "../theme/vessraTheme";

type BlockProps = {
  label?: ReactNode;
  enforceSingleLineLabel?: boolean;
  labelAccessoryView?: ReactNode;
  value?: ReactNode;
  enforceSingleLineValue?: boolean;
  valueAccessoryView?: ReactNode;
  /** The accessory right behind the value instead of at the end of the line. */
  leftAlignValueAccessory?: boolean;
  /** Below the value. */
  sub?: ReactNode;
  enforceSingleLineSub?: boolean;
  /** `sub` is data of a card. */
  card?: boolean;
  caption?: ReactNode;
  enforceSingleLineCap?: boolean;
  /**
   * Styles the box around the caption, not its text.
   */
  captionStyleOverride?: StyleProp<ViewStyle>;
  onPress?(): void;
  /**
   * Stops presses but leaves the colours alone, unlike `inactive`.
   */
  disabled?: boolean;
  /** Soft colours, and no presses. */
  inactive?: boolean;
  /** Opens something, but shows no arrow. */
  locked?: boolean;
  /**
   * Has the same effect as `locked`: either one drops the arrow, and neither stops presses.
   */
  hideNavArrow?: boolean;
  hideSeparator?: boolean;
  testID?: string;
};

/**
 * Undefined sets no limit, so a text may wrap unless a single line is asked for.
 */
const lines = (isSingle?: boolean) => (isSingle ? 1 : undefined);

/**
 * The arrow is part of the value line, so a block without a value shows neither an arrow nor its
 * `valueAccessoryView`. The arrow doesn't depend on `onPress`: a block that opens nothing has to
 * hide it with `hideNavArrow`. A bare 0 or an empty text counts as no value here.
 */
function Base(props: BlockProps) {
  const { value, sub, caption, inactive = false, leftAlignValueAccessory, testID } = props;
  const { colors } = useVessraTheme();
  const styles = useStyles();
  return (
    <PressableHighlight onPress={props.onPress} disabled={props.disabled || inactive} testID={testID}>
      <View style={styles.block}>
        <View style={styles.labelLine}>
          <TextOrElement
            as={Text.FieldLabel}
            color={inactive ? colors.neutralSubNeutral : undefined}
            numberOfLines={lines(props.enforceSingleLineLabel)}
            style={styles.shrinking}
          >
            {props.label}
          </TextOrElement>
          {props.labelAccessoryView}
        </View>
        {!!value && (
          <View testID={`${testID} view`} style={[styles.valueLine, leftAlignValueAccessory && styles.packed]}>
            <View style={styles.shrinking}>
              <TextOrElement
                as={sub ? Text.FieldValueMain : Text.FieldValueStandard}
                color={inactive ? colors.neutral : undefined}
                numberOfLines={lines(props.enforceSingleLineValue)}
              >
                {value}
              </TextOrElement>
            </View>
            {!!props.valueAccessoryView && (
              <View style={leftAlignValueAccessory && styles.packedAccessory}>{props.valueAccessoryView}</View>
            )}
            {!props.hideNavArrow && !props.locked && <NavArrow />}
          </View>
        )}
        {!!sub && (
          <View style={styles.sub}>
            <TextOrElement
              as={props.card ? Text.CardDataLarge : Text.FieldValueSub}
              numberOfLines={lines(props.enforceSingleLineSub)}
            >
              {sub}
            </TextOrElement>
          </View>
        )}
        {!!caption && (
          <View style={props.captionStyleOverride}>
            <TextOrElement as={Text.Caption} numberOfLines={lines(props.enforceSingleLineCap)}>
              {caption}
            </TextOrElement>
          </View>
        )}
      </View>
      {!props.hideSeparator && <FieldSeparator />}
    </PressableHighlight>
  );
}

/**
 * `inactive` is tested before `action`, so an inactive block never takes the action colour.
 */
function getValueColor(inactive: boolean, { colors }: VessraTheme, action: boolean) {
  if (inactive) return colors.neutralStrong;
  return action ? colors.action : colors.basic;
}

type CurrencyProps = Omit<BlockProps, "value"> & {
  /** A number is a count, such as points; a text is an amount in cents. */
  value?: number | string;
  /**
   * Gives the amount the action colour; it adds no press of its own.
   */
  action?: boolean;
};

/**
 * The type of `value` decides the format: 231233 reads 231,233, while "231233" reads $2,312.33.
 * The result is an element and therefore truthy, so a count of 0 still gets its value line in
 * `Base`.
 */
function Currency({ value, action = false, ...block }: CurrencyProps) {
  const theme = useVessraTheme();
  const { formatNumber } = useFormatting();
  const color = getValueColor(!!block.inactive, theme, action);
  const amount =
    typeof value === "number" ? (
      <Text.AmountLarge color={color}>{formatNumber(value)}</Text.AmountLarge>
    ) : (
      <Text.AmountHero color={color}>
        <FormattedCurrency value={value} />
      </Text.AmountHero>
    );
  return <Base {...block} value={amount} />;
}

/**
 * A missing or empty text stays falsy, so `Base` leaves out the value line. Otherwise `Base`
 * receives a finished element, and the colour and line limit are set on the text here.
 */
function Card({ value, ...block }: Omit<BlockProps, "value"> & { value?: string }) {
  const { colors } = useVessraTheme();
  const data = value && (
    <Text.CardDataLarge
      color={block.inactive ? colors.neutralStrong : colors.basic}
      numberOfLines={lines(block.enforceSingleLineValue)}
      testID={`${block.testID} text`}
    >
      {value}
    </Text.CardDataLarge>
  );
  return <Base {...block} value={data} />;
}

/** The tall rows of a details screen: a label above a value that stands out. */
export const ListItemBlock = { Base, Currency, Card };

/**
 * `packed` follows `valueLine` in the style list and so replaces its spreading and centring: the
 * accessory then comes right after the value, 4 to its right and 4 above the bottom edge.
 * `shrinking` lets a long text give way to what stands beside it.
 */
const useStyles = createVessraThemedStyles(({ spacing }) => ({
  block: { minHeight: 91, marginHorizontal: spacing.largeMargin, marginBottom: spacing.largeMargin },
  labelLine: { flexDirection: "row", justifyContent: "space-between", paddingTop: 20 },
  valueLine: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: 24,
    paddingTop: 14,
  },
  packed: { justifyContent: "flex-start", alignItems: "flex-end" },
  packedAccessory: { paddingLeft: 4, paddingBottom: 4 },
  sub: { paddingTop: 4, paddingBottom: 14 },
  shrinking: { flexShrink: 1 },
}));
