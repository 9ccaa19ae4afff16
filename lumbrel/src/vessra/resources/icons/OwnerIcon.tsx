/*
 * Draws a crown as a single path with an outer and an inner loop, so changing its shape means
 * moving both. The box is 20 by 16, wider than tall, though one `size` is passed.
 */
import { Drawing, type TestableIconProps } from "./Drawing";

function OwnerSVG({ size = 24, color, testID = "OwnerSVG" }: TestableIconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 16"
      color={color}
      testID={testID}
      paths={[
        "M2.26 15.23A0.65 0.65 0 0 0 2.9 15.75H17.1A0.65 0.65 0 0 0 17.74 15.23L19.34 7.23A0.65 0.65 0 0 0 18.37 6.54L14.21 9.02L10.55 3.35A0.65 0.65 0 0 0 9.45 3.35L5.79 9.02L1.63 6.54A0.65 0.65 0 0 0 0.66 7.23ZM3.43 14.45L2.22 8.41L5.67 10.46A0.65 0.65 0 0 0 6.55 10.25L10 4.9L13.45 10.25A0.65 0.65 0 0 0 14.33 10.46L17.78 8.41L16.57 14.45Z",
      ]}
    />
  );
}

export { OwnerSVG as OwnerIcon, OwnerSVG as default };
