/*
 * Draws a bank card with two arrows circling over its lower right corner.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * The card's outline breaks off at x 6.6 and y 7.2 to leave room for the arrows, whose arcs have
 * radii 5 and 3.6 and so make a band 1.4 thick.
 */
function CardOrderOrReplaceSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M6.6 14.75H3A1.75 1.75 0 0 1 1.25 13V3A1.75 1.75 0 0 1 3 1.25H17A1.75 1.75 0 0 1 18.75 3V7.2H17.25V6.75H2.75V13A0.25 0.25 0 0 0 3 13.25H6.6ZM2.75 5.25V3A0.25 0.25 0 0 1 3 2.75H17A0.25 0.25 0 0 1 17.25 3V5.25Z",
        "M7.5 9.25H4V10.75H7.5Z",
        "M8.7 11.79A5 5 0 0 1 17.09 10.12V9.25H18.49V13.25H14.49V11.85H16.6A3.6 3.6 0 0 0 10.02 12.27Z",
        "M18.1 15.21A5 5 0 0 1 9.71 16.88V17.75H8.31V13.75H12.31V15.15H10.2A3.6 3.6 0 0 0 16.78 14.73Z",
      ]}
    />
  );
}

export { CardOrderOrReplaceSVG as CardOrderOrReplaceIcon, CardOrderOrReplaceSVG as default };
