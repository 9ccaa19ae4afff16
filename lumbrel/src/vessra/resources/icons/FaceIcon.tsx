/*
 * Draws a face in a thin ring: two eyes, an angular nose and a smile.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * The ring is 1 unit thick, from radii 9 and 8, so 1.6 at the default size. The smile is a closed
 * outline to be filled, not a stroked line.
 */
function FaceSVG({ size = 32, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M1 10a9 9 0 1 0 18 0a9 9 0 1 0 -18 0ZM2 10a8 8 0 1 0 16 0a8 8 0 1 0 -16 0Z",
        "M5 7.75a0.75 0.75 0 1 0 1.5 0a0.75 0.75 0 1 0 -1.5 0Z",
        "M13 7.75a0.75 0.75 0 1 0 1.5 0a0.75 0.75 0 1 0 -1.5 0Z",
        "M10.88 11.4V9H10.13V10.65H9V11.4Z",
        "M8.89 14.29A1.52 1.52 0 0 1 8.34 13.33A0.37 0.37 0 1 0 7.6 13.47A2.24 2.24 0 0 0 8.44 14.9A2.14 2.14 0 0 0 9.75 15.31A1.8 1.8 0 0 0 10.98 14.88A2.44 2.44 0 0 0 11.7 13.47A0.37 0.37 0 0 0 10.96 13.33A1.73 1.73 0 0 1 10.49 14.31A1.08 1.08 0 0 1 9.75 14.56A1.41 1.41 0 0 1 8.89 14.29Z",
      ]}
    />
  );
}

export { FaceSVG as FaceIcon, FaceSVG as default };
