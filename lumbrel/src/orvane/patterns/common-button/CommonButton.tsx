/*
 * Builds a family of text buttons from one factory, which turns a colour family and a filled or
 * plain look into a component. On each render the component works out its state, disabled, pressed
 * or normal, and puts the names of its theme colours together from family and state. The label and
 * the icon share one colour.
 */
import type { ComponentType } from "react";
import { View } from "react-native";
import { Touchable, type TouchableProps } from "../../../interaction/Touchable";
import { usePressed } from "../../../interaction/usePressed";
import type { IconProps } from "../../foundation/icon/Drawing";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { StyledText } from "../styled-text/StyledText";

export type CommonButtonProps = Omit<TouchableProps, "style"> & {
  /** Stands before the label, in its colour. */
  Icon?: ComponentType<IconProps>;
};

/**
 * What sets one button apart from another, fixed when its component is created.
 */
type Look = {
  /**
   * Part of the names of theme colours, so a new family needs matching colours in the theme.
   */
  family: "Action" | "Danger" | "Success" | "Neutral";
  /** A coloured pill with a light label, in place of a coloured label. */
  isFilled?: boolean;
  testID: string;
};

/**
 * Has to be called outside of rendering: a call during a render would make a new component type
 * each time, and React would mount the button anew and lose its pressed state.
 */
function createCommonButton({ family, isFilled, testID: defaultTestID }: Look) {
  const Label = isFilled ? StyledText.LabelMediumEmphasis : StyledText.LabelMedium;
  return ({ children, disabled, Icon, testID = defaultTestID, ...props }: CommonButtonProps) => {
    const { colors } = useOrvaneTheme();
    const styles = useStyles();
    // The handlers are spread after `props` below, so they replace the caller's of the same name.
    const [isPressed, pressHandlers] = usePressed(props);
    // Being disabled comes first, so a button disabled during a press doesn't look pressed.
    const state = disabled ? "Disabled" : isPressed ? "Pressed" : "Normal";
    // A plain "Danger" button that is pressed gets `interactiveForegroundDangerPressed`. A filled
    // one keeps `interactiveForegroundDangerNormalInverse` in each state and changes its
    // background instead.
    const color = colors[`interactiveForeground${family}${isFilled ? "NormalInverse" : state}`];
    const pill = isFilled && [
      styles.pill,
      { backgroundColor: colors[`interactiveBackground${family}${state}Inverse`] },
    ];
    return (
      <Touchable {...props} {...pressHandlers} disabled={disabled} testID={testID} style={[styles.button, pill]}>
        <View style={styles.content}>
          {Icon ? (
            <View style={styles.icon}>
              <Icon fill={color} testID={`${testID}-icon`} />
            </View>
          ) : null}
          <Label color={color} style={[styles.label, isFilled && styles.pillLabel]}>
            {children}
          </Label>
        </View>
      </Touchable>
    );
  };
}

/** Orvane's text buttons. */
export const CommonButton = {
  ActionEmphasis: createCommonButton({ family: "Action", isFilled: true, testID: "action emphasis common button" }),
  Action: createCommonButton({ family: "Action", testID: "action common button" }),
  ActionPromotional: createCommonButton({
    family: "Action",
    isFilled: true,
    testID: "action emphasis promotional common button",
  }),
  DangerEmphasis: createCommonButton({ family: "Danger", isFilled: true, testID: "danger emphasis common button" }),
  Danger: createCommonButton({ family: "Danger", testID: "danger common button" }),
  Success: createCommonButton({ family: "Success", isFilled: true, testID: "success common button" }),
  Neutral: createCommonButton({ family: "Neutral", testID: "neutral common button" }),
};

/**
 * Read only when a button renders, so it may stand below the calls that create the buttons; the
 * factory itself couldn't use it yet. At the minimum height of 44 a pill's radius of 24 is more
 * than half, so its ends are fully round.
 */
const useStyles = createOrvaneThemedStyles(({ spacing }) => ({
  // Large letters make it higher, and a high neighbour doesn't.
  button: {
    flexDirection: "row",
    height: "fit-content" as "auto",
    minHeight: 44,
    maxWidth: "100%",
    paddingHorizontal: spacing.spacing3x,
  },
  pill: { borderRadius: 24, minWidth: 102 },
  // Where there is little room, a word takes up the padding before it breaks.
  content: { flexDirection: "row", alignItems: "center", justifyContent: "center", flexShrink: 1, minWidth: "auto" },
  icon: { marginRight: spacing.spacingHalf },
  label: { flexShrink: 1, textAlign: "center" },
  pillLabel: { minWidth: 102 },
}));
