/*
 * Draws a magnifying glass; lens rim and handle share one subpath, and the second opens the lens.
 */
import { createIcon } from "../createIcon";

export const SearchIcon = createIcon(
  "SearchSVG",
  "iconPrimary",
  [
    {
      d: "M15.61 14.19L20.71 19.29L19.29 20.71L14.19 15.61A7 7 0 1 1 15.61 14.19ZM10 5A5 5 0 1 0 10 15A5 5 0 1 0 10 5Z",
      evenOdd: true,
    },
  ],
  { testID: "SearchSVG" },
);
export default SearchIcon;
