/*
 * Draws two sync arrows with a danger-coloured prohibition sign at the lower right.
 */
import { createIcon } from "../createIcon";

/**
 * The lower arrow ends in a curve about one unit outside the sign's edge, which keeps a gap
 * between them.
 */
export const SyncCancelIcon = createIcon("SyncCancelSVG", "iconPrimary", [
  { d: "M19.69 5.21V2.71H21.69V9.21H15.19V7.21H18.62A8 8 0 0 0 4.01 8.98L2.09 8.42A10 10 0 0 1 19.69 5.21Z" },
  {
    d: "M3.69 17.21V19.71H1.69V13.21H8.19V15.21H4.76A8 8 0 0 0 11.49 19.21A6.03 6.03 0 0 0 13.21 21.09A10.01 10.01 0 0 1 3.69 17.21Z",
  },
  {
    d: "M11.69 16.21A5 5 0 1 1 21.69 16.21A5 5 0 1 1 11.69 16.21ZM13.98 14.92A3 3 0 0 0 17.98 18.92ZM15.4 13.5L19.4 17.5A3 3 0 0 0 15.4 13.5Z",
    evenOdd: true,
    color: { token: "iconDanger" },
  },
]);
export default SyncCancelIcon;
