/*
 * Draws a cheque with two lines of writing and a dollar sign.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * The frame is two nested rectangles, 1.5 apart, with the inner one left empty by even-odd
 * filling. The dollar sign is one closed outline, not a line with a thickness, so changing its
 * weight means moving its points.
 */
function CheckPaymentSVG({ size = 20, color }: IconProps) {
  return (
    <Drawing
      size={size}
      color={color}
      paths={[
        "M2 4H18V16H2ZM3.5 5.5H16.5V14.5H3.5Z",
        "M10.5 8H7V9.5H10.5Z",
        "M10.5 11H5V12.5H10.5Z",
        "M13.98 6.97H12.93V7.58A1.53 1.53 0 0 0 11.75 9.01A1.5 1.5 0 0 0 12.81 10.41A1.77 1.77 0 0 0 13.39 10.5H13.51A0.53 0.53 0 0 1 14.1 10.95A0.53 0.53 0 0 1 13.51 11.39H13.39A0.53 0.53 0 0 1 12.8 10.95H11.75A1.53 1.53 0 0 0 12.93 12.38V12.99H13.98V12.38A1.53 1.53 0 0 0 15.15 10.95A1.5 1.5 0 0 0 14.09 9.55A1.77 1.77 0 0 0 13.51 9.45H13.39A0.53 0.53 0 0 1 12.8 9.01A0.53 0.53 0 0 1 13.39 8.57H13.51A0.53 0.53 0 0 1 14.1 9.01H15.15A1.53 1.53 0 0 0 13.98 7.58Z",
      ]}
    />
  );
}

export { CheckPaymentSVG as CheckPaymentIcon, CheckPaymentSVG as default };
