/*
 * Draws one node linked to two others at its right; the silhouette is a single subpath, followed
 * by a hole for each node.
 */
import { createIcon } from "../createIcon";

export const ShareIcon = createIcon("ShareSVG", "iconPrimary", [
  {
    d: "M8.88 9.43L14.1 6.35A3.5 3.5 0 1 1 15.12 8.07L9.9 11.15A3.53 3.53 0 0 1 9.9 12.85L15.12 15.93A3.5 3.5 0 1 1 14.1 17.65L8.88 14.57A3.5 3.5 0 1 1 8.88 9.43ZM6.5 10.5A1.5 1.5 0 1 0 6.5 13.5A1.5 1.5 0 1 0 6.5 10.5ZM17.5 4A1.5 1.5 0 1 0 17.5 7A1.5 1.5 0 1 0 17.5 4ZM17.5 17A1.5 1.5 0 1 0 17.5 20A1.5 1.5 0 1 0 17.5 17Z",
    evenOdd: true,
  },
]);
export default ShareIcon;
