/*
 * Draws a plus as one outline, in the primary icon colour.
 */
import { createIcon } from "../createIcon";

export const AddIcon = createIcon("AddSVG", "iconPrimary", [{ d: "M11 3h2v8h8v2H13v8H11V13H3V11h8Z" }]);
export default AddIcon;
