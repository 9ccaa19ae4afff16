/*
 * Draws a bank card with two circling arrows, in the theme's basic colour.
 */
import { Drawing } from "./Drawing";

/**
 * The viewBox starts at x 5, since the shapes lie between x 6.67 and 25.33. A viewBox starting at
 * 0 would push them to the right and cut them off.
 */
function CardReorderSVG({ size = 32 }: { size?: number }) {
  return (
    <Drawing
      size={size}
      viewBox="5 0 22 25"
      paths={[
        "M12.6 21.07H9.07A2.4 2.4 0 0 1 6.67 18.67V9.07A2.4 2.4 0 0 1 9.07 6.67H22.93A2.4 2.4 0 0 1 25.33 9.07V13.2H23.73V12.27H8.27V18.67A0.8 0.8 0 0 0 9.07 19.47H12.6ZM8.27 10.67V9.07A0.8 0.8 0 0 1 9.07 8.27H22.93A0.8 0.8 0 0 1 23.73 9.07V10.67Z",
        "M13.8 14.6H10.1V16.2H13.8Z",
        "M14.86 17.94A5.15 5.15 0 0 1 23.44 16.16V15.33H24.94V19.48H20.79V17.98H22.92A3.65 3.65 0 0 0 16.27 18.45Z",
        "M24.54 21.46A5.15 5.15 0 0 1 15.96 23.24V24.07H14.46V19.92H18.61V21.42H16.48A3.65 3.65 0 0 0 23.13 20.95Z",
      ]}
    />
  );
}

export { CardReorderSVG as CardReorderIcon, CardReorderSVG as default };
