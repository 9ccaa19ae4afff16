import { type ComponentProps, useState } from "react";
import type { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { EyePasswordField } from "../password/EyePasswordField";

/** The password that somebody signs in with. The phone offers the stored ones. */
export function PasswordInputField(props: ComponentProps<typeof TextInputField.Standard>) {
  const [isRevealed, setRevealed] = useState(false);
  return (
    <EyePasswordField
      label="Password"
      placeholder="Enter password"
      autoComplete="current-password"
      {...props}
      isRevealed={isRevealed}
      onEyePress={() => setRevealed(!isRevealed)}
      eyeLabels={["eyeball show icon", "eyeball hide icon"]}
    />
  );
}
