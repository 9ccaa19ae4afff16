import type { ComponentProps } from "react";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";

/** The e-mail address that somebody signs in with. The phone offers the stored ones. */
export const EmailInputField = (props: ComponentProps<typeof TextInputField.Standard>) => (
  <TextInputField.Standard
    label="Email"
    placeholder="Enter email address"
    autoCapitalize="none"
    autoComplete="username"
    autoCorrect={false}
    keyboardType="email-address"
    returnKeyType="next"
    {...props}
  />
);
