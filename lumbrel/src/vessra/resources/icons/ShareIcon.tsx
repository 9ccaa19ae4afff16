/*
 * Picks one of two drawings at render time: a box with an arrow on "ios", and three joined dots
 * for whatever else the platform reports.
 */
import { platformVariant } from "~/platform/device";
import { Drawing } from "./Drawing";

/**
 * Made for a box of 20, the dots for one of 24, so paths and viewBox must be swapped together.
 */
const boxAndArrow = [
  "M2.75 4.75H11V3.25H1.25V18.75H16.75V9H15.25V17.25H2.75Z",
  "M13 1.25H18.75V7H17.25V3.81L8.53 12.53L7.47 11.47L16.19 2.75H13Z",
];
const joinedDots = [
  "M15.94 7.18L8.91 11.28A3 3 0 0 1 8.91 12.72L16.02 16.86A2.92 2.92 0 1 1 15.16 18.33L8.06 14.18A3 3 0 1 1 8.06 9.82L15.09 5.72A3 3 0 1 1 15.94 7.18Z",
];

/** The sign for sharing that people know from their phone. */
function ShareSVG() {
  return platformVariant() === "ios" ? (
    <Drawing size={20} viewBox="0 0 20 20" paths={boxAndArrow} />
  ) : (
    <Drawing size={24} viewBox="0 0 24 24" paths={joinedDots} />
  );
}

export { ShareSVG as ShareIcon, ShareSVG as default };
