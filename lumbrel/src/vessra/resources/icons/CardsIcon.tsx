/*
 * Draws a card in front of the top left edge of a second one, at a fixed 20 by 20.
 */
import { Drawing } from "./Drawing";

/**
 * Without a viewBox, path units are canvas units, so the canvas size and the coordinates must
 * change together.
 */
function CardsSVG({ color }: { color?: string | null }) {
  return (
    <Drawing
      width={20}
      height={20}
      color={color}
      paths={[
        "M18 5H5A1.75 1.75 0 0 0 3.25 6.75V16A1.75 1.75 0 0 0 5 17.75H18A1.75 1.75 0 0 0 19.75 16V6.75A1.75 1.75 0 0 0 18 5ZM18 6.5H5A0.25 0.25 0 0 0 4.75 6.75V8.75H18.25V6.75A0.25 0.25 0 0 0 18 6.5ZM18.25 10.25H4.75V16A0.25 0.25 0 0 0 5 16.25H18A0.25 0.25 0 0 0 18.25 16Z",
        "M11.5 12.5H5.88V14H11.5Z",
        "M0.25 4.5V13.25A0.75 0.75 0 1 0 1.75 13.25V4.5A1 1 0 0 1 2.75 3.5H15.25A0.75 0.75 0 1 0 15.25 2H2.75A2.5 2.5 0 0 0 0.25 4.5Z",
      ]}
    />
  );
}

export { CardsSVG as CardsIcon, CardsSVG as default };
