/*
 * Draws a question mark in a ring 1.5 units thick.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * The ring needs even-odd filling: both circles run the same way round, so the nonzero rule would
 * fill the middle.
 */
function HelpSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M1.25 10a8.75 8.75 0 1 0 17.5 0a8.75 8.75 0 1 0 -17.5 0ZM2.75 10a7.25 7.25 0 1 0 14.5 0a7.25 7.25 0 1 0 -14.5 0Z",
        "M7.15 8.2H8.65A1.35 1.35 0 1 1 10 9.55H9.25V11.9H10.75V10.95A2.85 2.85 0 1 0 7.15 8.2Z",
        "M10.75 13H9.25V14.5H10.75Z",
      ]}
    />
  );
}

export { HelpSVG as HelpIcon, HelpSVG as default };
