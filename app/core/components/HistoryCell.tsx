/*
 * Draws the rows of a history: a heading, below it an optional avatar beside the texts, and a
 * divider unless it is hidden. One private row component owns the layout, and the two exported
 * cells only fill its slots with styled texts, so a change of spacing there reaches both. Layout
 * props pass through the cells in a rest spread.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { Divider, DividerVariant } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { createOrvaneThemedStyles, useOrvaneTheme } from "~/lumbrel/src/orvane/theme/orvaneTheme";
import { NextPart, partsLine } from "~/lumbrel/src/vessra/text/NextPart";

type RowProps = {
  heading: ReactNode;
  avatar?: ReactNode;
  children: ReactNode;
  help: ReactNode;
  hideDivider?: boolean;
  disableBottomPadding?: boolean;
};

/**
 * `children` and `help` share one column beside the avatar, with `help` as its last line. Both
 * flags name the exception, so a caller that passes neither gets the bottom padding and the
 * divider.
 */
function HistoryRow({ heading, avatar, children, help, hideDivider, disableBottomPadding }: RowProps) {
  const styles = useStyles();
  return (
    <View>
      <View style={styles.heading}>{heading}</View>
      <View style={[styles.content, !disableBottomPadding && styles.padded]}>
        {avatar}
        <View style={styles.texts}>
          {children}
          <View testID="reimbursement subtitle" style={partsLine}>
            {help}
          </View>
        </View>
      </View>
      {!hideDivider && <Divider variant={DividerVariant.INSET} />}
    </View>
  );
}

/**
 * Only these three come from the row. Its heading, children and help are built from the strings
 * below, so a caller can't replace them with nodes.
 */
type HistoryCellProps = Pick<RowProps, "avatar" | "hideDivider" | "disableBottomPadding"> & {
  label: string;
  value: string;
  subText: string;
  helpText: string;
  /**
   * Follows the help text inside a `NextPart`; without a tag that wrapper is left out too.
   */
  tag?: ReactNode;
};

/** What happened once: who did it, what, and when. */
export function HistoryCell({ label, value, subText, helpText, tag, ...row }: HistoryCellProps) {
  const { colors } = useOrvaneTheme();
  return (
    <HistoryRow
      {...row}
      heading={<StyledText.LabelSmall color={colors.basicSoft}>{label}</StyledText.LabelSmall>}
      help={
        <>
          <StyledText.BodySmall>{helpText}</StyledText.BodySmall>
          {tag && <NextPart>{tag}</NextPart>}
        </>
      }
    >
      <StyledText.BodyMediumEmphasis>{value}</StyledText.BodyMediumEmphasis>
      <StyledText.BodyMedium>{subText}</StyledText.BodyMedium>
    </HistoryRow>
  );
}

/**
 * Has no `avatar`, `subText` or `tag`, because this cell gives them no place.
 */
type NewHistoryCellProps = Pick<
  HistoryCellProps,
  "label" | "value" | "helpText" | "hideDivider" | "disableBottomPadding"
>;

/** The same with what happened as its title. */
export const NewHistoryCell = ({ label, value, helpText, ...row }: NewHistoryCellProps) => (
  <HistoryRow
    {...row}
    heading={<StyledText.BodyMediumEmphasis>{label}</StyledText.BodyMediumEmphasis>}
    help={<StyledText.BodySmall>{helpText}</StyledText.BodySmall>}
  >
    <StyledText.BodyMedium>{value}</StyledText.BodyMedium>
  </HistoryRow>
);

/**
 * `flex: 1` lets the texts take the width that the avatar leaves, so a long one wraps within the
 * row.
 */
const useStyles = createOrvaneThemedStyles(({ spacing }) => ({
  heading: {
    paddingHorizontal: spacing.spacing3x,
    paddingTop: spacing.spacing1nHalf,
    paddingBottom: spacing.spacingHalf,
  },
  content: { flexDirection: "row", gap: spacing.spacing1nHalf, paddingHorizontal: spacing.spacing3x },
  padded: { paddingBottom: 14 },
  texts: { flex: 1 },
}));
