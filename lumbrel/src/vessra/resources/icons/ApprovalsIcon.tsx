/*
 * Draws a tick that passes through the gap of an open ring, each as its own path.
 */
import { Drawing, type IconProps } from "./Drawing";

function ApprovalsSVG({ size = 24, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 25"
      color={color}
      paths={[
        "M21.89 13.45A9.89 9.89 0 0 0 21.61 9.24A1 1 0 1 0 19.69 9.79A8 8 0 1 1 15 4.58A1 1 0 1 0 15.75 2.73A10 10 0 1 0 21.89 13.45Z",
        "M10.97 13.36L8.31 10.69A1 1 0 0 0 6.89 12.11L10.29 15.51A1 1 0 0 0 11.73 15.48L18.93 7.68A1 1 0 0 0 17.47 6.32Z",
      ]}
    />
  );
}

/**
 * Named and default imports get the same component.
 */
export { ApprovalsSVG as ApprovalsIcon, ApprovalsSVG as default };
