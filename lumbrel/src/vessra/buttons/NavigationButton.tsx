/*
 * Supplies ready-made header buttons, each with a fixed label or icon and a default test ID. Small
 * factories build most of them on top of SentenceButton and IconButton.Flat, and they run once
 * when the module loads, so each component keeps its identity between renders. Buttons that lead
 * out of a screen wrap their press handler twice: the keyboard goes away first, then leaveByHand
 * receives the caller's handler.
 */
import type { ComponentType } from "react";
import { type GestureResponderEvent, Keyboard, StyleSheet, View } from "react-native";
import { leaveByHand } from "../../interaction/leaveByHand";
import { BackArrowIcon } from "../resources/icons/BackArrowIcon";
import { ChevronLeftIcon } from "../resources/icons/ChevronLeftIcon";
import { CloseIcon } from "../resources/icons/CloseIcon";
import type { TestableIconProps } from "../resources/icons/Drawing";
import { MoreIcon } from "../resources/icons/MoreIcon";
import { useVessraTheme } from "../theme/vessraTheme";
import type { ButtonProps } from "./Button";
import { IconButton, type IconButtonVariant } from "./IconButton";
import { SentenceButton, type SentenceButtonProps } from "./SentenceButton";

type LabelledProps = Omit<SentenceButtonProps, "children">;

type IconProps = Omit<ButtonProps, "children" | "disabled"> & { disabled?: boolean; variant?: IconButtonVariant };

/**
 * Returns a handler that works without an onPress too; it then only dismisses the keyboard.
 */
function afterKeyboard(onPress: ButtonProps["onPress"]) {
  return (event: GestureResponderEvent) => {
    Keyboard.dismiss();
    onPress?.(event);
  };
}

/**
 * The default test ID is the label in lower case, so "Select all" becomes "select all". Changing a
 * label therefore changes its test ID, unless one is given, as for Delete.
 */
function labelled(label: string, defaultTestID = label.toLowerCase(), Base = SentenceButton.Action) {
  return ({ testID = defaultTestID, ...props }: LabelledProps) => (
    <Base {...props} testID={testID}>
      {label}
    </Base>
  );
}

/** Puts the keyboard away and leaves the screen. */
const leaving = (onPress: ButtonProps["onPress"]) => afterKeyboard((event) => leaveByHand(() => void onPress?.(event)));

function Back({ testID = "back button", onPress, ...props }: LabelledProps) {
  return (
    <SentenceButton.Action {...props} testID={testID} onPress={leaving(onPress)}>
      Back
    </SentenceButton.Action>
  );
}

type IconSettings = { testID: string; label: string; isWayOut?: boolean };

/**
 * The label is spoken, not drawn. It stands before the spread props so that a caller can rename
 * the button, for example to "user settings", while the test ID stays the same.
 */
function withIcon(Icon: ComponentType<TestableIconProps>, { testID: defaultTestID, label, isWayOut }: IconSettings) {
  return ({ testID = defaultTestID, variant = "standard", onPress, ...props }: IconProps) => (
    <IconButton.Flat
      accessibilityLabel={label}
      {...props}
      Icon={Icon}
      onPress={isWayOut ? leaving(onPress) : onPress}
      style={[props.style, styles.icon]}
      testID={testID}
      variant={variant}
    />
  );
}

/**
 * Unlike Back, this doesn't go through leaveByHand: it dismisses the keyboard and calls onPress,
 * and leaving is up to the caller.
 */
function Cancel({ withChevron, testID = "cancel", onPress, ...props }: LabelledProps & { withChevron?: boolean }) {
  const { colors } = useVessraTheme();
  const button = (
    <SentenceButton.Action
      {...props}
      testID={testID}
      onPress={afterKeyboard(onPress)}
      style={withChevron && styles.besideChevron}
    >
      Cancel
    </SentenceButton.Action>
  );
  if (!withChevron) return button;
  // The chevron lies outside the button, so pressing it does nothing by itself. The button's side
  // padding is set to 0 here so that the word stands right beside the chevron.
  return (
    <View testID="chevron" style={styles.row}>
      <ChevronLeftIcon color={colors.action} />
      {button}
    </View>
  );
}

/**
 * Without a label this renders a button with no text.
 */
const Custom = ({ label, testID = "custom", ...props }: LabelledProps & { label?: string }) => (
  <SentenceButton.Action {...props} testID={testID}>
    {label}
  </SentenceButton.Action>
);

/** The fixed buttons of page headers. */
export const NavigationButton = {
  Cancel,
  Save: labelled("Save"),
  Done: labelled("Done"),
  Continue: labelled("Continue"),
  Confirm: labelled("Confirm"),
  Create: labelled("Create"),
  Edit: labelled("Edit"),
  Custom,
  BackArrow: withIcon(BackArrowIcon, { testID: "back arrow button", label: "back button", isWayOut: true }),
  Close: withIcon(CloseIcon, { testID: "close button", label: "close button", isWayOut: true }),
  More: withIcon(MoreIcon, { testID: "more actions", label: "more actions" }),
  Back,
  SelectAll: labelled("Select all"),
  Unselect: labelled("Unselect"),
  Delete: labelled("Delete", "delete", SentenceButton.Danger),
} as const;

const styles = StyleSheet.create({
  icon: { marginHorizontal: 4 },
  row: { flexDirection: "row", alignItems: "center" },
  besideChevron: { paddingHorizontal: 0 },
});
