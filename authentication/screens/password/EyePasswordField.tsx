/*
 * Lays an eye button over the end of a password input. It keeps no state: the caller holds
 * isRevealed and changes it in onEyePress. Capitalization, correction and the return key are
 * defaults that a caller may override, but single line, hiding and padding come after the caller's
 * props and win.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { EyeballHideIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/EyeballHideIcon";
import { EyeballShowIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/EyeballShowIcon";
import { IconButton } from "~/lumbrel/src/orvane/patterns/icon-button/IconButton";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";

/**
 * A ref comes in with the other props and goes on to the input, so callers can focus it.
 */
type EyePasswordFieldProps = ComponentProps<typeof TextInputField.Standard> & {
  isRevealed: boolean;
  onEyePress(): void;
  /** What the eye is called, open and closed. */
  eyeLabels: [open: string, closed: string];
};

/** A password, with an eye at its end that reveals and hides it. */
export const EyePasswordField = ({ isRevealed, onEyePress, eyeLabels, ...field }: EyePasswordFieldProps) => (
  <View>
    <TextInputField.Standard
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="done"
      {...field}
      multiline={false}
      secureTextEntry={!isRevealed}
      valueStyleOverride={styles.besideEye}
    />
    <IconButton
      Icon={isRevealed ? EyeballShowIcon : EyeballHideIcon}
      accessibilityLabel={eyeLabels[isRevealed ? 0 : 1]}
      onPress={onEyePress}
      style={styles.eye}
    />
  </View>
);

/**
 * The padding keeps long passwords from running under the eye: 44 less the eye's offset of 12
 * leaves 32 for the button.
 */
const styles = StyleSheet.create({
  besideEye: { paddingRight: 44 },
  eye: { position: "absolute", right: 12, top: 24, zIndex: 2 },
});
