/*
 * Provides a themed switch, and a row that sets it beside a label and an optional description.
 * Neither holds any state: the value comes from the caller, and a change goes back through the
 * handler in the props.
 */
import { View } from "react-native";
import { platformVariant } from "~/platform/device";
import { Switch as PlatformSwitch, type SwitchProps } from "~/platform/Switch";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../../theme/orvaneTheme";
import { StyledText } from "../../styled-text/StyledText";

/** The platform's switch in Orvane's colours. */
export function Switch(props: Omit<SwitchProps, "thumbColor" | "trackColor">) {
  const { colors, mode } = useOrvaneTheme();
  // Follows the value in the props, so the thumb changes colour only when the caller accepts the
  // change. It is used on Android alone; elsewhere undefined leaves the thumb to the platform's
  // switch.
  const androidThumb = props.value ? colors.interactiveForegroundActionNormalInverse : colors.strokeTertiary;
  return (
    <PlatformSwitch
      {...props}
      thumbColor={platformVariant() === "android" ? androidThumb : undefined}
      trackColor={{
        true: colors.interactiveBackgroundActionNormalInverse,
        false: mode === "dark" ? colors.fillSecondary : colors.fillTertiary,
      }}
    />
  );
}

/**
 * Built on the props of the switch above, so the two colours cannot be passed here either.
 */
type SwitchFieldProps = Parameters<typeof Switch>[0] & { id?: string; label: string; description?: string };

/** A setting that is on or off. */
export function SwitchField({ id = "", label, description, ...props }: SwitchFieldProps) {
  const { colors } = useOrvaneTheme();
  const styles = useStyles();
  // The id "push" gives "switch-field-push-label", "switch-field-push-desc" and
  // "switch-field-push-switch".
  const testID = `switch-field-${id}`;
  // The row itself takes no presses. The label is also the switch's accessible name unless the
  // props bring another, while the testID after the spread cannot be replaced.
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <StyledText.BodyMedium testID={`${testID}-label`}>{label}</StyledText.BodyMedium>
        {description ? (
          <StyledText.BodySmall testID={`${testID}-desc`} color={colors.textSecondary}>
            {description}
          </StyledText.BodySmall>
        ) : null}
      </View>
      <Switch accessibilityLabel={label} {...props} testID={`${testID}-switch`} />
    </View>
  );
}

const useStyles = createOrvaneThemedStyles(({ spacing }) => ({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: 64,
    paddingHorizontal: spacing.spacing3x,
  },
  texts: {
    flex: 1,
    maxWidth: 268,
    marginRight: spacing.spacing1x,
    paddingVertical: spacing.spacing1nHalf,
  },
}));
