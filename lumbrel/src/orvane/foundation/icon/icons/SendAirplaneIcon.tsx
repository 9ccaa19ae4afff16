/*
 * Draws a folded paper plane; three holes in the silhouette leave the folds standing as lines
 * between them.
 */
import { createIcon } from "../createIcon";

export const SendAirplaneIcon = createIcon("SendAirplaneSVG", "iconPrimary", [
  {
    d: "M21.9 2L17.1 21.9l-3.972-3.526L8.959 21.485A.6.6 0 0 1 8 21.004V13.807L2.6 8.6ZM6.345 9.433l3.214 3.099l.039.034l-.278-.299l6.574-6.099ZM15.937 18.193L18.838 6.164l-8.044 7.464ZM10 18.213l1.119-.835L10 16.401Z",
    evenOdd: true,
  },
]);
export default SendAirplaneIcon;
