/*
 * Draws a rounded field with three dots and, over its open lower right corner, a ring of two arcs.
 * Each outline traces a band or dot of its own, so none needs an even-odd hole.
 */
import { createIcon } from "../createIcon";

export const AuthenticatorIcon = createIcon(
  "AuthenticatorSVG",
  "iconPrimary",
  [
    {
      d: "M22 9.8H20V5A1 1 0 0 0 19 4H5A1 1 0 0 0 4 5V12A1 1 0 0 0 5 13H8.9V15H5A3 3 0 0 1 2 12V5A3 3 0 0 1 5 2H19A3 3 0 0 1 22 5ZM6 8.4A1.2 1.2 0 1 1 8.4 8.4A1.2 1.2 0 1 1 6 8.4ZM10.8 8.4A1.2 1.2 0 1 1 13.2 8.4A1.2 1.2 0 1 1 10.8 8.4ZM15.6 8.4A1.2 1.2 0 1 1 18 8.4A1.2 1.2 0 1 1 15.6 8.4ZM17.92 11.19L17.41 13.12A3.5 3.5 0 0 0 13.53 18.35L11.84 19.41A5.5 5.5 0 0 1 17.92 11.19ZM15.08 21.81L15.59 19.88A3.5 3.5 0 0 0 19.47 14.65L21.16 13.59A5.5 5.5 0 0 1 15.08 21.81Z",
    },
  ],
  { testID: "AuthenticatorSVG" },
);
export default AuthenticatorIcon;
