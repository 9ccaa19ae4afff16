/*
 * Draws a logo: a ring open at its upper right quarter, with a leaf of two arcs set in the gap.
 */
import { Drawing } from "./Drawing";

function CorvenaLogoSVG({ size = 24, fill }: { size?: number; fill?: string | null }) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 141 141"
      color={fill}
      paths={[
        "M67.3 44V60.15A16.15 16.15 0 1 0 83.45 76.3H99.6A32.3 32.3 0 1 1 67.3 44Z",
        "M104.98 44A32.3 32.3 0 0 0 72.68 70.92A32.3 32.3 0 0 0 104.98 44Z",
      ]}
    />
  );
}

export { CorvenaLogoSVG as CorvenaLogoIcon, CorvenaLogoSVG as default };
