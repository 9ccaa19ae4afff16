/*
 * Draws a clock inside an arrow that runs anticlockwise, one path for the broken ring and one for
 * the hands. The caller's `fill` travels on to Drawing as `color`.
 */
import { Drawing } from "./Drawing";

function HistorySVG({ size = 32, fill }: { size?: number; fill?: string | null }) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 21 20"
      color={fill}
      paths={[
        "M17.24 9.99H18.8A7.8 7.8 0 0 0 3.2 10V10.07L1.95 8.82L0.85 9.92L3.96 13.03L7.07 9.92L5.97 8.82L4.76 10.03V10A6.24 6.24 0 0 1 17.24 9.99ZM6.82 14.64L5.78 15.8A7.8 7.8 0 0 0 18.8 10H17.24A6.24 6.24 0 0 1 6.82 14.64Z",
        "M11.78 9.97V6H10.22V10.73L13.12 13.01L14.08 11.79Z",
      ]}
    />
  );
}

export { HistorySVG as HistoryIcon, HistorySVG as default };
