/*
 * Draws a card with a struck-out circle over its lower right corner. Callers choose only the
 * colour, since the size is fixed, and the view box starts below zero to leave a margin.
 */
import { Drawing } from "./Drawing";

function BlockedCardSVG({ color }: { color?: string | null }) {
  return (
    <Drawing
      width={44}
      height={43}
      viewBox="-8 -3 53 53"
      color={color}
      paths={[
        "M14 32.5H7A4.5 4.5 0 0 1 2.5 28V10A4.5 4.5 0 0 1 7 5.5H33A4.5 4.5 0 0 1 37.5 10V19H34.5V16.5H5.5V28A1.5 1.5 0 0 0 7 29.5H14ZM5.5 13.5V10A1.5 1.5 0 0 1 7 8.5H33A1.5 1.5 0 0 1 34.5 10V13.5Z",
        "M16 21.5H8V24.5H16Z",
        "M17 30a10.5 10.5 0 1 0 21 0a10.5 10.5 0 1 0 -21 0ZM21.24 34.14A7.5 7.5 0 0 1 31.64 23.74ZM33.76 25.86L23.36 36.26A7.5 7.5 0 0 0 33.76 25.86Z",
      ]}
    />
  );
}

export { BlockedCardSVG as BlockedCardIcon, BlockedCardSVG as default };
