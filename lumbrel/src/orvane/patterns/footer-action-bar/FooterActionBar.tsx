/*
 * Lays out a row of up to three controls for the foot of a page, under a thin strip of shadow: an
 * optional secondary button, the primary button and an optional menu. The caller's variant names
 * pick the button components out of `CommonButton`, and titles, handlers and `disabled` pass
 * straight through to them. It holds no state of its own; colours and spacing come from the theme
 * through the styles hook at the end.
 */
import { View, type ViewProps } from "react-native";
import { MoreVerticalIcon } from "../../foundation/icon/icons/MoreVerticalIcon";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { ActionMenu, type ActionMenuEntry } from "../action-menu/ActionMenu";
import { CommonButton } from "../common-button/CommonButton";

/**
 * The values double as keys of `CommonButton`, so each must match the name of a component there.
 */
export enum PrimaryActionButtonVariant {
  Success = "Success",
  ActionEmphasis = "ActionEmphasis",
}

export enum SecondaryActionButtonVariant {
  Action = "Action",
  Danger = "Danger",
}

export enum MoreActionButtonOrientation {
  Vertical = "vertical",
  Horizontal = "horizontal",
}

/** For callers that name their menu's rows so; a row's colours come from its entry's `type`. */
export enum MoreActionItemVariant {
  Neutral = "Neutral",
  Danger = "Danger",
}

export const TestIDs = {
  footerActionBarTestID: "footerActionBarTestID",
  primaryActionButtonTestID: "primaryActionButtonTestID",
  secondaryActionButtonTestID: "secondaryActionButtonTestID",
  moreActionButtonTestID: "moreActionButtonTestID",
} as const;

type ActionButton<Variant> = { title: string; onPress(): void; variant?: Variant; disabled?: boolean };

/**
 * The view props, `style` and `testID` among them, go to the inner bar and not to the outer view,
 * so they leave the shadow alone. The caller's style comes after the bar's own and wins.
 */
type FooterActionBarProps = ViewProps & {
  primaryActionButton: ActionButton<PrimaryActionButtonVariant>;
  secondaryActionButton?: ActionButton<SecondaryActionButtonVariant>;
  /**
   * An empty `moreActions` counts as no menu. Its length is made a boolean before the `&&`,
   * because a bare 0 would be rendered as text outside a text element.
   */
  moreActionButton?: { moreActions: readonly ActionMenuEntry[]; orientation?: MoreActionButtonOrientation };
};

/** The foot of a form or of details: what can be done with them. */
export function FooterActionBar({
  primaryActionButton: primary,
  secondaryActionButton: secondary,
  moreActionButton: more,
  testID = TestIDs.footerActionBarTestID,
  style,
  ...props
}: FooterActionBarProps) {
  const { colors } = useOrvaneTheme();
  const styles = useStyles();
  const PrimaryButton = CommonButton[primary.variant ?? PrimaryActionButtonVariant.Success];
  // Picked even when there is no secondary button; it then falls back to Action and isn't
  // rendered.
  const SecondaryButton = CommonButton[secondary?.variant ?? SecondaryActionButtonVariant.Action];
  // The icon stands upright unless Horizontal is asked for, which turns it by 90 degrees.
  const isMoreTurned = more?.orientation === MoreActionButtonOrientation.Horizontal;
  return (
    <View>
      <View style={styles.shadow} />
      <View {...props} testID={testID} style={[styles.bar, style]}>
        {secondary && (
          <View style={styles.slot}>
            <SecondaryButton
              testID={TestIDs.secondaryActionButtonTestID}
              disabled={secondary.disabled}
              onPress={secondary.onPress}
            >
              {secondary.title}
            </SecondaryButton>
          </View>
        )}
        <View style={styles.slot}>
          <View style={styles.primary}>
            <PrimaryButton
              testID={TestIDs.primaryActionButtonTestID}
              disabled={primary.disabled}
              onPress={primary.onPress}
            >
              {primary.title}
            </PrimaryButton>
          </View>
        </View>
        {!!more?.moreActions.length && (
          <ActionMenu
            itemGroups={[{ actionItems: more.moreActions }]}
            menuTrigger={
              <View style={[styles.more, isMoreTurned && styles.turned]}>
                <MoreVerticalIcon fill={colors.interactiveForegroundActionNormal} />
              </View>
            }
          />
        )}
      </View>
    </View>
  );
}

/**
 * The gradient appends two hex digits of opacity to the colour, 03 being 3/255 and 1f being
 * 31/255, so `fillPrimaryInverse` has to be a six-digit hex value. Slots share the width equally,
 * and a lone primary button takes all that the menu leaves.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  // Darkens towards the bar, from 1 to 12 %.
  shadow: {
    height: spacing.spacing1nHalf,
    backgroundImage: `linear-gradient(${colors.fillPrimaryInverse}03, ${colors.fillPrimaryInverse}1f)`,
  },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    padding: spacing.spacing2x,
    backgroundColor: colors.surfaceBasePaper,
  },
  slot: { flex: 1 },
  primary: { paddingHorizontal: spacing.spacing3x },
  more: { marginLeft: spacing.spacing1x },
  turned: { transform: "rotate(90deg)" },
}));
