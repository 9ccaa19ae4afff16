/*
 * Draws an arrow that leaves a circle to the right. The ring, between radius 8 and 10, is left
 * open on that side for it.
 */
import { Drawing, type IconProps } from "./Drawing";

function PaymentsSentSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M16.16 17.88L14.93 16.3A8 8 0 1 1 14.93 3.7L16.16 2.12A10 10 0 1 0 16.16 17.88Z",
        "M14.51 4.49L20.01 10L14.51 15.51L13.09 14.09L16.19 11H5.5V9H16.19L13.09 5.91Z",
      ]}
    />
  );
}

export { PaymentsSentSVG as PaymentsSentIcon, PaymentsSentSVG as default };
