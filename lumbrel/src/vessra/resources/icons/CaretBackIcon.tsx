/*
 * Draws a caret pointing left, with rounded ends, at a fixed 24 by 24; the expand and collapse
 * pill lays it over its middle.
 */
import { Drawing } from "./Drawing";

function CaretBackSVG({ color }: { color?: string | null }) {
  return (
    <Drawing
      width={24}
      height={24}
      viewBox="0 0 24 24"
      color={color}
      paths={[
        "M9.56 12L16.03 5.53A0.75 0.75 0 0 0 14.97 4.47L7.97 11.47A0.75 0.75 0 0 0 7.97 12.53L14.97 19.53A0.75 0.75 0 0 0 16.03 18.47Z",
      ]}
    />
  );
}

export { CaretBackSVG as CaretBackIcon, CaretBackSVG as default };
