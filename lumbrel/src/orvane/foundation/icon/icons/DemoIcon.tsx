/*
 * Draws a screen frame, open at the lower right where a pointer arrow stands, without any holes.
 */
import { createIcon } from "../createIcon";

export const DemoIcon = createIcon("DemoSVG", "iconPrimary", [
  {
    d: "M10.14 20H2V4H22v6H20V6H4V18h6.14ZM10.2 9.1L20.4 12l-3.21 3.21l-1.414-1.414l.803-.803L12.81 11.921l.809 4.011l.002.019l1.567 1.261L12.4 20ZM15.492 14.078l5.215 5.215l-1.414 1.414l-5.215-5.215Z",
  },
]);
export default DemoIcon;
