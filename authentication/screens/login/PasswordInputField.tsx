import { type ComponentProps, useState } from "react";
import { StyleSheet, View } from "react-native";
import { EyeballHideIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/EyeballHideIcon";
import { EyeballShowIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/EyeballShowIcon";
import { IconButton } from "~/lumbrel/src/orvane/patterns/icon-button/IconButton";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";

/** A password, which the eye at its end reveals and hides. */
export function PasswordInputField(props: ComponentProps<typeof TextInputField.Standard>) {
  const [isRevealed, setRevealed] = useState(false);
  return (
    <View>
      <TextInputField.Standard
        label="Password"
        placeholder="Enter password"
        autoCapitalize="none"
        autoComplete="current-password"
        autoCorrect={false}
        returnKeyType="done"
        {...props}
        multiline={false}
        secureTextEntry={!isRevealed}
        valueStyleOverride={styles.besideEye}
      />
      <IconButton
        Icon={isRevealed ? EyeballShowIcon : EyeballHideIcon}
        accessibilityLabel={isRevealed ? "eyeball show icon" : "eyeball hide icon"}
        onPress={() => setRevealed(!isRevealed)}
        style={styles.eye}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  besideEye: { paddingRight: 44 },
  eye: { position: "absolute", right: 12, top: 24, zIndex: 2 },
});
