/*
 * Draws a disc, by default in the theme's action colour, with the letter i cut out so that the
 * background shows through.
 */
import { Drawing } from "./Drawing";

function FilledInfoSVG({ size = 20, fillColor }: { size?: number; fillColor?: string | null }) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={fillColor}
      themeColor="action"
      paths={[
        "M1.25 10a8.75 8.75 0 1 0 17.5 0a8.75 8.75 0 1 0 -17.5 0ZM10.97 4.65H9.03V6.6H10.97ZM9.03 8.54H10.97V15.35H9.03Z",
      ]}
    />
  );
}

export { FilledInfoSVG as FilledInfoIcon, FilledInfoSVG as default };
