import type { TextProps } from "react-native";

/** For a text that is a heading: screen readers go from one to the next by their levels. */
export const headingLevel = ({ accessibilityRole }: TextProps, level: 1 | 2): object | undefined =>
  accessibilityRole === "header" ? { "aria-level": level } : undefined;
