/*
 * Draws a smiling face from a ring, two eyes and a mouth, with its colour taken from the theme by
 * name.
 */
import type { SvgProps } from "~/platform/svg";
import { Drawing } from "./Drawing";

type Props = { disabled?: boolean; size?: number; overrideStyle?: SvgProps["style"] };

/**
 * There is no colour prop: `disabled` only swaps the name "basic" for "neutralSoft". The shape
 * stays the same, and so does the size.
 */
function SmileSVG({ disabled = false, size = 32, overrideStyle }: Props) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 32 32"
      themeColor={disabled ? "neutralSoft" : "basic"}
      style={overrideStyle}
      paths={[
        "M6.67 16a9.33 9.33 0 1 0 18.66 0a9.33 9.33 0 1 0 -18.66 0ZM8.27 16a7.73 7.73 0 1 0 15.46 0a7.73 7.73 0 1 0 -15.46 0Z",
        "M12.27 13.6a0.8 0.8 0 1 0 1.6 0a0.8 0.8 0 1 0 -1.6 0Z",
        "M18.13 13.6a0.8 0.8 0 1 0 1.6 0a0.8 0.8 0 1 0 -1.6 0Z",
        "M13.93 18.71A3.72 3.72 0 0 1 12.53 17.07A0.8 0.8 0 0 0 11.07 17.73A5.4 5.4 0 0 0 20.93 17.73A0.8 0.8 0 1 0 19.47 17.07A3.79 3.79 0 0 1 13.93 18.71Z",
      ]}
    />
  );
}

export { SmileSVG as SmileIcon, SmileSVG as default };
