/*
 * Fills a box with capsules and dots, one SVG path per mark. The path strings are worked out once,
 * when the module loads, from two outlines relative to their first point. The component adds just
 * the colour: the theme's `neutralSoft` if `color` is null or left out.
 */
import { Path, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";

/**
 * In view box units: 18 columns take up about 302 of 304, and 21 rows about 199 of 206.
 */
const columnStep = 16.7946;
const rowStep = 9.4614;

/** A mark's first point in the top left cell, and its outline from there. */
const capsule = {
  x: 7.8044,
  y: 0.4237,
  curves: [
    [-1.3763, 0.7688, -1.9793, 2.4317, -1.4153, 3.9024],
    [0.6, 9.5668, 4.5518, 14.3148, 4.5518, 14.3148],
    [5.5399, 15.5516, 7.281, 15.8891, 8.6606, 15.1122],
    [10.039, 14.3446, 10.642, 12.6818, 10.077, 11.2099],
    [8.0618, 5.5457, 4.11, 0.7977, 4.11, 0.7977],
    [3.122, -0.439, 1.381, -0.777, 0, 0],
  ],
};
const dot = {
  x: 6.5734,
  y: 1.7324,
  curves: [
    [-0.8855, -1.5292, -2.8363, -2.062, -4.377, -1.1958],
    [-5.7554, -0.428, -6.3585, 1.2348, -5.7935, 2.7064],
    [-5.7349, 2.8562, -5.6662, 3.0015, -5.586, 3.1412],
    [-4.7016, 4.6714, -2.7477, 5.2052, -1.207, 4.3367],
    [-0.4675, 3.9254, 0.0765, 3.235, 0.3035, 2.4201],
    [0.5295, 1.6055, 0.4205, 0.7341, 0, 0],
  ],
};

function outline(mark: typeof capsule, column: number, row: number): string {
  const start = [mark.x + column * columnStep, mark.y + row * rowStep] as const;
  // Curves list x and y by turns, so an even index is moved by the start's x and an odd one by its
  // y. A dot in column 1, row 0 starts at 6.5734 + 16.7946 = 23.3680.
  const place = (value: number, axis: number) => (value + start[axis % 2 ? 1 : 0]).toFixed(4);
  return `M${start.map((value) => value.toFixed(4))}${mark.curves.map((curve) => `C${curve.map(place)}`).join("")}Z`;
}

/** Capsules and dots take turns like the squares of a chessboard. */
const layMarks = () =>
  Array.from({ length: 18 * 21 }, (_, cell) => {
    // Cell 19 is column 1, row 1: the sum is even, so it gets a capsule.
    const column = cell % 18;
    const row = Math.floor(cell / 18);
    return outline((column + row) % 2 ? dot : capsule, column, row);
  });

const marks = /* @__PURE__ */ layMarks(); // marked, so that a bundle without the pattern leaves them out

export function CardPattern({ color }: { color?: string | null }) {
  const { colors } = useVessraTheme();
  return (
    <Svg width="100%" height="100%" viewBox="0 0 304 206" fill="none">
      {marks.map((d) => (
        <Path key={d} d={d} fill={color ?? colors.neutralSoft} />
      ))}
    </Svg>
  );
}

export default CardPattern;
