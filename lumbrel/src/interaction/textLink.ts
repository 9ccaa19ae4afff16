import type { KeyboardEvent } from "react";
import type { TextProps } from "react-native";

/** What makes a text that can be pressed a link for screen readers and the keyboard as well. */
export const textLink = ({ onPress, accessibilityRole = "link" }: TextProps) =>
  onPress && {
    accessibilityRole,
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => event.key === "Enter" && event.currentTarget.click(),
  };
