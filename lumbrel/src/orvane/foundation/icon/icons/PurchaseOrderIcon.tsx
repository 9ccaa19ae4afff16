/*
 * Draws a page outline holding a heading bar, the letters PO and a short bar at the lower right.
 */
import { createIcon } from "../createIcon";

/**
 * The letters are paths, so they need no font; each sets evenOdd to keep its inner space open.
 */
export const PurchaseOrderIcon = createIcon(
  "PurchaseOrderSVG",
  "iconPrimary",
  [
    { d: "M4 2H20V22H4ZM18 4H6V20H18Z", evenOdd: true },
    { d: "M7.5 6H13V8H7.5Z" },
    {
      d: "M7.29 9.65H9.71A1.95 1.95 0 0 1 9.71 13.55H8.79V15.25H7.29ZM8.79 11.15V12.05H9.71A.45 .45 0 0 0 9.71 11.15Z",
      evenOdd: true,
    },
    {
      d: "M14.28 9.59A2.24 2.24 0 0 1 16.52 11.83V13.11A2.24 2.24 0 1 1 12.04 13.11V11.83A2.24 2.24 0 0 1 14.28 9.59ZM15.02 11.83A.74 .74 0 1 0 13.54 11.83V13.11A.74 .74 0 1 0 15.02 13.11Z",
      evenOdd: true,
    },
    { d: "M13.5 17H16.5V19H13.5Z" },
  ],
  { testID: "PurchaseOrderSVG" },
);
export default PurchaseOrderIcon;
