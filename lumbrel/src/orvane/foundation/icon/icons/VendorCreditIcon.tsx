/*
 * Draws two overlapping blocks with two bars beside them; the even-odd rule hollows the front one.
 */
import { createIcon } from "../createIcon";

export const VendorCreditIcon = createIcon(
  "VendorCreditSVG",
  "iconPrimary",
  [{ d: "M3 8H9V2H19V9H17V4H11V8H13V19H21V21H3ZM11 10H5V19H11ZM15 11H21V13H15ZM15 15H21V17H15Z", evenOdd: true }],
  { testID: "VendorCreditSVG" },
);
export default VendorCreditIcon;
