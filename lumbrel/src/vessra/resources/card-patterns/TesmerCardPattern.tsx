import { Path, Svg } from "~/platform/svg";

const width = 304;
const height = 206;
const waves = 20;

type Curve = (x: number) => number;

/** Path data along a curve, through as many points as keep it smooth. */
function along(curve: Curve, points: readonly number[]): string {
  const slope = (x: number) => (curve(x + 0.01) - curve(x - 0.01)) / 0.02;
  return points
    .slice(1)
    .map((x, index) => {
      const from = points[index]!;
      const third = (x - from) / 3;
      const controls = [from + third, curve(from) + slope(from) * third, x - third, curve(x) - slope(x) * third];
      return `C${[...controls, x, curve(x)].map((value) => value.toFixed(2))}`;
    })
    .join("");
}

/** A swell that rolls in towards the lower edge: the nearer a wave, the flatter and the broader its line. */
const drawSwell = () =>
  Array.from({ length: waves }, (_, wave) => {
    const near = wave / (waves - 1);
    const crest: Curve = (x) =>
      32 + near * 206 - (1 - near) * 55 * Math.exp(-(((x - 200) / 62) ** 2)) + 7 * Math.sin(x / 40 + near * 4);
    const breadth: Curve = (x) => 0.8 + 4.2 * near * (0.6 + 0.4 * Math.sin(x / 45 + wave / 2));
    const upper: Curve = (x) => crest(x) - breadth(x) / 2;
    const lower: Curve = (x) => crest(x) + breadth(x) / 2;
    const points = Array.from({ length: 17 }, (_, index) => index * 19);
    return `M0,${upper(0).toFixed(2)}${along(upper, points)}L${width},${lower(width).toFixed(2)}${along(lower, points.reverse())}Z`;
  }).join("");

const swell = /* @__PURE__ */ drawSwell(); // marked, so that a bundle without the pattern leaves it out

/** The parent brand's pattern for card faces. It covers any box: the card's own proportions show all of it. */
export function TesmerCardPattern({ color }: { color?: string | null }) {
  return (
    <Svg width="100%" height="100%" viewBox={`0 0 ${width} ${height}`} preserveAspectRatio="xMidYMid slice" fill="none">
      <Path d={swell} fill={color ?? "#d3d3d3"} />
    </Svg>
  );
}

export default TesmerCardPattern;
