/*
 * Draws SyncCancelIcon's two arrows, moved 0.31 to the right, with an error badge at the lower
 * right.
 */
import { createIcon } from "../createIcon";

/**
 * The exclamation mark must follow the badge disc, which would otherwise cover it.
 */
export const SyncErrorIcon = createIcon("SyncErrorSVG", "iconPrimary", [
  { d: "M20 5.21V2.71H22V9.21H15.5V7.21H18.93A8 8 0 0 0 4.32 8.98L2.4 8.42A10 10 0 0 1 20 5.21Z" },
  {
    d: "M4 17.21V19.71H2V13.21H8.5V15.21H5.07A8 8 0 0 0 11.8 19.21A6.03 6.03 0 0 0 13.52 21.09A10.01 10.01 0 0 1 4 17.21Z",
  },
  { d: "M12 16.21A5 5 0 1 1 22 16.21A5 5 0 1 1 12 16.21Z", color: { token: "iconDanger" } },
  {
    d: "M16.3 12.62H17.7L17.57 17.23H16.43ZM16.21 18.83A.79 .79 0 1 1 17.79 18.83A.79 .79 0 1 1 16.21 18.83Z",
    color: { token: "iconPrimaryInverse" },
  },
]);
export default SyncErrorIcon;
