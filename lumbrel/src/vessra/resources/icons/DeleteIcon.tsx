/*
 * Draws a waste bin with a lid, a handle and two upright bars.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * In the first path the later contours empty the bin's body and the handle's opening. The bars are
 * paths of their own, standing inside the emptied body.
 */
function DeleteSVG({ size = 24, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 24"
      color={color}
      paths={[
        "M8.39 5.25V5.54H4A0.75 0.75 0 0 0 4 7.04H4.7L5.52 18.43A2.5 2.5 0 0 0 7.99 20.75H16A2.5 2.5 0 0 0 18.48 18.44L19.3 7.04H20A0.75 0.75 0 0 0 20 5.54H15.61V5.25A2 2 0 0 0 13.61 3.25H10.39A2 2 0 0 0 8.39 5.25ZM17.79 7.04H6.21L7.02 18.33A1 1 0 0 0 8.01 19.25H16A1 1 0 0 0 16.98 18.32ZM14.11 5.54H9.89V5.25A0.5 0.5 0 0 1 10.39 4.75H13.61A0.5 0.5 0 0 1 14.11 5.25Z",
        "M11.04 16V10.29A0.75 0.75 0 1 0 9.54 10.29V16A0.75 0.75 0 0 0 11.04 16Z",
        "M14.46 16V10.29A0.75 0.75 0 1 0 12.96 10.29V16A0.75 0.75 0 0 0 14.46 16Z",
      ]}
    />
  );
}

export { DeleteSVG as DeleteIcon, DeleteSVG as default };
