/*
 * Draws a picture frame with a plus in its open top right corner. Even-odd clears the area under
 * the hills, leaving a line.
 */
import { createIcon } from "../createIcon";

export const AddFromGalleryIcon = createIcon("AddFromGallerySVG", "iconPrimary", [
  {
    d: "M12 5H5V15.295l2.489-2.254l2.966 2.6L14.5 11.596l4.5 4.5V12h2v9H3V3h9ZM5 19H19v-.076l-4.5-4.5l-3.955 3.955l-3.034-2.66L5 17.993ZM7 9.5a3 3 0 0 1 6 0a3 3 0 0 1-6 0ZM10 10.5a1 1 0 0 0 0-2a1 1 0 0 0 0 2ZM17 2h2V5h3V7H19v3H17V7H14V5h3Z",
    evenOdd: true,
  },
]);
export default AddFromGalleryIcon;
